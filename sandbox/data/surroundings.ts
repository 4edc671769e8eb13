import { beaconBoxes, punchPoints, uuidOf, wifiDevices } from './places';
import { dateTimeText } from './times';

/** What a simulated phone finds around itself; null and empty where there is nothing. */
export interface Surroundings {
  position: { longitude: number; latitude: number; address: string } | null;
  /** Null while it is off, without an address while it is on but not connected. */
  wifi: { ssid: string; bssid: string } | null;
  /** Null while Bluetooth is off. */
  beacons: { uuid: string; major: string; minor: string; macAddress?: string }[] | null;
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

/** At work, in front of the staff entrance. */
export const atWork = (): Surroundings => ({
  position: {
    longitude: punchPoints[0]!.longitude + 0.0002,
    latitude: punchPoints[0]!.latitude - 0.0001,
    address: punchPoints[0]!.address.en,
  },
  wifi: { ssid: 'Marigold Staff', bssid: wifiDevices[0]!.macAddress },
  beacons: [beaconAt('BHT-RIVERSIDE')],
  code: Buffer.from(`PUNCH|D100|${dateTimeText(new Date())}`).toString('base64'),
  face: `data:image/svg+xml,${encodeURIComponent(face)}`,
});
