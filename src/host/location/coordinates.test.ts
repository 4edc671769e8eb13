/*
 * Checks the shifts between the three map systems, and the way back, at two points in China and
 * one in London, which must stay unshifted.
 */
import { fixAt, fixWith } from './coordinates';

test.each([
  // Known points in all three systems.
  [121.5272106, 31.1774276, 121.5315418, 31.175304, 121.538, 31.1815],
  [113.912316, 22.543847, 113.9171765, 22.5407961, 113.9236, 22.5469],
  // Maps are not shifted elsewhere.
  [-0.1276, 51.5072, -0.1276, 51.5072, -0.1276, 51.5072],
])('%d, %d lies at the same place on every map', (lng, lat, amaplng, amaplat, baiduLng, baiduLat) => {
  const fix = fixAt(lng, lat);
  expect(fix.amaplng).toBeCloseTo(amaplng, 6);
  expect(fix.amaplat).toBeCloseTo(amaplat, 6);
  // Three digits allow 0.0005 degrees, as the expected values are themselves rounded to about
  // that.
  expect(fix.lng).toBeCloseTo(baiduLng, 3);
  expect(fix.lat).toBeCloseTo(baiduLat, 3);
  // This way back starts from the computed value and so may be held to seven digits; the next
  // starts from a rounded one.
  expect(fixWith('bd09', fix.lng!, fix.lat!).nativeLng).toBeCloseTo(lng, 7);
  expect(fixWith('gcj02', amaplng, amaplat).nativeLat).toBeCloseTo(lat, 6);
});
