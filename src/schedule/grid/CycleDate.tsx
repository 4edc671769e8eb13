/*
 * Offers the periods as radio rows and reports the choice to the grid. An ordinary period goes
 * back through `dateCallBack`, while specific dates lead on to Calender, whose answer travels as
 * an event.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { type PeriodOption, periodLabel, periodOptions, SPECIFIC_DATES } from './periods';
import '../texts';

export default function CycleDate({ navigation, route }: ScreenProps<'CycleDate'>) {
  const { selectCycle, dateCallBack } = route.params;

  function choose(option: PeriodOption) {
    // A double tap would close the grid as well.
    if (!navigation.isFocused()) return;
    // This screen stays open underneath, so going back from Calender returns to the periods, and
    // `dateCallBack` isn't called on this path.
    if (option === SPECIFIC_DATES) return navigation.navigate('Calender');
    navigation.goBack();
    dateCallBack(option);
  }

  return (
    <Screen onBack={navigation.goBack} title={t('mobile.consts.basicSchedule.selectTime')}>
      <Section>
        {periodOptions.map((option) => (
          <ListRow
            checked={option === selectCycle}
            key={option}
            mark="radio"
            onPress={() => choose(option)}
            title={periodLabel(option)}
          />
        ))}
      </Section>
    </Screen>
  );
}
