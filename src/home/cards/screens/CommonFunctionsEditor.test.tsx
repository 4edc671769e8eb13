/*
 * Adds two functions half a second apart, on a clock that makes drawing seem slow, and expects
 * both to be taken. The second press falls on a tile that has just moved up, which must not cost
 * it the press.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '@/testing';

test('functions can be added quickly, though each moves up to where the one before was', async () => {
  const ModuleList = ['Punch', 'Leave', 'Travel'].map((Name) => ({ Id: Name, Name }));
  await renderScreen('CommonFunctionsEditor', { dataSource: [{ groupId: 'work', ModuleList }] });
  const start = performance.now() + 5000;
  const clock = jest.spyOn(performance, 'now');
  // The first reading of the clock gives the moment of the press, later ones 200 ms more: for
  // Leave that is start + 500, then start + 700.
  const add = (name: string, at: number) => {
    // A slow phone takes a while to draw what has changed.
    clock.mockReturnValue(start + at + 200).mockReturnValueOnce(start + at);
    const nativeEvent = { pageX: 100, pageY: 100, timestamp: start + at };
    fireEvent.press(screen.getByLabelText(`Add ${name}`), { nativeEvent });
  };
  add('Punch', 0);
  add('Leave', 500);
  expect(screen.getAllByLabelText(/^Remove /)).toHaveLength(2);
});
