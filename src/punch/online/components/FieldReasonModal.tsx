/*
 * Shows a box that asks for a remark while there is a `request`, and hands back exactly one answer
 * for a submit. The effect on `request` opens and closes the box, so the parent decides when it
 * goes by clearing the request. Submitting leads to `onGetData`, or to `matchOverTimeCallBack`
 * when the position has become too old, and in that case the text is kept for the next request.
 * Two refs outlive the single request: `draft` holds that text, `last` holds what is shown while
 * the box closes.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { isPreviousStepExpired, PunchConfig, type ReasonRequest } from '@/punch/core';
import { Button } from '@/ui/controls/Button';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { takeCorrection } from '@/ui/forms/correction';
import { RemarkTextArea } from '@/ui/forms/textAreas';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import { ModalBox, type ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import '@/punch/online/icons';
import '../../texts';

export interface ReasonProps {
  /** Open for as long as there is one. */
  request: ReasonRequest | undefined;
  /**
   * Receives the remark without the spaces around it; the submit button stays disabled while
   * nothing else would be left.
   */
  onGetData: (data: { temp: string }) => void;
  /**
   * Called for the cancel button and whenever the box reports its dismissal; the box is not closed
   * from here, so the parent has to clear `request`.
   */
  closeCallback: () => void;
  /** In place of both: the punch place was found too long ago. */
  matchOverTimeCallBack?: () => void;
  navigation: Navigation;
}

/**
 * Eight characters are shown whole, while a longer number is cut: '1234567890' becomes
 * '12345678...'. The cut is for display only.
 */
const MOST_DIGITS = 8;
const employeeNumber = () => {
  const id = session.loginResponseData?.userInfo?.EmpID ?? '';
  return id.length > MOST_DIGITS ? `${id.slice(0, MOST_DIGITS)}...` : id;
};

interface Props extends ReasonProps {
  /** Names the person, in place of the employee's number. */
  person?: ReactNode;
}

