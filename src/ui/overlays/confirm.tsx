import { t } from '@/core/i18n';
import { Dialog, type DialogProps } from './Dialog';
import { type Abortable, present } from './present';

interface Information extends Pick<DialogProps, 'title' | 'message' | 'picture' | 'onTop'>, Abortable {
  confirmText?: string;
}

interface Question extends Information {
  cancelText?: string;
  /** For what can't be undone. */
  danger?: boolean;
}

/** True when the person agrees; the cancel button and the back key give false. */
export async function confirm({
  confirmText,
  cancelText,
  danger,
  signal,
  ...texts
}: Question): Promise<boolean> {
  const agreed = await present<true>(
    (answer, cancel) => (
      <Dialog
        {...texts}
        cancel={{ title: cancelText, onPress: cancel }}
        confirm={{ title: confirmText, variant: danger ? 'danger' : 'primary', onPress: () => answer(true) }}
        visible
      />
    ),
    { signal },
  );
  return agreed ?? false;
}

/** Settles once the person has read it. */
export async function inform({ confirmText, signal, ...texts }: Information): Promise<void> {
  const title = confirmText ?? t('mobile.module.common.ok');
  await present((_, close) => <Dialog {...texts} confirm={{ title, onPress: close }} visible />, {
    signal,
    isKept: true,
  });
}
