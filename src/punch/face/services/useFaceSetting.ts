/*
 * Gives the settings their entry for the face, or none where enrolment isn't permitted. Each focus
 * of the screen asks for the face again, which feeds `detail`; `open` uses the same knowledge to
 * choose between a web page, `FaceEntryView` and `CollectFace`.
 */
import { useCallback, useEffect, useState } from 'react';
import { t } from '@/core/i18n';
import { isUnanswerable } from '@/core/outcome';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { useSubmit } from '@/ui/forms/useSubmit';
import { getHybridH5 } from '@/web';
import { findFace } from './faces';
import '../../texts';

export interface FaceSetting {
  title: string;
  /** Whether there is a face; missing until that is known. */
  detail?: string;
  open: () => Promise<void>;
}

/** The settings' way to the person's face; undefined where the company registers faces itself. */
export function useFaceSetting(navigation: Navigation): FaceSetting | undefined {
  const mayEnrol = session.companyResponseData?.verNine?.isEnterFaces ?? false;
  const [face, setFace] = useState<Awaited<ReturnType<typeof findFace>>>();
  const { run } = useSubmit();
  // A failed request keeps the last known answer, so `detail` doesn't vanish when the connection
  // does.
  const load = useCallback(() => void findFace().then(setFace, () => {}), []);
  // `addListener` returns the function that removes the listener, which serves as the effect's
  // cleanup.
  useEffect(
    () => (mayEnrol ? navigation.addListener('focus', load) : undefined),
    [mayEnrol, navigation, load],
  );
  // Stands after the hooks, because they have to run in the same order on each render.
  if (!mayEnrol) return undefined;
  return {
    title: t('mobile.module.clock.facedetect.createface'),
    detail: face && t(`mobile.module.clock.facedetect.${face.isEnrolled ? 'hasface' : 'noface'}`),
    async open() {
      const page = getHybridH5({ component: 'CollectFace' });
      if (page?.webUrl) return navigation.navigate('BridgeWebView', page);
      // One may have been registered since.
      let known = face?.isEnrolled ? face : undefined;
      const ask = async () => {
        // An error that `isUnanswerable` accepts counts as not knowing, which leads on to
        // `CollectFace`. Others go to `run`.
        known = await findFace().catch((error) => {
          if (!isUnanswerable(error)) throw error;
          return undefined;
        });
      };
      // A known face opens at once. Otherwise the person may have left while the question ran, so
      // it goes on only after success and with the screen still in focus.
      if (!known && !((await run(ask)) && navigation.isFocused())) return;
      if (known?.isEnrolled) navigation.navigate('FaceEntryView', { faceImageUrl: known.imageUrl });
      else navigation.navigate('CollectFace');
    },
  };
}
