/*
 * Shows the one image at the route's `Url`; with a single entry the index stays 0, so `onIndex`
 * has nothing to do.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { ImageViewer } from '@/ui/media/ImageViewer';
import '../texts';

export default function AttachmentModalPage({ navigation, route }: ScreenProps<'AttachmentModalPage'>) {
  return (
    <Screen onClose={navigation.goBack} scroll={false} title={t('mobile.module.common.attachment')}>
      <ImageViewer index={0} onIndex={() => {}} uris={[route.params.Url]} />
    </Screen>
  );
}
