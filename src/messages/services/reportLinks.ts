import { NavigationService } from '@/core/navigation';
import { onAppOpened, takeStartAddress } from '@/host/links';
import { isUpdateOnShow } from '@/update';

const reportLink = /^zarn:\/\/annualReport\/?([?#]|$)/i;

/** Opens the annual report for its link, also for the one that started the app. Returns what ends it. */
export function followReportLinks(): () => void {
  let isOver = false;
  const follow = (address = '') => {
    if (isOver || !reportLink.test(address) || isUpdateOnShow()) return;
    NavigationService.goToRouterName('AnnualReport', { type: 'scan' });
  };
  takeStartAddress().then(follow, () => {});
  const stop = onAppOpened(follow);
  return () => {
    isOver = true;
    stop();
  };
}
