const accounts = [
  ['admin@acme.test', 'Admin of Acme and Beta'],
  ['installer@acme.test', 'Installer: sets up and maintains sensors'],
  ['user@acme.test', 'User: may only look'],
  ['super@staff.test', 'Super Admin, with the staff features'],
] as const;

export const sampleAccounts = () =>
  [
    'Sign in with one of these, password Sample-pass-1:',
    ...accounts.map(([email, role]) => `  ${email.padEnd(22)}${role}`),
  ].join('\n');
