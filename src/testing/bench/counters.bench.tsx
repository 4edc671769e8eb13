import { fireEvent, screen } from '@testing-library/react-native';
import { memo, useState } from 'react';
import { FlatList, Text } from 'react-native';
import { command, renderInApp, withBackEnd } from '@/testing';
import { countRenders, countRequests, countRoundTrips, mostRowsMounted } from '.';

withBackEnd();

const Row = memo(function Row({
  id,
  isChosen,
  choose,
}: {
  id: number;
  isChosen: boolean;
  choose(id: number): void;
}) {
  return <Text onPress={() => choose(id)}>{`${isChosen ? 'chosen' : 'row'} ${id}`}</Text>;
});

const ids = Array.from({ length: 5000 }, (_, id) => id);

function List({ windowSize }: { windowSize: number }) {
  // React keeps the setter the same between renders, so memo can skip each row whose isChosen has
  // not changed.
  const [chosen, choose] = useState(0);
  return (
    <FlatList
      data={ids}
      keyExtractor={String}
      renderItem={({ item }) => <Row choose={choose} id={item} isChosen={item === chosen} />}
      windowSize={windowSize}
    />
  );
}

// Each case gives the window size and the bounds, both exclusive, for the number of mounted rows.
test.each([
  [5, 50, 100],
  [15, 150, 250],
])('rows are counted to the end of a list whose window is %i screens', async (windowSize, least, most) => {
  await renderInApp(<List windowSize={windowSize} />);
  const rows = await mostRowsMounted();
  expect(rows).toBeGreaterThan(least);
  expect(rows).toBeLessThan(most);
  expect(screen.getByText('row 4999')).toBeTruthy();
});

test('rows that React skips are not counted as rendered', async () => {
  await renderInApp(<List windowSize={5} />);
  // Row 0 is chosen at first. Pressing row 3 changes just those two rows, hence 2.
  expect(await countRenders('Row', () => fireEvent.press(screen.getByText('row 3')))).toBe(2);
});

test('requests side by side are one round trip', async () => {
  let isDone = false;
  // The pair runs side by side and the third call waits for both: two round trips, but three
  // requests.
  const ask = async () => {
    await Promise.all([command('punches'), command('punches')]);
    await command('punches');
    isDone = true;
  };
  expect(
    await countRoundTrips(
      () => void ask(),
      () => isDone,
    ),
  ).toBe(2);
  expect(await countRequests(ask)).toHaveLength(3);
});
