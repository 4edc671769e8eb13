/*
 * Draws a reward card from the route's `rowData` and the signed-in person's details, then turns
 * that card into a PNG to save or share. Both footer buttons go through `withPicture`, which
 * captures the mounted card at the moment of the press. The card's parts are placed by fixed
 * measures derived from `WIDTH`, so the picture has the same layout on every screen size.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { captureView } from '@/host/camera';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { showMessage } from '@/ui/overlays/message';
import { textSize } from '@/ui/theme';
import { SourceIcon } from '../components/SourceIcon';
import { looks } from '../services/looks';
import { savePicture, sharePicture } from '../services/pictures';
import '../texts';

/**
 * The card's measures follow from this: it is 290 wide and about 474 high, each figure takes 145,
 * and the capture asks for a width of 870.
 */
const WIDTH = 290;

function Figure({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.figure}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText style={styles.value}>{value}</AppText>
    </View>
  );
}

/** A reward for punching on a red envelope, to share or keep as a picture. */
export default function CoinDetail({ navigation, route }: ScreenProps<'CoinDetail'>) {
  const { money, rank } = route.params.rowData;
  // The colon matters further down: "08:55" is labelled as a punch time, while a text without a
  // colon is labelled as a duration. Empty content becomes "00:00" and so counts as a time.
  const content = route.params.rowData.content || '00:00';
  const { EmpID, EmpName, EnglishName, HeadImgUrl } = session.loginResponseData?.userInfo ?? {};
  // Each language falls back to the other name, so a person with only one of them still gets it on
  // the card.
  const name = AppConfig.appLanguage === 'ZH-CN' ? EmpName || EnglishName : EnglishName || EmpName;
  // Points at the card alone, which keeps the footer and the space around it out of the picture.
  // The view is marked as not collapsable because Android may otherwise drop the native view that
  // the capture needs.
  const card = useRef<View>(null);

  // Takes what to do with the picture and returns the press handler. The capture happens inside
  // the handler, as the ref is still empty while the footer is first rendered.
  const withPicture = (act: (png: string) => Promise<void>) => async () => {
    const options = { width: WIDTH * 3, quality: 1, format: 'png' } as const;
    // A card that isn't mounted gives null and a failed capture gives an empty string. Both end in
    // the same error message, and `act` isn't called.
    const png = card.current && (await captureView(card.current, options).catch(() => ''));
    if (png) await act(png);
    else showMessage('error', t('mobile.messages.picture.failed'));
  };

  const footer = (
    <ActionBar>
      <Button
        onPress={withPicture(savePicture)}
        title={t('mobile.module.notification.cardtitle.savelocal')}
        variant="secondary"
      />
      <Button
        onPress={withPicture(sharePicture)}
        title={t('mobile.module.notification.cardtitle.sharewechatline')}
      />
    </ActionBar>
  );
  return (
    <Screen footer={footer} ground="white" onBack={navigation.goBack}>
      <View style={styles.place}>
        <View collapsable={false} ref={card} style={styles.card}>
          <View style={styles.flap} />
          <EmployeeAvatar
            actor={HeadImgUrl}
            EmpID={EmpID}
            EmpName={name}
            EnglishName={name}
            style={styles.avatar}
            textStyle={styles.letter}
          />
          <AppText style={styles.amount}>{money || '0.00'}</AppText>
          <View style={styles.figures}>
            <Figure
              label={t(
                content.includes(':')
                  ? 'mobile.module.login.punchtime'
                  : 'mobile.module.notification.cardtitle.punchduration',
              )}
              value={content}
            />
            <Figure
              label={t('mobile.module.notification.cardtitle.punchRank')}
              value={`${session.isRTL ? '' : 'NO.'}${rank || '00'}`}
            />
          </View>
          <View style={styles.seal}>
            <SourceIcon look={looks.coins} size={56} />
          </View>
        </View>
      </View>
    </Screen>
  );
}

const gold = '#F0C96A';

/**
 * The flap is a circle of 600 that starts 240 above the card, so its lower edge lies at 360, and
 * the card's hidden overflow cuts off the rest. The seal is 56 high and starts at 332, which puts
 * its middle on that same edge. Change one of these and the others have to follow.
 */
const styles = StyleSheet.create({
  place: { paddingTop: 30, alignItems: 'center' },
  card: {
    width: WIDTH,
    height: (WIDTH * 476) / 291,
    alignItems: 'center',
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: '#A8231D',
  },
  flap: {
    position: 'absolute',
    top: -240,
    width: 600,
    height: 600,
    borderRadius: 300,
    backgroundColor: '#C02E26',
  },
  avatar: { marginTop: 52, width: 80, height: 80, borderRadius: 40 },
  letter: { fontSize: 30 },
  amount: { marginTop: 20, fontSize: 48, lineHeight: 58, fontWeight: '700', color: gold },
  figures: { marginTop: 20, flexDirection: 'row' },
  figure: { width: WIDTH / 2, alignItems: 'center', gap: 2 },
  label: { fontSize: textSize.caption, color: gold },
  value: { fontSize: 25, lineHeight: 32, color: gold },
  seal: { position: 'absolute', top: 332, borderRadius: 28, overflow: 'hidden' },
});
