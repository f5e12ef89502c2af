/**
 * Holds the wording of the feedback form as data. A question's field names the controller property
 * that takes its answer, and an option's value, not its name, is what gets stored and sent.
 */
export interface Question {
  /** The field of the form that holds the answer. */
  field: 'lookingFor' | 'purchase' | 'experience' | 'helpful';
  text: string;
  options: { name: string; value: string }[];
}

const yes = { name: 'Yes', value: 'Y' };
const no = { name: 'No', value: 'N' };
const satisfactory = { name: 'Satisfactory', value: 'S' };

export const questions: Question[] = [
  {
    field: 'lookingFor',
    text: 'Did you find what you were looking for?*',
    options: [yes, no, satisfactory],
  },
  { field: 'purchase', text: 'Did you make any purchase?*', options: [yes, no] },
  {
    field: 'experience',
    text: 'How much would you rate Vemra online shopping experience?*',
    options: ['5', '4', '3', '2', '1'].map((mark) => ({ name: mark, value: mark })),
  },
  {
    field: 'helpful',
    text: 'Was our customer care team helpful?*',
    options: [yes, no, satisfactory, { name: 'Not Applicable', value: 'NA' }],
  },
];

/**
 * Shown and sent as they are, so rewording one also changes what the shop receives.
 */
export const reason = [
  'Instagram',
  'Facebook',
  'Vemra Stores',
  'Rang Mehfil Utsav',
  'Word of mouth',
  'Blog',
  'Newsletters',
  'Others',
];
