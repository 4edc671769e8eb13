import '../texts';

/** What a punch may need of the phone. */
const needs = {
  gps: ['mobile.module.clock.opengps', 'mobile.module.clock.opengpssubtitle'],
  wifi: ['mobile.module.clock.openwifi', 'mobile.module.clock.openwifisubtitle'],
  bluetooth: ['mobile.module.clock.openbluetooth', 'mobile.module.clock.openbluetoothsubtitle'],
  nearbyDevices: [
    'mobile.module.clock.update.type.bluetooth',
    'mobile.module.clock.update.permisson.nearbyDevices',
  ],
  camera: ['mobile.module.clock.opencamera', 'mobile.module.clock.opencamerasubtitle'],
} as const;

/** The keys of what the person is told when it is missing. */
export function promptFor(need: keyof typeof needs): { title: string; message: string } {
  const [title, message] = needs[need];
  return { title, message };
}
