/*
 * Tests a stack of screens through two lists: `routes` holds what is open, `cards` what is still
 * drawn and in which phase. A change shows in `routes` at once, while `settle` tells the stack
 * that a card has stopped moving. `stackOf` settles each screen that it pushes, so the tests begin
 * with a stack at rest.
 */
import { RootStack } from './stack';

const names = (stack: RootStack) => stack.routes.map(({ routeName }) => routeName);
const drawn = (stack: RootStack) => stack.cards.map(({ route, phase }) => `${route.routeName} ${phase}`);
/**
 * Finds the top screen anew at each call, so after a close it gives the handle of another screen.
 */
const topHandle = (stack: RootStack) => stack.handleOf(stack.routes.at(-1)!.key);

function stackOf(...[first, ...rest]: string[]): RootStack {
  // The second argument says which names can be opened: here all but `NotBuilt`.
  const stack = new RootStack(first!, (name) => name !== 'NotBuilt');
  for (const name of rest) {
    stack.push(name);
    stack.settle(stack.routes.at(-1)!.key);
  }
  return stack;
}

test('a new screen covers the old one only when it has come to rest', () => {
  const stack = stackOf('Tab');
  stack.push('MyForms');
  expect(drawn(stack)).toEqual(['Tab open', 'MyForms opening']);
  stack.settle(stack.routes[1]!.key);
  expect(drawn(stack)).toEqual(['Tab open', 'MyForms open']);
});

test('a closed screen slides away over the one below, then goes', () => {
  const stack = stackOf('Tab', 'MyForms');
  const { key } = stack.routes[1]!;
  stack.closeFrom(key);
  expect(names(stack)).toEqual(['Tab']);
  expect(drawn(stack)).toEqual(['Tab open', 'MyForms closing']);
  stack.settle(key);
  expect(drawn(stack)).toEqual(['Tab open']);
});

test('a reset keeps the old screen on show until the new one covers it', () => {
  const stack = stackOf('Launch', 'Guide');
  stack.reset([{ name: 'Tab' }]);
  // `Guide` was on top and stays drawn beneath the new card. `Launch`, which it covered, goes at
  // once.
  expect(drawn(stack)).toEqual(['Guide replaced', 'Tab opening']);
  stack.settle(stack.routes[0]!.key);
  expect(drawn(stack)).toEqual(['Tab open']);
});

test('going back to a key closes that screen and all above it; the first screen stays', () => {
  const stack = stackOf('Tab', 'MyForms', 'FormDetailUi', 'ApproveUi');
  // Index 2 is `FormDetailUi`, so it closes together with `ApproveUi`. Of the two calls that
  // follow, the first closes `MyForms` and the second finds only `Tab`.
  topHandle(stack).goBack(stack.routes[2]!.key);
  expect(names(stack)).toEqual(['Tab', 'MyForms']);
  topHandle(stack).goBack();
  topHandle(stack).goBack();
  expect(names(stack)).toEqual(['Tab']);
});

test('a screen that is closed already cannot close another one', () => {
  const stack = stackOf('Tab', 'MyForms', 'FormDetailUi');
  // Kept in a variable on purpose: a second `topHandle(stack)` would give the handle of `MyForms`,
  // which may well close itself.
  const late = topHandle(stack);
  late.goBack();
  late.goBack();
  expect(names(stack)).toEqual(['Tab', 'MyForms']);
});

test('the same page asked for twice opens once, with other parameters again', () => {
  const stack = stackOf('Tab');
  stack.navigate('OfflineModel');
  stack.navigate('OfflineModel');
  stack.navigate('FormDetailUi', { id: 1 });
  stack.navigate('FormDetailUi', { id: 2 });
  expect(names(stack)).toEqual(['Tab', 'OfflineModel', 'FormDetailUi', 'FormDetailUi']);
});

test('a screen that this version lacks leaves the stack as it is', () => {
  const stack = stackOf('Tab', 'MyForms');
  stack.navigate('NotBuilt');
  // One missing name is enough to refuse the whole reset, although `Tab` could be opened.
  stack.reset([{ name: 'Tab' }, { name: 'NotBuilt' }]);
  topHandle(stack).replace('NotBuilt' as never);
  expect(names(stack)).toEqual(['Tab', 'MyForms']);
});

test('screens hear when they come on show and leave it', () => {
  const stack = stackOf('Tab');
  const heard: string[] = [];
  for (const event of ['focus', 'blur', 'beforeRemove'] as const) {
    topHandle(stack).addListener(event, () => heard.push(event));
  }
  stack.push('MyForms');
  stack.closeFrom(stack.routes[1]!.key);
  stack.reset([{ name: 'Login' }]);
  // The first `focus` comes from adding the listener, as `Tab` is on show already. The push brings
  // `blur`, the close `focus`, and the reset takes `Tab` away: `beforeRemove`, then `blur`.
  expect(heard).toEqual(['focus', 'blur', 'focus', 'beforeRemove', 'blur']);
});
