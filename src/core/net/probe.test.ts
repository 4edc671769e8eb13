/*
 * Starts a throwaway server on a free loopback port, fetches from it once, and prints the fetch
 * implementation with the method and headers received.
 */
import * as http from 'node:http';
test('probe', async () => {
  const s = http.createServer((q, r) => { r.end(JSON.stringify({ m: q.method, h: q.headers })); });
  await new Promise<void>((ok) => s.listen(0, '127.0.0.1', () => ok()));
  const a = s.address() as { port: number };
  process.stdout.write(String(fetch).slice(0, 300) + '\n');
  const r = await fetch(`http://127.0.0.1:${a.port}/`, { headers: { a: 'b' }, signal: new AbortController().signal });
  process.stdout.write(await r.text());
  s.close();
});
