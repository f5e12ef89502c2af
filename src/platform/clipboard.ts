import { Clipboard } from '@capacitor/clipboard';

/** Puts a text where the shopper can paste it from. Tells whether the browser has allowed it. */
export function copyText(text: string): Promise<boolean> {
  return Clipboard.write({ string: text }).then(
    () => true,
    () => false,
  );
}
