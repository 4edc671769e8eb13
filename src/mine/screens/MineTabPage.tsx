/*
 * Shows the person's card and, below it, rows that lead to the other screens for personal matters.
 * Most rows depend on switches in the company's configuration, which are read during each render.
 * Rows that only open a screen navigate directly. Those that need an answer from elsewhere first,
 * such as the signature status or the points account, go through `run` from `useSubmit`. The
 * signature status serves twice: as the text on its own row, and as the condition for entering the
 * wallets.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import type { UserInfo } from '@/core/session';
import { isRegistered, openCertification, type VerifyStatus } from '@/esign';
import { RedDot } from '@/ui/controls/badge';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { Icon } from '@/ui/media/icon';
import { cardStyle, textSize, vars } from '@/ui/theme';
import { useNewRelease } from '@/update/releases';
import { PersonAvatar } from '../components/PersonAvatar';
import { company, isOn, isOptionOn } from '../services/company';
import { gotoIntegral, gotoMultipleWallets, shareApp } from '../services/entries';
import { nameOf, usePerson } from '../services/person';
import { useFocusRedraw } from '../services/useFocusRedraw';
import { useSignatureStatus } from '../services/useSignatureStatus';
import { isFilterUnseen } from '../settings/filter';
import '../icons';
import '../texts';

/**
 * The label joins name and page title, so a screen reader gets the whole card as one item. The job
 * line needs both the company's flag and a position. `Boolean` matters there: an empty position
 * would otherwise become a bare string inside a `View`, and React Native takes strings only inside
 * text.
 */
function PersonCard({ person, onPress }: { person: UserInfo; onPress: () => void }) {
  const name = nameOf(person);
  return (
    <Touchable
      accessibilityLabel={`${name}, ${t('mobile.module.mine.account.title')}`}
      onPress={useSinglePress(onPress)}
      style={styles.card}
    >
      <PersonAvatar person={person} size={65} />
      <View style={styles.texts}>
        <AppText numberOfLines={3} style={styles.name}>
          {name}
        </AppText>
        {company().flag('showJobInfo') && Boolean(person.Position) && (
          <AppText numberOfLines={1} style={styles.detail}>
            {person.Position}
          </AppText>
        )}
      </View>
      <Icon name="forward" size={18} />
    </Touchable>
  );
}

const statusText = (status: VerifyStatus) =>
  t(isRegistered(status) ? 'mobile.module.bestsign.hasRegistered' : 'mobile.module.bestsign.unregister');

/** The tab with what belongs to the person. */
export default function MineTabPage({ navigation }: { navigation: Navigation }) {
  const person = usePerson();
  const release = useNewRelease();
  const signature = useSignatureStatus();
  const { run } = useSubmit();
  // `isOn`, `company` and `isFilterUnseen` are plain reads that announce no change, so the page
  // has to be drawn again when the person comes back to it.
  useFocusRedraw(navigation);

  // The status is fetched inside `run`, so a failed inquiry ends there and `openCertification`
  // isn't reached. It also receives `reload`, with which the status behind this row can be
  // renewed.
  const openSignature = () =>
    run(async () => openCertification(navigation, await signature.current(), signature.reload));
  const openWallets = async () => {
    // Stays undefined when the company has no signature service, and `gotoMultipleWallets` then
    // skips its registration check.
    let status: VerifyStatus | undefined;
    const ask = async () => {
      status = await signature.current();
    };
    // Without the service the left side is already true, so nothing is asked and the wallets open
    // with no status. With it, `ask` must get through first: if it fails, `run` gives a falsy
    // result and the person stays on this page.
    if (!signature.isHeld || (await run(ask))) await gotoMultipleWallets(navigation, status);
  };
  // Switches live in different sections: `showScanLogin` in `config`, `showHelpCenter` in
  // `verEight`, those without a section in `verNine`. A new row must name the right one, or it
  // stays hidden.
  return (
    <Screen title={t('mobile.module.home.tab.my')}>
      <PersonCard onPress={() => navigation.navigate('AccountUi')} person={person} />
      <Section>
        {isOn('showScanLogin', 'config') && (
          <ListRow
            icon="scanning"
            onPress={() => navigation.navigate('QRLogin')}
            title={t('mobile.module.mine.qr.title')}
          />
        )}
        {signature.isHeld && (
          <ListRow
            icon="mine_bestsign"
            onPress={openSignature}
            title={t('mobile.module.mine.identify.title')}
            value={signature.known && statusText(signature.known)}
          />
        )}
        {isOn('showZarnPay') && (
          <ListRow icon="mine_wallet" onPress={openWallets} title={t('mobile.module.mine.wallet.title')} />
        )}
      </Section>
      <Section>
        {isOn('feedback') && (
          <ListRow
            icon="feed"
            onPress={() => navigation.navigate('FeedNewback')}
            title={t('mobile.module.mine.feedback.title')}
          />
        )}
        {isOn('showHelpCenter', 'verEight') && (
          <ListRow
            icon="mine_help"
            onPress={() => navigation.navigate('HelpCenter')}
            title={t('mobile.module.home.help.helpcenter')}
          />
        )}
        {isOn('appSharingFunction') && (
          <ListRow icon="mine_share" onPress={shareApp} title={t('mobile.module.mine.share')} />
        )}
        <ListRow
          end={release && <RedDot />}
          icon="about"
          onPress={() => navigation.navigate('AboutUs')}
          title={t('mobile.module.mine.aboutus.title')}
          value={release && t('mobile.module.mine.aboutus.haveNewVersion')}
        />
        {isOptionOn('useZarnIntegration') && (
          <ListRow
            icon="mine_integral"
            onPress={() => run(() => gotoIntegral(navigation))}
            title={t('mobile.module.mine.zarn.integral')}
          />
        )}
      </Section>
      <Section>
        <ListRow
          end={isOn('beautySwitch') && isFilterUnseen() && <RedDot />}
          icon="set"
          onPress={() => navigation.navigate('Setting')}
          title={t('mobile.module.mine.contact.set')}
        />
      </Section>
    </Screen>
  );
}

/**
 * `paddingEnd` overrides `padding` on one side, leaving 12 beside the arrow and 16 elsewhere.
 * `flex: 1` on the texts makes a long name wrap instead of pushing the arrow out.
 */
const styles = StyleSheet.create({
  card: {
    ...cardStyle,
    marginTop: 12,
    padding: 16,
    paddingEnd: 12,
    flexDirection: 'row',
    alignItems: 'center',
  },
  texts: { flex: 1, marginStart: 16, gap: 3 },
  name: { fontSize: 20, lineHeight: 27, fontWeight: 'bold', color: vars.$title_text_color },
  detail: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
});
