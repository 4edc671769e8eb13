/** What a punch may need of the phone, in the order in which people are asked for it. */
const needs = {
  gps: ['mobile.module.clock.opengps', 'mobile.module.clock.opengpssubtitle'],
  wifi: ['mobile.module.clock.openwifi', 'mobile.module.clock.openwifisubtitle'],
  bluetooth: ['mobile.module.clock.openbluetooth', 'mobile.module.clock.openbluetoothsubtitle'],
  position: ['mobile.module.clock.locationaccess', 'mobile.module.clock.locationaccesssubtitle'],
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

/** The one dialog to open: for the first need that isn't met. Those that aren't named aren't needed. */
export function firstPrompt(has: Partial<Record<Need, boolean>>): Prompt | undefined {
  const missing = (Object.keys(needs) as Need[]).find((need) => has[need] === false);
  return missing && promptFor(missing);
}
