// Organisations are created through the store: no screen offers it yet.
import { orgCreateActions, subOrgCreateActions } from '@/features/organisation/creation/actions';
import { expectText, flow } from './harness';
import { openSwitchSheet, orgButton, sheetRow, switchOrganisation } from './harness/organisations';
import { dispatchTo } from './harness/store';

const plant = (subOrgSlug: string) => subOrgCreateActions.createSubOrg({ orgSlug: 'acme', subOrgName: 'Plant 3', subOrgSlug });

flow('a new sub-organisation can be chosen at once, a taken or odd short name is refused', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await orgButton(page, 'ACME').waitFor();
  await dispatchTo(page, plant('plant_3'));
  await expectText(page, 'Sub-Organization created successfully!');
  await switchOrganisation(page, 'ACME', 'acme/EXPAND_COLLAPSE_ARROW', 'plant_3/acme');
  await orgButton(page, 'PLANT_3').waitFor();
  await expectText(page, 'Parent org: Acme');
  await dispatchTo(page, plant('plant_3'));
  await expectText(page, 'Organisation with the short name plant_3 already exists');
  await dispatchTo(page, plant('plant-3'));
  await expectText(page, 'Only letters, digits and underscore are allowed in a short name');
  await picture(page, 'organisation-refused');
});

flow('a new organisation is announced, and listed after the next start', async ({ openSignedIn }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await orgButton(page, 'ACME').waitFor();
  await dispatchTo(page, orgCreateActions.createOrg({ org_name: 'Gamma', slug: 'gamma', country_code: 'NL' }));
  await expectText(page, 'Request submitted successfully. You will be notified once Org is created');
  await page.reload();
  await openSwitchSheet(page, 'ACME');
  await sheetRow(page, 'gamma').waitFor();
});
