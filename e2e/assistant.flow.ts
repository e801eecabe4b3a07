// Questions to the assistant, and where its answers lead.
import { control, expectText, flow } from './harness';
import { openMenu, sidebar } from './harness/menu';
import { switchOrganisation } from './harness/organisations';

flow('the assistant answers with a table whose rows lead to their alarms', async ({ openSignedIn, picture }) => {
  const page = await openSignedIn('super@staff.test', { size: 'tablet' });
  await openMenu(page);
  await switchOrganisation(page, 'SELECT_ORG', 'acme');
  await sidebar(page, 'GEN_AI_BOT_ITEM').click();
  await expectText(page, 'How can I help you today?');
  const ask = async (question: string) => {
    const field = page.getByRole('textbox').filter({ visible: true }).last();
    await field.fill(question);
    await field.press('Enter');
    await page
      .getByTestId(/BTN_SEND/)
      .filter({ visible: true })
      .first()
      .click({ timeout: 2000 })
      .catch(() => undefined);
  };
  await ask('Does it fail?');
  await expectText(page, 'Failed to connect to the server');
  await ask('Show a chart of the alarms');
  await expectText(page, 'Open alarms by severity.');
  await ask('List the open alarms in a table');
  await expectText(page, 'These alarms are open.');
  await page.waitForTimeout(1500);
  await picture(page, 'assistant');
  await control(page, 'FEATURES/CHAT/BTN_FULLSCREEN').click();
  await page.waitForTimeout(1500);
  await picture(page, 'assistant-whole');
  const table = page.frameLocator('iframe >> visible=true').last();
  await table
    .getByRole('button', { name: /Open alarm/ })
    .first()
    .click();
  await expectText(page, 'GenAI Bot');
  await page.waitForTimeout(1500);
  await picture(page, 'assistant-alarm');
});
