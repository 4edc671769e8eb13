/*
 * Defines the phone change form, which sets the old model and system version against the new ones.
 * Its sample is exported because the phone to-do is seeded with the same object.
 */
import type { Text } from '../../data/text';
import { defineKind, inEveryState } from '../kind';

export interface PhoneChange {
  before: { model: string; version: string };
  after: { model: string; version: string };
  reason: Text;
}

export const samplePhoneChange: PhoneChange = {
  before: { model: 'Pixel 6', version: 'Android 14' },
  after: { model: 'Pixel 9', version: 'Android 16' },
  reason: { en: 'The old phone’s screen is broken.', zh: '旧手机屏幕损坏。' },
};

export const phoneChange = defineKind<PhoneChange>({
  type: 'ChangeMobileInfoForm',
  name: { en: 'Phone change', zh: '手机变更' },
  prefix: 'PH',
  record: 'history',
  // The one reason goes out under two names, and both follow the caller's language.
  fields: ({ data: { before, after, reason } }, { language }) => ({
    OldMobileModel: before.model,
    OldMobileVersions: before.version,
    NewMobileModel: after.model,
    NewMobileVersions: after.version,
    Reason: reason[language],
    ChangeReason: reason[language],
  }),
  // The callback returns the same object on every call, so treat the sample as read-only.
  seeds: () => inEveryState(() => samplePhoneChange),
});
