/*
 * Shows up to three answers side by side, with a thin line between neighbours. Which of them
 * appear is settled when the bar mounts, while titles, handlers and the disabled state follow the
 * props on later renders. A press runs through the answer's own `useSinglePress` to the handler of
 * its slot.
 */
import { Fragment, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '@/core/i18n';
import { useInsets } from '@/ui/layout/insets';
import { vars } from '@/ui/theme';
import { AppText } from './text';
import { Touchable, type TouchableProps, useSinglePress } from './touchable';
import '@/ui/texts';

type OnPress = TouchableProps['onPress'];

interface Props {
  /** Read once: the rights belong to the form that the bar was made for. */
  isShowLeft?: boolean;
  isShowMiddle?: boolean;
  isShowRight?: boolean;
  leftTitle?: string;
  middleTitle?: string;
  rightTitle?: string;
  onPressLeftBtn?: OnPress;
  onPressMiddleBtn?: OnPress;
  onPressRightBtn?: OnPress;
  /**
   * Applies to all the answers at once.
   */
  disabled?: boolean;
  customStyle?: StyleProp<ViewStyle>;
  /** Of the middle button. */
  rightCustomStyle?: StyleProp<ViewStyle>;
  titleFontWeight?: TextStyle['fontWeight'];
}

/**
 * A component of its own because `useSinglePress` is a hook: called inside the `map` below, the
 * number of hook calls would depend on how many answers are shown.
 */
function Answer({
  title,
  onPress,
  disabled,
  style,
  titleFontWeight,
}: {
  title: string;
  onPress: OnPress;
  disabled?: boolean;
  style: StyleProp<ViewStyle>;
  titleFontWeight: Props['titleFontWeight'];
}) {
  const press = useSinglePress(onPress);
  return (
    <Touchable accessibilityLabel={title} disabled={disabled} onPress={press} style={[styles.answer, style]}>
      <AppText
        numberOfLines={1}
        style={[styles.title, { fontWeight: titleFontWeight }, disabled && styles.off]}
      >
        {title}
      </AppText>
    </Touchable>
  );
}

/** What an approver can do with a form, at the foot of its page. */
export function ApprovalActionBar(props: Props) {
  const { customStyle, disabled, titleFontWeight } = props;
  const { bottom } = useInsets();
  // State without a setter, so later changes of the three flags have no effect until the bar
  // mounts anew, for example under another `key`. A flag that is left out hides its answer.
  const [shown] = useState([props.isShowLeft, props.isShowMiddle, props.isShowRight]);
  // The filter goes by position, so this list must keep the order of `shown`. With true, false,
  // true the middle entry drops out and the others get the indexes 0 and 1, which gives one
  // separator. `||` replaces an empty title too, not just a missing one.
  const answers = [
    { title: props.leftTitle || t('mobile.module.common.agree'), onPress: props.onPressLeftBtn },
    {
      title: props.middleTitle || t('mobile.module.common.reject'),
      onPress: props.onPressMiddleBtn,
      own: props.rightCustomStyle,
    },
    { title: props.rightTitle || t('mobile.module.common.refuse'), onPress: props.onPressRightBtn },
  ].filter((_, i) => shown[i]);
  // The inset is a margin because the bar's height is fixed: as padding it would take its space
  // out of the 44 points that the answers need.
  return (
    <View style={[styles.bar, { marginBottom: bottom }]}>
      {answers.map(({ title, onPress, own }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the answers keep their places
        <Fragment key={i}>
          {i > 0 && <View style={styles.separator} />}
          <Answer
            disabled={disabled}
            onPress={onPress}
            style={[customStyle, own]}
            title={title}
            titleFontWeight={titleFontWeight}
          />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    backgroundColor: vars.$G_button_white,
    boxShadow: '0 -3px 8px rgba(227, 227, 227, 0.6)',
  },
  answer: { flex: 1, height: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 17, fontWeight: '600', color: vars.$link_text_color },
  off: { opacity: 0.4 },
  separator: { width: StyleSheet.hairlineWidth, height: 21, backgroundColor: vars.$G_splitLine_color },
});
