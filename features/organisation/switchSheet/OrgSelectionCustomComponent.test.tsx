/*
 * Renders the switch sheet and plays through it by touch, finding rows and buttons by test ids
 * that are built from slugs. `open` returns the callback's mock and the dispatched actions, so a
 * test can compare what was handed over with what was announced. The cases cover choosing,
 * folding, a press on Select without a choice, and the room left for a notice.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { Action } from 'redux';
import { toast } from '@/core/feedback/toasts';
import { renderInApp } from '@/test/render';
import type { OrganizationRecord } from '../types';
import { OrgSelectionCustomComponent } from './OrgSelectionCustomComponent';

/**
 * Acme has two sub-organisations and Beta none, which gives one header with a caret and one
 * without.
 */
const orgList: OrganizationRecord[] = [
  {
    name: 'Acme',
    slug: 'acme',
    org_uuid: 'a',
    suborgs: [
      { name: 'Plant', slug: 'plant' },
      { name: 'Plant 2', slug: 'plant2' },
    ],
  },
  { name: 'Beta', slug: 'beta', org_uuid: 'b' },
];

// The sheet scrolls after waits of 50 and 100 ms; fake timers keep these from running in real
// time.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * `before` holds actions for the harness, so that a sheet can open while a notice is already
 * there.
 */
const open = (currentSlug?: string, before: Action[] = []) => {
  const onSelect = jest.fn();
  const { dispatched } = renderInApp(
    <OrgSelectionCustomComponent orgList={orgList} currentSlug={currentSlug} onOrgSuborgSelect={onSelect} testID="T" />,
    { before },
  );
  return { onSelect, dispatched };
};
const press = (id: string) => fireEvent.press(screen.getByTestId(id));
const select = () => press('T/FOOTER/SELECT_ORG_SUBORG_BTN');

it('unfolds the organisation of the current place and hands over another choice', () => {
  const { onSelect, dispatched } = open('plant');
  expect(screen.getByText('Acme → Plant')).toBeTruthy();
  // The id names the row first and its parent second: Plant 2 below Acme.
  press('T/plant2/acme');
  select();
  expect(onSelect).toHaveBeenCalledWith({ orgSlug: 'acme', suborgSlug: 'plant2' });
  expect(dispatched).toMatchObject([
    {
      notification: {
        title: 'Organization switched',
        message: 'Acme → Plant 2',
        options: { variant: 'message', timeout_ms: 5000, toastId: 'SWITCHED_ORG' },
      },
    },
  ]);
});

it('folds sub-organisations away when an organisation is chosen, and unfolds them by the caret', () => {
  const { onSelect } = open('plant');
  press('T/beta');
  expect(screen.queryByTestId('T/plant/acme')).toBeNull();
  expect(screen.queryByTestId('T/beta/EXPAND_COLLAPSE_ARROW')).toBeNull();
  press('T/acme/EXPAND_COLLAPSE_ARROW');
  expect(screen.getByTestId('T/plant/acme')).toBeTruthy();
  // Unfolding Acme by its caret has left the choice alone, so Beta is still the one handed over.
  select();
  expect(onSelect).toHaveBeenCalledWith({ orgSlug: 'beta' });
});

it('hands nothing over before anything was ever chosen', () => {
  const { onSelect, dispatched } = open();
  select();
  expect(onSelect).not.toHaveBeenCalled();
  expect(dispatched).toEqual([]);
});

it('keeps its button clear of the notice about the last switch', () => {
  const roomBelow = () => StyleSheet.flatten(screen.getByTestId('T/LIST').props.style).marginBottom as number;
  open('plant');
  const usual = roomBelow();
  // The footer takes its distance once, when it is mounted, so the sheet must be mounted anew to
  // take the notice into account.
  screen.unmount();
  open('plant', [toast({ title: 'Organization switched', kind: 'message' })]);
  expect(roomBelow()).toBeGreaterThan(usual + 50);
});
