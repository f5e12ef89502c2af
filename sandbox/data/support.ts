/**
 * The shop's numbers. Those that are built into the app differ, because they only count until the
 * shop has sent these.
 */
export const support = { chat: '+911145678911', phone: '+911145678922' };
