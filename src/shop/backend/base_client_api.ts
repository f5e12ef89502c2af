import { HeaderFile, type Headers } from './header_file';
import { AppConfig } from '@/shop/config/app_config';
import { settings } from '@/platform/settings';
import { meteredRequest, type HttpRequest } from './metered_request';

interface Options {
  /** The shop's own host gets the common headers unless these take their place. */
  headers?: Headers;
  /** The URL already names its service. */
  isNode?: boolean;
}

type Body = string | FormData;

/** Photos take their time on a slow line. */
const UPLOAD_LIMIT = 180_000;

/** What a request to the shop needs to know of the session. */
export interface SessionKeeper {
  /** Resolves once there is a session to send the request in. */
  ready(url: string): Promise<void>;
  /** The shop answered that it doesn't know the session with this trail id. */
  refused(url: string, trailId: string): Promise<void>;
}

/** The client of the shop's own services. */
export class BaseClientAPI {
  constructor(private readonly session: SessionKeeper) {}

  /** Resolves once it is known in whose session the address is asked. */
  async ready(url: string): Promise<void> {
    if (isOwnHost(url)) await this.session.ready(url);
  }

  get(url: string, { headers, isNode = false }: Options = {}): Promise<Response> {
    return this.send({ method: 'GET', url: isNode ? url : withStaticBase(url), headers });
  }

  post(
    url: string,
    { body, headers, isNode = false }: Options & { body?: Body } = {},
  ): Promise<Response> {
    const limit = body instanceof FormData ? UPLOAD_LIMIT : undefined;
    const path = isNode ? url : withStaticBase(url);
    return this.send({ method: 'POST', url: path, headers, body, limit });
  }

  put(url: string, body?: Body, { headers }: { headers?: Headers } = {}): Promise<Response> {
    return this.send({ method: 'PUT', url, headers, body });
  }

  delete(url: string, body?: Body, headers?: Headers): Promise<Response> {
    return this.send({ method: 'DELETE', url, headers, body });
  }

  private async send(request: HttpRequest): Promise<Response> {
    let sent: Headers = {};
    const answer = await meteredRequest(request, async () => {
      sent = request.headers ?? (await this.getRequestHeaders(request));
      return sent;
    });
    const trailId = sent['X-Trail-ID'];
    const wasInSession = trailId !== undefined;
    if (answer.status === 403 && wasInSession) await this.session.refused(request.url, trailId);
    return answer;
  }

  private async getRequestHeaders({ url, body }: HttpRequest): Promise<Headers> {
    if (!isOwnHost(url)) return {};
    await this.session.ready(url);
    const headers = await HeaderFile.getHeaderDetails();
    // The browser names the type of a form, and the mark between its parts.
    if (body instanceof FormData) delete headers['Content-type'];
    return headers;
  }
}

function withStaticBase(url: string): string {
  const { staticBaseUrl } = AppConfig;
  return url.includes(staticBaseUrl) ? url : staticBaseUrl + url;
}

const originOf = (url: string) => new URL(url, settings.siteOrigin).origin;

/** The session and its signature are nobody else's business. */
const isOwnHost = (url: string): boolean => originOf(url) === originOf(settings.siteOrigin);
