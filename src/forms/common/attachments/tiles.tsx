/*
 * Draws attachments as square tiles and opens a submitted file when its tile is pressed.
 * `FileTiles` wraps a `Thumbnail` or a `DocumentMark` in a `Tile`; a press takes an image to the
 * viewer along with the form's other images, and any other file to `openDocument`. The icons are
 * added as the module loads, so their names are known before a tile renders.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { addIcons, Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import { type Tone, tones, vars } from '@/ui/theme';
import { type AttachedFile, type FileIcon, isImage, typeList } from './files';
import { openDocument } from './openDocument';
import './texts';

addIcons({
  list_add_pic: {
    d: 'M14.5 4h-5L7 7H4a2 2 0 0 0-2 2v9a2 2 0 0 0 2 2h16a2 2 0 0 0 2-2V9a2 2 0 0 0-2-2h-3zM12 10v6M9 13h6',
  },
  attached_file: { d: 'M15 2H6a2 2 0 0 0-2 2v16a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2V7zM14 2v6h6M8 13h8M8 17h5' },
  attached_image: {
    d: 'M5 3h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zM21 15l-5-5L6 21M9 9h.01',
  },
});

const TILE = 60;

/**
 * The `Record` type makes the compiler ask for a tone when `FileIcon` gains a member.
 */
const toneOf: Record<FileIcon, Tone> = {
  pdf: 'danger',
  ppt: 'warning',
  word: 'info',
  excel: 'success',
  txt: 'neutral',
  gif: 'neutral',
};

/**
 * Once loading has failed the icon stays for as long as this is mounted. `FileTiles` has the
 * address in its key, so a new address starts afresh.
 */
export function Thumbnail({ uri }: { uri: string }) {
  const [failed, setFailed] = useState(false);
  return (
    <View style={tileStyles.square}>
      {failed ? (
        <Icon color={vars.$quiet_text_color} name="attached_image" size={24} />
      ) : (
        <AppImage
          onError={() => setFailed(true)}
          resizeMode="cover"
          source={{ uri }}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

function DocumentMark({ type }: { type: string }) {
  // An extension that `typeList` lacks, such as 'zip', is drawn like a text file, in the neutral
  // tone.
  const tone = tones[toneOf[typeList.get(type)?.icon ?? 'txt']];
  return (
    <View style={[tileStyles.square, { backgroundColor: tone.backgroundColor }]}>
      <Icon color={tone.color} name="attached_file" size={24} />
      <AppText allowFontScaling={false} numberOfLines={1} style={[tileStyles.kind, { color: tone.color }]}>
        {type.toUpperCase()}
      </AppText>
    </View>
  );
}

function Tile({
  label,
  caption,
  onPress,
  children,
}: {
  /**
   * Read out by screen readers, and needed even with a caption, which may be cut in the middle.
   */
  label: string;
  caption?: string;
  onPress(): unknown;
  children: ReactNode;
}) {
  return (
    <Touchable accessibilityLabel={label} onPress={useSinglePress(onPress)} style={tileStyles.tile}>
      {children}
      {Boolean(caption) && (
        <AppText ellipsizeMode="middle" numberOfLines={1} style={tileStyles.caption}>
          {caption}
        </AppText>
      )}
    </Touchable>
  );
}

/** Tiles of submitted files: images open the viewer, all others the phone's own. */
export function FileTiles({ files, captions }: { files: readonly AttachedFile[]; captions: boolean }) {
  // The viewer gets images only, so positions are counted among them: of a JPG, a PDF and a PNG,
  // the PNG opens at 1, not 2. `indexOf` compares the objects themselves, so two entries with the
  // same address keep their own positions.
  const images = files.filter(isImage);
  const open = (file: AttachedFile) =>
    isImage(file)
      ? NavigationService.goToRouterName('ShowImageForFormDetail', {
          rowId: images.indexOf(file),
          urlAtt: images.map(({ url }) => url),
        })
      : openDocument(file);
  return files.map((file, index) => (
    <Tile
      caption={captions ? file.title : undefined}
      // biome-ignore lint/suspicious/noArrayIndexKey: a form may list one file twice
      key={`${index} ${file.url}`}
      label={file.title || t('mobile.attachments.numbered', { number: index + 1 })}
      onPress={() => open(file)}
    >
      {isImage(file) ? <Thumbnail uri={file.url} /> : <DocumentMark type={file.type} />}
    </Tile>
  ));
}

/**
 * The components above read this only when they render, by which time it is set.
 */
export const tileStyles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  tile: { width: TILE },
  square: {
    width: TILE,
    height: TILE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 10,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: vars.$hairline_color,
    backgroundColor: vars.$page_ground_color,
  },
  kind: { marginTop: 2, fontSize: 10, fontWeight: '600' },
  caption: { marginTop: 4, fontSize: 11, color: vars.$quiet_text_color, textAlign: 'center' },
});
