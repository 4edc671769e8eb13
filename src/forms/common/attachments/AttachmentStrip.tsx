import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import type { AttachedFile } from './files';
import { FileTiles, tileStyles } from './tiles';

interface Props {
  files: readonly AttachedFile[];
  /** In place of "Attachment". */
  title?: string;
  /** Tiles alone, without the title and the files' names: inside an approval record. */
  bare?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The attachments of a submitted form, for a padded card. Without files it shows nothing. */
export function AttachmentStrip({ files, title, bare = false, style }: Props) {
  if (files.length === 0) return null;
  return (
    <View style={[styles.strip, style]}>
      {!bare && <AppText style={styles.title}>{title ?? t('mobile.module.common.attachment')}</AppText>}
      <View style={tileStyles.grid}>
        <FileTiles captions={!bare} files={files} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingVertical: 6, gap: 8 },
  title: { fontSize: textSize.small, color: vars.$quiet_text_color },
});
