/** The reasons for a return, and whether the shop asks for photos. */
export const returnReasons: readonly { reason: string; isSeen: boolean }[] = [
  { reason: 'It does not fit', isSeen: false },
  { reason: 'It looks different from the pictures', isSeen: true },
  { reason: 'It arrived damaged', isSeen: true },
  { reason: 'I was sent another piece', isSeen: true },
  { reason: 'It came too late', isSeen: false },
  { reason: 'I have changed my mind', isSeen: false },
];
