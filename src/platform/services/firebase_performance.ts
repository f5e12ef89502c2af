import { firebase } from './firebase';
import type { RequestOutcome, traceRequest } from './request_trace';
import { recordCall } from './recorder';

/** Requests from before Firebase has loaded are not measured: the app's start has its own trace. */
let trace: typeof traceRequest | undefined;
firebase.tell((phone) => (trace = phone.traceRequest));

/** Measures one request, from its start to its stop. */
export class HttpMetric implements RequestOutcome {
  httpResponseCode: number | undefined;
  responsePayloadSize: number | undefined;
  responseContentType: string | undefined;
  private startedAt = 0;
  private stopTrace: ReturnType<typeof traceRequest>;

  constructor(
    private readonly url: string,
    private readonly method: string,
  ) {}

  async start(): Promise<void> {
    this.startedAt = performance.now();
    this.stopTrace = trace?.(this.method, this.url);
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
    this.stopTrace?.(this);
  }
}
