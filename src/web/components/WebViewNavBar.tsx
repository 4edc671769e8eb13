import { StyleSheet } from 'react-native';
import { NavigationBar, type NavigationBarProps } from '@/ui/layout/navigationBars';

/** The header over web pages, whose titles are often long. */
export const WebViewNavBar = (props: NavigationBarProps) => (
  <NavigationBar titleLines={2} titleTextStyle={styles.title} {...props} />
);

const styles = StyleSheet.create({ title: { fontSize: 15, lineHeight: 19 } });
