/** The answer, or undefined if it takes longer than so many milliseconds. */
export const within = <T>(limit: number, answer: Promise<T>): Promise<T | undefined> =>
  Promise.race([answer, new Promise<undefined>((resolve) => setTimeout(resolve, limit))]);
