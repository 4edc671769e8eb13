import { addTexts } from '@/core/i18n';
import en from './en';
import zh from './zh';
import '../../texts';

addTexts({ en, zh: () => zh });
