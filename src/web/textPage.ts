import { fontFamily } from '@/ui/theme/platform';
import { cleanHtml } from './cleanHtml';

/** A whole page around a piece of HTML that the back end sends, sized for phones. */
export const textPage = (content: string): string =>
  `<!doctype html><html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1.0, user-scalable=no"><style>body{margin:0;font:15px/1.7 ${fontFamily},sans-serif;color:#3A3F49;overflow-wrap:anywhere}img,table{max-width:100%}</style></head><body dir="auto"><div dir="auto" style="padding:4px">${cleanHtml(content)}</div></body></html>`;
