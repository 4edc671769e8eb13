import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/controls/text';

/** Stands after the title of what has to be filled in. */
export const Star = () => <AppText style={styles.star}>*</AppText>;

/** The same for those who hear the title. */
export const fieldLabel = (title: string | undefined, isRequired: boolean | undefined): string | undefined =>
  title && isRequired ? `${title} *` : title;

const styles = StyleSheet.create({ star: { color: '#FC1520' } });
