export {
  getCurrentLanguage,
  type LanguageCode,
  LanguageConfig,
  languageDict,
  loadFirstTexts,
  phonePosition,
  setPermissionLanguages,
} from './language';
export {
  addTexts,
  getLanguageTag,
  getLocale,
  readsChinese,
  setLanguagePacks,
  signMix,
  type TableKey,
  type Texts,
  t,
} from './translate';
export { useTexts } from './useTexts';

import { startLanguage } from './language';
import './texts';

// Imports are evaluated first, so the English and Chinese texts are registered before this picks a
// locale from the stored choice or the phone.
startLanguage();
