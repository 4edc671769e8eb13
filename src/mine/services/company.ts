/*
 * Reads the company's switches from the session at each call, so nothing here goes stale when the
 * configuration changes.
 */
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';

/** The company's configuration as it stands now. */
export const company = () => fieldsOf(session.companyResponseData);

export const isOn = (name: string, section: 'verNine' | 'verEight' | 'config' = 'verNine'): boolean =>
  company().record(section).flag(name);

/**
 * Each option is a record of its own, with its state under `configEnable`.
 */
export const isOptionOn = (name: string): boolean =>
  company().record('originConfig').record(name).flag('configEnable');
