/** @jest-environment node */
import { Network } from './network';
import { Phone } from './phone';
import { randomFrom } from './random';
import { VirtualTime } from './virtualTime';

test('probe', () => {
  const time = new VirtualTime(Date.parse('2026-05-04T06:00:00Z'));
  const net = new Network(time, randomFrom(1));
  const out: string[] = [];
  for (let i = 0; i < 5; i++) {
    // VirtualTime leaves hrtime real, so this measures true milliseconds although Date stands
    // still. The span covers both the phone's own storage and a fresh load of the app.
    const t = process.hrtime.bigint();
    const phone = new Phone(net, 0, () => {});
    phone.start();
    out.push(`${Number(process.hrtime.bigint() - t) / 1e6} ms`);
  }
  process.stdout.write(out.join('\n') + '\n');
});
