/*
 * Importing this registers the texts, with Chinese behind a function.
 */
import { addTexts } from '@/core/i18n';
import '@/forms/texts';
import en from './en';
import zh from './zh';

addTexts({ en, zh: () => zh });
