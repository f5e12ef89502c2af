import { AppConfig } from '@/shop/config/app_config';

/** The debug logs: a line with a label and a URL, written only while the debug flag is on. */
export function headerPrint(line: string): void {
  if (new AppConfig().isDebug) console.debug(line);
}

type Reader = (line: string) => void;
let reader: Reader | undefined;

/** The monitoring agent reads the diagnostic lines of a release. */
export function readDiagnostics(next: Reader): void {
  reader = next;
}

export function diagnostic(line: string): void {
  if (import.meta.env.DEV && import.meta.env.MODE !== 'test') console.debug(line);
  reader?.(line);
}
