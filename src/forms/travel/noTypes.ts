import { t } from '@/core/i18n';
import './texts';

/** What either form shows a person for whom there is no type of trip. */
export const noTypes = () => ({
  isEmpty: () => true,
  empty: { title: t('mobile.travel.notypes'), text: t('mobile.travel.notypes.text') },
});
