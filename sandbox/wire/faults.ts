import { Bare, bare } from './endpoint';

const kinds = ['slow', 'status', 'lost', 'late', 'empty', 'html', 'refuse', 'spoil'] as const;

/**
 * slow: handled after `ms`, even when the caller has given up by then
 * late: handled at once, answered after `ms`, with `status` if one is given
 * lost: handled at once, then the connection breaks
 * spoil: handled, then the reply is spoiled as `seed` decides
 * status, html, empty, refuse: not handled
 */
export interface Fault {
  match: string;
  kind: (typeof kinds)[number];
  ms?: number;
  status?: number;
  text?: string;
  seed?: number | string;
  /** How many requests it still meets; without it, all until the next reset. */
  times?: number;
}

export class Faults {
  private list: Fault[] = [];

  /** A new fault replaces the one with the same fragment; `times` 0 lifts it. */
  add({ match, kind, ...how }: Partial<Fault>): void {
    if (match === undefined) throw new Error('"match" is missing: a part of the URL');
    this.list = this.list.filter((fault) => fault.match !== match);
    if (how.times === 0) return;
    if (!kind || !kinds.includes(kind)) throw new Error(`Kinds of faults are: ${kinds.join(', ')}`);
    this.list.push({ match, kind, ...how });
  }

  take(url: string): Fault | undefined {
    const fault = this.list.find(({ match }) => url.includes(match));
    if (fault?.times !== undefined) {
      fault.times -= 1;
      if (fault.times <= 0) this.list = this.list.filter((one) => one !== fault);
    }
    return fault;
  }

  clear(): void {
    this.list = [];
  }
}

/** The answer in the place of the real one, for faults that keep a request from being handled. */
export function insteadOf({ kind, status, text }: Fault): Bare | undefined {
  switch (kind) {
    case 'status':
      return new Bare(text ?? '', 'text/plain; charset=utf-8', status ?? 500);
    case 'empty':
      return new Bare('', undefined, status);
    case 'html': {
      const title = text ?? '502 Bad Gateway';
      return new Bare(`<html><title>${title}</title><h1>${title}</h1></html>`, 'text/html', status ?? 502);
    }
    case 'refuse':
      return bare({ result: false, errorMsg: text ?? 'The sandbox was asked to refuse this.' });
    default:
      return undefined;
  }
}
