/*
 * Offers ready-made dialogs on top of ModalBox. The text dialogs turn their own prop names into
 * the title, message and buttons of TextDialog, while TwoButtonModal lays out its panel itself. A
 * caller opens them through the reference, which is passed on to ModalBox; TwoButtonModal puts a
 * handle of its own in between, so that opening can bring a new message. A press runs the caller's
 * handler and the wrappers add no closing to it, so a handler that wants the dialog gone calls
 * `close` on the reference.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { AppImage } from '@/ui/media/image';
import { Picture } from '@/ui/media/picture';
import { panelStyle, vars } from '@/ui/theme';
import { DialogActions, type DialogButton } from './DialogActions';
import { ModalBox, type ModalBoxProps, type ModalHandle } from './ModalBox';
import '@/ui/texts';

/**
 * For handlers that are passed on as they are and so receive the press event; those typed without
 * parameters go through `plain` instead.
 */
type PressWithEvent = (event: GestureResponderEvent) => unknown;

/** Most handlers take nothing; the press event is none of their business. */
const plain = (handler?: () => unknown) => () => handler?.();

interface PanelProps extends ModalBoxProps {
  title?: string;
  /**
   * Longer titles are cut off after this many lines; the message has no such limit, as it scrolls.
   */
  titleLines?: number;
  message?: ReactNode;
  buttons: DialogButton[];
}

/** On a small screen long texts scroll, and the buttons stay in reach. */
const Texts = ({ children }: { children: ReactNode }) => (
  <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.texts} style={styles.scroll}>
    {children}
  </ScrollView>
);

/** The shape of all text dialogs: title, message, and below them one button or two. */
function TextDialog({ title, titleLines = 3, message, buttons, ...box }: PanelProps) {
  // The spread comes last, so a caller's value wins over the defaults here, even an explicit
  // undefined: `animationDuration={undefined}` replaces the 0 and ModalBox then takes its own 200
  // ms. The reference travels in `box` too. A message that isn't a plain string can't serve as the
  // label, so such a dialog needs a title to be announced.
  return (
    <ModalBox
      animationDuration={0}
      label={title || (typeof message === 'string' ? message : undefined)}
      {...box}
    >
      <View style={styles.panel}>
        <Texts>
          {Boolean(title) && (
            <AppText accessibilityRole="header" numberOfLines={titleLines} style={styles.title}>
              {title}
            </AppText>
          )}
          {Boolean(message) && (
            <AppText style={[styles.message, !title && styles.messageAlone]}>{message}</AppText>
          )}
        </Texts>
        <DialogActions buttons={buttons} />
      </View>
    </ModalBox>
  );
}

interface DialogRef {
  ref?: Ref<ModalHandle>;
}

interface ConfirmProps extends DialogRef {
  title?: string;
  message?: string;
  buttonTitle?: string;
  confirmPress?: () => unknown;
  backdropPressToClose?: boolean;
}

export function ConfirmModal({ buttonTitle, confirmPress, ...dialog }: ConfirmProps) {
  // This is the label of the button; the heading of the dialog is the `title` inside `dialog`. An
  // empty `buttonTitle` falls back to the common text as well.
  const title = buttonTitle || t('mobile.module.common.confirm');
  return <TextDialog buttons={[{ title, onPress: plain(confirmPress), isMain: true }]} {...dialog} />;
}

/**
 * Only the type leaves out the title. Without one, TextDialog draws the message larger and in the
 * title's colour.
 */
export const MessageConfirmModal = (props: Omit<ConfirmProps, 'title'>) => <ConfirmModal {...props} />;

/** A tap beside it closes it as well. */
export const TitledConfirmModal = (props: ConfirmProps) => <ConfirmModal {...props} backdropPressToClose />;

interface SingleButtonProps extends DialogRef {
  title?: string;
  contentDes?: string;
  confirmText?: string;
  onPressMethod?: PressWithEvent;
}

export function SingleButtonModal(props: SingleButtonProps) {
  // The handler is passed without `plain`, so it gets the press event. The button text has no
  // fallback here, unlike in ConfirmModal.
  return (
    <TextDialog
      backdropOpacity={0.6}
      buttons={[{ title: props.confirmText, onPress: props.onPressMethod, isMain: true }]}
      message={props.contentDes}
      ref={props.ref}
      title={props.title}
    />
  );
}

interface ConfirmCancelProps extends DialogRef {
  contentDes?: string;
  confirmBtnText?: string;
  cancleBtnText?: string;
  onConfirm?: () => unknown;
  onCancle?: () => unknown;
}

/**
 * Cancel comes first and the main button second. Only the cancel text has a fallback, so callers
 * have to name the confirm button.
 */
const cancelAndConfirm = (props: ConfirmCancelProps): DialogButton[] => [
  { title: props.cancleBtnText || t('mobile.module.common.cancel'), onPress: plain(props.onCancle) },
  { title: props.confirmBtnText, onPress: plain(props.onConfirm), isMain: true },
];

export function ConfirmCancelModal(props: ConfirmCancelProps) {
  return <TextDialog buttons={cancelAndConfirm(props)} message={props.contentDes} ref={props.ref} />;
}

/** Its description has the link to the privacy policy in place of "{0}", or at its end. */
export function ModalWithTitle(props: ConfirmCancelProps & { title?: string; buttonPress?: () => unknown }) {
  // "Read {0} first" gives "Read " and " first", with the link between them. Without the mark
  // `after` is undefined and the link ends the text; without a description the link stands alone.
  // Only the first two pieces are used, so the description should hold the mark once.
  const [before, after] = (props.contentDes ?? '').split('{0}');
  // The message is a fragment and not a string, so the title is the only source of the dialog's
  // label. The link is a text within the message's text, which lets it wrap along with the
  // sentence.
  return (
    <TextDialog
      buttons={cancelAndConfirm(props)}
      message={
        <>
          {before}
          <AppText onPress={plain(props.buttonPress)} style={styles.link}>
            {t('mobile.module.loginpage.privacy')}
          </AppText>
          {after}
        </>
      }
      ref={props.ref}
      title={props.title}
    />
  );
}

