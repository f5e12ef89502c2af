import { sandboxChannel } from '../sandbox';
import { recordCall } from './recorder';

const client = 'MoEngage';

type InAppAction =
  | { type: 'navigation'; navigationType: 'deepLink' | 'richLanding' | 'screen'; url: string }
  | { type: 'custom'; values: Record<string, unknown> };

export interface InAppMessage {
  campaignId: string;
  campaignName: string;
  action?: InAppAction;
}

export interface MoEngageCallbacks {
  onPushClick(payload: Record<string, unknown>): void;
  onInAppClick(message: InAppMessage): void | Promise<void>;
  onInAppShown(message: InAppMessage): void;
  onInAppDismiss(message: InAppMessage): void;
}

interface PushSettings {
  /** Whether a push that is tapped while the app is in front is handed to the app. */
  deliverClicksInForeground: boolean;
}

/** Engagement: events, push notifications and messages shown inside the app. */
export class MoEngage {
  callbacks: Partial<MoEngageCallbacks> = {};

  constructor(private readonly push: PushSettings) {}

  initialise(): void {
    recordCall(client, 'initialise', { push: this.push });
  }

  registerForPushNotification(): void {
    recordCall(client, 'registerForPushNotification');
  }

  pushPermissionResponse(granted: boolean): void {
    recordCall(client, 'pushPermissionResponse', { granted });
  }

  /** Narrows the messages that may show to those made for the screen at hand. */
  setCurrentContext(contexts: string[]): void {
    recordCall(client, 'setCurrentContext', { contexts });
  }

  showInApp(): void {
    recordCall(client, 'showInApp');
  }

  setUniqueId(id: string): void {
    recordCall(client, 'setUniqueId', { id });
  }

  setAlias(id: string): void {
    recordCall(client, 'setAlias', { id });
  }

  trackEvent(name: string): void {
    recordCall(client, 'trackEvent', { name });
  }

  logout(): void {
    recordCall(client, 'logout');
  }
}

export interface InboxMessage {
  campaignId: string;
  isClicked: boolean;
  /** A date and time as text. */
  receivedTime: string;
  media?: { url?: unknown };
  payload: Record<string, unknown>;
}

/** The sandbox has a few messages in store, and its events page pushes more. */
async function sandboxMessages(): Promise<InboxMessage[]> {
  try {
    const answer = await fetch('/sandbox/inbox');
    return (await answer.json()) as InboxMessage[];
  } catch {
    return [];
  }
}

/** The messages that were pushed to this device. */
export class MoEngageInbox {
  private messages: InboxMessage[] = [];
  private stored: Promise<void> | undefined;

  constructor() {
    sandboxChannel?.addEventListener(
      'message',
      ({ data }: MessageEvent<{ pushMessage?: InboxMessage }>) => {
        if (data?.pushMessage) this.messages = [data.pushMessage, ...this.messages];
      },
    );
  }

  async fetchAllMessages(): Promise<{ messages: InboxMessage[] }> {
    if (__SANDBOX__) {
      this.stored ??= sandboxMessages().then((stored) => void this.messages.push(...stored));
      await this.stored;
    }
    return { messages: [...this.messages] };
  }

  trackMessageClicked({ campaignId }: InboxMessage): void {
    recordCall(client, 'trackMessageClicked', { campaignId });
    this.messages = this.messages.map((message) =>
      message.campaignId === campaignId ? { ...message, isClicked: true } : message,
    );
  }

  deleteMessage({ campaignId }: InboxMessage): void {
    recordCall(client, 'deleteMessage', { campaignId });
    this.messages = this.messages.filter((message) => message.campaignId !== campaignId);
  }
}
