/*
 * Checks that getSurroundings falls back only on what the same gateway has said before. The
 * gateway is read at each call, so the test can switch it between calls, with a map in place of
 * localStorage.
 */
import { getSurroundings } from './surroundings';

test('a place that the sandbox made up is not used at another back end', async () => {
  const kept = new Map<string, string>();
  const localStorage = {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, String(value)),
  };
  Object.assign(globalThis, { localStorage });
  const answers = jest.spyOn(globalThis, 'fetch');
  const place = { position: { longitude: 121.5, latitude: 31.2, address: 'Riverside store' } };
  const at = (gateway: string) => {
    process.env.EXPO_PUBLIC_ZARN_GATEWAY = gateway;
    return getSurroundings();
  };

  answers.mockResolvedValueOnce(Response.json({ data: place }));
  expect(await at('http://localhost:8090')).toEqual(place);
  // The place of the first gateway is already stored here, but under a key with that gateway's
  // address.
  answers.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  expect(await at('https://gateway.example.com')).toBeUndefined();

  // An answer without data stores nothing, so the failure after it still has nothing to fall back
  // on.
  answers.mockResolvedValueOnce(Response.json({ error: 'Not found' }, { status: 404 }));
  await at('https://gateway.example.com');
  answers.mockRejectedValue(new TypeError('Failed to fetch'));
  expect(await at('https://gateway.example.com')).toBeUndefined();
  expect(await at('http://localhost:8090')).toEqual(place);
});
