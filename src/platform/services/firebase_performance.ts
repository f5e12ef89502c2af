import { recordCall } from './recorder';

/** Measures one request, from its start to its stop. */
export class HttpMetric {
  httpResponseCode: number | undefined;
  responsePayloadSize: number | undefined;
  responseContentType: string | undefined;
  private startedAt = 0;

  constructor(
    private readonly url: string,
    private readonly method: string,
  ) {}

  async start(): Promise<void> {
    this.startedAt = performance.now();
  }

  async stop(): Promise<void> {
    recordCall('Firebase Performance', 'httpMetric', {
      url: this.url,
      method: this.method,
      httpResponseCode: this.httpResponseCode,
      responsePayloadSize: this.responsePayloadSize,
      responseContentType: this.responseContentType,
      milliseconds: Math.round(performance.now() - this.startedAt),
    });
  }
}
