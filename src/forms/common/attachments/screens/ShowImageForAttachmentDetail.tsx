/*
 * Pages through images that can still be deleted. The screen keeps its own list, started from the
 * route's, and reports each deletion through `deleteIndex` so that the opener can follow.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { positionIn } from './positionIn';

export default function ShowImageForAttachmentDetail({
  navigation,
  route,
}: ScreenProps<'ShowImageForAttachmentDetail'>) {
  const { title, rowID, attachParamsS, deleteIndex } = route.params;
  const [uris, setUris] = useState(attachParamsS.attViewUriArr);
  const [index, setIndex] = useState(positionIn(uris, rowID));
  const remove = () => {
    const left = uris.filter((_, at) => at !== index);
    // Reports the position from before the removal. The next image then moves into that place;
    // after the last of three, position 2 becomes 1.
    deleteIndex?.(index);
    setUris(left);
    setIndex(positionIn(left, index));
    if (left.length === 0) navigation.goBack();
  };
  const hasImages = uris.length > 0;
  return (
    <Screen
      actions={[hasImages && { title: t('mobile.module.common.delete'), icon: 'delete', onPress: remove }]}
      onBack={navigation.goBack}
      scroll={false}
      title={title ?? t('mobile.module.leaveapply.leaveapplyattdetail')}
    >
      {hasImages && <ImageViewer index={index} onIndex={setIndex} uris={uris} />}
    </Screen>
  );
}
