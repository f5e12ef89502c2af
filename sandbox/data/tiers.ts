/** How Asha has come to her tier. */
export const tierChanges = [
  { daysAgo: 95, previous: 'DIAMOND', current: 'RUBY', status: 'Downgraded' },
  { daysAgo: 290, previous: 'RUBY', current: 'DIAMOND', status: 'Upgraded' },
  { daysAgo: 460, previous: 'GOLD', current: 'RUBY', status: 'Upgraded' },
];
