import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Found } from '@/core/latest';
import type { Navigation } from '@/core/routes';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import { Touchable } from '@/ui/touchable';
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
  content: Found<T> & { reload(): Promise<void> };
  /** Until there is anything to show. */
  loading?: ReactNode;
  children: (data: T) => ReactNode;
}

/** What a card has loaded. When it has nothing to show, it offers to load again; the other cards go on. */
export function Loaded<T>({ content, loading = <CardLoadingView />, children }: LoadedProps<T>) {
  const { data, error, reload } = content;
  return (
    <>
      {data !== undefined && children(data)}
      {error !== undefined && <ReloadBand isStale={data !== undefined} reload={reload} />}
      {data === undefined && error === undefined && loading}
    </>
  );
}

interface BandProps {
  /** Above it stands what was known before. */
  isStale: boolean;
  reload: () => Promise<void>;
}

function ReloadBand({ isStale, reload }: BandProps) {
  return (
    <View style={[styles.band, !isStale && styles.tall]}>
      <AppText style={styles.reason}>
        {t(isStale ? 'mobile.module.home.card.stale' : 'mobile.module.home.card.failed')}
      </AppText>
      <CardButton onPress={reload} title={t('mobile.module.home.twoload')} />
    </View>
  );
}

/** The small framed button at the foot of a card. */
export function CardButton({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Touchable accessibilityLabel={title} hitSlop={8} onPress={() => onPress()} style={styles.button}>
      <AppText style={styles.buttonText}>{title}</AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 16, backgroundColor: vars.$G_color_home_white },
  heading: {
    minHeight: 48,
    paddingHorizontal: vars.$page_horizontal_space,
    flexDirection: 'row',
    alignItems: 'center',
  },
  title: { flex: 1, fontSize: 18, fontWeight: 'bold', color: vars.$G_color_TextColor_homeTitle },
  band: { paddingBottom: 14, alignItems: 'center', justifyContent: 'center' },
  tall: { height: 240 },
  reason: { marginBottom: 10, fontSize: 13, color: '#7A808B' },
  button: {
    alignSelf: 'center',
    minWidth: 120,
    minHeight: 32,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: '#ccc',
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { fontSize: 14, color: '#333333' },
});
