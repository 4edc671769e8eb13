/** What a punch may need of the phone. */
const needs = {
  gps: ['mobile.module.clock.opengps', 'mobile.module.clock.opengpssubtitle'],
  wifi: ['mobile.module.clock.openwifi', 'mobile.module.clock.openwifisubtitle'],
  bluetooth: ['mobile.module.clock.openbluetooth', 'mobile.module.clock.openbluetoothsubtitle'],
  camera: ['mobile.module.clock.opencamera', 'mobile.module.clock.opencamerasubtitle'],
} as const;

export type Need = keyof typeof needs;

export interface Prompt {
  need: Need;
  /** Text keys. */
  title: string;
  message: string;
}

export function promptFor(need: Need): Prompt {
  const [title, message] = needs[need];
  return { need, title, message };
}
