/*
 * Hands `PagedList` 5,000 rows in one go and reports the most that are mounted at once, beside
 * 100, the number its window is meant to stay under.
 */
import { Text } from 'react-native';
import { allRows } from '@/core/paged';
import { renderInApp, withBackEnd } from '@/testing';
import { mostRowsMounted, report } from '@/testing/bench';
import { PagedList } from './PagedList';

withBackEnd();

test('a list of 5,000 low rows', async () => {
  const rows = Array.from({ length: 5000 }, (_, index) => `row ${index}`);
  await renderInApp(<PagedList paged={allRows(rows, String)} renderRow={(row) => <Text>{row}</Text>} />);
  report('Paged list, 5,000 rows of 44 points: rows mounted', await mostRowsMounted(44), 100);
});
