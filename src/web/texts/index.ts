/*
 * Hands the English and Chinese texts to `addTexts` when imported.
 */
import { addTexts } from '@/core/i18n';
import en from './en';
import zh from './zh';

addTexts({ en, zh: () => zh });
