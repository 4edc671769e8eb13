import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { compressImage, pickImages } from '@/host/images';
import type { ImageSource, PickedImage, PickOptions, RawImage } from '@/host/images/types';
import { actionSheet } from '@/ui/overlays/actionSheet';
import { confirm } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import { withLoading } from '@/ui/overlays/waiting';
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
  const picked = await pickImages(source, { limit, square }).catch((error) => {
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
