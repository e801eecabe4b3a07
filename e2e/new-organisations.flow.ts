// Organisations are created through the store: no screen offers it yet.
import { orgCreateActions, subOrgCreateActions } from '@/features/organisation/creation/actions';
import { closeToast, eventually, expectText, flow } from './harness';
import { confirmChoice, openSwitchSheet, orgButton, sheetRow } from './harness/organisations';
import { dispatchTo } from './harness/store';

const plant = (subOrgSlug: string) =>
  subOrgCreateActions.createSubOrg({ orgSlug: 'acme', subOrgName: 'Plant 3', subOrgSlug });

flow(
  'a new sub-organisation appears in the open sheet, a taken or odd short name is refused',
  async ({ openSignedIn, picture }) => {
    const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
    await openSwitchSheet(page, 'ACME');
    await sheetRow(page, 'acme/EXPAND_COLLAPSE_ARROW').click();
    await dispatchTo(page, plant('plant_3'));
    await expectText(page, 'Sub-Organization created successfully!');
    await sheetRow(page, 'plant_3/acme').click();
    await closeToast(page);
    await confirmChoice(page);
    await orgButton(page, 'PLANT_3').waitFor();
    await expectText(page, 'Parent org: Acme');
    await dispatchTo(page, plant('plant_3'));
    await expectText(page, 'Organisation with the short name plant_3 already exists');
    await dispatchTo(page, plant('plant-3'));
    await expectText(page, 'Only letters, digits and underscore are allowed in a short name');
    await picture(page, 'organisation-refused');
  },
);

flow('a new organisation is announced by mail, and listed after the next start', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await orgButton(page, 'ACME').waitFor();
  await dispatchTo(page, orgCreateActions.createOrg({ org_name: 'Gamma', slug: 'gamma', country_code: 'NL' }));
  await expectText(page, 'Request submitted successfully. You will be notified once Org is created');
  await eventually('the mail', async () =>
    (await cloud.get<{ subject: string }[]>('mails')).some(({ subject }) => subject === 'Gamma is ready'),
  );
  await page.reload();
  await openSwitchSheet(page, 'ACME');
  await sheetRow(page, 'gamma').waitFor();
});
