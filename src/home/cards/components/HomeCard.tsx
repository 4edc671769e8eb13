import { type ReactNode, type Ref, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Found } from '@/core/latest';
import type { Navigation } from '@/core/routes';
import { onNetworkChange } from '@/host/app';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { ErrorBoundary } from '@/ui/layout/ErrorBoundary';
import { useScreenSize } from '@/ui/layout/insets';
import { cardStyle, textSize, vars } from '@/ui/theme';
import { CardLoadingView } from './CardLoadingView';
import '../texts';

export interface CardHandle {
  /** Loads anew behind what is on show; `isFresh` past the back end's caches. Settles when it is done. */
  pullDownRefresh(isFresh?: boolean): Promise<void>;
}

export interface CardProps {
  ref?: Ref<CardHandle>;
  navigation: Navigation;
}

/** How wide a card is, and what its own margins leave. */
export function useCardWidth(): { card: number; content: number } {
  const { width } = useScreenSize();
  const margins = 2 * vars.$page_horizontal_space;
  return { card: width - margins, content: width - 2 * margins };
}

interface HomeCardProps {
  title: string;
  /** Beside the title. */
  link?: ReactNode;
  children: ReactNode;
}

export function HomeCard({ title, link, children }: HomeCardProps) {
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <AppText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        {link}
      </View>
      {children}
    </View>
  );
}

interface LoadedProps<T> {
  content: Found<T> & { reload(isFresh?: boolean): Promise<void> };
  /** Until there is anything to show. */
  loading?: ReactNode;
  children: (data: T) => ReactNode;
}

/** What a card has loaded. When it has nothing to show, it offers to load again; the other cards go on. */
export function Loaded<T>({ content, loading = <CardLoadingView />, children }: LoadedProps<T>) {
  const { data, error, reload } = content;
  const onNetwork = useEffectEvent((isConnected: boolean) => {
    if (isConnected && error !== undefined) void reload(false);
  });
  // A phone that wakes may find its network some seconds later. Android tells each new listener of the network at the
  // next change of the signal, so one that came with each failure would ask a failing service without end.
  useEffect(() => onNetworkChange((isConnected) => onNetwork(isConnected)), []);
  return (
    <>
      {data !== undefined && (
        <ErrorBoundary
          fallback={() => <ReloadBand isStale={false} reload={reload} />}
          name="home card"
          resetKey={data}
        >
          <Content>{() => children(data)}</Content>
        </ErrorBoundary>
      )}
      {error !== undefined && <ReloadBand isStale={data !== undefined} reload={reload} />}
      {data === undefined && error === undefined && loading}
    </>
  );
}

const Content = ({ children }: { children: () => ReactNode }) => children();

/** Around a whole card: one that throws offers another try, and the others go on. */
export function CardBoundary({ name, children }: { name: string; children: ReactNode }) {
  return (
    <ErrorBoundary
      fallback={(retry) => <ReloadBand isStale={false} reload={async () => retry()} />}
      name={name}
    >
      {children}
    </ErrorBoundary>
  );
}

interface BandProps {
  /** The card still shows its last answer. */
  isStale: boolean;
  reload: () => Promise<void>;
}

function ReloadBand({ isStale, reload }: BandProps) {
  return (
    <View style={[styles.band, !isStale && styles.tall]}>
      <AppText style={styles.reason}>
        {t(isStale ? 'mobile.module.home.card.stale' : 'mobile.module.home.card.failed')}
      </AppText>
      <TapTarget value={anotherTry}>
        <CardButton onPress={reload} title={t('mobile.module.home.twoload')} />
      </TapTarget>
    </View>
  );
}

/** The small button at the foot of a card. */
export function CardButton({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Touchable accessibilityLabel={title} hitSlop={8} onPress={() => onPress()} style={styles.button}>
      <AppText style={styles.buttonText}>{title}</AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { ...cardStyle, paddingBottom: 14 },
  heading: {
    minHeight: 50,
    paddingHorizontal: vars.$page_horizontal_space,
    flexDirection: 'row',
    alignItems: 'center',
  },
  title: { flex: 1, fontSize: textSize.heading, fontWeight: 'bold', color: vars.$title_text_color },
  band: { paddingVertical: 8, alignItems: 'center', justifyContent: 'center' },
  tall: { height: 180 },
  reason: { marginBottom: 12, fontSize: textSize.small, color: vars.$quiet_text_color },
  button: {
    alignSelf: 'center',
    minWidth: 120,
    minHeight: 36,
    paddingHorizontal: 18,
    borderRadius: 18,
    backgroundColor: vars.$quiet_color,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { fontSize: textSize.small, fontWeight: '600', color: vars.$link_text_color },
});
