import type { ProtocolItem } from '@/core/session';

const NOTHING = 'No Content';

/** The text that a person reads: the app's own agreement may come with one for everybody. */
export const textOf = (item: ProtocolItem | undefined): string =>
  item?.commonProtocol || item?.protocolContent || '';

/** A whole page around an agreement's text, sized for phones. */
export function agreementPage(text: string): string {
  const content = text.replaceAll('\n', '') || NOTHING;
  return `<!doctype html><html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1.0, user-scalable=no"><style>body{margin:0;font:15px/1.7 -apple-system,"Segoe UI",Roboto,"PingFang SC","Microsoft YaHei",sans-serif;color:#3A3F49;overflow-wrap:anywhere}img,table{max-width:100%}</style></head><body><div dir="auto" style="padding:4px">${content}</div></body></html>`;
}
