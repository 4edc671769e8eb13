/*
 * Runs a sandbox server for a test and hands out phones that are signed in to it. Opening a world
 * starts the server and resets it to a scenario; each phone then gets its login and company
 * settings by real requests, made once. The phone keeps a callback that puts these into the app's
 * modules at each start, since each start loads them afresh. Whoever opens a world has to close
 * it.
 */
import { boxKey } from '../../../../sandbox/data/boxes';
import { beaconAt } from '../../../../sandbox/data/surroundings';
import { type Sandbox, startSandbox } from '../../../../sandbox/server';
import { Client } from '../../../../sandbox/testing/client';
import { unsealed } from '../../../../sandbox/wire/ciphers';
import { Network } from './network';
import { type App, Phone } from './phone';
import type { VirtualTime } from './virtualTime';

/**
 * Longitude comes first, the order in which the pair is spread into place().
 */
export const atWork = [120.5468, 31.2815] as const;
/**
 * About 0.05 degrees east and 0.08 south of atWork, which is some ten kilometres.
 */
export const elsewhere = [120.6, 31.2] as const;
export const staffWifi = { name: 'Marigold Staff', BSSID: '3C:84:6A:10:22:01' };
export const otherWifi = { name: 'Coffee bar', BSSID: '10:10:10:10:10:10' };
export const staffBox = beaconAt('BHT-RIVERSIDE');
export const otherBox = beaconAt('BHT-LAKESIDE');
export const boxWithClock = beaconAt('BHT-STOCKROOM');
/**
 * The values name functions of the punch module, which callers pick by type; without "as const"
 * they would be plain strings and the lookup would lose its types.
 */
export const punchPages = {
  APP_GPS: 'createGpsPunch',
  APP_Wifi: 'createWifiPunch',
  APP_QR: 'createCodePunch',
  APP_BHT: 'createBeaconPunch',
} as const;

/** As the camera reads the code that hangs at a department. */
export const punchCode = (unit: string) => btoa(`PUNCH|${unit}|2026-05-01 00:00:00`);

/** What the sandbox tells about a punch that it has taken. */
export interface TakenPunch {
  id: string;
  date: string;
  time: string;
  loginName: string;
  offline: boolean;
  type: string;
  remark: string;
  address: string;
  /** Made where the person works. */
  inRange: boolean;
  imageBytes: number;
}

/** The sandbox, and the people who punch there. */
export class World {
  private constructor(
    private readonly sandbox: Sandbox,
    private readonly control: Client,
    private readonly time: VirtualTime,
  ) {}

  /**
   * Port 0 conventionally means any free port, so clients take the address from sandbox.url.
   */
  static async open(time: VirtualTime, scenario = 'default'): Promise<World> {
    const sandbox = await startSandbox({ port: 0 });
    const control = new Client(sandbox.url);
    await control.control('reset', { scenario });
    return new World(sandbox, control, time);
  }

  close = () => this.sandbox.close();

  /** What phones have told about the boxes near them. */
  boxes = (): Promise<Record<string, unknown>[]> => this.time.during(this.control.control('boxes'));

  /**
   * The request takes real time. Unless it is registered with during(), the virtual clock would
   * run on meanwhile, or run() would throw once no timer is left.
   */
  punches = (): Promise<TakenPunch[]> => this.time.during(this.control.control('punches'));

  /** A phone whose owner has signed in. */
  async phone(loginName: string, clockError = 0, companyCode = 'sandbox'): Promise<Phone> {
    // These requests aren't registered with the virtual clock, so play() gets its phone before
    // time.run() begins.
    const client = new Client(this.sandbox.url, companyCode);
    const { data: login } = await client.login(loginName);
    const settings = await client.get(
      `/mobilesaas/v1/showNewConfigEncrypt?companyCode=${companyCode}&language=EN-US`,
    );
    const company = unsealed(settings.data)!;
    return new Phone(new Network(this.time), clockError, (app) =>
      this.signIn(app, login, company, companyCode),
    );
  }

  private signIn(
    { config, session, tenant, location, wifi, beacons, boxes }: App,
    login: object,
    company: object,
    companyCode: string,
  ): void {
    const { url } = this.sandbox;
    config.EnvConfig.ServerTimeUrl = `${url}/interfaceservice/`;
    session.session.companyResponseData = company;
    config.applyServiceAddresses(session.session.companyResponseData.serviceAddresses);
    new tenant.CompanyHelper().setCompanyCode(companyCode);
    // Copied at the top level, so that the empty SysParaInfo doesn't end up in the login data kept
    // for the next start.
    session.session.loginResponseData = {
      ...(login as (typeof session.session)['loginResponseData'] & object),
      SysParaInfo: {},
    };
    config.AppConfig.sessionId = session.session.loginResponseData.SessionId;
    session.session.netinfo = { isConnected: true };
    session.session.logSource = 'ClockNew';
    // Each start puts the phone back at work, with the staff's Wi-Fi and box nearby; a story that
    // needs other surroundings sets them after start().
    location.phone.place(...atWork);
    wifi.phone.connect(staffWifi);
    beacons.phone.near(staffBox);
    session.session.configCenter = { 'Disable.Tamper.Secret.Key': boxKey };
    // Reports about boxes go to the sandbox instead, where boxes() reads them back.
    boxes.boxes.take = async (values) => {
      await this.time.during(this.control.control('box', values));
      return true;
    };
  }
}
