/*
 * Runs the check and the download against a mocked `expo-updates`, above all for the rollback to
 * the embedded package. The tests share one `remove` mock, so their order matters.
 */
import * as Updates from 'expo-updates';
import { checkForUpdate, downloadUpdate } from './index.ts';

jest.mock('expo-updates');
const phone = jest.mocked(Updates);
// Otherwise the check would answer false before it asks anything.
Object.assign(phone, { isEnabled: true });
const remove = jest.fn();
phone.addUpdatesStateChangeListener.mockReturnValue({ remove });

type Check = Updates.UpdateCheckResult;
type Fetched = Updates.UpdateFetchResult;

test('the way back to the package of the store is an update too', async () => {
  phone.checkForUpdateAsync.mockResolvedValueOnce({
    isAvailable: false,
    isRollBackToEmbedded: true,
  } as Check);
  expect(await checkForUpdate('sandbox')).toBe(true);
  expect(phone.setExtraParamAsync).toHaveBeenCalledWith('channel', 'sandbox');
  phone.fetchUpdateAsync.mockResolvedValueOnce({ isNew: false, isRollBackToEmbedded: true } as Fetched);
  await downloadUpdate(() => {});
});

test('a package that is gone by the time of the download is none', async () => {
  phone.fetchUpdateAsync.mockResolvedValueOnce({ isNew: false, isRollBackToEmbedded: false } as Fetched);
  await expect(downloadUpdate(() => {})).rejects.toThrow();
  // One call stems from the rollback test above, the other from this download: the listener goes
  // after a failure too.
  expect(remove).toHaveBeenCalledTimes(2);
});
