/** The Base64 form of a text's UTF-8 bytes; `btoa` alone stops at letters such as "€". */
export const base64OfText = (text: string): string =>
  btoa(String.fromCharCode(...new TextEncoder().encode(text)));
