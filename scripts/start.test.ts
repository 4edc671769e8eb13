/** @jest-environment ./scripts/jest.node.js */
import { spawnSync } from 'node:child_process';
import { type AddressInfo, createServer } from 'node:net';

test('a port that another program has is named, with the way to choose one', async () => {
  // Port 0 lets the system choose a free one, which stays taken until `close`.
  const other = createServer();
  await new Promise<void>((ready) => other.listen(0, ready));
  const { port } = other.address() as AddressInfo;
  const env = { ...process.env, ZARN_APP_PORT: String(port), ZARN_SANDBOX_PORT: '0' };
  // The probe gets its connection although `spawnSync` blocks this process: the system accepts it
  // for a listening socket.
  const { stderr, status } = spawnSync(process.execPath, ['--import', 'tsx', 'scripts/start.ts'], {
    env,
    encoding: 'utf8',
    timeout: 50_000,
  });
  other.close();
  expect([status, stderr]).toEqual([1, expect.stringContaining(`ZARN_APP_PORT=${port + 1} npm start`)]);
});
