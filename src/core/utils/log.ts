type Reader = (line: string) => void;
let reader: Reader | undefined;

/** In a release the monitoring agent receives the diagnostic lines. */
export function readDiagnostics(next: Reader): void {
  reader = next;
}

export function diagnostic(line: string): void {
  if (import.meta.env.DEV && import.meta.env.MODE !== 'test') console.debug(line);
  reader?.(line);
}
