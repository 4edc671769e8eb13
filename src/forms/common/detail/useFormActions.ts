/*
 * Gives the detail screen its actions: signing, cancelling, submitting again and correcting.
 * Writes made here go through `send`, which submits them, announces the change and reloads the
 * form when the result is in doubt. Signing may instead open another screen, which gets a callback
 * and the reload function. `isUnclear` links one try to the next: it is set by a result that stays
 * unknown and cleared by a successful reload.
 */
import { useRef } from 'react';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import type { Outcome } from '@/core/outcome';
import type { ScreenProps } from '@/core/routes';
import { orUnsent } from '@/core/unsent';
import { useSubmit } from '@/ui/forms/useSubmit';
import { showMessage } from '@/ui/overlays/message';
import type { FormDetailParams, SignAction, SignParams } from '../params';
import { signWayOf } from './actionsFor';
import { approveForMobileAndDepart, cancelForm, submitAgain } from './detailService';
import type { FormDetail } from './readFormDetail';
import '../events';
import '@/forms/texts';

export type DetailScreenProps = ScreenProps<'FormDetailUi' | 'FormDetailTqvNewUi'>;

/**
 * `reload` must resolve to undefined when it brought no form, because any other value clears
 * `isUnclear`.
 */
export function useFormActions(
  { navigation, route }: DetailScreenProps,
  params: FormDetailParams,
  reload: SignParams['reload'],
) {
  const { submit } = useSubmit();
  /** An earlier try may have arrived, as long as the form hasn't been loaded anew. */
  const isUnclear = useRef(false);

  const tellOpener = () => {
    if (params.data.fromPush) params.listCallBack?.();
  };

  /** Without a network it fails with the word that nothing was sent, where that is sure. */
  const decide = <T>(write: () => Promise<T>) => (isUnclear.current ? write() : orUnsent(write));

  // `onTaken` is the caller's own step and runs after the shared event. The outcome is returned so
  // that a caller can react to it further.
  const send = async (work: () => Promise<Outcome<unknown>>, success: string, onTaken?: () => void) => {
    const outcome = await submit(work, {
      success: t(success),
      unknown: t('mobile.forms.detail.unknown'),
      onTaken: () => {
        emit('REFRESH_CORNER_EVENT', true);
        onTaken?.();
      },
      leave: () => navigation.goBack(route.key),
    });
    // It may have gone through all the same, or somebody else was quicker.
    if (outcome.is === 'unknown' || (outcome.is === 'refused' && outcome.text)) {
      // Once set, it stays set through later tries until a reload succeeds. Until then `decide`
      // skips `orUnsent`, since a message that nothing was sent could be untrue of the earlier
      // try.
      isUnclear.current ||= outcome.is === 'unknown' && !outcome.text;
      emit('REFRESH_CORNER_EVENT', true);
      // Not awaited: the outcome goes back to the caller while the form is still loading.
      void reload().then((now) => {
        if (now !== undefined) isUnclear.current = false;
      });
    }
    return outcome;
  };

  async function resubmit(detail: FormDetail) {
    const outcome = await send(
      () => submitAgain(detail),
      'mobile.module.myform.state.submitagainsuccess',
      () => emit('SubmitExceptionFormAgain', true),
    );
    // Only the list tells whether it still counts as failed; this screen would offer it a second time.
    if (outcome.is === 'unknown' && navigation.isFocused()) navigation.goBack();
  }

  function sign(detail: FormDetail, action: SignAction): unknown {
    const way = signWayOf(detail);
    const data = detail.reply;
    // Used by the screens opened below: the opener is told first, then this detail screen is left
    // as well.
    const callback = () => {
      tellOpener();
      navigation.goBack(route.key);
    };
    const isNewer = route.name === 'FormDetailTqvNewUi';
    // Agreeing and rejecting follow the variant of the detail screen; refusing has the same screen
    // for both.
    const screens = {
      agree: isNewer ? 'ApproveUiNewUI' : 'ApproveUi',
      reject: isNewer ? 'RejectUiNewUI' : 'RejectUi',
      refuse: 'RefuseUi',
    } as const;
    switch (way.by) {
      case 'todo':
        return send(
          () => decide(() => approveForMobileAndDepart(detail, action === 'agree')),
          'mobile.module.verify.messge.success',
          tellOpener,
        );
      case 'selection':
        return navigation.navigate(way.route, { data, type: action, callback, reload });
      case 'screen':
        return navigation.navigate(screens[action], {
          data,
          callback,
          reload,
          WorkItemIdList: way.workItemIds,
        });
      case 'nobody':
        return showMessage('error', t('mobile.forms.detail.notwaiting'));
    }
  }

  return {
    sign,
    cancel: (detail: FormDetail) =>
      send(() => decide(() => cancelForm(detail)), 'mobile.module.verify.messge.cacelsuccess'),
    submitAgain: resubmit,
    // The form's own `id` goes first; the head's id stands in when that is empty.
    correct: ({ fields, head }: FormDetail) =>
      navigation.navigate('SupportPersonEdit', {
        id: fields.text('id') || head.id,
        // Unlike after signing, the detail screen stays open and loads the corrected form.
        callback: () => void reload(),
      }),
  };
}
