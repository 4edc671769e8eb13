/*
 * Defines the self-development subsidy through `eForm`, taking the apply year from the first four
 * characters of day(0).
 */
import { eForm } from '../../client/kinds';

export const selfDevelopment = eForm(
  'SELFDEVELOPMENTSUBSIDY',
  'SD',
  { en: 'Self-development subsidy', zh: '自我开发补助' },
  ({ day }) => ({
    applyYear: day(0).slice(0, 4),
    applyQuarterLabel: { en: 'First quarter', zh: '第一季度' },
  }),
);
