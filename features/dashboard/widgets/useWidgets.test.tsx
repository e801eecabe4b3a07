import { act } from '@testing-library/react-native';
import { useState } from 'react';
import { SlugContext } from '@/core/contexts';
import { OrgListActions, SubOrgListActions } from '@/features/organisation/public';
import { renderInApp } from '@/test/render';
import { DashboardItemsActions as Items } from '../items/dashboardItems';
import { useWidgets } from './useWidgets';

it('a link into another organisation asks nothing there for the widgets of the last dashboard', () => {
  const asked: (string | undefined)[] = [];
  const Widgets = ({ slug, uuid }: { slug: string; uuid: string }) => {
    for (const { chartTitle } of useWidgets(uuid, 0).widgets ?? []) asked.push(`${chartTitle} of ${slug}`);
    return null;
  };
  let follow = (_: { slug: string; uuid: string }) => {};
  const App = () => {
    const [place, setPlace] = useState({ slug: 'acme', uuid: 'plant' });
    follow = setPlace;
    return (
      <SlugContext value={{ slug: place.slug }}>
        <Widgets {...place} />
      </SlugContext>
    );
  };
  renderInApp(<App />, {
    before: [
      OrgListActions.fetchOrgListSuccess([]),
      SubOrgListActions.fetchSubOrgListSuccess([]),
      Items.getDashboardItems({ slug: 'acme', dashboard_uuid: 'plant' }),
      Items.handleGetDashboardItemsSuccess({ dashboard_items: [{ config: { title: 'Batteries' } }] }),
    ],
  });
  expect(asked).toEqual(['Batteries of acme']);
  act(() => follow({ slug: 'beta', uuid: 'sites' }));
  expect(asked).toEqual(['Batteries of acme']);
});
