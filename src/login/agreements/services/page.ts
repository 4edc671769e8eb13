import type { ProtocolItem } from '@/core/session';

const NOTHING = 'No Content';

/** The text that a person reads: the app's own agreement may come with one for everybody. */
export const textOf = (item: ProtocolItem | undefined): string =>
  item?.commonProtocol || item?.protocolContent || '';

export const agreementPage = (text: string) => ({ html: text.replaceAll('\n', '') || NOTHING });
