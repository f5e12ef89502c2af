import { Share } from '@capacitor/share';

interface Shared {
  subject: string;
  text: string;
}

/** Opens the phone's share sheet. Tells whether there is one; closing it again is no failure. */
export async function share({ subject, text }: Shared): Promise<boolean> {
  const { value } = await Share.canShare();
  if (value) await Share.share({ title: subject, text }).catch(() => undefined);
  return value;
}
