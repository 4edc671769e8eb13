import { FilterXSS, getDefaultWhiteList } from 'xss';

const filter = new FilterXSS({
  // Editors put all their formatting into `style`, which the library cleans as well.
  whiteList: Object.fromEntries(
    Object.entries(getDefaultWhiteList()).map(([tag, attributes = []]) => [
      tag,
      [...attributes, 'style', 'dir'],
    ]),
  ),
  stripIgnoreTag: true,
  stripIgnoreTagBody: ['script', 'style', 'title'],
});

/** A notice's HTML without anything that could run. */
export const cleanHtml = (html: string): string => filter.process(html);
