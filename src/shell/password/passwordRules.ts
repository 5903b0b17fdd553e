/** What a password must hold, and how strong it looks while it is typed. */
export const symbolPattern = /[ -/:-@[-`{-~]/;
export const numberPattern = /\d/;
export const letterCasePattern = /[a-z].*[A-Z]|[A-Z].*[a-z]/s;
export const SHORTEST = 8;

export interface Strength {
  label: '' | 'Weak' | 'Strong';
  color: string;
  /** How many of the four tests hold; none for an empty password. */
  passed?: number;
}

/** The length is a rule of its own: a short password can look strong. */
export function passwordStrength(password: string): Strength {
  const passed = [
    symbolPattern.test(password),
    numberPattern.test(password),
    letterCasePattern.test(password),
    password.trim() !== '',
  ].filter(Boolean).length;
  if (passed === 0) return { label: '', color: '#e0e0e0' };
  return passed === 4 ? { label: 'Strong', color: '#27c24c', passed } : { label: 'Weak', color: 'red', passed };
}

export interface Rule {
  text: string;
  met: boolean;
}

export const passwordRules = (password: string): Rule[] => [
  { text: 'At least one symbol (!?@!.)', met: symbolPattern.test(password) },
  { text: 'At least one number', met: numberPattern.test(password) },
  { text: 'Lowercase and uppercase letters', met: letterCasePattern.test(password) },
  { text: 'At least 8 characters', met: password.length >= SHORTEST },
];
