/*
 * Loads one form's detail and puts the view for its kind on a screen with the actions open to the
 * user. The route's params are only the start: a push event swaps them for another form's without
 * leaving the screen. `actionsFor` derives the buttons from the loaded detail and the params, and
 * `useFormActions` carries them out, with a reload it can wait for.
 */
import { useEffect, useState } from 'react';
import { emit, on } from '@/core/events';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { fieldsOf } from '@/core/read';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button, type ButtonVariant } from '@/ui/controls/Button';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { detailTitle, kindKeyOf } from '../kinds';
import { statusOf } from '../kinds/formFields';
import { useApproveRights } from '../lists/useFormTypes';
import type { SignAction } from '../params';
import { actionsFor, entranceOf } from './actionsFor';
import { getDetailInfo } from './detailService';
import { detailViewOf, prepareDetailView } from './detailViews';
import { type DetailScreenProps, useFormActions } from './useFormActions';
import '@/forms/texts';

/**
 * The keys are also the names of the handlers in `act`, so `actions.header` picks both the caption
 * and what the press does.
 */
const headerTitles = {
  cancel: 'mobile.module.detail.nav.menu.cancel',
  submitAgain: 'mobile.module.myform.state.submitagain',
};

/**
 * Look and caption only; which buttons appear, and in what order, comes from `actions.sign`.
 */
const signButtons: Record<SignAction, [string, ButtonVariant]> = {
  refuse: ['mobile.module.common.refuse', 'danger'],
  reject: ['mobile.module.common.reject', 'secondary'],
  agree: ['mobile.module.common.agree', 'primary'],
};

export default function FormDetailUi(props: DetailScreenProps) {
  const { navigation, route } = props;
  // Params and round change in one update, so no render pairs the new round with the old form.
  // Counting rounds also makes a repeated notice for the same form start afresh, since `round` is
  // the view's key.
  const [{ params, round }, setOpened] = useState({ params: route.params, round: 0 });
  useEffect(
    () =>
      on('refreshFormDetailByPush', (next) => setOpened((old) => ({ params: next, round: old.round + 1 }))),
    [],
  );

  const form = useLatest(round, { load: (_, { tag }) => getDetailInfo(params, tag) });
  const rights = useApproveRights(Boolean(params.bottomMenuVisible || params.data.fromPush));
  // Hands back the settled result, because the `detail` in this render's closure is still the one
  // from before the reload.
  const reload = async () => {
    await form.reload();
    return form.settled();
  };
  const act = useFormActions(props, params, reload);
  useEffect(() => prepareDetailView(kindKeyOf(params.data)), [params]);

  const detail = form.data ?? undefined;
  const isWaiting = (status: string | undefined) => status === FormConsts.FORMSTATUS_ACTIVE;
  // True when the row said "waiting" but the loaded form has another state, such as ACTIVE against
  // COMPLETED. It stays false while the detail loads and when the reply names no state.
  const isDecidedSince =
    isWaiting(statusOf(fieldsOf(params.data.formDetail))) &&
    Boolean(detail?.head.approveState) &&
    !isWaiting(detail?.head.approveState);
  // The list that has opened it still says "In approval".
  useEffect(() => {
    // Depends on the boolean alone, so further renders and reloads with the same outcome do not
    // send the event again.
    if (isDecidedSince) emit('REFRESH_CORNER_EVENT', true);
  }, [isDecidedSince]);
  const actions = detail && actionsFor(detail, params);
  const header = actions?.header;
  // The row's kind serves until the detail is there; from then on the detail's own kind decides.
  const View = detailViewOf(kindKeyOf(detail ?? params.data));

  const footer = detail && actions && (actions.sign.length > 0 || actions.mayCorrect) && (
    <ActionBar>
      {actions.sign.map((action) => {
        const [key, variant] = signButtons[action];
        return (
          <Button key={action} onPress={() => act.sign(detail, action)} title={t(key)} variant={variant} />
        );
      })}
      {actions.mayCorrect && (
        <Button onPress={() => act.correct(detail)} title={t('mobile.module.storesupport.update')} />
      )}
    </ActionBar>
  );

  return (
    <Screen
      actions={[detail && header && { title: t(headerTitles[header]), onPress: () => act[header](detail) }]}
      empty={{ title: t('mobile.forms.detail.empty') }}
      footer={footer}
      onBack={() => navigation.goBack()}
      onRefresh={form.reload}
      state={form}
      title={detailTitle(detail ?? params.data)}
      variant={route.name === 'FormDetailTqvNewUi' ? 'large' : 'regular'}
    >
      {(shown) => (
        <>
          {actions?.isToSign && actions.sign.length === 0 && rights.error !== undefined && (
            <Notice
              action={{ title: t('mobile.ui.screen.retry'), onPress: () => rights.reload() }}
              text={t('mobile.forms.detail.norights')}
            />
          )}
          <View
            detail={shown}
            entrance={entranceOf(params)}
            item={params.data}
            key={round}
            reload={form.reload}
          />
        </>
      )}
    </Screen>
  );
}
