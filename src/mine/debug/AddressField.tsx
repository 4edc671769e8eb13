/*
 * Shares the address entry of the debug screens: a field, a way to fill it by scanning, and a
 * check before use. The opener owns the address, and the full text is repeated below the field,
 * where it can wrap and be selected.
 */
import { StyleSheet } from 'react-native';
import { checkHttp } from '@/core/common';
import type { Navigation } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { TextField } from '@/ui/forms/Field';
import { Card } from '@/ui/layout/Card';
import { inform } from '@/ui/overlays/confirm';
import { textSize, vars } from '@/ui/theme';

/**
 * The scanned text is passed on trimmed but unchecked; openers call isWebAddress when the address
 * is confirmed.
 */
export const scanAddress = (navigation: Navigation, take: (address: string) => void) =>
  navigation.navigate('QRTool', { QRCallback: (text) => take(text.trim()) });

/** A scanned code may hold anything, such as a script for an address. The tester is told. */
export function isWebAddress(address: string): boolean {
  // The notice is not awaited, so callers get their answer at once.
  if (!checkHttp(address)) void inform({ message: '请输入网址' });
  return checkHttp(address);
}

export function AddressField({
  address,
  onChange,
}: {
  address: string;
  onChange: (address: string) => void;
}) {
  return (
    <Card title="网页地址">
      <TextField
        accessibilityLabel="网页地址"
        autoCapitalize="none"
        keyboardType="url"
        maxLength={1000}
        onChangeText={onChange}
        placeholder="请输入url"
        value={address}
      />
      <AppText selectable style={styles.whole}>
        {address}
      </AppText>
    </Card>
  );
}

const styles = StyleSheet.create({ whole: { fontSize: textSize.note, color: vars.$danger_text_color } });
