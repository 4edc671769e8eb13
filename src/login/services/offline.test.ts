/*
 * Checks on fake timers that a new loss of the network starts the wait for offline punching
 * afresh.
 */
import { on } from '@/core/events';
import { OfflineManager } from '@/core/net/offline';
import { session } from '@/core/session';
import { checkNetChangeTimeout } from './offline';

test('short gaps in the network, one after the other, are no reason to leave the page', () => {
  jest.useFakeTimers();
  jest.spyOn(OfflineManager.prototype, 'canOfflineWithNetWorkError').mockReturnValue(true);
  const open = jest.fn();
  const stop = on('SWITCH_OFFLINE_MODULE', open);
  const connect = (isConnected: boolean, ms: number) => {
    session.netinfo = { isConnected };
    if (!isConnected) checkNetChangeTimeout();
    jest.advanceTimersByTime(ms);
  };
  // Gone at 0 ms, back at 1000, gone again at 4000: at 8000 only four seconds count, and the event
  // comes at 9000.
  connect(false, 1000);
  connect(true, 3000);
  connect(false, 4000);
  expect(open).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1000);
  expect(open).toHaveBeenCalledTimes(1);
  stop();
});
