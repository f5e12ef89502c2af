import { AppConfig } from './app_config';

/** The debug log: a line with a label and a URL, written only while the debug flag is on. */
export function headerPrint(line: string): void {
  if (AppConfig.isDebug) console.info(line);
}
