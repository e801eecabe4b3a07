import { sampleUser } from '../testing/sampleUser';
import { usersOfferedFor } from './offeredUsers';

test('a group is offered the members of its own place, never staff', () => {
  const inPlant = { suborgs: [{ uuid: 'plant', slug: 'p', invite_accepted: true }] };
  const users = [
    sampleUser('member', inPlant),
    sampleUser('invited', { suborgs: [{ uuid: 'plant', slug: 'p', invite_accepted: false }] }),
    sampleUser('elsewhere'),
    sampleUser('staff', { ...inPlant, email: 'Bob@STAFF.test' }),
    sampleUser('namesake', { ...inPlant, email: 'bob@notstaff.test' }),
  ];
  expect(usersOfferedFor(users, 'plant', 'staff.test').map(({ id }) => id)).toEqual(['member', 'namesake']);
});
