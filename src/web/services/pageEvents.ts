/** What pages ask of the app, by name with what comes along. Pages are written by others: nothing of it is certain. */
export interface PageEvent {
  name: string;
  data: unknown;
}

/** Undefined for a message that isn't meant for the app. */
export function readPageEvent(message: string): PageEvent | undefined {
  try {
    const { zarn: name, data } = JSON.parse(message);
    return typeof name === 'string' ? { name, data } : undefined;
  } catch {
    return undefined;
  }
}

export const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

export const fieldsOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};

/** What a page has made of the screen around it. */
export interface Frame {
  title: string;
  /** The right button: a text, the address of a picture, or both. */
  rightTitle: string;
  rightIcon: string;
  /** False: turned by a quarter. */
  isUpright: boolean;
  isBarShown: boolean;
  /** The page handles the bar's left button itself. */
  hasLeftButton: boolean;
}

export const newFrame = (title = ''): Frame => ({
  title,
  rightTitle: '',
  rightIcon: '',
  isUpright: true,
  isBarShown: true,
  hasLeftButton: false,
});

/** Events that are about something else leave the frame as it is. */
export function frameAfter(frame: Frame, { name, data }: PageEvent): Frame {
  switch (name) {
    case 'setWebViewTitle':
      return { ...frame, title: textOf(data) || frame.title };
    case 'setWebViewTitleRight': {
      const { title, icon } = fieldsOf(data);
      if (textOf(title)) return { ...frame, rightTitle: textOf(title) };
      if (textOf(icon)) return { ...frame, rightIcon: textOf(icon) };
      const isComplete = title !== undefined && icon !== undefined;
      return isComplete ? frame : { ...frame, rightTitle: '', rightIcon: '' };
    }
    case 'cancelWebViewTitleRight':
      return { ...frame, rightTitle: '', rightIcon: '' };
    case 'rotateScreen':
      return { ...frame, isUpright: !frame.isUpright };
    case 'setTopBar':
      return { ...frame, isBarShown: data === true || data === 1 || data === '1' };
    case 'commonFuc':
      return fieldsOf(data).type === 'getCloseAction' ? { ...frame, hasLeftButton: true } : frame;
    default:
      return frame;
  }
}

/** The address that a page is loaded from. */
export function encodeH5Url(address: string, isDebugging: boolean): string {
  const asked = isDebugging ? address.replace('state=zarn', 'state=zarn&eruda=true&pagespy=true') : address;
  // What has been escaped already would otherwise mean something else.
  return encodeURI(asked).replace(/%25([\da-f]{2})/gi, '%$1');
}
