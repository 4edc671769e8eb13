/*
 * Draws a card with a pressable title bar and, while it is open, a body below. It keeps no state:
 * the owner passes isOpen and changes it in onToggle, which lets a list hold one card open at a
 * time or each card look after itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Section } from '@/ui/layout/Section';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';

interface Props {
  title: string;
  /**
   * An empty text counts as none. Boolean() also keeps a bare '' from becoming a child of the
   * View.
   */
  subtitle?: string;
  /** Before the arrow. */
  end?: ReactNode;
  isOpen: boolean;
  onToggle(): void;
  children: ReactNode;
}

/** A card whose title bar opens and closes it. */
export function Fold({ title, subtitle, end, isOpen, onToggle, children }: Props) {
  // Closing unmounts the body, so state kept inside the children is lost and starts afresh at the
  // next opening.
  return (
    <Section>
      <Touchable aria-expanded={isOpen} onPress={() => onToggle()} style={styles.bar}>
        <View style={styles.texts}>
          <AppText style={styles.title}>{title}</AppText>
          {Boolean(subtitle) && (
            <AppText numberOfLines={1} style={styles.subtitle}>
              {subtitle}
            </AppText>
          )}
        </View>
        {end}
        <Icon name={isOpen ? 'ic_arrow_up' : 'ic_arrow_down'} size={18} />
      </Touchable>
      {isOpen && <View style={styles.body}>{children}</View>}
    </Section>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 54,
    paddingHorizontal: 16,
    paddingVertical: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: textSize.large, lineHeight: 22, fontWeight: '600', color: vars.$title_text_color },
  subtitle: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  body: { paddingHorizontal: 16, paddingVertical: 10 },
});
