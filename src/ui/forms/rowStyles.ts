/*
 * Builds the styles that form rows share, as one set for each skin. Both sets use the same names,
 * so a row can pick one by the current skin and needn't know which it got.
 */
import { StyleSheet } from 'react-native';
import { textSize, vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';

/**
 * Exported so that content laid out elsewhere lines up with the divider and the notes here.
 */
export const ROW_INSET = 16;

/**
 * Spread first into both sets, so a style of the same name in a skin's own part would replace it.
 */
const shared = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, marginStart: ROW_INSET, backgroundColor: vars.$hairline_color },
  prompt: { fontWeight: 'normal', color: vars.$G_inputCard_input_placeholderColor },
  locked: { color: vars.$quiet_text_color },
  note: {
    marginHorizontal: ROW_INSET,
    marginBottom: 12,
    fontSize: textSize.note,
    lineHeight: 18,
    color: vars.$quiet_text_color,
  },
});

/**
 * Title and content share a line; the content keeps at least 110 beside a long title.
 */
const older = StyleSheet.create({
  row: { minHeight: 52, paddingHorizontal: ROW_INSET, flexDirection: 'row', alignItems: 'center', gap: 14 },
  title: {
    flexShrink: 1,
    minWidth: 0,
    paddingVertical: 10,
    fontSize: textSize.large,
    color: vars.$title_text_color,
  },
  content: { flex: 1, minWidth: 110, flexDirection: 'row', alignItems: 'center', gap: 4 },
  value: { flex: 1, minWidth: 0, fontSize: textSize.body, color: vars.$main_text_color, textAlign: textEnd },
});

/**
 * Without a `flexDirection` the row stacks its children, which puts the title on top.
 */
const newer = StyleSheet.create({
  row: { paddingHorizontal: ROW_INSET, paddingBottom: 4 },
  title: { paddingTop: 12, fontSize: textSize.small, color: vars.$quiet_text_color },
  content: { minHeight: 38, flexDirection: 'row', alignItems: 'center', gap: 4 },
  value: { flex: 1, minWidth: 0, fontSize: textSize.large, fontWeight: '500', color: vars.$title_text_color },
});

/** What the rows of a form have in common, by skin. */
export const rowStyles = { older: { ...shared, ...older }, newer: { ...shared, ...newer } };
