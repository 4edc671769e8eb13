import { Platform } from 'react-native';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { compressImage, pickImages } from '@/host/images';
import type { ImageSource, PickedImage, PickOptions, RawImage } from '@/host/images/types';
import { actionSheet } from '@/ui/overlays/actionSheet';
import { confirm } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import { withLoading, withWayOut } from '@/ui/overlays/waiting';
import { sizeLimit } from './limits';
import './texts';

/** What phones take photos in. All of them leave as JPEG. */
const PHOTO = /^(image\/(jpe?g|png|hei[cf]|webp))?$/i;

function explainRefusal(source: ImageSource) {
  const isCamera = source === 'camera';
  return confirm({
    title: t(isCamera ? 'mobile.module.mine.account.cameratitle' : 'mobile.module.mine.account.librarytitle'),
    message: t(
      isCamera ? 'mobile.module.mine.account.camerasubtitle' : 'mobile.module.mine.account.librarysubtitle',
    ),
    confirmText: t('mobile.module.clock.getit'),
    cancelText: t('mobile.module.mine.account.camerareject'),
  });
}

/** One after the other: several decoded photos at once are too much for a small phone. */
async function compressAll(picked: RawImage[]): Promise<PickedImage[]> {
  const images: PickedImage[] = [];
  for (const { path } of picked) {
    try {
      images.push(await compressImage(path, sizeLimit()));
    } catch (error) {
      localActionLog(`compression failed: ${String(error)}`);
      showMessage('error', t('mobile.attachments.unreadable'));
    }
  }
  return images;
}

/**
 * An iPhone's album closes at once, and hands a photo over when that has come from iCloud: a form would go out without
 * it. Elsewhere a picker that is left may never answer.
 */
async function pickFrom(source: ImageSource, options: PickOptions): Promise<RawImage[] | 'refused'> {
  const picked = pickImages(source, options);
  if (Platform.OS !== 'ios' || source !== 'album') return picked;
  return (await withWayOut(picked, t('mobile.attachments.coming'))) ?? [];
}

/** Asks for camera or album, and gives the images within the tenant's size. The person is told of what went wrong. */
export async function pickAttachments({ limit = 1, square }: PickOptions = {}): Promise<PickedImage[]> {
  const source = await actionSheet({
    title: t('mobile.module.leaveapply.leaveapplyattachtitle'),
    actions: [
      { key: 'camera', title: t('mobile.module.leaveapply.leaveapplyattachcamera') },
      { key: 'album', title: t('mobile.module.leaveapply.leaveapplyattaclibrary') },
    ],
  });
  if (!source) return [];
  const picked = await pickFrom(source, { limit, square }).catch((error) => {
    localActionLog(`picking failed: ${String(error)}`);
    showMessage('error', t('mobile.attachments.pickfailed'));
    return [];
  });
  if (picked === 'refused') await explainRefusal(source);
  else if (picked.some(({ mime }) => !PHOTO.test(mime)))
    showMessage('error', t('mobile.module.attachview.attachtypeerror'));
  else if (picked.length > 0) {
    if (picked.length > limit) showMessage('warning', t('mobile.attachments.leftout'));
    return withLoading(() => compressAll(picked.slice(0, limit)));
  }
  return [];
}
