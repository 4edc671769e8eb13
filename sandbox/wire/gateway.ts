import type { Endpoints, SignedInCall } from './endpoint';
import { Intruder } from './gate';

/** The mobile gateway has two paths for many calls. Their endpoints see the arguments of `value` as their query. */
export function gateway(forwarded: Endpoints<SignedInCall>): Endpoints<SignedInCall> {
  function forward(key: string, call: SignedInCall) {
    const handle = forwarded[key];
    if (!handle) throw new Intruder(`The gateway has no ${key}`);
    return handle({
      ...call,
      query: { ...call.query, ...Object.fromEntries(new URLSearchParams(call.query.value)) },
    });
  }
  return {
    'GET /mobilesaas/get-info-v6': (call) => forward(`GET ${call.query.ioname}`, call),
    'POST /mobilesaas/post-info': (call) =>
      forward(`POST ${call.query.peltaUrl?.replace(`${call.origin}/workforce/`, '')}`, call),
  };
}
