import { base64ToBytes, bytesToUtf8 } from '@/core/crypto/bytes';

/** What a punch code tells, under the names that the back end knows. */
export interface PunchCode {
  /** The department that shows it. */
  UnitID: string;
  punchDateTime: string;
}

export const QrPayloadDecoder = {
  /** Three fields with bars between them; for anything else than a punch code a text that hasn't got three. */
  decode(text: string): string {
    try {
      return bytesToUtf8(base64ToBytes(text));
    } catch {
      return '';
    }
  },
};

export function readPunchCode(text: string): PunchCode | undefined {
  const [, UnitID = '', punchDateTime, ...more] = QrPayloadDecoder.decode(text).split('|');
  return punchDateTime === undefined || more.length > 0 ? undefined : { UnitID, punchDateTime };
}
