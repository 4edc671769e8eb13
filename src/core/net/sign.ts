import { encryptHASH } from '@/core/crypto';

const ideograph = /[\u4e00-\u9fff]/;

/** Each piece as the back end reads it: as UTF-8 when that gives ideographs, else byte by byte. */
function decode(piece: string): string {
  const text = decodeURI(piece);
  if (ideograph.test(text)) return text;
  return piece.replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_, unit, byte) =>
    String.fromCharCode(Number.parseInt(unit ?? byte, 16)),
  );
}

function signedQuery(url: string): string {
  const pieces = (url.split('?')[1] ?? '').split('&').sort();
  return pieces.map(decode).reduce((joined, piece) => (joined === '' ? piece : `${joined}&${piece}`), '');
}

/** Signs the query of a GET or the body of a POST. Empty when the query can't be decoded. */
export function requestSign(url: string, body: string | undefined, time: string, nonce: string): string {
  try {
    return encryptHASH(`${body ?? signedQuery(url)}${time}${nonce.slice(2, -1)}`);
  } catch {
    return '';
  }
}
