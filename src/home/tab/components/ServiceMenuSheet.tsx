/*
 * Draws a sheet with one row for each permission code it is given, and a round button below them
 * that closes it. Icon and label of a row are looked up by its code; the red dot belongs to the
 * assistant's row and the count to the chat's. The owner holds the sheet's own handle through
 * `ref`, and hears of a pressed row through `onSelect`.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { BadgeCountView, RedDot } from '@/ui/controls/badge';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { Sheet } from '@/ui/overlays/Sheet';
import { textSize, vars } from '@/ui/theme';
import { ASSISTANT, CHAT, CUSTOMER_SERVICE } from '../services/serviceEntry';
import '../icons';
import '../texts';

/** By the codes of the permissions: the icon, and the end of the text's key. */
export const serviceIcons: Readonly<Record<string, { icon: string; name: string } | undefined>> = {
  [CHAT]: { icon: 'qiyu_kefu', name: 'qiyu' },
  [ASSISTANT]: { icon: 'zarn_assistant', name: 'zarnai' },
  [CUSTOMER_SERVICE]: { icon: 'customer_service', name: 'customerservice' },
};

interface Props {
  /**
   * Receives the handle of the inner sheet itself, not a wrapper around it.
   */
  ref?: Ref<ModalHandle>;
  permissions: readonly string[];
  /**
   * Takes the place of the built-in icon in the assistant's row; when absent or empty, the
   * built-in one is drawn.
   */
  assistantIconUrl?: string;
  /** The assistant has written. */
  hasNews: boolean;
  /** Messages in the chat. */
  unread: number;
  onSelect: (code: string) => void;
}

/** Where a person may get help from more than one side. */
export function ServiceMenuSheet({ ref, permissions, assistantIconUrl, hasNews, unread, onSelect }: Props) {
  // A ref of its own is needed because the sheet is closed from in here as well as through the
  // owner's `ref`.
  const box = useRef<ModalHandle>(null);
  const close = () => box.current?.close();
  // Has no dependency list, so the handle is passed on after each render. React attaches the refs
  // of children before it runs this for the parent, which is why `box.current` is expected to be
  // set by now.
  useImperativeHandle(ref, () => box.current!);
  const title = t('mobile.module.customservice.title');
  return (
    <Sheet
      backdropOpacity={0.5}
      backdropPressToClose
      label={title}
      panelStyle={styles.panel}
      ref={box}
      swipeToClose
    >
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      {permissions.map((code, at) => {
        // A code that isn't listed doesn't break the sheet: both values fall back to empty strings
        // instead of being read from undefined.
        const { icon = '', name = '' } = serviceIcons[code] ?? {};
        const label = t(`mobile.module.customservice.${name}`);
        // With news and 3 unread messages, the assistant's row gets the dot and a count of 0, the
        // chat's row a count of 3 and no dot, and any other row neither.
        const isNew = hasNews && code === ASSISTANT;
        const count = code === CHAT ? unread : 0;
        return (
          <View key={code} style={styles.row}>
            {at > 0 && <DividerLine style={styles.line} />}
            <Touchable
              accessibilityLabel={
                isNew || count > 0 ? t('mobile.module.home.tab.news', { name: label }) : label
              }
              activeOpacity={1}
              onPress={() => {
                // The sheet is told to close before the owner hears of the choice, so whatever
                // `onSelect` opens comes after the closing has begun.
                close();
                onSelect(code);
              }}
              style={styles.button}
              underlayColor={vars.$quiet_color}
            >
              <View>
                {code === ASSISTANT && assistantIconUrl ? (
                  <AppImage source={{ uri: assistantIconUrl }} style={styles.picture} />
                ) : (
                  <Icon name={icon} size={28} />
                )}
                {isNew && <RedDot style={styles.dot} />}
                <BadgeCountView count={count} style={styles.count} />
              </View>
              <AppText style={styles.label}>{label}</AppText>
              <Icon name="ic_arrow_right_light" size={20} />
            </Touchable>
          </View>
        );
      })}
      <Touchable
        accessibilityLabel={t('mobile.module.common.close')}
        hitSlop={8}
        onPress={close}
        style={styles.close}
      >
        <Icon name="close" size={20} />
      </Touchable>
    </Sheet>
  );
}

/**
 * The line between rows starts where the labels do: 18 of padding, 28 of icon and 16 of margin
 * make 62, so a change to one of these needs a change to `line`. The dot and the count hang over
 * the icon's corner by their negative offsets and take no room in the row.
 */
const styles = StyleSheet.create({
  panel: { paddingTop: 20, alignItems: 'center' },
  title: { marginBottom: 8, fontSize: textSize.title, fontWeight: 'bold' },
  row: { alignSelf: 'stretch' },
  line: { marginStart: 62 },
  button: { minHeight: 60, paddingHorizontal: 18, flexDirection: 'row', alignItems: 'center' },
  picture: { width: 28, height: 28, borderRadius: 14 },
  dot: { position: 'absolute', top: -4, end: -4 },
  count: { position: 'absolute', top: -9, end: -10 },
  label: { flex: 1, marginHorizontal: 16, fontSize: textSize.large, lineHeight: 22 },
  close: {
    width: 44,
    height: 44,
    marginTop: 16,
    marginBottom: 8,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$G_color_greyView,
  },
});
