import type { UrlBuilder } from '@/core/net/types';
import { account } from './account';
import { applications } from './applications';
import { attendance } from './attendance';
import { type Arguments, type Endpoint, endpoint } from './endpoint';
import { forms } from './forms';
import { home } from './home';
import { messages } from './messages';
import { punching } from './punching';
import { schedules } from './schedules';
import { wallets } from './wallets';

export { encodeQuery, type Query } from './query';

const paths = {
  ...attendance,
  ...forms,
  ...schedules,
  ...punching,
  ...home,
  ...messages,
  ...account,
  ...wallets,
  ...applications,
} satisfies Record<string, Endpoint>;

type Paths = typeof paths;

export type Entry = keyof Paths;

type Catalogue = {
  readonly [Name in keyof Paths]: Paths[Name] extends string
    ? (...args: Arguments<Paths[Name]>) => UrlBuilder
    : Paths[Name];
};

/** Every address that the app asks. `UrlCatalog.name(parameters)` goes to `GET` or `POST`. */
export const UrlCatalog = Object.fromEntries(
  Object.entries(paths).map(([entry, path]) => {
    const build = (typeof path === 'string' ? endpoint(path) : path) as (
      ...args: unknown[]
    ) => UrlBuilder | string;
    return [
      entry,
      (...args: unknown[]) => {
        const built = build(...args);
        // An address that is a plain text has to stay one: native views refuse a `String` object.
        return typeof built === 'string' ? built : Object.assign(built, { entry });
      },
    ];
  }),
) as unknown as Catalogue;
