/*
 * Registers the appeal texts; the Chinese ones are loaded when their function is called.
 */
import { addTexts } from '@/core/i18n';
import '@/forms/texts';
import en from './en';

addTexts({ en, zh: () => require('./zh').default });
