/*
 * Tests the image viewer against a model of how Android decodes pictures. `view` lays the viewer
 * out, answers each picture's load with the size that `decoder` gives, and returns the sizes in
 * the order drawn. The tests look at the last one, which lies on top.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image, type ImageProps, Platform, StyleSheet, View } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { ImageViewer } from './ImageViewer';

type Size = [width: number, height: number];

/** Android keeps a decoded picture by its address alone, and halves one until it fits 2048 pixels, if it may. */
function decoder(size: Size) {
  // Filled on the first request for an address and never replaced, so a second picture under the
  // same address would get the small size again.
  const memory = new Map<string, Size>();
  return ({ source, resizeMethod }: ImageProps) => {
    const { uri } = source as { uri: string };
    const [width, height] = size;
    // For 412 x 7632 the ratio 7632 / 2048 is about 3.7, its logarithm rounds up to 2, and the
    // divisor is 4: the result is 103 x 1908. A side of 4000 gives the divisor 2.
    const by = resizeMethod === 'none' ? 1 : 2 ** Math.max(0, Math.ceil(Math.log2(Math.max(...size) / 2048)));
    if (!memory.has(uri)) memory.set(uri, [Math.floor(width / by), Math.floor(height / by)]);
    return memory.get(uri)!;
  };
}

const pictures = () => screen.UNSAFE_queryAllByType(Image);

async function view(size: Size) {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(<ImageViewer index={0} onIndex={() => {}} uris={['https://host/a.jpg']} />);
  const layout = { width: 390, height: 700 };
  // The viewer draws no gallery before it knows its size, so the layout event must come first.
  await act(async () => fireEvent(screen.root, 'layout', { nativeEvent: { layout } }));
  const decode = decoder(size);
  const shown: Size[] = [];
  // The pictures are queried anew on each round, because a load event may add the unshrunk one.
  for (let i = 0; i < pictures().length; i++) {
    const picture = pictures()[i]!;
    const [width, height] = decode(picture.props as ImageProps);
    shown.push([width, height]);
    await act(async () => fireEvent(picture, 'load', { nativeEvent: { source: { width, height } } }));
  }
  return shown;
}

afterEach(() => jest.restoreAllMocks());

test.each<[string, Size, Size]>([
  ['a long screenshot is shown in full', [412, 7632], [412, 7632]],
  ['a wide one too', [7632, 412], [7632, 412]],
  ['a photo takes no more memory than it needs', [4000, 3000], [2000, 1500]],
])('%s', async (_, size, shown) => {
  expect((await view(size)).at(-1)).toEqual(shown);
});

test('of a long picture that is too large to draw the small one stays', async () => {
  await view([412, 7632]);
  // The last picture is the large one; its failure must remove only itself and raise no alert.
  await act(async () => fireEvent(pictures().at(-1)!, 'error', { nativeEvent: { error: 'too large' } }));
  expect(pictures()).toHaveLength(1);
  expect(screen.queryByRole('alert')).toBeNull();
});

test('in Arabic too each arrow stands on the side of its picture', () => {
  render(
    <View style={{ direction: 'rtl' }}>
      <ImageViewer index={0} onIndex={() => {}} uris={['https://host/a.jpg', 'https://host/b.jpg']} />
    </View>,
  );
  // Climbs to the nearest ancestor that sets a direction. If the viewer set none, this would reach
  // the outer `rtl`.
  const directionOf = (view: ReactTestInstance): unknown =>
    StyleSheet.flatten(view.props.style)?.direction ?? directionOf(view.parent!);
  expect(directionOf(screen.getByLabelText('Next image'))).toBe('ltr');
});
