/** Short phrases that name what the user did or what the app decided; they stay on the phone. */
export function localActionLog(_text: string): void {}

export function httpLog(
  _source: string,
  _level: '' | 'success' | 'warn' | 'error',
  _message: unknown,
  _url: string,
  _request?: object,
): void {}

/** Tagged records of the punch flows, the login, the home grid and the web pages. */
export function appRecordLog(_tag: string, _text: string): void {}
