/*
 * Offers the two periods as radio rows, reports the choice through the callback in the route
 * parameters, and goes back.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { type Period, periodName } from '../periods';
import '../texts';

export default function PeriodChooser({ navigation, route }: ScreenProps<'PeriodChoose'>) {
  // The current month, 1, is marked when the caller names no period.
  const shown = route.params?.period || 1;
  function choose(period: Period) {
    // A second tap, while the screen is leaving, would close the one below.
    if (!navigation.isFocused()) return;
    // The caller learns of the choice before this screen closes; without a callback it just
    // closes.
    route.params?.callback?.(period);
    navigation.goBack();
  }
  // `as const` keeps the values as the literals 1 and -1, which `Period` expects, and not as plain
  // numbers.
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.home.chooseperiod')}>
      <Section>
        {([1, -1] as const).map((period) => (
          <ListRow
            checked={period === shown}
            key={period}
            mark="radio"
            onPress={() => choose(period)}
            title={periodName(period)}
          />
        ))}
      </Section>
    </Screen>
  );
}
