import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { vars } from '@/ui/theme';
import { SourceIcon } from '../components/SourceIcon';
import { looks } from '../services/looks';

/** Its texts are the same in every language. */
export default function EmptyPage({ navigation }: ScreenProps<'EmptyPage'>) {
  return (
    <Screen ground="white" onBack={navigation.goBack} title="友情提示">
      <View style={styles.note}>
        <SourceIcon look={{ ...looks.other, icon: 'noti_computer' }} size={88} />
        <AppText style={styles.text}>暂不支持该表单，请至pc端页面查看详情处理</AppText>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  note: { paddingTop: 140, paddingHorizontal: 32, alignItems: 'center', gap: 20 },
  text: { fontSize: 16, lineHeight: 23, color: vars.$quiet_text_color, textAlign: 'center' },
});
