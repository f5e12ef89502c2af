import { HeaderFile, type Headers } from '@/core/api/header_file';
import { AppConfig } from '@/core/config/app_config';
import { meteredRequest, type HttpRequest } from './metered_request';
import { answeredForbidden } from './session_end';

interface Options {
  headers?: Headers;
  /** The URL already names its service. */
  isNode?: boolean;
}

/** The client of the shop's own services. */
export class BaseClientAPI {
  get(url: string, { headers, isNode = false }: Options = {}): Promise<Response> {
    return this.send({ method: 'GET', url: isNode ? url : withStaticBase(url), headers });
  }

  post(
    url: string,
    { body, headers, isNode = false }: Options & { body?: string | FormData } = {},
  ): Promise<Response> {
    return this.send({ method: 'POST', url: isNode ? url : withStaticBase(url), headers, body });
  }

  put(url: string, body?: string, { headers }: { headers?: Headers } = {}): Promise<Response> {
    return this.send({ method: 'PUT', url, headers, body });
  }

  delete(url: string, body?: string, headers?: Headers): Promise<Response> {
    return this.send({ method: 'DELETE', url, headers, body });
  }

  private async send(request: HttpRequest): Promise<Response> {
    let sent: Headers = {};
    const answer = await meteredRequest(request, async () => {
      sent = request.headers ?? (await this.getRequestHeaders());
      return sent;
    });
    if (answer.status === 403) await answeredForbidden(request.url, sent['X-Trail-ID']);
    return answer;
  }

  private getRequestHeaders(): Promise<Headers> {
    return new HeaderFile().getHeaderDetails();
  }
}

function withStaticBase(url: string): string {
  const { staticBaseUrl } = new AppConfig();
  return url.includes(staticBaseUrl) ? url : staticBaseUrl + url;
}
