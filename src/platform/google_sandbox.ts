import type { GoogleAccount } from './google_sign_in';

/** Shows the sandbox's accounts above the app until one is chosen or the page is left. */
export function signIn(signal: AbortSignal): Promise<GoogleAccount | undefined> {
  const dialog = document.createElement('dialog');
  const frame = document.createElement('iframe');
  frame.src = '/sandbox/google';
  frame.title = 'Google accounts';
  frame.style.cssText = 'display:block;width:100%;height:100%;border:0';
  dialog.style.cssText =
    'width:100%;height:100%;max-width:none;max-height:none;padding:0;border:0;background:none';
  dialog.append(frame);
  document.body.append(dialog);
  dialog.showModal();

  const closed = new AbortController();
  const choice = new Promise<GoogleAccount | undefined>((resolve, reject) => {
    const answered = ({ source, data }: MessageEvent<{ google?: GoogleAccount | null }>) => {
      if (source === frame.contentWindow && data.google !== undefined) {
        resolve(data.google ?? undefined);
      }
    };
    const left = () => resolve(undefined);
    window.addEventListener('message', answered, closed);
    window.addEventListener('popstate', left, closed);
    dialog.addEventListener('cancel', left, closed);
    signal.addEventListener('abort', () => reject(signal.reason as Error), closed);
  });
  return choice.finally(() => {
    closed.abort();
    dialog.remove();
  });
}

/** Nothing to do: the sandbox's page asks for the account each time. */
export async function signOut(): Promise<void> {}
