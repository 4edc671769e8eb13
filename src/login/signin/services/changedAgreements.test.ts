/*
 * Checks that an agreement never seen before is stored without a report, and that a different
 * stored version is reported as a change.
 */
import { savePrivacyRedViewVersion, saveServerVersion } from '@/core/db/localCaches';
import { withBackEnd } from '@/testing/backEnd';
import { loadTenant } from '../../services/tenant';
import { changedPrivacyText, isServiceTextChanged } from './changedAgreements';

withBackEnd();

test('agreements count as changed only for somebody who has read an earlier text', async () => {
  await loadTenant('sandbox');
  // The first time keeps what there is to read, the second compares with it.
  for (const _ of ['first', 'second']) {
    expect(await changedPrivacyText()).toBeUndefined();
    expect(await isServiceTextChanged()).toBe(false);
  }
  // Neither value can equal a digest of the present text, so both comparisons must now find a
  // difference.
  savePrivacyRedViewVersion('sandbox', 'of an earlier text');
  saveServerVersion('sandbox', '{"EN-US":"of an earlier text"}');
  expect(await changedPrivacyText()).toContain('Privacy policy');
  expect(await isServiceTextChanged()).toBe(true);
});
