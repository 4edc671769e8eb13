import { bluetoothEnabled, lacksNearbyDevices } from '@/host/beacons';
import '@/punch/texts';

/** The key of what keeps the phone from hearing boxes, if anything. */
export async function bluetoothProblem(): Promise<string | undefined> {
  if (await bluetoothEnabled()) return undefined;
  return (await lacksNearbyDevices())
    ? 'mobile.module.clock.update.permisson.nearbyDevices'
    : 'mobile.module.setup.bluetoothdisabled';
}
