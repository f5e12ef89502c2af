import type { StackFrame } from '@capacitor-firebase/crashlytics';

/** "at name (file:line:column)", or without a name. */
const place = /^\s*at (?:(.*) \()?(.*?:\d+):(\d+)\)?$/;

/**
 * The frames of an error as a crash report holds them. The built code has few and long lines, and a
 * report has room for one number, so the line goes with the file's name and the column is the number.
 */
export function stackFrames({ stack = '' }: Error): StackFrame[] {
  return stack.split('\n').flatMap((line) => {
    const [, functionName = '(anonymous)', file = '', column] = place.exec(line) ?? [];
    if (!column) return [];
    return [{ functionName, fileName: file.replace(/^.*\//, ''), lineNumber: Number(column) }];
  });
}
