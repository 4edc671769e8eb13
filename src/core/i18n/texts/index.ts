import { addTexts } from '../translate';
import en from './en';
import zh from './zh';

addTexts({ en, zh: () => zh });
