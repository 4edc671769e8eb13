import { FilterXSS, getDefaultCSSWhiteList, getDefaultWhiteList } from 'xss';

const filter = new FilterXSS({
  // Editors put all their formatting into `style`, which the library cleans as well.
  whiteList: Object.fromEntries(
    Object.entries(getDefaultWhiteList()).map(([tag, attributes = []]) => [
      tag,
      [...attributes, 'style', 'dir'],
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

/** A text's HTML without anything that could run or lead away by itself. A text without any tag stays as it is. */
export const cleanHtml = (html: string): string => (/<[a-z/!?]/i.test(html) ? filter.process(html) : html);
