export {
  getCurrentLanguage,
  type LanguageCode,
  LanguageConfig,
  languageDict,
  phonePosition,
  setPermissionLanguages,
} from './language';
export { addTexts, getLocale, setLanguagePacks, signMix, type TableKey, type Texts, t } from './translate';

import { startLanguage } from './language';
import './texts';

startLanguage();
