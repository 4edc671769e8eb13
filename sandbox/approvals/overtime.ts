import type { Decision } from '../forms/book';
import type { SignedInCall } from '../wire/endpoint';

export function amendmentOf(_call: SignedInCall, _params: unknown): Decision['amend'] {
  return undefined;
}
