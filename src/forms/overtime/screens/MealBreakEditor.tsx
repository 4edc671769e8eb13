/*
 * Lets the user edit a list of meal breaks and hands it back through the callback in the route
 * parameters. The edits stay in local state until they are saved, so going back drops them.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { isComplete, MealPartView, totalMinutes } from '@/forms/common/mealBreaks';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Screen } from '@/ui/layout/Screen';
import { showMessage } from '@/ui/overlays/message';
import '../texts';

export default function MealBreakEditor({ navigation, route }: ScreenProps<'MealBreakEditor'>) {
  const { listData, mealTimeLimit, saveCallBack } = route.params;
  const [breaks, setBreaks] = useState(listData);

  const save = () => {
    const total = totalMinutes(breaks);
    if (!breaks.every(isComplete))
      return showMessage('error', t('mobile.module.overtime.pleaseentercomplete'));
    // An empty list passes whatever the limit is, so all breaks can be removed. With a limit of
    // 30, a single break of 20 minutes is refused and one of 30 is accepted.
    if (breaks.length > 0 && total < mealTimeLimit) {
      return showMessage('error', t('mobile.module.overtime.meallist.prompt'));
    }
    saveCallBack?.(breaks, total);
    navigation.goBack();
  };

  return (
    <Screen
      footer={
        <ActionBar>
          <Button onPress={save} title={t('mobile.module.common.save')} />
        </ActionBar>
      }
      onBack={() => navigation.goBack()}
      title={t('mobile.module.overtime.mealpart')}
    >
      <MealPartView breaks={breaks} limit={mealTimeLimit} onChange={setBreaks} />
    </Screen>
  );
}
