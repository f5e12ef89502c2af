export const EMPTY = "Field can't be Empty";

const LOCAL_PART = /[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+"/.source;
const DOMAIN = /\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,}/.source;
const emailAddress = new RegExp(`^(?:${LOCAL_PART})@(?:${DOMAIN})$`);

/** Counts an emoji as one character. */
const lengthOf = (text: string) => Array.from(text).length;

/** Each rule gives the message under the field, or undefined if the text is fine. */
export const TextValidation = {
  validateBasicText(text: string, { fromSearch = false } = {}): string | undefined {
    if (text === '') return EMPTY;
    if (text.startsWith(' ')) return 'No Spaces Allowed at Start';
    if (fromSearch && lengthOf(text) < 3) return 'Please provide atleast 3 characters to search';
    return undefined;
  },

  validateName(text: string): string | undefined {
    if (text === '') return EMPTY;
    if (text.startsWith(' ')) return 'No Spaces allowed';
    if (lengthOf(text) < 3) return 'Name must be more than 2 charater';
    if (lengthOf(text) > 100) return 'Name must not be more than 100 charater';
    return undefined;
  },

  validateEmail(text: string): string | undefined {
    if (text === '') return EMPTY;
    return emailAddress.test(text) ? undefined : 'Enter Valid Email';
  },

  /** A field with any maximum length takes passwords of up to 16 characters. */
  validatePass(text: string, maxLength?: number): string | undefined {
    const length = lengthOf(text);
    const fits = length >= 8 && (maxLength === undefined || length <= 16);
    const isStrong = /\d/.test(text) && /[A-Z]/.test(text) && /[!#$%*&@]/.test(text);
    return fits && isStrong ? undefined : 'Enter Valid Password';
  },

  /** Body measurements: two digits, or five characters with a fraction. */
  validateSizeDecimal(text: string): string | undefined {
    if (text === '') return 'Incorrect Measurement';
    const value = text.trim() === '' ? Number.NaN : Number(text);
    const isShort = text.length <= (text.includes('.') ? 5 : 2);
    return isShort && value <= 99 ? undefined : 'Incorrect';
  },
};
