import { Clipboard } from '@capacitor/clipboard';

/** Puts a text where the shopper can paste it from. */
export async function copyText(text: string): Promise<void> {
  await Clipboard.write({ string: text });
}
