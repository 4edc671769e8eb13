/*
 * Reads an untyped reply of the back end into a match, field by field in the listed shapes.
 */
import { asFlag, asNumber, asRecord, texts } from '@/core/read/shapes';
import type { ClockCheckResult } from '../types';

const asFields = asRecord({
  ...texts(
    'InRestricted',
    'Flag',
    'IsThisDep',
    'CouldClockNow',
    'MachineID',
    'MachineName',
    'Address',
    'Longitude',
    'Latitude',
  ),
  ...texts('macAddress', 'Major', 'Minor', 'Manufacturer', 'ServerTime', 'localTime'),
  IsLimited: asFlag,
  serverTimeStamp: asNumber,
});

/**
 * Null stands for no match: `boxOf` makes `notOurs` of it, `readMatch` throws.
 */
export const asMatch = (reply: unknown) => (asFields(reply) ?? null) as ClockCheckResult | null;
