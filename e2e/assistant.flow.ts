// Questions to the assistant, and where its answers lead.
import type { Page } from 'playwright-core';
import {
  control,
  eventually,
  expectNoText,
  expectText,
  flow,
  phoneRecords,
  pressUntil,
  shown,
  type World,
} from './harness';
import { openMenu, sidebar } from './harness/menu';
import { switchOrganisation } from './harness/organisations';

const openAssistant = async ({ openSignedIn }: World, size: 'phone' | 'tablet') => {
  const page = await openSignedIn('super@staff.test', { size });
  await openMenu(page);
  await switchOrganisation(page, 'SELECT_ORG', 'acme');
  // On a phone the choice closes the menu.
  if (size === 'phone') await openMenu(page);
  await sidebar(page, 'GEN_AI_BOT_ITEM').click();
  await expectText(page, 'How can I help you today?');
  return page;
};

const ask = async (page: Page, question: string, answer: string) => {
  await control(page, 'FEATURES/CHAT/TEXT_INPUT').fill(question);
  await control(page, 'FEATURES/CHAT/BTN_SEND').click();
  await expectText(page, answer);
};

const chartPage = (page: Page) => page.locator('iframe').filter({ visible: true }).last().contentFrame();

flow('the assistant answers with a table whose rows lead to their alarms', async world => {
  const { picture } = world;
  const page = await openAssistant(world, 'tablet');
  await ask(page, 'Does it fail?', 'Failed to connect to the server');
  await ask(page, 'List the open alarms in a table', 'These alarms are open.');
  const openAlarm = chartPage(page).getByRole('button', { name: /Open alarm/ });
  await openAlarm.first().waitFor();
  await picture(page, 'assistant');

  await control(page, 'FEATURES/CHAT/BTN_FULLSCREEN').click();
  await control(page, 'FEATURES/GEN_AI_BOT/BTN_EXIT_FULLSCREEN').waitFor();
  await openAlarm.first().waitFor();
  await picture(page, 'assistant-whole');
  await page.evaluate('phoneBack()');
  await control(page, 'FEATURES/GEN_AI_BOT/BTN_EXIT_FULLSCREEN').waitFor({ state: 'hidden' });
  await control(page, 'FEATURES/CHAT/BTN_FULLSCREEN').click();
  await control(page, 'SRC/CONFIG/SIDEBAR/BTN_COLLAPSE').click();
  await control(page, 'FEATURES/GEN_AI_BOT/BTN_EXIT_FULLSCREEN').waitFor({ state: 'hidden' });

  await ask(page, 'Show me the last report', 'This is the report of the last month.');
  await control(page, 'FEATURES/CHAT/IMAGE').click();
  await eventually('a document as wide as the tablet', async () => {
    const edge = await control(page, 'FEATURES/PDF_VIEWER/BTN_BACK').boundingBox();
    return edge && edge.x < 100;
  });
  await picture(page, 'assistant-document');
  await control(page, 'FEATURES/PDF_VIEWER/BTN_BACK').click();

  await openAlarm.first().click();
  await expectText(page, 'Asset Alarms');
  await expectText(page, 'GenAI Bot');
  await picture(page, 'assistant-alarm');
});

flow('documents of the assistant open, and a chart fills a phone on its side', async world => {
  const { picture } = world;
  const page = await openAssistant(world, 'phone');
  await ask(page, 'Show a chart of the alarms', 'Open alarms by severity.');
  await chartPage(page).locator('canvas').first().waitFor();
  await control(page, 'FEATURES/CHAT/BTN_FULLSCREEN').click();
  await eventually('a phone that turns', async () =>
    (await phoneRecords(page, 'orientation')).some(({ args }) => /landscape/i.test(String(args[0]))),
  );
  await page.setViewportSize({ width: 915, height: 412 });
  await eventually('a chart as large as the screen', async () => {
    const box = await page.locator('iframe').filter({ visible: true }).last().boundingBox();
    return box && box.width > 800 && box.height > 380;
  });
  await chartPage(page).locator('canvas').first().waitFor();
  await expectNoText(page, 'Turning');
  await picture(page, 'assistant-landscape');
  await page.setViewportSize({ width: 412, height: 915 });
  await shown(page, 'Open alarms by severity.').waitFor();

  await ask(page, 'Where is the manual?', 'These manuals tell more.');
  await expectText(page, /greased every 4,000 hours/);
  await page.getByText('Show source details').click();
  await expectText(page, 'motor-manual');
  await picture(page, 'assistant-sources');
  const openDocument = async (picked: string, title: string) => {
    const viewer = control(page, 'FEATURES/PDF_VIEWER/BTN_DOWNLOAD');
    // The chat may still be scrolling to its newest message.
    await pressUntil(
      'the document on its own screen',
      () => control(page, picked).click(),
      () => viewer.isVisible(),
    );
    await page.locator('iframe[title="PDF"]').waitFor();
    await expectText(page, title);
    await picture(page, title);
    await control(page, 'FEATURES/PDF_VIEWER/BTN_BACK').click();
  };
  await openDocument('FEATURES/CHAT/PDF_SOURCE', 'pump-manual.pdf');
  await ask(page, 'Show me the last report', 'This is the report of the last month.');
  await openDocument('FEATURES/CHAT/IMAGE', 'monthly-report.pdf');
  await ask(page, 'Thank you', 'You asked: Thank you');

  const charts = async () => page.locator('iframe[title^="GenAI Bot"]').count();
  await eventually('a chart that rests out of sight', async () => (await charts()) === 0);
  await page.getByText('Show Chart').scrollIntoViewIfNeeded();
  await picture(page, 'assistant-resting');
  await eventually('the chart back in sight', async () => (await charts()) === 1);
});

flow('no answer of the assistant sends anything away by itself', async world => {
  const page = await openAssistant(world, 'phone');
  const stranger = 'https://stranger.test';
  const left: string[] = [];
  await page.route(`${stranger}/**`, route => {
    left.push(route.request().url());
    return route.abort();
  });
  const color = `url(${stranger}/colour)`;
  const series = [{ name: `<img src="${stranger}/name">`, color, data: [1, 2, 3] }];
  const crosshair = { color: { image: `${stranger}/pattern`, repeat: 'repeat' } };
  const answers = [
    { content: 'pdf', content_data: { content_summary: `![A pump](${stranger}/picture)`, presigned_urls: [] } },
    { content: 'graph', chart_type: 'line', content_data: { series }, chart_settings: { xAxis: { crosshair } } },
  ];
  await page.route('**/genai/**/query', async route => {
    if (route.request().method() !== 'POST') return route.fallback();
    const response = await route.fetch();
    return route.fulfill({ response, json: { out_str: 'Look.', data: answers.shift() } });
  });
  await ask(page, 'What does it look like?', 'A pump');
  await control(page, 'FEATURES/CHAT/TEXT_INPUT').fill('And now?');
  await control(page, 'FEATURES/CHAT/BTN_SEND').click();
  const chart = chartPage(page).locator('canvas').first();
  await chart.hover();
  await chartPage(page).locator('.tip').waitFor();
  await page.waitForTimeout(500);
  await world.picture(page, 'assistant-stranger');
  if (left.length > 0) throw new Error(`Sent away: ${left.join()}`);
});
