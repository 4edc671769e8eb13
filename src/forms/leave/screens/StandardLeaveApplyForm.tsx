import { useEffect } from 'react';
import { AnalyticsFacade } from '@/core/analytics';
import type { ScreenProps } from '@/core/routes';
import { LeaveScreen } from '../components/LeaveScreen';
import { standard } from '../variants/standard';

export default function StandardLeaveApplyForm({ navigation, route }: ScreenProps<'LeaveApply'>) {
  useEffect(() => {
    AnalyticsFacade.onPageBegin('LeaveApply');
    return () => AnalyticsFacade.onPageEnd('LeaveApply');
  }, []);
  return <LeaveScreen navigation={navigation} params={route.params} variant={standard} />;
}
