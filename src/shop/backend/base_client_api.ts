import { HeaderFile, type Headers } from './header_file';
import { deployment } from '@/platform/deployment';
import { meteredRequest, type HttpRequest } from './metered_request';

type Body = string | FormData;

/** Uploads have more time than other requests, because photos are slow on a bad connection. */
const UPLOAD_LIMIT = 180_000;

/** Opens the session for requests to the shop, and renews it. */
export interface SessionKeeper {
  /**
   * Resolves once there is a session to send the request in. Gives false if it would be made in her
   * name, and nobody knows whether she is signed out.
   */
  ready(url: string): Promise<boolean>;
  /** The shop answered that it doesn't know the session with this trail id. */
  refused(url: string, trailId: string): Promise<void>;
  /** Asks the shop whether the shopper is still signed in; undefined if it doesn't say. */
  isStillIn(): Promise<boolean | undefined>;
}

/** The client of the shop's own services. */
export class BaseClientAPI {
  constructor(readonly session: SessionKeeper) {}

  /** Resolves once there is a session for the request. Gives false if it must not be sent. */
  async ready(url: string): Promise<boolean> {
    return !isOwnHost(url) || this.session.ready(url);
  }

  /** `headers` replace the common ones, which only the shop's own host gets. */
  get(url: string, headers?: Headers): Promise<Response> {
    return this.send({ method: 'GET', url, headers });
  }

  post(url: string, body?: Body): Promise<Response> {
    const limit = body instanceof FormData ? UPLOAD_LIMIT : undefined;
    return this.send({ method: 'POST', url, body, limit });
  }

  put(url: string, body?: Body): Promise<Response> {
    return this.send({ method: 'PUT', url, body });
  }

  delete(url: string, body?: Body): Promise<Response> {
    return this.send({ method: 'DELETE', url, body });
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
    // The browser sets the type of a form itself, because it includes the boundary between the
    // form's parts.
    if (body instanceof FormData) delete headers['Content-type'];
    return headers;
  }
}

const originOf = (url: string) => new URL(url, deployment.siteOrigin).origin;

/** Only the shop's own host may see the session and the signature. */
const isOwnHost = (url: string): boolean => originOf(url) === originOf(deployment.siteOrigin);
