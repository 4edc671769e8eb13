import { useEffect } from 'react';
import type { ScreenProps } from '@/core/routes';
import { RefusalNotice } from '../components/RefusalNotice';

/** After a refusal: the only way on is back to the agreement. */
export default function PrivacyRefusedPage({ navigation }: ScreenProps<'RefusePrivacyAct'>) {
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
  return <RefusalNotice onConfirm={() => navigation.goBack()} />;
}
