import type { Text } from './text';

export interface Position {
  longitude: number;
  latitude: number;
}

export interface PunchPoint extends Position {
  id: string;
  name: Text;
  address: Text;
  /** Metres. */
  range: number;
}

/** Where punches by position count as made at work. */
export const punchPoints: PunchPoint[] = [
  {
    id: 'GPS-RIVERSIDE',
    name: { en: 'Riverside store', zh: '滨江店' },
    address: { en: '18 Riverside Road, Suzhou', zh: '苏州市滨江路18号' },
    longitude: 120.546783,
    latitude: 31.281429,
    range: 200,
  },
  {
    id: 'GPS-LAKESIDE',
    name: { en: 'Lakeside store', zh: '湖畔店' },
    address: { en: '5 Lakeside Avenue, Suzhou', zh: '苏州市湖畔大道5号' },
    longitude: 120.701,
    latitude: 31.3242,
    range: 150,
  },
];

export const wifiDevices = [
  {
    id: 'WIFI-RIVERSIDE',
    name: { en: 'Riverside staff Wi-Fi', zh: '滨江店员工Wi-Fi' },
    address: punchPoints[0]!.address,
    macAddress: '3c:84:6a:10:22:01',
    wifiName: 'Marigold Staff',
  },
];

const codePlaces: Record<string, number> = { D100: 0, D200: 0, D300: 1 };

export const beaconUuid = 'FDA50693-A4E2-4FB1-AFCF-C6EB07647825';
export const thirdBeaconUuid = 'B5B182C7-EAB1-4988-AA99-B5C1517008D9';

export interface BeaconBox {
  id: string;
  name: Text;
  address: Text;
  major: string;
  minor: string;
  /** It is another department's, whoever punches. */
  isOthers?: true;
  /** Only boxes of the third generation have one, and a clock. */
  macAddress?: string;
}

export const beaconBoxes: BeaconBox[] = [
  {
    id: 'BHT-RIVERSIDE',
    name: { en: 'Box at the staff entrance', zh: '员工通道蓝牙打卡机' },
    address: punchPoints[0]!.address,
    major: '10018',
    minor: '2001',
  },
  {
    id: 'BHT-LAKESIDE',
    name: { en: 'Box at Lakeside', zh: '湖畔店蓝牙打卡机' },
    address: punchPoints[1]!.address,
    major: '10018',
    minor: '2002',
    isOthers: true,
  },
  {
    id: 'BHT-STOCKROOM',
    name: { en: 'Box in the stockroom', zh: '仓库蓝牙打卡机' },
    address: punchPoints[0]!.address,
    major: '30001',
    minor: '1',
    macAddress: 'AC:23:3F:5A:10:03',
  },
];

export const uuidOf = ({ macAddress }: BeaconBox) => (macAddress ? thirdBeaconUuid : beaconUuid);

export function metresBetween(a: Position, b: Position): number {
  const radians = Math.PI / 180;
  const north = (b.latitude - a.latitude) * radians;
  const east = (b.longitude - a.longitude) * radians;
  const half =
    Math.sin(north / 2) ** 2 +
    Math.cos(a.latitude * radians) * Math.cos(b.latitude * radians) * Math.sin(east / 2) ** 2;
  return 2 * 6_371_000 * Math.asin(Math.sqrt(half));
}

/** The company's punch devices as they stand now: managers move, rebind and renumber them. */
export class Places {
  readonly points = structuredClone(punchPoints);
  /** The same places once more: a punch code has a position and a range of its own. */
  readonly codePoints = punchPoints.map((point) => ({ ...point, id: point.id.replace('GPS', 'QR') }));
  readonly wifi = structuredClone(wifiDevices);
  readonly boxes = structuredClone(beaconBoxes);

  /** Where the punch code of a department hangs. */
  codePlace(department: string): PunchPoint | undefined {
    return this.codePoints[codePlaces[department] ?? -1];
  }

  /** The point whose range ends nearest to any of the positions. */
  nearestPoint(positions: Position[]) {
    const found = positions.flatMap((position) =>
      this.points.map((point) => ({ point, position, beyond: metresBetween(position, point) - point.range })),
    );
    const best = found.sort((a, b) => a.beyond - b.beyond)[0];
    return best && { ...best, inRange: best.beyond <= 0 };
  }
}
