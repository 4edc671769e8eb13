/*
 * Turns a `PunchState` into what the page shows: `buttonFace` for the button, and a status
 * function per way to punch for the line above it. They keep nothing between calls, so the same
 * state and phone abilities give the same outcome. Each runs through its cases from the top and
 * returns at the first that fits, which makes the order of the checks part of the meaning.
 * `locationOff` and `noOutcome` hold the answers they share.
 */
import { t } from '@/core/i18n';
import { canRangeBeacons } from '@/host/beacons';
import { canReadWifi } from '@/host/wifi';
import type { PunchState } from '@/punch/core';
import '@/punch/texts';

/** `rest`: nothing can be punched. `field`: a punch outside the range. */
export type Tone = 'rest' | 'normal' | 'field';

export interface ButtonFace {
  tone: Tone;
  title: string;
  isEnabled: boolean;
  /** What goes on; each has a movement of its own. */
  motion: 'none' | 'searching' | 'ready' | 'sending';
}

const tones = { none: 'rest', normal: 'normal', field: 'field' } as const;

/** What the punch button looks like and says. */
export function buttonFace({ search, offer, step, bluetooth }: PunchState): ButtonFace {
  // Worked out before the step is looked at, so the button keeps its colour while a punch is sent.
  const tone = tones[offer];
  // A punch under way goes before a search: with both going on, the title is that of the step.
  // `checking` has its own title but shares the movement of `sending`.
  if (step.is === 'checking' || step.is === 'sending') {
    return { tone, title: t(`mobile.module.clock.punch.${step.is}`), isEnabled: false, motion: 'sending' };
  }
  if (search === 'searching') {
    // The presence of `bluetooth` decides the wording, not whether it is switched on.
    const sought = bluetooth ? 'scan' : 'location';
    return { tone, title: t(`mobile.module.clock.update.${sought}`), isEnabled: false, motion: 'searching' };
  }
  // An offer of `none` gives `rest`, disabled and without movement; `field` gives the field punch
  // title, enabled and `ready`.
  const isEnabled = tone !== 'rest';
  const title = t(`mobile.module.clock.${tone === 'field' ? 'fieldpunch' : 'clock'}`);
  return { tone, title, isEnabled, motion: isEnabled ? 'ready' : 'none' };
}

export interface PlaceStatus {
  /** What this way to punch needs of the phone is switched on. */
  isOn: boolean;
  /** It is this that has to be switched on. */
  lacks?: 'gps' | 'wifi' | 'bluetooth' | 'nearbyDevices';
  title: string;
  subtitle: string;
  isWarning?: true;
  /** Offers the page that finds out why nobody can punch here. */
  canDiagnose?: true;
}

/**
 * A function, so that the texts are looked up when the line is needed and not at import.
 */
const locationOff = (): PlaceStatus => ({
  isOn: false,
  lacks: 'gps',
  title: t('mobile.module.clock.new.gps.disable'),
  subtitle: t('mobile.module.clock.new.gps.desc'),
  canDiagnose: true,
});

/** The search came to nothing; undefined while that isn't so. */
function noOutcome(search: PunchState['search']): PlaceStatus | undefined {
  if (search !== 'lost' && search !== 'failed') return undefined;
  const title = t(`mobile.module.clock.new.${search === 'lost' ? 'location.error' : 'unchecked'}`);
  const subtitle = t('mobile.module.clock.new.gps.relocation');
  return { isOn: true, title, subtitle, isWarning: true, canDiagnose: true };
}

/** What the line above the button says about location and punch place. The first that applies counts. */
export function placeStatus({ gps, search, match, offer }: PunchState): PlaceStatus {
  const say = (name: string) => t(`mobile.module.clock.new.gps.${name}`);
  // Only false means off. Undefined means not known yet, and falls to the next check, which says
  // that the phone is being located.
  if (gps === false) return locationOff();
  if (gps === undefined || search === 'searching')
    return { isOn: true, title: say('enable'), subtitle: say('positioning') };
  const nothing = noOutcome(search);
  if (nothing) return nothing;
  if (!match) return { isOn: true, title: say('enable'), subtitle: say('desc'), canDiagnose: true };
  // `offer` isn't asked here: someone in range with an offer of `none` still reads that they are
  // in range, though the button is grey.
  if (match.InRestricted !== '0')
    return { isOn: true, title: match.MachineName || say('enable'), subtitle: say('inrange') };
  const outside = { isOn: true, title: say('outrange'), isWarning: true } as const;
  // Where a field punch is offered there is no link to the diagnosis, since a punch is possible.
  return offer === 'field'
    ? { ...outside, subtitle: say('fieldhint') }
    : { ...outside, subtitle: say('nearer'), canDiagnose: true };
}

