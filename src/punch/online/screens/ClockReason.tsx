/*
 * Asks for a written reason and gives it to `reasonCallback`, then closes. `submit` marks the
 * reason as given before it goes back, and the effect's cleanup reads that mark when the page
 * goes: without it `reScanCallback` is called instead. So a normal closing leads to one of the two
 * callbacks, not both.
 */
import { useEffect, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import { ClockConsts } from '@/core/punch';
import type { ScreenProps } from '@/core/routes';
import { punchTypeTitle } from '@/punch/core';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { takeCorrection } from '@/ui/forms/correction';
import { TextAreaCard } from '@/ui/forms/textAreas';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { showMessage } from '@/ui/overlays/message';
import '@/punch/texts';

/**
 * A state that isn't listed yields undefined, and the card then gets no title.
 */
const questions: Record<string, string | undefined> = {
  [ClockConsts.CLOCK_STATE_NORMAL_EXCEPTION]: 'mobile.module.clock.new.clock.exception',
  [ClockConsts.CLOCK_STATE_OUTSIDE]: 'mobile.module.clock.new.clock.outwork',
  [ClockConsts.CLOCK_STATE_OUTSIDE_EXCEPTION]: 'mobile.module.clock.new.clock.outwork.exception',
  [ClockConsts.CLOCK_STATE_INSIDE_REMARK]: 'mobile.module.clock.remark.title',
};

const outside: string[] = [ClockConsts.CLOCK_STATE_OUTSIDE, ClockConsts.CLOCK_STATE_OUTSIDE_EXCEPTION];

/** Takes the reason that the back end wants for a punch out of the ordinary. */
export default function ClockReason({ navigation, route }: ScreenProps<'ClockReason'>) {
  const { type, state, reasonCallback, reScanCallback } = route.params;
  const [reason, setReason] = useState('');
  // Three spaces count as empty and keep the button disabled. The trimmed text serves this test
  // alone; the callback receives the reason as typed.
  const isEmpty = reason.trim() === '';
  const question = questions[state];

  // There are many ways out of a page; whoever waits for the reason hears of them all.
  const isGiven = useRef(false);
  // A ref is used because the cleanup belongs to an earlier render and would see an outdated state
  // value.
  useEffect(
    () => () => {
      if (!isGiven.current) reScanCallback?.();
    },
    [reScanCallback],
  );
  const submit = () => {
    // Pending corrections come first: the message is shown, the page stays open and nothing is
    // handed over.
    const correction = takeCorrection();
    if (correction) return showMessage('error', correction);
    isGiven.current = true;
    reasonCallback(reason);
    navigation.goBack();
  };
  return (
    <Screen
      footer={
        <ActionBar>
          <Button disabled={isEmpty} onPress={submit} title={t('mobile.module.common.submit')} />
        </ActionBar>
      }
      onBack={() => navigation.goBack()}
      title={punchTypeTitle(type)}
    >
      <Section>
        <TextAreaCard
          fixedHeight
          fixedInputHeight={150}
          isMustin={outside.includes(state)}
          onChangeText={setReason}
          placeholder={t('mobile.module.clock.new.clock.reason.hint')}
          textAreaFixHeight={180}
          title={question && t(question)}
          topLine={false}
        />
      </Section>
    </Screen>
  );
}
