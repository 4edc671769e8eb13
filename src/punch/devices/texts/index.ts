/*
 * Registers the device texts, with the Chinese ones required through a function.
 */
import { addTexts } from '@/core/i18n';
import en from './en';
import '../../texts';

addTexts({ en, zh: () => require('./zh').default });
