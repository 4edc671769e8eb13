import { t } from '@/core/i18n';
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
export function buttonFace({ search, offer, step }: PunchState): ButtonFace {
  const tone = tones[offer];
  if (step.is === 'checking' || step.is === 'sending') {
    return { tone, title: t(`mobile.module.clock.punch.${step.is}`), isEnabled: false, motion: 'sending' };
  }
  if (search === 'searching') {
    return { tone, title: t('mobile.module.clock.update.location'), isEnabled: false, motion: 'searching' };
  }
  const isEnabled = tone !== 'rest';
  const title = t(`mobile.module.clock.${tone === 'field' ? 'fieldpunch' : 'clock'}`);
  return { tone, title, isEnabled, motion: isEnabled ? 'ready' : 'none' };
}

export interface PlaceStatus {
  isOn: boolean;
  title: string;
  subtitle: string;
  isWarning?: true;
  /** Offers the page that finds out why nobody can punch here. */
  canDiagnose?: true;
}

/** What the line above the button says about location and punch place. The first that applies counts. */
export function placeStatus({ gps, search, match, offer }: PunchState): PlaceStatus {
  const say = (name: string) => t(`mobile.module.clock.new.gps.${name}`);
  if (gps === false) return { isOn: false, title: say('disable'), subtitle: say('desc'), canDiagnose: true };
  if (gps === undefined || search === 'searching')
    return { isOn: true, title: say('enable'), subtitle: say('positioning') };
  if (search === 'failed') {
    const title = t('mobile.module.clock.new.location.error');
    return { isOn: true, title, subtitle: say('relocation'), isWarning: true, canDiagnose: true };
  }
  if (!match) return { isOn: true, title: say('enable'), subtitle: say('desc'), canDiagnose: true };
  if (match.InRestricted !== '0')
    return { isOn: true, title: match.MachineName || say('enable'), subtitle: say('inrange') };
  const outside = { isOn: true, title: say('outrange'), isWarning: true } as const;
  return offer === 'field'
    ? { ...outside, subtitle: say('fieldhint') }
    : { ...outside, subtitle: say('nearer'), canDiagnose: true };
}
