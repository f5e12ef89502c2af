import { Capacitor, registerPlugin } from '@capacitor/core';
import { launchUrl } from './browser';

export interface WebPageRequest {
  url: string;
  /** Read out by screen readers. */
  title: string;
  /** Sent with the first page only, not with those that it leads to. */
  headers?: Record<string, string>;
  /** The page's scripts find an object of this name; what they post to it reaches the app. */
  channel?: string;
  /** The page may open the phone's apps for paying, and its frames keep their cookies. */
  isBank?: boolean;
}

/** What happens on a page, and on those that it leads to. */
export interface WebPageListener {
  started?(url: string): void;
  finished?(url: string): void;
  /** A page is out of reach, or its server has failed; comes before `finished`. */
  failed?(url: string): void;
  posted?(message: string): void;
}

export interface WebPage {
  /**
   * A phone draws the page above the whole app, so hide it while a sheet or dialog covers its
   * place.
   */
  show(visible: boolean): void;
  close(): void;
}

/** Opens a page of the web where `place` is, in its size. */
export function openWebPage(
  place: HTMLElement,
  request: WebPageRequest,
  listener: WebPageListener,
): WebPage {
  return (Capacitor.isNativePlatform() ? openOnPhone : openInFrame)(place, request, listener);
}

interface NativeEvent {
  event: 'started' | 'finished' | 'failed' | 'posted' | 'link';
  text: string;
}

interface Placement {
  id: string;
  x: number;
  y: number;
  width: number;
  height: number;
  visible: boolean;
}

interface WebPagePlugin {
  /** Resolves with the page's id. */
  open(request: WebPageRequest, tell: (event: NativeEvent | null) => void): Promise<string>;
  place(placement: Placement): Promise<void>;
  close(page: { id: string }): Promise<void>;
}

const plugin = registerPlugin<WebPagePlugin>('WebPage');

function openOnPhone(
  place: HTMLElement,
  request: WebPageRequest,
  listener: WebPageListener,
): WebPage {
  let visible = false;
  const opened = plugin.open(request, (message) => {
    if (message?.event === 'link') launchUrl(message.text).catch(() => undefined);
    else if (message) listener[message.event]?.(message.text);
  });
  const arrange = async () => {
    const id = await opened;
    const { x, y, width, height } = place.getBoundingClientRect();
    const [left, top, right, bottom] = [x, y, x + width, y + height].map((edge) =>
      Math.round(edge * devicePixelRatio),
    ) as [number, number, number, number];
    await plugin.place({ id, x: left, y: top, width: right - left, height: bottom - top, visible });
  };
  const resized = new ResizeObserver(() => void arrange());
  resized.observe(place);
  return {
    show(isVisible) {
      visible = isVisible;
      void arrange();
    },
    close() {
      resized.disconnect();
      void opened.then((id) => plugin.close({ id }));
    },
  };
}

/**
 * A frame in a browser can't send headers; the sandbox reads them from a cookie instead. Addresses
 * and failures are reported only for pages of the app's own origin.
 */
function openInFrame(
  place: HTMLElement,
  { url, title, headers, channel }: WebPageRequest,
  listener: WebPageListener,
): WebPage {
  const frame = document.createElement('iframe');
  const isOwnOrigin = new URL(url, location.href).origin === location.origin;
  if (!isOwnOrigin) frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-forms');
  frame.title = title;
  frame.addEventListener('load', () => {
    const address = isOwnOrigin ? addressOf(frame) : url;
    if (!address) listener.failed?.(url);
    listener.started?.(address ?? url);
    listener.finished?.(address ?? url);
  });
  const posted = ({ source, data }: MessageEvent<unknown>) => {
    if (channel && source === frame.contentWindow) listener.posted?.(String(data));
  };
  window.addEventListener('message', posted);
  if (isOwnOrigin && headers) leaveHeaders(url, headers);
  frame.src = url;
  place.append(frame);
  return {
    show: () => undefined,
    close() {
      window.removeEventListener('message', posted);
      frame.remove();
      // The frame's pages stay in the browser's history, and back would go through them unseen.
      history.pushState(history.state, '');
    },
  };
}

/** The address of the page in the frame; undefined if the page has failed. */
function addressOf({ contentWindow }: HTMLIFrameElement): string | undefined {
  try {
    const [load] = contentWindow!.performance.getEntriesByType('navigation');
    const { responseStatus } = load as PerformanceNavigationTiming;
    return responseStatus >= 500 ? undefined : contentWindow!.location.href;
  } catch {
    return undefined;
  }
}

function leaveHeaders(url: string, headers: Record<string, string>): void {
  const { pathname } = new URL(url, location.href);
  const value = encodeURIComponent(JSON.stringify(headers));
  document.cookie = `vemra-frame=${value}; path=${pathname}; max-age=10; SameSite=Strict`;
}
