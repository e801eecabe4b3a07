import type { OrgUserRecord } from '../types';

export const sampleUser = (id: string, more: Partial<OrgUserRecord> = {}): OrgUserRecord => ({
  id,
  name: `User ${id}`,
  first_name: 'User',
  last_name: id,
  email: `${id}@acme.test`,
  role_id: 'viewer',
  cognito_uuid: `pool-${id}`,
  status: { invite_accepted: true },
  suborgs: [{ uuid: 'main', slug: '_phantom', invite_accepted: true }],
  ...more,
});
