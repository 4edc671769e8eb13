import { t } from '@/core/i18n';
import type { Found } from '@/core/latest';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { OptionCard } from '@/ui/forms/OptionCard';
import './texts';

interface Props {
  title: string;
  value: string;
  state: Found<unknown> & { reload(): unknown };
  /** Why nothing is asked. */
  problem?: string;
}

/** What the back end works out for the times above it. After a failure a tap asks again. */
export function DurationRow({ title, value, state, problem }: Props) {
  if (state.error !== undefined)
    return (
      <TapTarget value={anotherTry}>
        <OptionCard
          detailText=""
          onPress={state.reload}
          placeholder={t('mobile.travel.askagain')}
          title={title}
        />
      </TapTarget>
    );
  return <OptionCard detailText={state.isLoading ? '…' : value} note={problem} title={title} />;
}
