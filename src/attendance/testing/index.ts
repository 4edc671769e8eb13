/*
 * Helpers for the attendance tests; button throws unless exactly one matches, so calling it is a
 * check.
 */
import { screen } from '@testing-library/react-native';
import { requests } from '@/testing';

export { day, press } from '@/schedule/testing';

export const button = (name: string | RegExp) => screen.getByRole('button', { name });

export const bodiesOf = async (path: string) =>
  (await requests(path)).map(({ body }) => body as Record<string, unknown>);
