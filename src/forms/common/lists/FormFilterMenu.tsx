/*
 * Connects FilterPage to the parameters of two routes: it unpacks the current filter for the page,
 * then turns the choice into positional arguments for the caller's callback and goes back. The
 * header's button answers with the defaults through resetCallback, just as the reset button does,
 * so closing doesn't keep the earlier filter.
 */
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { defaultChoice, type FilterChoice, FilterPage } from './FilterPage';
import { codesOf, typesOf } from './filter';

export default function FormFilterMenu({
  navigation,
  route: { name, params },
}: ScreenProps<'FormFilterMenu' | 'FormFilterMenuNew'>) {
  const { currentFormType, isSelectedRecentTwoMonth, startDate, endDate, doneCallback, resetCallback } =
    params;
  const types = typesOf(params.selectEntry);
  const answer = (callback: typeof doneCallback, choice: FilterChoice) => {
    // Follows the order of `types`, not of tapping: overtime tapped before leave still gives leave
    // first if it is listed first.
    const codes = types.map(({ Type }) => Type).filter((code) => choice.codes.includes(code));
    callback?.(
      codes.join('|') || FormConsts.FORMSTATUS_ALL,
      choice.isRecent,
      choice.startDate,
      choice.endDate,
    );
    navigation.goBack();
  };
  const reset = () => answer(resetCallback, defaultChoice());
  return (
    <FilterPage
      header={
        name === 'FormFilterMenuNew'
          ? { variant: 'large', onBack: reset }
          : { actions: [{ title: t('mobile.module.common.close'), icon: 'ic_close', onPress: reset }] }
      }
      onDone={(choice) => answer(doneCallback, choice)}
      onReset={reset}
      start={{ codes: codesOf(currentFormType), isRecent: isSelectedRecentTwoMonth, startDate, endDate }}
      types={types}
    />
  );
}
