/*
 * Picks the implementation once, as the module loads: calendar events on Android, scheduled
 * notifications elsewhere.
 */
import { Platform } from 'react-native';
import * as calendar from './calendar';
import * as notifications from './notifications';
import type { RemindersHost } from './types';

export const { allowReminders, placeReminders }: RemindersHost =
  Platform.OS === 'android' ? calendar : notifications;
