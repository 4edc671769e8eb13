/*
 * Loads the exceptions of one period and shows them as a ring and as sections that fold open by
 * kind. The period is the key of the load, so choosing another tab fetches the other list, and an
 * update event reloads the current one. The screens that use this list differ in `actionFor`,
 * which supplies the button for a record, and in whether actual times are shown.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { useEvent } from '@/core/useEvent';
import { ExceptionRing, timesText } from '@/home/cards';
import { Tabs } from '@/ui/controls/Tabs';
import { Card } from '@/ui/layout/Card';
import { useScreenSize } from '@/ui/layout/insets';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { vars } from '@/ui/theme';
import { FoldRow } from '../FoldRow';
import { PERIODS, type Period, periodName } from '../periods';
import type { ExceptionListParams } from '../routes';
import { ExceptionRow, type RowAction } from './ExceptionRow';
import { type ExceptionRecord, getExceptionListFromServer } from './exceptionService';

const tenant = new CompanyHelper();
/**
 * The space on one side of the ring: page margin plus 16 inside the card. With a margin of 12, a
 * screen 390 wide leaves 390 - 2 × 28 = 334.
 */
const CARD_INSET = vars.$page_horizontal_space + 16;

interface Props {
  navigation: Navigation;
  params?: ExceptionListParams;
  showsActual?: boolean;
  /**
   * Called during render for each record of an open kind, so it should be cheap and free of side
   * effects.
   */
  actionFor(record: ExceptionRecord): RowAction | undefined;
}

function firstPeriod(params?: ExceptionListParams): Period {
  // The route's period wins over the company's setting, and 1 is the last resort. `||` also passes
  // over 0 and empty text.
  const period = params?.period || session.companyResponseData?.verEight?.attendanceCycle || 1;
  // `Number` accepts the setting as text, so "1" gives 1; whatever is not 1 becomes -1.
  return Number(period) === 1 ? 1 : -1;
}

/** A period's exceptions: a ring by kind, and the kinds, of which one at a time is open. */
export function ExceptionList({ navigation, params, showsActual = false, actionFor }: Props) {
  const { width } = useScreenSize();
  // The route parameters set only the starting state: new ones do not move a list that is already
  // on screen.
  const [period, setPeriod] = useState(() => firstPeriod(params));
  const [opened, setOpened] = useState(params?.type);
  const list = useLatest(period, { load: getExceptionListFromServer });
  // Sent after an appeal or another application, so that flags and counts here are fetched again.
  useEvent('UPDATE_EXCEPTION_DATA', () => list.reload());

  // Closes the open kind along with the switch, so the new period starts folded.
  function choose(next: Period) {
    setPeriod(next);
    setOpened(undefined);
  }

  // `isEmpty` returns false, so a period without exceptions still renders the ring. Where the tabs
  // are hidden, the list stays on its starting period. Sections open by `type` alone, so two kinds
  // that share a type open together, while their keys stay distinct through the name.
  return (
    <Screen
      isEmpty={() => false}
      onBack={navigation.goBack}
      onRefresh={list.reload}
      state={list}
      title={t('mobile.module.home.functions.s010080')}
      top={
        !tenant.isCompanyInBrevikTarvoVornel() && (
          <Tabs
            onChange={choose}
            style={styles.periods}
            tabs={PERIODS.map((key) => ({ key, title: periodName(key) }))}
            value={period}
            variant="segments"
          />
        )
      }
    >
      {(kinds) => (
        <>
          <Card>
            <ExceptionRing kinds={kinds} width={width - 2 * CARD_INSET} />
          </Card>
          {kinds.map(({ type, name, count, records }) => (
            <Section key={`${type} ${name}`}>
              <FoldRow
                isOpen={type === opened}
                onPress={() => setOpened(type === opened ? undefined : type)}
                title={name}
                value={timesText(count)}
              />
              {type === opened &&
                records.map((record) => (
                  <ExceptionRow
                    action={actionFor(record)}
                    key={record.key}
                    record={record}
                    showsActual={showsActual}
                  />
                ))}
            </Section>
          ))}
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  periods: { marginTop: 12, marginBottom: 4, marginHorizontal: vars.$page_horizontal_space },
});
