import type { ScreenProps } from '@/core/routes';
import { CustomerSignIn } from '../components/CustomerSignIn';
import { corvanta } from '../services/customers';

export default function CorvantaLogin({ navigation, route: { params } }: ScreenProps<'CorvantaLogin'>) {
  return <CustomerSignIn callback={params?.callback} customer={corvanta} navigation={navigation} />;
}
