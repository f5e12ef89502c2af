/** A date such as "1990-07-05" in a pattern of day, month and year; a text that is no date stays. */
export function dobFormatFilterTrip(
  text: string,
  { format = 'dd-MM-yyyy' }: { format?: string } = {},
): string {
  const date = /^(\d{4})-(\d{2})-(\d{2})/.exec(text);
  if (!date) return text;
  const [, year = '', month = '', day = ''] = date;
  return format.replace('yyyy', year).replace('MM', month).replace('dd', day);
}
