/** One text for a number, however it is written: digits only, without the area code 86. */
export function phoneKey(phone: string, areaCode = ''): string {
  const area = areaCode.replace(/\D/g, '');
  const digits = (area === '86' ? '' : area) + phone.replace(/\D/g, '');
  return digits.length === 13 && digits.startsWith('86') ? digits.slice(2) : digits;
}
