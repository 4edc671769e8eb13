/*
 * Plays the native side of React Native's text fields and scroll views, to see what the app's
 * inputs do with its events. The tests send events through a field's props or
 * `DeviceEventEmitter`, and the three mocks record which commands come back: text written, focus
 * taken away, page scrolled. Much of it differs by phone, so several expectations depend on
 * `Platform.OS`.
 */
import { act, render, screen } from '@testing-library/react-native';
import { type ComponentType, createRef, useState } from 'react';
import { DeviceEventEmitter, Platform, type ScrollView, StyleSheet, TextInput } from 'react-native';
import { InputCard } from '@/ui/forms/InputCard';
import { AppTextInput } from '@/ui/forms/inputs';
import { TextAreaCard } from '@/ui/forms/textAreas';
import { AppFrame } from '@/ui/layout/AppFrame';
import { KeyboardDismissScrollView } from '@/ui/layout/KeyboardDismissScrollView';
import { ModalBox } from '@/ui/overlays/ModalBox';
import { prompt } from '@/ui/overlays/prompt';
import { askPayPassword } from '@/wallet/password/askPayPassword';

const mockWrite = jest.fn();
const mockBlur = jest.fn();
const mockScroll = jest.fn();

// React Native's own field decides what is written back. Only the native view below it is a stand-in.
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () =>
  jest.requireActual('react-native/Libraries/Components/TextInput/TextInput'),
);
jest.mock('react-native/Libraries/Components/ScrollView/ScrollView', () =>
  jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView'),
);
jest.mock('react-native/Libraries/Utilities/codegenNativeCommands', () => ({
  __esModule: true,
  // The mocks are looked up only when a command is called. This factory can run while the imports
  // load, before the constants above have their values.
  default: () => ({
    focus() {},
    blur: () => mockBlur(),
    scrollTo: (_view: unknown, _x: number, y: number) => mockScroll(y),
    setTextAndSelection: (_view: unknown, eventCount: number, text: string) => mockWrite(eventCount, text),
  }),
}));

const field = (label: string) => screen.getByLabelText(label);

/** As a keyboard does it: each event has the whole text and its number. */
function type(label: string, texts: string[]): void {
  // The numbers start at 1 in each call, so 'n', 'ni', '你' arrive as events 1, 2 and 3.
  texts.forEach((text, at) => {
    act(() => field(label).props.onChange({ nativeEvent: { text, eventCount: at + 1 } }));
  });
}

function Remark() {
  const [text, setText] = useState('');
  return (
    <ModalBox visible>
      <TextAreaCard onChangeText={setText} textValue={text} title="Remark" />
    </ModalBox>
  );
}

/**
 * Keeps two characters at most, so a third leaves the state as it was while the native field
 * already shows it.
 */
function Pin() {
  const [pin, setPin] = useState('');
  return (
    <ModalBox visible>
      <AppTextInput accessibilityLabel="Pin" onChangeText={(text) => setPin(text.slice(0, 2))} value={pin} />
    </ModalBox>
  );
}

/**
 * Serves both as a component that draws nothing and as an `ask` that opens nothing.
 */
const nothing = () => null;

type Tell = (x: number, y: number, width: number, height: number) => void;

// A dialog comes either from the component or from `ask`. The texts 'n', 'ni', '你' are what an
// input method produces on its way to one character; writing into the field meanwhile could break
// that off.
test.each<[string, ComponentType, () => unknown, string[]]>([
  ['Remark', Remark, nothing, ['n', 'ni', '你']],
  ['Reason', nothing, () => prompt({ title: 'Why?', placeholder: 'Reason' }), ['n', 'ni', '你']],
  ['Pay password', nothing, askPayPassword, ['1', '12', '123']],
])('nothing is written into a dialog’s "%s" while somebody types', async (label, Content, ask, texts) => {
  render(
    <AppFrame>
      <Content />
    </AppFrame>,
  );
  // Not awaited, because the dialog's promise stays open until somebody answers.
  await act(async () => void ask());
  // Forgets what was written while the dialog opened; only writes during typing count.
  mockWrite.mockClear();
  type(label, texts);
  expect(field(label).props.text).toBe(texts.at(-1));
  expect(mockWrite).not.toHaveBeenCalled();
});

test('a letter that a dialog refuses is taken out again', () => {
  render(
    <AppFrame>
      <Pin />
    </AppFrame>,
  );
  type('Pin', ['1', '12', '123']);
  // '1' and '12' are accepted and need no write. '123' is cut to '12', so the field is set back
  // once, with the number of the third event.
  expect(mockWrite.mock.calls).toEqual([[3, '12']]);
});

test.each([
  ['row', InputCard],
  ['text area', TextAreaCard],
])('a %s grows while somebody types', (_, Field) => {
  render(<Field multiline title="Remark" />);
  const { onContentSizeChange, onScroll } = field('Remark').props;
  const isIPhone = Platform.OS === 'ios';
  // The iPhone's height comes with the scroll event. Android's comes with the content size, and
  // the scroll event after it carries 0, which must not undo the 80.
  act(() => {
    if (!isIPhone) onContentSizeChange({ nativeEvent: { contentSize: { height: 80 } } });
    onScroll({ nativeEvent: { contentSize: { height: isIPhone ? 80 : 0 } } });
  });
  expect(StyleSheet.flatten(field('Remark').props.style).height).toBe(80);
});

test('a field can be typed into while another keyboard keeps the phone’s own away', () => {
  render(<AppTextInput accessibilityLabel="Name" />);
  act(() => field('Name').props.onFocus({ nativeEvent: {} }));
  // An iPhone says so at each focus; on Android somebody has put the keyboard away.
  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(mockBlur).toHaveBeenCalledTimes(Platform.OS === 'ios' ? 0 : 1);
});

test('an iPhone scrolls a text area out from behind its keyboard', () => {
  const page = createRef<ScrollView>();
  render(
    <KeyboardDismissScrollView ref={page}>
      <TextAreaCard title="Remark" />
    </KeyboardDismissScrollView>,
  );
  act(() => field('Remark').props.onFocus({ nativeEvent: {} }));
  // The field has to be focused first, or there is no input to give these measures to.
  Object.assign(TextInput.State.currentlyFocusedInput()!, {
    measureInWindow: (tell: Tell) => tell(0, 600, 390, 80),
    measureLayout: (_content: unknown, tell: Tell) => tell(0, 500, 390, 80),
  });
  // The view ends at 100 + 300 = 400 and the field at 600 + 80 = 680, so 280 would just bring it
  // in. The expected 308 leaves 28 below it.
  Object.assign(page.current!.getNativeScrollRef()!, {
    measureInWindow: (tell: Tell) => tell(0, 100, 390, 300),
  });
  act(() => DeviceEventEmitter.emit('keyboardDidShow', {}));
  expect(mockScroll.mock.calls).toEqual(Platform.OS === 'ios' ? [[308]] : []);
});
