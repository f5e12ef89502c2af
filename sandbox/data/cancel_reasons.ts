/** Why orders are cancelled. */
export const cancelReasons = [
  'I have ordered the wrong size',
  'I have found something else',
  'It arrives too late',
  'The delivery address is wrong',
  'I want to pay in another way',
  'I have changed my mind',
];
