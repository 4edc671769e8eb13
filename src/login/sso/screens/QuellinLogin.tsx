import type { ScreenProps } from '@/core/routes';
import { CustomerSignIn } from '../components/CustomerSignIn';
import { quellin } from '../services/customers';

export default function QuellinLogin({ navigation, route: { params } }: ScreenProps<'QuellinLogin'>) {
  return (
    <CustomerSignIn
      callback={params?.callback}
      customer={quellin}
      hint={params?.name ?? ''}
      navigation={navigation}
    />
  );
}
