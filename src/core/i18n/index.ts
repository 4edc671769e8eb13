export {
  getCurrentLanguage,
  type LanguageCode,
  LanguageConfig,
  languageDict,
  setPermissionLanguages,
} from './language';
export { addTexts, getLocale, setLanguagePacks, signMix, type TableKey, type Texts, t } from './translate';

import './texts';
