import { beaconBoxes, punchPoints, uuidOf, wifiDevices } from './places';
import { dateTimeText } from './times';

export interface NearBox {
  uuid: string;
  major: string;
  minor: string;
  /** Only boxes of the third generation can be connected to, by this address. */
  macAddress?: string;
  /** The address in the code that is printed on an older box. */
  printedMac?: string;
  name?: string;
  /** In dBm. */
  signal?: number;
  battery?: number;
  /** 0: fresh from the maker. */
  modifyCount?: number;
  /** It takes nothing that is written to it. */
  refuses?: boolean;
}

/** What a simulated phone finds around itself; null and empty where there is nothing. */
export interface Surroundings {
  position: { longitude: number; latitude: number; address: string } | null;
  /** Null while it is off, without an address while it is on but not connected. */
  wifi: { ssid: string; bssid: string } | null;
  /** Null while Bluetooth is off. */
  beacons: NearBox[] | null;
  /** What a map knows of the neighbourhood. */
  places: { name: string; address: string; lng: number; lat: number }[];
  /** The text of the code that the camera sees. */
  code: string;
  /** The picture that the camera takes, as a data address. */
  face: string;
}

const face = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 640">
<rect width="480" height="640" fill="#dfe9e2"/><path d="M60 640q10-170 180-170t180 170z" fill="#3f7d5a"/>
<rect x="200" y="400" width="80" height="100" rx="36" fill="#e8b592"/><ellipse cx="240" cy="300" rx="112" ry="140" fill="#f2c6a5"/>
<path d="M122 300q-8-170 118-170t118 170q-20-90-118-96-98 6-118 96z" fill="#3b2b26"/>
<circle cx="198" cy="300" r="11" fill="#2b2b2b"/><circle cx="282" cy="300" r="11" fill="#2b2b2b"/>
<path d="M196 366q44 34 88 0" fill="none" stroke="#a4493d" stroke-width="9" stroke-linecap="round"/></svg>`;

export function beaconAt(id: string) {
  const box = beaconBoxes.find((one) => one.id === id)!;
  const { major, minor, macAddress } = box;
  return { uuid: uuidOf(box), major, minor, ...(macAddress && { macAddress }) };
}

const place = (name: string, address: string, lng: number, lat: number) => ({ name, address, lng, lat });

const places = [
  place('Marigold Riverside', '18 Riverside Road, Suzhou', 120.546783, 31.281429),
  place('Riverside Coffee Bar', '26 Riverside Road, Suzhou', 120.54791, 31.28172),
  place('Willow Bridge Station', '2 Willow Street, Suzhou', 120.54512, 31.27984),
  place('Canal Market Hall', '40 Canal Lane, Suzhou', 120.55236, 31.28391),
  place('Marigold Lakeside', '5 Lakeside Avenue, Suzhou', 120.701, 31.3242),
  place('Lakeside Ferry Pier', '1 Pier Road, Suzhou', 120.70342, 31.32561),
  place('North Warehouse', '300 Depot Road, Suzhou', 120.5893, 31.3457),
];

/** At work, in front of the staff entrance. */
export const atWork = (): Surroundings => ({
  position: {
    longitude: punchPoints[0]!.longitude + 0.0002,
    latitude: punchPoints[0]!.latitude - 0.0001,
    address: punchPoints[0]!.address.en,
  },
  wifi: { ssid: 'Marigold Staff', bssid: wifiDevices[0]!.macAddress },
  beacons: [beaconAt('BHT-RIVERSIDE')],
  places,
  code: Buffer.from(`PUNCH|D100|${dateTimeText(new Date())}`).toString('base64'),
  face: `data:image/svg+xml,${encodeURIComponent(face)}`,
});
