// biome-ignore-all lint/suspicious/noArrayIndexKey: these lists have no ids, and never change their order
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { LeaveBalanceRow } from '@/home/cards';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useScreenSize } from '@/ui/layout/insets';
import { LoadState } from '@/ui/layout/LoadState';
import { Icon } from '@/ui/media/icon';
import { present } from '@/ui/overlays/present';
import { Sheet } from '@/ui/overlays/Sheet';
import { textSize, vars } from '@/ui/theme';
import { type Credit, getCredits, getVornelCredits } from '../services/credits';
import { LeaveCreditsDetailList, LeaveCreditsRow } from './creditRows';
import '../texts';

interface FrameProps {
  title?: string;
  /**
   * Without it the header keeps an empty box as wide as the back button, so the title stays
   * centred opposite the close button.
   */
  onBack?(): void;
  onClose(): void;
  children: ReactNode;
}

/**
 * The sheet shared by both balance lists: a header, a line and a scrolling body. The default title
 * applies when the caller passes undefined, which lets LeaveCreditsModal hand over opened?.name
 * and get the general title back as soon as nothing is opened.
 */
function Frame({ title = t('mobile.leave.balance'), onBack, onClose, children }: FrameProps) {
  const { height } = useScreenSize();
  // On a screen 800 high the panel is between 360 and 600. The minimum keeps it from being tiny
  // while the list loads or is empty, and content taller than the maximum scrolls.
  const panel = { minHeight: height * 0.45, maxHeight: height * 0.75 };
  return (
    <Sheet backdropPressToClose label={title} onDismiss={onClose} panelStyle={panel} visible>
      <View style={styles.head}>
        {onBack ? (
          <Touchable
            accessibilityLabel={t('mobile.module.common.back')}
            onPress={onBack}
            style={styles.button}
          >
            <Icon color={vars.$title_text_color} name="ic_arrow_back" size={22} />
          </Touchable>
        ) : (
          <View style={styles.button} />
        )}
        <AppText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <Touchable
          accessibilityLabel={t('mobile.module.common.close')}
          onPress={onClose}
          style={styles.button}
        >
          <Icon color={vars.$quiet_text_color} name="ic_close" size={22} />
        </Touchable>
      </View>
      <DividerLine />
      <ScrollView bounces={false}>{children}</ScrollView>
    </Sheet>
  );
}

/**
 * A function, so the texts are looked up when a modal renders and not once when the module loads.
 */
const empty = () => ({
  title: t('mobile.module.leaveapply.leaveapplynodata'),
  text: t('mobile.module.leaveapply.leaveapplynodatadesc'),
});

/**
 * Two views in one sheet: the list of credits and the periods of the one that was pressed. The
 * opened state alone decides which is drawn, so going back just clears it and no second overlay is
 * stacked.
 */
function LeaveCreditsModal({ onClose }: Pick<FrameProps, 'onClose'>) {
  // The load belongs to the modal and not to the list view, so opening a credit and going back
  // doesn't unmount it.
  const credits = useLatest('credits', { load: (_, { tag }) => getCredits(tag) });
  // Holds the credit itself, so the detail view needs no further load. Undefined means the list is
  // showing, and then there is no back button either.
  const [opened, setOpened] = useState<Credit>();
  return (
    <Frame onBack={opened && (() => setOpened(undefined))} onClose={onClose} title={opened?.name}>
      {opened ? (
        <LeaveCreditsDetailList periods={opened.periods} />
      ) : (
        <LoadState empty={empty()} state={credits}>
          {(list) =>
            list.map((credit, at) => (
              <LeaveCreditsRow credit={credit} hasLine={at > 0} key={at} onPress={() => setOpened(credit)} />
            ))
          }
        </LoadState>
      )}
    </Frame>
  );
}

/**
 * The one-level counterpart: it passes Frame neither onBack nor a title, so the general title
 * stays. Its rows draw their line by being told they are not the last: of three rows, those at 0
 * and 1 get one. LeaveCreditsModal asks instead whether a row is not the first.
 */
function VornelCreditsModal({ onClose }: Pick<FrameProps, 'onClose'>) {
  const credits = useLatest('credits', { load: (_, { tag }) => getVornelCredits(tag) });
  return (
    <Frame onClose={onClose}>
      <LoadState empty={empty()} state={credits}>
        {(list) =>
          list.map((row, at) => <LeaveBalanceRow isNeedLine={at < list.length - 1} key={at} rowData={row} />)
        }
      </LoadState>
    </Frame>
  );
}

/** The balances over the form, fetched anew each time. */
export const showCredits = (kind: 'credits' | 'vornel') =>
  present((_, close) =>
    kind === 'vornel' ? <VornelCreditsModal onClose={close} /> : <LeaveCreditsModal onClose={close} />,
  );

/**
 * The title takes all the width left between the two 48-wide boxes, and centring it there centres
 * it in the header.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6 },
  button: { width: 48, height: 52, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: textSize.title, fontWeight: 'bold', textAlign: 'center' },
});
