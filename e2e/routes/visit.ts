import type { RouteName, RouteParams, Way } from '../../src/core/routes';
import type { Flow } from '../harness';

/** Who holds the phone. Without `as`, the company is chosen and nobody is signed in. */
export interface Visitor {
  as?: string;
  company?: string;
  scenario?: string;
}

/**
 * A control on the visible screen, named in a way that holds in every language: by the key of its text, by its place
 * among the buttons (the back button is 0, the last one -1), by its test id, or by a label that has figures in it.
 */
export type Press =
  { key: string } | { nth: number } | { testId: string } | RegExp | ((phone: Flow) => Promise<unknown>);

export interface Visit<K extends RouteName = RouteName> {
  params?: RouteParams[K] | ((phone: Flow) => Promise<RouteParams[K]>);
  /** For a route whose parameters come from a reply: the screen to begin on, and the presses that lead here. */
  from?: Way;
  presses?: Press[];
  /** Sets the scene before anything is opened. */
  before?(phone: Flow): Promise<unknown>;
  /** The screen does its work unasked and goes on to another. */
  movesOn?: true;
  /** It has a header and nothing else. */
  isBare?: true;
  /** It shows a loading sign for as long as it searches the phone's surroundings. */
  searches?: true;
}

/** Routes that one visitor opens, one after the other. */
export interface Tour extends Visitor {
  visits: { [K in RouteName]?: Visit<K> };
}

export const callback = () => {};

/** Visits that need no parameters. */
export const plain = (...names: RouteName[]): Tour['visits'] =>
  Object.fromEntries(names.map((name) => [name, {}]));

/** The same visit for routes that share their parameters. */
export const alike = <K extends RouteName>(names: K[], visit: Visit<K>): Tour['visits'] =>
  Object.fromEntries(names.map((name) => [name, visit]));

export const atSandbox = ({ page }: Flow, path: string) => new URL(path, page.url()).href;

export const workTab: Press = ({ page }) => page.getByRole('tab').nth(1).click();
