/*
 * Joins the route tables of the features into the single table that the navigator turns into
 * screens. The join runs as soon as this module is loaded, so a route name claimed twice stops the
 * app at its start and not when somebody opens the page. The keys of the object handed to the join
 * serve as labels in that error.
 */
import { routes as account } from '@/account/routes';
import { routes as approvals } from '@/approvals/routes';
import { routes as attendance } from '@/attendance/routes';
import type { Routes } from '@/core/routes';
import { routes as esign } from '@/esign/routes';
import { routes as client } from '@/forms/client/routes';
import { routes as forms } from '@/forms/common/routes';
import { routes as hr } from '@/forms/hr/routes';
import { routes as leave } from '@/forms/leave/routes';
import { routes as overtime } from '@/forms/overtime/routes';
import { routes as revocation } from '@/forms/revocation/routes';
import { routes as travel } from '@/forms/travel/routes';
import { routes as home } from '@/home/routes';
import { routes as login } from '@/login/routes';
import { routes as messages } from '@/messages/routes';
import { routes as mine } from '@/mine/routes';
import { routes as punch } from '@/punch/routes';
import { routes as schedule } from '@/schedule/routes';
import { routes as update } from '@/update/routes';
import { routes as verify } from '@/verify/routes';
import { routes as wallet } from '@/wallet/routes';
import { routes as web } from '@/web/routes';

export function joinRoutes(features: Record<string, Routes>): Routes {
  const owners = new Map<string, string>();
  for (const [feature, routes] of Object.entries(features)) {
    for (const name of Object.keys(routes)) {
      // With { a: { X }, b: { X } } the second X finds a as its owner, and the error names X, a
      // and b.
      if (owners.has(name))
        throw new Error(`The route ${name} is declared by ${owners.get(name)} and ${feature}`);
      owners.set(name, feature);
    }
  }
  // The tables are copied into a new object, so no feature's own table changes. Since names can't
  // repeat by now, the order of the features doesn't matter.
  return Object.assign({}, ...Object.values(features));
}

/** Every feature declares its own routes, in its `routes.ts`. */
export const RootRouteTable = joinRoutes({
  account,
  approvals,
  attendance,
  esign,
  client,
  forms,
  hr,
  leave,
  overtime,
  revocation,
  travel,
  home,
  login,
  messages,
  mine,
  punch,
  schedule,
  update,
  verify,
  wallet,
  web,
});
