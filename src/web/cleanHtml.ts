import { FilterXSS, getDefaultCSSWhiteList, getDefaultWhiteList } from 'xss';

/** Without them white words lose their dark ground, paragraphs their numbers, and a table of contents its targets. */
const kept: Partial<Record<string, string[]>> = {
  table: ['cellpadding', 'cellspacing'],
  ol: ['start', 'type'],
  li: ['value'],
  a: ['name'],
  ...Object.fromEntries(['p', 'div', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6'].map((tag) => [tag, ['align']])),
};

const filter = new FilterXSS({
  // Editors put all their formatting into `style`, which the library cleans as well.
  whiteList: Object.fromEntries(
    Object.entries(getDefaultWhiteList()).map(([tag, attributes = []]) => [
      tag,
      [...attributes, 'style', 'dir', 'bgcolor', ...(kept[tag] ?? [])],
    ]),
  ),
  css: {
    whiteList: {
      ...getDefaultCSSWhiteList(),
      'line-height': true,
      'vertical-align': true,
      'white-space': true,
    },
  },
  stripIgnoreTag: true,
  stripIgnoreTagBody: ['script', 'style', 'title'],
});

/** Behind a "<": the beginning of a tag. Neither an address such as <ann@example.com> nor one of a page is one. */
const tag = '[a-z][\\w-]*(:\\w+)?[\\s/>]|[/!?]';
const words = new RegExp(`<(?!${tag})`, 'gi');
const tags = new RegExp(`<(?=${tag})[^>]*>`, 'gi');

/** A text's HTML without anything that could run or lead away by itself. A text without any tag stays as it is. */
export const cleanHtml = (html: string): string =>
  // The filter would take "< 3 days … >" for a tag and drop it.
  /<[a-z/!?]/i.test(html) ? filter.process(html.replace(words, '&lt;')) : html;

/** The bare words, for where nothing lays the text out. */
export const withoutMarkup = (html: string) =>
  html
    .replace(/<(br|\/p|\/div|\/li)\b[^>]*>/gi, '\n')
    .replace(tags, '')
    .replaceAll('&nbsp;', ' ')
    .trim();
