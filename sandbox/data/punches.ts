import type { Person } from './people';

export type PunchType = 'APP_GPS' | 'APP_QR' | 'APP_WIFI' | 'APP_BHT';

export interface Punch {
  /** Made on the phone; the same punch comes back under the same id. */
  id: string;
  tenant: string;
  personId: string;
  /** "YYYY-MM-DD" and "HH:mm:ss", listed as they were first answered or received. */
  date: string;
  time: string;
  type: PunchType;
  address: string;
  machine: string;
  remark: string;
  /** Made at one of the person's own places of work. */
  inRange: boolean;
  offline: boolean;
  /** Why the phone thinks that it may be forged: "8" is a face that did not pass. */
  suspectReason?: string;
  /** Names the photo: told to the phone that is to send one, and part of the photo's address. */
  imageKey: string;
  image?: Buffer;
}

type Time = Pick<Punch, 'date' | 'time'>;
export const byTime = (a: Time, b: Time) => `${a.date}${a.time}`.localeCompare(`${b.date}${b.time}`);

export class PunchBook {
  private readonly list: Punch[] = [];
  private readonly byId = new Map<string, Punch>();

  /** A repeat only brings a photo that is still missing: the punch that was taken first is the answer. */
  take(punch: Punch): Punch {
    const id = `${punch.tenant}/${punch.personId}/${punch.id}`;
    const taken = punch.id && this.byId.get(id);
    if (taken) {
      taken.image ??= punch.image;
      return taken;
    }
    this.list.push(punch);
    if (punch.id) this.byId.set(id, punch);
    return punch;
  }

  all(): readonly Punch[] {
    return this.list;
  }

  of({ tenant, personId }: Person): Punch[] {
    return this.list.filter((punch) => punch.tenant === tenant && punch.personId === personId);
  }
}
