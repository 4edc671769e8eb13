/*
 * Shows a tile for each requested card slot and turns a press into an uploaded picture. A press
 * asks for camera or album and opens the matching route; the scan that comes back is assigned to a
 * slot, uploaded, and then reported through onChange. The parent holds the pictures, so a tile
 * changes only when the parent passes the new record back in.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import { actionSheet } from '@/ui/overlays/actionSheet';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import type { CardSlot } from './routes';
import { type CardScan, uploadCard } from './services/cards';
import './icons';
import './texts';

type CardPictures = Partial<Record<CardSlot, { url: string; imageid: string }>>;

const captions: Record<CardSlot, string> = {
  front: 'mobile.module.entry.uploadidcardfront',
  back: 'mobile.module.entry.uploadidcardback',
  bank: 'mobile.module.entry.uploadbankcard',
  secondbank: 'mobile.module.entry.uploadbankcard',
};

const isBank = (slot: CardSlot) => slot === 'bank' || slot === 'secondbank';

interface Props {
  /** One or both sides of an ID card, or one or two bank cards. */
  slots: readonly CardSlot[];
  pictures: CardPictures;
  /** A picture has been uploaded. */
  onChange(pictures: CardPictures): void;
}

/** Collects card pictures as attachments. A side of an ID card goes to its own slot, whichever was pressed. */
export function CardPhotoCapture({ slots, pictures, onChange }: Props) {
  const { run } = useSubmit();

  const keep = (pressed: CardSlot, scan: CardScan) => {
    // A bank scan takes the pressed slot, since the scan does not say which of two bank cards it
    // is. For an ID card the recognized side decides: with 'front' pressed and the back read, slot
    // is 'back'.
    const slot = scan.face === 'bank' ? pressed : scan.face;
    // Without a recognized face there is no slot, and a recognized side may not be among those
    // asked for, such as 'front' where only 'bank' is wanted. Both end here, before anything is
    // uploaded.
    if (!slot || !slots.includes(slot)) {
      return showMessage(
        'error',
        t(`mobile.module.entry.attachment.${isBank(pressed) ? 'bank' : 'id'}carderror`),
      );
    }
    void run(async () => {
      // The upload has to come first because the record needs its id. If it fails, onChange is not
      // reached and the parent keeps what it had.
      const imageid = await uploadCard(scan);
      // Other slots are carried over, and a picture already in this slot is replaced. The tile
      // draws the data URL, so it need not download what was just uploaded.
      onChange({ ...pictures, [slot]: { url: `data:image/jpeg;base64,${scan.picture}`, imageid } });
    });
  };
  const capture = async (banknum: CardSlot) => {
    const source = await actionSheet({
      actions: [
        { key: 'Camera', title: t('mobile.module.entry.scan.take') },
        { key: 'Photo', title: t('mobile.module.entry.scan.album') },
      ],
    });
    if (!source) return;
    // The parts of type are joined from the slot and the choice: 'secondbank' with 'Camera' opens
    // Cream with "Choose_Bank_Camera".
    NavigationService.goToRouterName(source === 'Camera' ? 'Cream' : 'Photo', {
      passProps: { type: `Choose_${isBank(banknum) ? 'Bank' : 'IDCard'}_${source}`, banknum },
      onResult: (scan) => keep(banknum, scan),
    });
  };

  return (
    <View style={styles.row}>
      {slots.map((slot) => (
        <Touchable
          accessibilityLabel={t(captions[slot])}
          key={slot}
          onPress={() => capture(slot)}
          style={styles.slot}
        >
          {pictures[slot] ? (
            <AppImage
              resizeMode="contain"
              source={{ uri: pictures[slot].url }}
              style={StyleSheet.absoluteFill}
            />
          ) : (
            <>
              <Icon color={vars.$quiet_text_color} name={isBank(slot) ? 'bank_card' : 'id_card'} size={30} />
              <AppText style={styles.caption}>{t(captions[slot])}</AppText>
              <AppText style={[styles.caption, styles.required]}>
                {t('mobile.module.changeshift.needreason')}
              </AppText>
            </>
          )}
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  slot: {
    width: 138,
    height: 86,
    borderRadius: 8,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$quiet_color,
  },
  caption: { fontSize: textSize.caption, lineHeight: 16, color: vars.$quiet_text_color },
  required: { color: vars.$danger_text_color },
});
