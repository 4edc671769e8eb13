/*
 * Opens the appeal form for one record, with a date colour by its type, grey where none is listed.
 */
import type { Navigation } from '@/core/routes';
import type { ExceptionRecord } from './exceptionService';

const dateColors: Record<string, string | undefined> = { F: '#FFC62D', G: '#2591FF' };

export const openAppeal = (navigation: Navigation, record: ExceptionRecord) =>
  navigation.navigate('ExceptionSubmit', {
    attendanceData: record,
    dateColor: dateColors[record.type] ?? '#999999',
  });
