/*
 * Fetches the option lists for the forms and drops what can't be chosen. Relations and gifts must
 * be named, valid and within their dates; languages, projects and terms need only a name and
 * validity; reasons for resigning come unfiltered.
 */
import { getNowFormatDate } from '@/core/dates';
import { UrlCatalog } from '@/core/net/catalogue';
import { getLookup, type LookupOption } from '../../common/apply';

/** Both bounds count, and are compared with the start of today. */
export function isLookupOptionCurrent(
  { effectDate, expireDate }: LookupOption,
  today = getNowFormatDate(),
): boolean {
  // Dates are compared as text, so the options' dates must have the same layout as this. If today
  // is 10 May, an option that expires on 10 May at 00:00 still counts, and one that starts on 10
  // May at 08:00 doesn't yet.
  const now = `${today} 00:00`;
  // An empty expireDate means no end and needs its own test, because '' sorts before any date. An
  // empty effectDate passes for the same reason.
  return effectDate <= now && (expireDate === '' || expireDate >= now);
}

const isOffered = ({ label, isValid }: LookupOption) => label !== '' && isValid;

/**
 * The day is determined anew for each option tested, through the default of isLookupOptionCurrent.
 */
const current = async (code: string) =>
  (await getLookup(UrlCatalog.getRelationship(), code)).filter(
    (option) => isOffered(option) && isLookupOptionCurrent(option),
  );

/**
 * Form.choices remembers answers by the function itself, so hand over this constant; a new arrow
 * function around it would ask again.
 */
export const fetchRelation = () => current('lookup-RELATION');
export const fetchGift = () => current('lookup-TQVGIFT');

export const getResignReasons = () => getLookup(UrlCatalog.getResignReason(), 'lookup-RESIGNATION_REASON');

export const getCourseLanguages = async () =>
  (await getLookup(UrlCatalog.getLanguageSubsidyConfig(), 'lookup-LANGUAGE')).filter(isOffered);

const education = async (code: string) =>
  (await getLookup(UrlCatalog.getEducationConfig(), code)).filter(isOffered);

export const getSubsidyProjects = () => education('lookup-SUBSIDY_PROJECT');
export const getTerms = () => education('lookup-TERM');
