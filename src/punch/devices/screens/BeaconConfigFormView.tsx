/*
 * Shows, without any input, the UUID and the range of majors taken from the boxes in the route's
 * parameters, next to a few fixed texts. If there are no boxes, an empty state takes the place of
 * the cards.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Card } from '@/ui/layout/Card';
import { EmptyState } from '@/ui/layout/LoadState';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { DetailRow } from '@/ui/lists/DetailRow';
import '../texts';

/** The settings that the back end holds for the company's boxes. No call changes them, so they are only shown. */
export default function BeaconConfigFormView({ navigation, route }: ScreenProps<'BeaconConfigFormView'>) {
  // Missing parameters and a missing list both become an empty array, which leaves first
  // undefined.
  const boxes = route.params?.serverBeacons ?? [];
  // Nothing here sorts: least is the first box's major and greatest the last one's. Majors 100,
  // 101, 105 show as 100 and 105, and a single box fills both rows.
  const [first] = boxes;
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.changebht.form.title')}>
      {first ? (
        <>
          <Card>
            <DetailRow label="UUID" stacked value={first.uuid} />
            <DetailRow label={t('mobile.module.changebht.form.least')} value={first.major} />
            <DetailRow label={t('mobile.module.changebht.form.greatest')} value={boxes.at(-1)?.major} />
            <DetailRow label={t('mobile.module.changebht.name')} value="******7777*******" />
          </Card>
          <Card>
            <DetailRow label={t('mobile.module.changebht.form.power')} value="4dBm" />
            <DetailRow label={t('mobile.module.changebht.form.interval')} value="100" />
          </Card>
          <Notice text={t('mobile.module.changebht.form.note')} tone="neutral" />
        </>
      ) : (
        <EmptyState title={t('mobile.module.changebht.noboxes')} />
      )}
    </Screen>
  );
}
