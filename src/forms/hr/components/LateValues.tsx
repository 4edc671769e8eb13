import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { RequestError } from '@/core/net';
import { Notice } from '@/ui/layout/Notice';
import type { Form } from '../../common/apply';

interface Props<V> {
  form: Form<V>;
  load(tag: string): Promise<Partial<V>>;
  /** Says what is missing. */
  failed: string;
  onFailure?(): void;
}

/** Fetches entries that the rest of the form needn't wait for. Shows nothing unless that fails. */
export function LateValues<V>({ form, load, failed, onFailure }: Props<V>) {
  const { error, reload } = useLatest('once', {
    load: (_, { tag }) => load(tag),
    onData: form.set,
    onError: onFailure,
  });
  if (error === undefined) return null;
  return (
    <Notice
      action={{ title: t('mobile.ui.screen.retry'), onPress: () => reload() }}
      text={[failed, error instanceof RequestError && error.text].filter(Boolean).join('\n')}
    />
  );
}
