/*
 * Pins the encrypted request body and two signatures to fixed strings, so that a change to the way
 * they are built can't go unnoticed. The keys are written into the shared config objects first,
 * and the second one only just before the signature that follows it.
 */
import { AppConfig, EnvConfig } from '@/core/config';
import { getSignWithParams } from '@/core/crypto';
import { requestSign } from '@/core/net/sign';
import { sealed } from './envelope';

test('an envelope and the signatures match known answers', async () => {
  Object.assign(EnvConfig, { multipleWalletKey: '0123456789abcdefghijklmnopqrstuv' });
  const body = await sealed({ tenant: 'demo', personId: '1001' });
  expect(body).toEqual({ data: 'XGuAI+WwHvXScrs7XVw+hVL/a9rHQ8vPQWbhWxkNlnTrxOkBzIXSN8Ah2JULDyZy' });
  expect(requestSign('', JSON.stringify(body), '1700000000000', 'abcdefghijklmnopqrstuvwxyz012345')).toBe(
    '7684eac2c78fb053926ddc651b3324f2c441cea13fc36e987e95000c99ef85d5',
  );
  Object.assign(AppConfig, { desKey: 'abcdefgh' });
  expect(await getSignWithParams({ companyCode: 'demo', signatureDetails: 'S1' }, '20250131040000')).toBe(
    '294fb930a9b8e4a127afbe2f0bf0c71068e702935ad54b649829023acd255717',
  );
});