interface TwoActionProps extends DialogRef {
  title?: string;
  subTitle?: string;
  topButtonTitle?: string;
  topButtonPress?: PressWithEvent;
  bottomButtonTitle?: string;
  bottomButtonPress?: PressWithEvent;
  /**
   * Left out, it reaches TextDialog as undefined and the dialog moves for ModalBox's 200 ms; pass
   * 0 to have it appear at once.
   */
  animationDuration?: number;
  swipeToClose?: boolean;
}

/** Two actions side by side, or the top one alone. */
export function ConfirmActionModal(props: TwoActionProps) {
  const top = { title: props.topButtonTitle, onPress: props.topButtonPress, isMain: true };
  const bottom = { title: props.bottomButtonTitle, onPress: props.bottomButtonPress };
  // The second button exists only if it has a title; its handler alone doesn't bring it up. With
  // both, the main action comes last, in the same order as in `cancelAndConfirm`.
  return (
    <TextDialog
      animationDuration={props.animationDuration}
      buttons={props.bottomButtonTitle ? [bottom, top] : [top]}
      message={props.subTitle}
      ref={props.ref}
      swipeToClose={props.swipeToClose}
      title={props.title}
      titleLines={15}
    />
  );
}

export interface TwoButtonHandle {
  /** Opens with another message than the one on show so far. */
  open(message?: string): void;
  close(): void;
}

interface TwoButtonProps extends Omit<TwoActionProps, 'ref'> {
  ref?: Ref<TwoButtonHandle>;
  /** The address of a picture, or the name of one of ours, in place of the title. */
  image?: string;
}

/** A question with two buttons, one above the other. */
export function TwoButtonModal(props: TwoButtonProps) {
  const { image, subTitle = '' } = props;
  // `subTitle` counts only at the first drawing; after that the message changes through `open`.
  const [message, setMessage] = useState(subTitle);
  const box = useRef<ModalHandle>(null);
  useImperativeHandle(props.ref, () => ({
    open(next) {
      // An empty or missing message keeps the last one: after `open('A')`, a plain `open()` shows
      // "A" again, not `subTitle`.
      if (next) setMessage(next);
      box.current?.open();
    },
    close: () => box.current?.close(),
  }));
  // The title stays the label even when a picture is drawn in its place, so a screen reader still
  // has a name for the dialog. Both buttons are handed over whether or not they have titles,
  // unlike in ConfirmActionModal.
  return (
    <ModalBox
      animationDuration={props.animationDuration}
      label={props.title || message}
      ref={box}
      style={styles.twoButtonArea}
      swipeToClose={props.swipeToClose}
    >
      <View style={[styles.panel, styles.twoButtonPanel]}>
        <Texts>
          {image ? (
            <DialogPicture image={image} />
          ) : (
            <AppText accessibilityRole="header" numberOfLines={1} style={styles.twoButtonTitle}>
              {props.title}
            </AppText>
          )}
          <AppText style={styles.twoButtonMessage}>{message}</AppText>
        </Texts>
        <DialogActions
          buttons={[
            { title: props.topButtonTitle, onPress: props.topButtonPress, isMain: true },
            { title: props.bottomButtonTitle, onPress: props.bottomButtonPress },
          ]}
          inColumn
        />
      </View>
    </ModalBox>
  );
}

function DialogPicture({ image }: { image: string }) {
  // A colon or a slash marks an address: "img/gift.png" is loaded as a uri, while "gift" is looked
  // up by name as a drawing.
  return /[:/]/.test(image) ? (
    <AppImage source={{ uri: image }} style={styles.picture} />
  ) : (
    <Picture name={image} size={72} style={styles.drawing} />
  );
}

/**
 * `panel` may shrink to the height there is, and the scrolling texts give way first. `flexGrow: 0`
 * undoes the ScrollView's own growing, so short texts don't stretch the panel. In an area 360 wide
 * the two-button panel gets 360 - 2 * 38 = 284; in one of 480 the 404 left are capped at 340.
 */
const styles = StyleSheet.create({
  panel: { ...panelStyle, flexShrink: 1, marginVertical: 24, padding: 20 },
  scroll: { flexGrow: 0, marginBottom: 12 },
  texts: { paddingTop: 6, paddingBottom: 10 },
  title: {
    fontSize: 18,
    lineHeight: 25,
    fontWeight: 'bold',
    color: vars.$title_text_color,
    textAlign: 'center',
  },
  message: {
    marginTop: 8,
    fontSize: 15,
    lineHeight: 22,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  messageAlone: { marginTop: 0, fontSize: 16, lineHeight: 23, color: vars.$title_text_color },
  link: { color: vars.$link_text_color },

  twoButtonArea: { paddingHorizontal: 38 },
  twoButtonPanel: { width: '100%', maxWidth: 340 },
  twoButtonTitle: {
    marginTop: 4,
    marginBottom: 10,
    fontSize: 20,
    lineHeight: 27,
    fontWeight: 'bold',
    color: vars.$title_text_color,
    textAlign: 'center',
  },
  twoButtonMessage: {
    fontSize: 16,
    lineHeight: 23,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  picture: { width: 51, height: 43, borderRadius: 4, alignSelf: 'center', marginTop: 2, marginBottom: 12 },
  drawing: { alignSelf: 'center', marginBottom: 12 },
});
