/*
 * Draws the photos being added to a form, next to the files it already holds, and lets the user
 * add, view, retry and delete them. The `attachments` object owns the list and its uploads; the
 * component subscribes to it and keeps no copy in state. A press on the add tile sends the picked
 * photos to that object, whose change then redraws the tiles. Each tile is tied to its photo by
 * key, while the viewing pages work with positions, so `view` translates between the two.
 */
import { useSyncExternalStore } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Star } from '@/ui/forms/required';
import { useSkin } from '@/ui/forms/skin';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import type { Attachment, Attachments } from './Attachments';
import type { AttachedFile } from './files';
import { pickAttachments } from './pickAttachments';
import { FileTiles, Thumbnail, tileStyles } from './tiles';
import './texts';

/**
 * `Id` is only passed through to the attachments; nothing here looks at it.
 */
interface Props<Id> {
  attachments: Attachments<Id>;
  /** In place of "Attachment". */
  title?: string;
  required?: boolean;
  /** What the form holds already: shown first, and never deleted here. They don't count against the limit. */
  existing?: readonly AttachedFile[];
  /** False where an upload adds to a submitted form, which can't be undone. */
  canRemoveUploaded?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The row in which photos are added to a form, viewed and deleted. It shows nothing where none are allowed. */
export function AttachmentList<Id>({
  attachments,
  title,
  required,
  existing = [],
  canRemoveUploaded = true,
  style,
}: Props<Id>) {
  // React compares snapshots by identity, so `items` must be a new array after a change and the
  // same one while nothing has changed. An array built on each read would make the component
  // render again without end.
  const items = useSyncExternalStore(attachments.subscribe, () => attachments.items);
  const skin = useSkin();
  // Read during the render that a change of the items triggers, so `room` follows each photo added
  // or removed.
  const { limit, room } = attachments;
  // Existing files raise both sides of the counter, so they use up none of the limit. With a limit
  // of 5, two existing files and three added photos, it reads "5/7".
  const total = limit + existing.length;
  // The picker is told how many photos still fit. This hook has to stay above the early return
  // below, since React needs the same hooks in each render.
  const add = useSinglePress(async () => attachments.add(await pickAttachments({ limit: room })));
  // A limit of 0 alone doesn't hide the row: files already there, or photos already added, must
  // stay visible.
  if (limit === 0 && items.length === 0 && existing.length === 0) return null;

  // `rowID` is the index among the added photos alone; existing files are not part of this viewer.
  const view = (rowID: number) => {
    const uris = items.map(({ image }) => image.path);
    // Where uploads can't be undone, the photo opens on a page that is given no way to delete.
    if (!canRemoveUploaded)
      return NavigationService.goToRouterName('ShowImageForFormDetail', { rowId: rowID, urlAtt: uris });
    // A copy taken when the viewer opens, so that positions can be turned back into keys even
    // after the list has changed.
    const keys = items.map(({ key }) => key);
    NavigationService.goToRouterName('ShowImageForAttachmentDetail', {
      title: t('mobile.module.leaveapply.leaveapplyattdetail'),
      rowID,
      attachParamsS: { attViewUriArr: uris },
      // The splice both finds the key and shortens the copy, keeping it in step with a viewer
      // whose list shrinks too. With keys 4, 7 and 9, deleting position 1 removes 7; deleting
      // position 1 again then removes 9. A position past the end removes nothing.
      deleteIndex: (position: number) => {
        for (const key of keys.splice(position, 1)) attachments.remove(key);
      },
    });
  };
  // Only the first failure has its reason shown below the tiles; the others are marked by their
  // own red veil.
  const failed = items.find(({ state }) => state === 'failed');

  return (
    <View style={[styles.row, style]}>
      <View style={styles.heading}>
        <AppText style={[styles.title, skin === 'newer' && styles.caption]}>
          {title ?? t('mobile.module.common.attachment')}
          {required && <Star />}
        </AppText>
        {total > 1 && <AppText style={styles.note}>{`${items.length + existing.length}/${total}`}</AppText>}
      </View>
      <View style={tileStyles.grid}>
        <FileTiles captions={false} files={existing} />
        {items.map((item, index) => (
          <Added
            item={item}
            key={item.key}
            number={index + 1}
            onRemove={
              canRemoveUploaded || item.state === 'failed' ? () => attachments.remove(item.key) : undefined
            }
            onRetry={() => attachments.upload(item.key)}
            onView={() => view(index)}
          />
        ))}
        {room > 0 && (
          <Touchable
            accessibilityLabel={t('mobile.module.overtime.overtimeapplyattachment')}
            onPress={add}
            style={styles.add}
          >
            <View style={[tileStyles.square, styles.addTile]}>
              <Icon color={vars.$quiet_text_color} name="list_add_pic" size={26} />
            </View>
            {items.length + existing.length === 0 && (
              <AppText style={styles.note}>{t('mobile.module.overtime.overtimeapplyattachment')}</AppText>
            )}
          </Touchable>
        )}
      </View>
      {failed && (
        <AppText accessibilityRole="alert" style={[styles.note, styles.danger]}>
          {[failed.reason, t('mobile.attachments.taptoretry')].filter(Boolean).join('\n')}
        </AppText>
      )}
    </View>
  );
}

interface AddedProps {
  item: Attachment<unknown>;
  /**
   * Counted from 1, for the spoken labels.
   */
  number: number;
  onView(): void;
  onRetry(): void;
  /**
   * Left out where the photo must stay, which hides the delete button. A failed photo gets it even
   * where uploads can't be removed.
   */
  onRemove?(): void;
}

/**
 * The state decides what a press does: a failed photo is uploaded again, and one in any other
 * state, even while uploading, opens in the viewer. The delete button lies beside the pressable
 * thumbnail, not inside it, so deleting doesn't also open the photo.
 */
function Added({ item: { image, state }, number, onView, onRetry, onRemove }: AddedProps) {
  const isFailed = state === 'failed';
  return (
    <View>
      <Touchable
        accessibilityLabel={t(isFailed ? 'mobile.attachments.retry' : 'mobile.attachments.photo', { number })}
        aria-busy={state === 'uploading'}
        onPress={useSinglePress(isFailed ? onRetry : onView)}
      >
        <Thumbnail uri={image.path} />
        {(isFailed || state === 'uploading') && (
          <View style={[styles.veil, isFailed && styles.failed]}>
            {isFailed ? (
              <Icon color={vars.$G_color_white} name="refresh" size={24} />
            ) : (
              <ActivityIndicator color={vars.$G_color_white} />
            )}
          </View>
        )}
      </Touchable>
      {onRemove && (
        <Touchable
          accessibilityLabel={t('mobile.attachments.remove', { number })}
          hitSlop={6}
          onPress={onRemove}
          style={styles.remove}
        >
          <Icon color={vars.$G_color_white} name="close" size={12} strokeWidth={3} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The veil is pinned to all four edges to cover the whole thumbnail. The delete button hangs 6
 * over the corner, and its radius of 11 is half of its 22 width, which makes it round. `start` and
 * `end` are used so that the layout mirrors in right-to-left languages.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 14, gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1, fontSize: textSize.large, color: vars.$title_text_color },
  caption: { fontSize: textSize.small, color: vars.$quiet_text_color },
  note: { flexShrink: 1, fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  danger: { color: vars.$danger_text_color },
  add: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  addTile: { borderWidth: 1, borderStyle: 'dashed', borderColor: vars.$quiet_text_color },
  veil: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  failed: { borderWidth: 2, borderColor: vars.$danger_text_color },
  remove: {
    position: 'absolute',
    top: -6,
    end: -6,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    borderWidth: 2,
    borderColor: vars.$G_color_white,
    backgroundColor: vars.$title_text_color,
  },
});