/** Asks for the remark of a punch, and shows what that punch will say. */
export function FieldReasonModal({ request, navigation, person, ...answers }: Props) {
  const box = useRef<ModalHandle>(null);
  const [remark, setRemark] = useState('');
  /** What was written too slowly isn't to be written again. */
  const draft = useRef('');
  // The box keeps its content while it goes.
  const last = useRef(request);
  // Written during rendering, so the last request is still there in the very render in which
  // `request` becomes undefined.
  last.current = request ?? last.current;

  // Depends on the identity of `request`. A new object with the same content sets the field back
  // to the draft and loses what was being typed, so the parent should pass the same object while
  // the box is open.
  useEffect(() => {
    if (!request) {
      box.current?.close();
      return;
    }
    // The draft is empty except after a submit that came too late, so an ordinary new request
    // starts with a blank field.
    setRemark(draft.current);
    box.current?.open();
  }, [request]);

  // A pending correction stops everything before either answer is given: the message is shown, the
  // box stays open and the remark stays in the field. Lateness is judged at the press, not at the
  // opening, because the time spent writing counts too.
  const submit = () => {
    const correction = takeCorrection();
    if (correction) return showMessage('error', correction);
    // Without `matchOverTimeCallBack` the age isn't looked at, and the remark goes to `onGetData`
    // however old the match is.
    const isLate = request && answers.matchOverTimeCallBack && isPreviousStepExpired(request.matchTime);
    // Set before the callbacks run, so that a new request they bring about finds the text. It is
    // kept untrimmed, just as it was written; a remark that was handed over clears it.
    draft.current = isLate ? remark : '';
    if (isLate) answers.matchOverTimeCallBack?.();
    else answers.onGetData({ temp: remark.trim() });
  };
  // Giving up also drops a remark saved from a late submit, so it can't turn up in a later punch.
  const close = () => {
    draft.current = '';
    answers.closeCallback();
  };

  // Read from `last`, not from `request`, or the time and address would vanish before the box
  // does. The empty object covers the time before the first request.
  const { date, time, address, pictureBase64 } = last.current ?? {};
  const showAddress = session.companyResponseData?.originConfig?.isDisplayActualAddress?.configEnable;
  const isReady = remark.trim() !== '';
  return (
    <ModalBox
      animationDuration={0}
      backdropPressToClose
      label={t('mobile.module.clock.remark.title')}
      onDismiss={close}
      ref={box}
    >
      <View style={styles.panel}>
        <View style={styles.head}>
          <View style={styles.row}>
            {PunchConfig.isDisplayTimeOnOutsidePunchPage() && (
              <AppText allowFontScaling={false} style={styles.time}>
                {formatToLocalDateTime(time, { showDate: false, showSecond: false })}
              </AppText>
            )}
            <AppText style={styles.date}>
              {formatToLocalDateTime(date, { showTime: false, customDateFormat: 'YYYY.MM.DD' })}
            </AppText>
            {person ?? <AppText style={styles.number}>{employeeNumber()}</AppText>}
          </View>
          {showAddress && address ? (
            <View style={styles.address}>
              <Icon name="clock_type_gps" size={16} />
              <AppText numberOfLines={2} style={styles.addressText}>
                {address}
              </AppText>
            </View>
          ) : null}
        </View>
        <DividerLine />
        {/* The remark grows while somebody types, and the buttons stay in reach above the keyboard. */}
        <ScrollView alwaysBounceVertical={false} keyboardShouldPersistTaps="handled" style={styles.scroll}>
          <RemarkTextArea
            isMustin
            onChangeText={setRemark}
            placeholder={t('mobile.module.notification.shift.description')}
            showCount
            textValue={remark}
            title={t('mobile.module.clock.remark.title')}
            topLine={false}
          />
          {pictureBase64 ? (
            <Touchable
              accessibilityLabel={t('mobile.module.clock.punch.photo')}
              onPress={() => navigation.navigate('ClockShowPictureView', { showImage: pictureBase64 })}
              style={styles.photo}
            >
              <AppImage source={{ uri: `data:image/jpeg;base64,${pictureBase64}` }} style={styles.picture} />
            </Touchable>
          ) : null}
        </ScrollView>
        <View style={styles.actions}>
          <Button
            onPress={close}
            style={styles.action}
            title={t('mobile.module.common.cancel')}
            variant="secondary"
          />
          <Button
            disabled={!isReady}
            onPress={submit}
            style={styles.action}
            title={t('mobile.module.common.submit')}
          />
        </View>
      </View>
    </ModalBox>
  );
}

/**
 * The panel is 330 wide but at most 94% of its parent, so 300.8 in one of 320. `scroll` must not
 * grow, or a short remark would stretch the panel; the panel itself may shrink, which leaves the
 * scrolling part to give way. The two buttons start from 120 each and wrap when they don't fit
 * side by side.
 */
const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    width: 330,
    maxWidth: '94%',
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: vars.$G_color_white,
  },
  head: { paddingHorizontal: 18, paddingTop: 20, paddingBottom: 14 },
  row: { flexDirection: 'row', alignItems: 'baseline' },
  time: {
    marginEnd: 10,
    fontSize: 32,
    lineHeight: 40,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: vars.$title_text_color,
  },
  date: { flex: 1, fontSize: textSize.body, lineHeight: 20, color: vars.$quiet_text_color },
  number: { fontSize: textSize.body, lineHeight: 20, color: vars.$quiet_text_color },
  address: { marginTop: 8, flexDirection: 'row' },
  addressText: {
    flex: 1,
    marginStart: 6,
    fontSize: textSize.small,
    lineHeight: 19,
    color: vars.$quiet_text_color,
  },
  scroll: { flexGrow: 0 },
  photo: { alignSelf: 'flex-start', marginStart: 18, marginBottom: 14 },
  picture: { width: 60, height: 80, borderRadius: 6 },
  actions: { padding: 18, paddingTop: 6, flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  action: { flexGrow: 1, flexBasis: 120 },
});
