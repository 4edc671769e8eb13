/*
 * Wraps the shared filter page and turns its single choice into the seven positional arguments of
 * a `RightMenuCallback`. Done and reset take the same path and differ only in which callback from
 * the route's params gets the answer; after either one the screen closes.
 */
import { getYear } from '@/core/dates';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { wireTypeOf } from '../kinds/formFields';
import { type FilterChoice, FilterPage } from './FilterPage';

const ALL = FormConsts.FORMSTATUS_ALL;

/** The filter of the older lists. */
export default function RightMenuUi({ navigation, route: { params } }: ScreenProps<'RightMenuUi'>) {
  const { formTypeIdArray, isSelectedRecentTwoMonth, startDate, endDate, doneCallback, resetCallback } =
    params;
  const answer = (callback: typeof doneCallback) => (choice: FilterChoice) => {
    // With no code chosen the join gives '', which becomes "All"; two codes become "a|b" in their
    // wire form.
    const types = choice.codes.map(wireTypeOf).join('|') || ALL;
    // Status and month can't be chosen here, so they go out as fixed values to keep the later
    // arguments in place.
    callback?.(types, [...choice.codes], ALL, '0', choice.startDate, choice.endDate, choice.isRecent);
    navigation.goBack();
  };
  const close = {
    title: t('mobile.module.common.close'),
    icon: 'ic_close',
    onPress: () => navigation.goBack(),
  };
  return (
    <FilterPage
      header={{ actions: [close] }}
      latestDate={`${getYear()}-12-31`}
      needsRange
      onDone={answer(doneCallback)}
      onReset={answer(resetCallback)}
      start={{ codes: formTypeIdArray, isRecent: isSelectedRecentTwoMonth, startDate, endDate }}
      types={FormTypeService.getTypes()}
    />
  );
}
