/*
 * Draws the stages of an approval as a vertical timeline: a rail of coloured marks joined by
 * lines, with each stage's title, note and approvers beside it. `ApprovalRecord` puts the timeline
 * into a titled card, and `ApprovalTimeline` can also stand without one. Whose status words are
 * shown is settled once in the timeline and handed down through the stages to the approvers.
 * Stages and approvers are drawn in the order they come in.
 */
import { StyleSheet, View } from 'react-native';
import { isDD } from '@/core/common';
import { getYYYYMMDDhhmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { Tag } from '@/ui/controls/Tag';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { Icon } from '@/ui/media/icon';
import { textSize, tones, vars } from '@/ui/theme';
import { AttachmentStrip, readFiles } from '../attachments';
import { ApproverAvatar } from './ApproverFaces';
import type { Approval, Approver, Stage } from './approval';
import '@/forms/texts';

/**
 * Text keys for an approver's `via`, shown above the name. They are looked up without a fallback,
 * so a new value of `via` needs an entry here.
 */
const deputies = {
  AGENT: 'mobile.module.approveWorkflow.approveStatus.agent',
  TRANSFER: 'mobile.module.approveWorkflow.approveStatus.transfer',
};

/**
 * `inOwnWords` is a preference: where `ownWord` is empty the tag still shows `word`. The tone is
 * the same for both.
 */
function ApproverRow({ approver, inOwnWords }: { approver: Approver; inOwnWords: boolean }) {
  const { name, via, at, word, ownWord, tone, comment } = approver;
  // Files are read from the approver's raw `wire` data at each render; without any, the strip is
  // left out.
  const files = readFiles(approver.wire);
  return (
    <View style={styles.approver}>
      <View style={styles.person}>
        <ApproverAvatar approver={approver} size={32} />
        <View style={styles.fill}>
          {via && <AppText style={styles.quiet}>{t(deputies[via])}</AppText>}
          <AppText numberOfLines={3} style={styles.name}>
            {name}
          </AppText>
          {at !== '' && <AppText style={styles.quiet}>{getYYYYMMDDhhmmFormat(at)}</AppText>}
        </View>
        <Tag style={styles.word} text={(inOwnWords && ownWord) || word} tone={tone} />
      </View>
      {comment !== '' && <AppText style={styles.comment}>{comment}</AppText>}
      {files.length > 0 && <AttachmentStrip bare files={files} />}
    </View>
  );
}

/**
 * Approved and rejected stages carry an icon, the other two a plain disc. The type demands an
 * entry for each mark, so adding one to `Stage` fails to compile until it has a colour here.
 */
const marks: Record<Stage['mark'], { color: string; icon?: string }> = {
  approve: { color: vars.$G_color_mainColorLight, icon: 'ic_check' },
  reject: { color: tones.danger.color, icon: 'ic_close' },
  verify: { color: vars.$aux_waring_color },
  none: { color: vars.$hairline_color },
};

/**
 * The rail is as tall as the stage's content, and its line fills what the mark leaves, so it
 * reaches down past any number of approvers. The space between stages is padding within the
 * content for that reason: a margin or gap would break the line.
 */
function StageRow({ stage, isLast, inOwnWords }: { stage: Stage; isLast: boolean; inOwnWords: boolean }) {
  // A stage without a title doesn't show its `at` either, and its mark moves down to stand level
  // with the first approver's face.
  const { title, at, note, mark, approvers } = stage;
  // Only an approved stage colours the line below it. For the marks approve, verify and none, the
  // first line is coloured, the second stays pale, and the last stage has no line.
  const { color, icon } = marks[mark];
  return (
    <View style={styles.stage}>
      <View style={styles.rail}>
        <View style={[styles.mark, { backgroundColor: color }, !title && styles.besideFace]}>
          {icon && <Icon color={vars.$G_color_white} name={icon} size={11} strokeWidth={3.5} />}
        </View>
        {!isLast && <View style={[styles.line, mark === 'approve' && { backgroundColor: color }]} />}
      </View>
      <View style={[styles.fill, styles.body, !isLast && styles.above]}>
        {Boolean(title) && (
          <View style={styles.heading}>
            <AppText style={styles.title}>{title}</AppText>
            <AppText style={styles.quiet}>{getYYYYMMDDhhmmFormat(at)}</AppText>
          </View>
        )}
        {Boolean(note) && <AppText style={styles.quiet}>{note}</AppText>}
        {approvers.map((approver, nth) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one person may stand in a stage twice
          <ApproverRow approver={approver} inOwnWords={inOwnWords} key={nth} />
        ))}
      </View>
    </View>
  );
}

interface Props {
  approval: Approval;
  /** Shows the back end's status words in place of the app's; by default where approvals go by task levels. */
  taskLevels?: boolean;
}

/** Who did what, and who is next, without a card around it. */
export function ApprovalTimeline({ approval: { stages }, taskLevels = isDD() }: Props) {
  // `isDD` is asked only when `taskLevels` is left out; an explicit `false` keeps the app's words.
  return (
    <View style={styles.timeline}>
      {stages.map((stage, nth) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: stages are known by their place only
        <StageRow inOwnWords={taskLevels} isLast={nth === stages.length - 1} key={nth} stage={stage} />
      ))}
    </View>
  );
}

export function ApprovalRecord(props: Props) {
  // Otherwise an approval without stages would leave a card with a title and nothing in it.
  if (props.approval.stages.length === 0) return null;
  return (
    <Card title={t('mobile.module.myform.detail.verifyflow')}>
      <ApprovalTimeline {...props} />
    </Card>
  );
}

/**
 * `besideFace` goes with the height of `person`: a top margin of 10 and half of the 18 wide mark
 * make 19, the middle of the row's least height of 38. Change one and the other has to follow.
 */
const styles = StyleSheet.create({
  timeline: { paddingTop: 4 },
  fill: { flex: 1 },
  stage: { flexDirection: 'row', gap: 12 },
  rail: { width: 18, alignItems: 'center' },
  mark: {
    width: 18,
    height: 18,
    marginTop: 1,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  besideFace: { marginTop: 10 },
  line: {
    flex: 1,
    width: 2,
    marginTop: 4,
    marginBottom: 3,
    borderRadius: 1,
    backgroundColor: vars.$hairline_color,
  },
  body: { gap: 8 },
  above: { paddingBottom: 16 },
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
  },
  title: { fontSize: textSize.body, lineHeight: 20, fontWeight: '600', color: vars.$title_text_color },
  approver: { gap: 8 },
  person: { minHeight: 38, flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { fontSize: textSize.body, lineHeight: 21, color: vars.$title_text_color },
  quiet: { fontSize: textSize.caption, lineHeight: 17, color: vars.$quiet_text_color },
  word: { maxWidth: '45%' },
  comment: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: textSize.small,
    lineHeight: 20,
    color: vars.$title_text_color,
    backgroundColor: vars.$quiet_color,
  },
});
