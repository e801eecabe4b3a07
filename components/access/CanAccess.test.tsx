/*
 * Renders CanAccess under a given list of permissions and checks which of its three contents
 * appears. Missing permissions mean not ready, whereas an empty list is already a refusal. Names
 * must match exactly, including capitals.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AccessControl } from '@/core/identity/rights';
import { CanAccess } from './CanAccess';
import { DEVICE } from '@/core/identity/rightNames';

test.each([
  ['the rights have not arrived', undefined, undefined, 'not ready'],
  ['the role grants nothing', [], undefined, 'refused'],
  ['the right is granted', ['view alarms', 'view device'], undefined, 'allowed'],
  ['a like-named right is granted', ['View device', 'view devices'], undefined, 'refused'],
  ['the question is about given data', ['view device'], { id: 7 }, 'refused'],
])('shows one of three contents when %s', (_, permissions, data, expected) => {
  render(
    <AccessControl value={{ permissions }}>
      <CanAccess action={DEVICE.VIEW_LIST} data={data} notReady={<Text>not ready</Text>} no={<Text>refused</Text>}>
        <Text>allowed</Text>
      </CanAccess>
    </AccessControl>,
  );
  // The pattern matches any non-empty text, so two contents shown together would fail too.
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual([expected]);
});