/** The same for punches by Wi-Fi. */
export function wifiStatus({ gps, wifi, search, match, offer }: PunchState): PlaceStatus {
  const say = (name: string) => t(`mobile.module.clock.new.wifi.${name}`);
  const enabled = { isOn: true, title: say('enable') };
  if (!canReadWifi) return { isOn: false, title: say('unknown'), subtitle: say('phoneonly') };
  // No `wifi` yet means that it is still being read, which is not the same as switched off.
  if (!wifi) return { ...enabled, subtitle: say('checking') };
  // Comes before location: with both off, the person is first asked to turn on Wi-Fi.
  if (!wifi.isOn)
    return { isOn: false, lacks: 'wifi', title: say('disable'), subtitle: say('desc'), canDiagnose: true };
  // The subtitle after the spread replaces the general one; `lacks` and `canDiagnose` stay.
  if (gps === false) return { ...locationOff(), subtitle: say('needsgps') };
  if (!wifi.isConnected) return { ...enabled, subtitle: say('reconnect'), canDiagnose: true };

  const connected = { isOn: true, title: wifi.name || say('enable') };
  const other = { ...connected, isWarning: true } as const;
  if (search === 'searching') return { ...connected, subtitle: say('checking') };
  const nothing = noOutcome(search);
  if (nothing) return nothing;
  if (!match) return { ...connected, subtitle: say('desc'), canDiagnose: true };
  // From here `offer` alone decides, not `InRestricted`. For a network named Staff, `normal` gives
  // its name without a warning, while `field` and `none` add one.
  if (offer === 'normal') return { ...connected, subtitle: t('mobile.module.clock.new.inrange') };
  return offer === 'field'
    ? { ...other, subtitle: t('mobile.module.clock.new.otherdepartment.device') }
    : { ...other, subtitle: say('notours'), canDiagnose: true };
}

/** The same for punches by beacon. */
export function beaconStatus({ gps, bluetooth, search, match, offer }: PunchState): PlaceStatus {
  const say = (name: string) => t(`mobile.module.clock.new.${name}`);
  const enabled = { isOn: true, title: say('bht.enable') };
  const again = { isOn: true, isWarning: true, subtitle: say('rescan') } as const;
  if (!canRangeBeacons) return { isOn: false, title: say('bht.unknown'), subtitle: say('bht.phoneonly') };
  if (gps === false) return { ...locationOff(), subtitle: say('bht.needsgps') };
  // Has to precede the test of `isOn`: a refusal can come with `isOn` false, and the person would
  // then be told to switch Bluetooth on instead of allowing it.
  if (bluetooth?.isRefused) {
    const title = t('mobile.module.clock.update.type.bluetooth');
    return {
      isOn: false,
      lacks: 'nearbyDevices',
      title,
      subtitle: t('mobile.module.clock.update.permisson.nearbyDevices'),
    };
  }
  // Without `bluetooth` this is not false but undefined, so an unknown state isn't reported as
  // off.
  if (bluetooth?.isOn === false) {
    const title = t('mobile.module.setup.bluetoothdisabled');
    return { isOn: false, lacks: 'bluetooth', title, subtitle: t('mobile.module.clock.bht.ios.hint') };
  }
  if (search === 'searching') return { ...enabled, subtitle: say('scanning') };
  // Taken out before `noOutcome`, which would speak of a lost location. `isNear` tells beacons
  // that aren't the person's from no beacon at all; `failed` is left for the shared answer.
  if (search === 'lost')
    return { ...again, title: say(bluetooth?.isNear ? 'device.avaiable.device' : 'scan.nodevice') };
  const nothing = noOutcome(search);
  if (nothing) return nothing;
  if (!match) return { ...enabled, subtitle: say('bht.desc') };

  const title = match.MachineName || enabled.title;
  if (offer === 'normal') return { isOn: true, title, subtitle: say('mydepartment.device') };
  // Reached with `field` or `none`. Both warn under the device's name, and only the subtitle
  // differs.
  const subtitle = say(offer === 'field' ? 'otherdepartment.device' : 'bht.notyours');
  return { isOn: true, isWarning: true, title, subtitle };
}

/** The same for punches by a printed code. */
export function codeStatus({ gps, search }: PunchState): PlaceStatus {
  if (gps === false) return locationOff();
  const nothing = noOutcome(search);
  if (nothing) return nothing;
  const say = (name: string) => t(`mobile.module.clock.new.gps.${name}`);
  // `waiting` and `searching` read the same here. Neither `match` nor `offer` is looked at, as the
  // code is still to be scanned.
  return search === 'found'
    ? { isOn: true, title: t('mobile.module.clock.code.ready'), subtitle: t('mobile.module.clock.code.hint') }
    : { isOn: true, title: say('enable'), subtitle: say('positioning') };
}
