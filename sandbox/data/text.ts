/** What a person reads, in both languages of the demonstration data. */
export type Text = { en: string; zh: string };
export type Language = keyof Text;

export const languageOf = (code: string | undefined): Language => (/^zh/i.test(code ?? '') ? 'zh' : 'en');
