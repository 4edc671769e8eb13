/*
 * Registers the shared texts when imported: English at once, Chinese through a function that puts
 * off loading its table.
 */
import { addTexts } from '../translate';
import en from './en';

addTexts({ en, zh: () => require('./zh').default });
