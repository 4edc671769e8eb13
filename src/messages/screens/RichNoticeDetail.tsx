/*
 * Shows a rich notice straight from the route's parameters, so whoever navigates here has to load
 * it first.
 */
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { NoticeArticle } from '../components/NoticeArticle';

export default function RichNoticeDetail({ navigation, route }: ScreenProps<'RichNoticeDetail'>) {
  return (
    <Screen ground="white" onBack={navigation.goBack} title={route.params.title}>
      <NoticeArticle notice={route.params} />
    </Screen>
  );
}
