/*
 * Shows a form's pictures in a full-screen pager that the form opens through the ref. The lists in
 * state are the form's own arrays, while the addresses are a copy made for drawing. Deleting
 * changes the form's arrays first, then renews the copy, then tells the form, and closes the box
 * when nothing is left. The current page is kept in a ref that swipes, deletions and opening
 * write, and the pager is moved to it whenever its content size changes.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useInsets, useScreenSize } from '@/ui/layout/insets';
import { NavigationBar } from '@/ui/layout/navigationBars';
import { Pager, type PagerHandle } from '@/ui/layout/Pager';
import { AppImage } from '@/ui/media/image';
import { vars } from '@/ui/theme';
import { ModalBox, type ModalHandle } from './ModalBox';
import '@/ui/texts';

/** Three lists about the same pictures, index for index. They stay the form's own: a deletion changes them. */
export interface Attachments<T = unknown> {
  attViewArr: T[];
  attViewUriArr: string[];
  attViewBase64Arr: string[];
}

export interface AttachmentDetailHandle<T> {
  onOpen(page: number | string, attachments: Attachments<T>): void;
  onClose(): void;
}

interface AttachmentDetailProps<T> {
  ref?: Ref<AttachmentDetailHandle<T>>;
  /** The most that the form takes. */
  attachmentNumber: number;
  onSetRefreshListView?: (attViewArr: T[]) => void;
  /** The form has room again. */
  onSetIsApplyAttachShow?: (isShown: true) => void;
}

/** Takes one picture out of all lists and tells which page to show next. */
export function removeAttachment(lists: Attachments, page: number): number {
  // The same index goes out of each list, which keeps them in step.
  for (const list of [lists.attViewArr, lists.attViewUriArr, lists.attViewBase64Arr]) list.splice(page, 1);
  // The next picture moves up into the gap, so the page stays, except at the end: deleting page 2
  // of three pictures gives min(2, 1) = 1. With none left, the -1 is raised to 0.
  return Math.max(0, Math.min(page, lists.attViewArr.length - 1));
}

/** The pictures of a form over the whole screen, one to a page, each of which can be deleted. */
export function AttachmentDetailModal<T>(props: AttachmentDetailProps<T>) {
  const { width, height } = useScreenSize();
  const { top } = useInsets();
  const [lists, setLists] = useState<Attachments<T>>();
  const [uris, setUris] = useState<string[]>([]);
  const box = useRef<ModalHandle>(null);
  const pager = useRef<PagerHandle>(null);
  const page = useRef(0);

  const onClose = () => {
    // Without addresses, a further press on delete does nothing, although the lists are still
    // held.
    setUris([]);
    page.current = 0;
    box.current?.close();
  };
  useImperativeHandle(props.ref, () => ({
    onOpen(first, attachments) {
      // Takes a number or its text, so '2' gives 2; text without a leading number gives page 0.
      page.current = Number.parseInt(String(first), 10) || 0;
      setLists(attachments);
      setUris([...attachments.attViewUriArr]);
      box.current?.open();
    },
    onClose,
  }));

  const remove = () => {
    if (!lists || uris.length === 0) return;
    page.current = removeAttachment(lists, page.current);
    // A new array is needed here: the form's own was changed in place, and React would see the
    // same reference and skip the drawing.
    setUris([...lists.attViewUriArr]);
    const left = lists.attViewArr.length;
    props.onSetRefreshListView?.(lists.attViewArr);
    // Only the step from full to one less makes room: with a limit of 9, going from 9 to 8 is
    // reported, from 8 to 7 is not. An emptied form is always told.
    if (left === props.attachmentNumber - 1 || left === 0) props.onSetIsApplyAttachShow?.(true);
    if (left === 0) onClose();
  };

  const title = t('mobile.module.leaveapply.leaveapplyattdetail');
  return (
    <ModalBox animationDuration={0} label={title} onDismiss={onClose} ref={box}>
      <View style={[styles.area, { height }]}>
        <NavigationBar
          onPressLeftButton={onClose}
          onPressRightContainerRightButton={remove}
          rightContainerRightImage="delete"
          rightContainerRightLabel={t('mobile.module.common.delete')}
          title={title}
        />
        <Pager
          onContentSizeChange={() => pager.current?.show(page.current, false)}
          onPage={(shown) => {
            // A ref is enough, since nothing drawn depends on the page.
            page.current = shown;
          }}
          ref={pager}
          width={width}
        >
          {uris.map((uri, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may be there twice
            <View key={i} style={{ width, height: height - top - vars.$G_navigationBar_height }}>
              <AppImage
                accessibilityLabel={`${i + 1} / ${uris.length}`}
                resizeMode="contain"
                source={{ uri }}
                style={styles.picture}
              />
            </View>
          ))}
        </Pager>
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  area: { width: '100%', overflow: 'hidden', backgroundColor: 'rgba(0,0,0,0.5)' },
  picture: { flex: 1 },
});
