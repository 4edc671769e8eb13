/*
 * Answers the sandbox's own commands, which sit beside the simulated back end. `run` makes a key
 * from method and path, looks it up among the services' commands and then among those here, and
 * wraps the outcome in one form of reply. The commands share `state`, `faults` and `log`, through
 * which tests set up a situation and later read what happened.
 */
import { randomUUID } from 'node:crypto';
import { callOf, pathOf, type Received } from './dispatch';
import { scenarios as general } from './scenarios';
import { services } from './services';
import { State } from './state';
import { type Bare, bare, type Fields, fields } from './wire/endpoint';
import { type Fault, Faults } from './wire/faults';
import { RequestLog } from './wire/log';
import { joined } from './wire/service';

/**
 * What it returns becomes `data` in the reply; what it throws becomes the error message.
 */
type Command = (body: Fields, origin: string) => unknown;

const scenarios = joined([general, ...services.map((service) => service.scenarios)]);
const ofServices = joined(services.map((service) => service.commands));

/** Switches for tests, browser flows and developers; the app calls none but `surroundings`. */
export class Control {
  /**
   * Replaced as a whole by a reset, whereas the faults and the log are emptied in place. Read it
   * through the control each time: a kept reference would go on showing the old state.
   */
  state = new State();
  readonly faults = new Faults();
  readonly log = new RequestLog();

  private readonly commands: Record<string, Command> = {
    'POST /sandbox/reset': ({ scenario = 'default' }) => {
      const found = scenarios[String(scenario)];
      // Thrown before anything is touched, so a reset with an unknown name leaves state, faults
      // and log as they were.
      if (!found) throw new Error(`Scenarios are: ${Object.keys(scenarios).join(', ')}`);
      this.state = new State(found);
      this.faults.clear();
      this.log.clear();
      return { scenario };
    },
    'POST /sandbox/fault': (body) => this.faults.add(body as Partial<Fault>),
    'POST /sandbox/expire': () => this.state.endSessions(),
    'GET /sandbox/requests': () => this.log.entries(),
    'POST /sandbox/requests': ({ since }) => this.log.entries().filter(({ at }) => at >= String(since)),
    'GET /sandbox/punches': () => this.punches(),
    'GET /sandbox/surroundings': (_, origin) => this.surroundings(origin),
    'POST /sandbox/surroundings': (body, origin) => {
      // Merges at the top level: names that are not sent keep their values, and a nested value is
      // replaced whole.
      Object.assign(this.state.surroundings, body);
      return this.surroundings(origin);
    },
    'POST /sandbox/box': (body) => this.state.boxes.setClock(body),
    'GET /sandbox/boxes': () => this.state.boxes.info,
    /** A web page asks to be signed in by a phone that scans its code. The simulated phone is held before it. */
    'POST /sandbox/weblogin': (_, origin) => {
      this.state.webLogins.set(randomUUID(), { state: 'waiting' });
      // A map keeps the order of insertion and the id is new, so the last entry is the login just
      // added.
      const login = this.surroundings(origin).webLogins.at(-1)!;
      this.state.surroundings.code = login.code;
      return login;
    },
  };

  /** Undefined for a request to the back end itself. */
  run(received: Received): Bare | undefined {
    const key = `${received.method} ${pathOf(received.url)}`;
    // Looked up first, so a service's command wins over one of the same key here.
    const ofService = ofServices[key];
    const command: Command | undefined = ofService
      ? (body, origin) => ofService({ state: this.state, body, origin })
      : this.commands[key];
    // Decided before the call is read, so requests meant for the back end pass through without
    // being parsed here.
    if (!command) return undefined;
    try {
      const { body, origin } = callOf(received, this.state);
      // A command that returns nothing still answers with `data: null`.
      return bare({ result: true, data: command(fields(body), origin) ?? null });
    } catch (error) {
      // Also covers errors from reading the call itself, as `callOf` runs inside the try.
      return bare({ result: false, errorMsg: (error as Error).message }, 400);
    }
  }

  private surroundings(origin: string) {
    const { surroundings, codes, webLogins } = this.state;
    return {
      ...surroundings,
      /** Text messages and e-mails with codes, the newest first. */
      codes: [...codes].reverse().map(([to, { code, at }]) => ({ to, code, at: new Date(at).toISOString() })),
      webLogins: [...webLogins].map(([id, login]) => ({ code: `${origin}/weblogin?UID=${id}`, ...login })),
    };
  }

  private punches() {
    const { punches, people } = this.state;
    // Gives the length of each image in place of its content, and 0 where there is none.
    return punches.all().map(({ image, ...punch }) => ({
      ...punch,
      loginName: people.find(({ personId }) => personId === punch.personId)?.loginName,
      imageBytes: image?.length ?? 0,
    }));
  }
}
