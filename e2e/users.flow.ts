/*
 * Manages the people of an organisation through its settings: inviting, changing, blocking and
 * removing them, and giving users to groups. The helpers build on each other, from opening the
 * settings to finding a card and choosing in its menus and sheets. They expect the right screen to
 * be open already. Results are read from the toasts, from a second signed-in page, from the
 * requests the cloud has recorded and from its mails.
 */
import type { Locator, Page } from 'playwright-core';
import { atRest, eventually, expectNoText, expectText, flow, shown, type World } from './harness';
import { Ids as Assets } from './harness/assets';
import { mailedLink } from './harness/mails';
import { openMenu, sidebar } from './harness/menu';
import { switchOrganisation } from './harness/organisations';
import { submitPassword } from './harness/signIn';
import { websockets } from './harness/websockets';

const list = 'FEATURES/ORG-SETTINGS/USER-MANAGEMENT/COMPONENTS/USER-LIST';
const form = 'FEATURES/ORG-SETTINGS/USER-MANAGEMENT/COMPONENTS/INVITE-USER';

const openSettings = async (page: Page, place: 'USERS' | 'GROUPS') => {
  await openMenu(page);
  await sidebar(page, 'ORGANIZATION_ITEM').getByRole('button').first().click();
  // The entry moves while its group unfolds, so it is pressed only after it has come to rest.
  await (await atRest(sidebar(page, `ORGANIZATION_ITEM/${place}`))).click();
};

const openUsers = async (page: Page) => {
  await openSettings(page, 'USERS');
  await expectText(page, 'Ada Admin');
};

const search = async (page: Page, text: string) => {
  // The same id belongs to the button and to the field that it opens, so it is first pressed and
  // then filled.
  await page.getByTestId(`${list}/BTN_SEARCH`).click();
  await page.getByTestId(`${list}/BTN_SEARCH`).fill(text);
  // The administrator's card leaving the list is the sign that the search has worked. The text
  // must therefore never match that address, or this waits in vain.
  await card(page, 'admin@acme.test').waitFor({ state: 'detached' });
};

/**
 * The id has to end in the number of the card, which leaves out the controls inside it, such as
 * its menu. The address then picks the one card.
 */
const card = (page: Page, email: string) =>
  page.getByTestId(new RegExp(`${list}/USER_CARD/\\d+$`)).filter({ hasText: email });
const field = (user: Locator, name: string) => user.getByTestId(new RegExp(`/${name}$`));

const chooseInMenu = async (page: Page, user: Locator, item: string) => {
  // The menu is opened inside the card, but its items are looked for in the whole page, since they
  // are not expected within the card. One menu at a time may be open.
  await field(user, 'MENU').click();
  await page.getByTestId(new RegExp(`/MENU/${item}$`)).click();
};

const answer = async (page: Page, text: string) => {
  await shown(page, text).click();
  // The dialog must be gone before the flow goes on, or it would catch the next press.
  await expectNoText(page, 'Confirmation');
};

const linkTo = (cloud: World['cloud'], address: string) => mailedLink(cloud, address, 'invite-accepted');

/**
 * Fills the open form but does not send it, so that callers can look at it or cut the network
 * first. It finds the choice of places by the words No Org Selected and therefore works only while
 * none is chosen.
 */
const fillInvitation = async (page: Page, email: string, name: string, place: string) => {
  await page.getByTestId(`${form}/INPUT_USER_NAME`).fill(name);
  await page.getByTestId(`${form}/INPUT_USER_EMAIL`).fill(email);
  await page.getByTestId(`${form}/SELECT_ROLE`).click();
  await (await atRest(page.getByTestId(`${form}/SELECT_ROLE/USER`))).click();
  await page.getByTestId('BOTTOM_SHEET/DONE').click();
  await shown(page, 'No Org Selected').click();
  await (await atRest(page.getByRole('checkbox', { name: place }))).click();
  await page.getByTestId('BOTTOM_SHEET/DONE').click();
};

const invite = async (page: Page, email: string, name: string, place: string) => {
  await page.getByTestId(`${list}/BTN_INVITE_USER`).click();
  await fillInvitation(page, email, name, place);
  await page.getByTestId(`${form}/BTN_INVITE_USER`).click();
};

/** Ticks a row of the sheet in which notices and roles are chosen, and closes it. */
const choose = async (page: Page, sheet: 'ALERT' | 'BILLING' | 'ROLE', row: string) => {
  await (await atRest(page.getByTestId(`${list}/BOTTOM_SHEET/${sheet}/${row}`))).click();
  await page.getByTestId(`${list}/BOTTOM_SHEET/${sheet}/DONE`).click();
};
const done = (page: Page) => page.getByTestId('DONE_BOTTOMSHEET').filter({ visible: true }).click();

flow(
  'an invited user changes place, groups, notices and role; a second administrator sees it all',
  async ({ open, openSignedIn, cloud, picture }) => {
    const email = 'nobody@acme.test';
    const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
    await openUsers(page);
    // The same account signs in a second time, on a phone. This page changes nothing itself, so
    // what it shows later must have reached it from the cloud.
    const beside = await openSignedIn('admin@acme.test');
    await openUsers(beside);
    await search(beside, 'nobody');
    // Both pages must be listening before the first change, or the second could miss it. The same
    // count is asked for again after the blocking: the guest's connection would make it 3.
    await websockets(cloud, 'organisation', 2);
    // These are locators and are looked up at each use, so they can be set up before the user's
    // card exists.
    const own = card(page, email);
    const theirs = card(beside, email);
    const bothSay = (text: string) =>
      Promise.all([own, theirs].map(user => user.getByText(text, { exact: true }).waitFor()));

    await invite(page, email, 'Abe Body', 'Plant 1');
    await expectText(page, 'User invited successfully');
    await bothSay('Invitation Pending');
    // The details are shown only in an opened card, so both pages open theirs before the place is
    // compared.
    await own.getByText('Abe Body').click();
    await theirs.getByText('Abe Body').click();
    await bothSay('Plant 1');
    await picture(beside, 'users-pending');

    await field(own, 'ORG').click();
    await atRest(page.getByRole('checkbox', { name: 'Plant 1' }));
    await picture(page, 'users-orgs');
    // One place is taken away and another given in the same sheet, and both changes are sent when
    // it closes.
    await page.getByRole('checkbox', { name: 'Plant 1' }).click();
    await page.getByRole('checkbox', { name: 'Plant 2' }).click();
    await done(page);
    await expectText(page, 'User successfully removed from the org.');
    // Both cards stay open while the whole record of this user is replaced.
    await field(theirs, 'ORG').getByText('Plant 2', { exact: true }).waitFor();

    // The invitation is accepted on a third page with the mailed link, while both administrators
    // keep their cards open to see the state change from pending to online.
    const guest = await open({ link: await linkTo(cloud, email) });
    await submitPassword(guest);
    await expectText(guest, 'Invitation accepted successfully');
    await bothSay('Online');
    await expectNoText(guest, 'You are currently not a part of any organization');
    await picture(guest, 'users-guest');

    await field(own, 'GROUP').click();
    await atRest(page.getByRole('checkbox', { name: 'Cooling Towers' }));
    await picture(page, 'users-groups');
    await page.getByRole('checkbox', { name: 'Cooling Towers' }).click();
    await done(page);
    await expectText(page, 'User group changed successfully');
    await field(own, 'GROUP').getByText('Cooling Towers').waitFor();

    await field(own, 'ALERT').click();
    await choose(page, 'ALERT', 'SMS');
    await expectText(page, 'User notifications updated successfully!');
    // The new notice is added to the two that were already on; it does not replace them.
    await field(theirs, 'ALERT').getByText('App, Email, SMS').waitFor();

    // The phone's back key closes the sheet as a swipe does, and stays on the screen.
    await field(own, 'ROLES').click();
    // The row is ticked without pressing DONE, which is why choose is not used here. Closing by
    // the back key has to save the role all the same.
    await (await atRest(page.getByTestId(`${list}/BOTTOM_SHEET/ROLE/INSTALLER`))).click();
    await page.evaluate('phoneBack()');
    await expectText(page, 'User role changed successfully!');
    await field(theirs, 'ROLES').getByText('Installer').waitFor();

    await chooseInMenu(page, own, 'Block');
    await picture(page, 'users-block');
    await answer(page, 'Yes');
    await expectText(page, 'User blocked successfully!');
    // The second page must offer Unblock in its own menu, without a reload, to show that the
    // blocking has reached it.
    await field(theirs, 'MENU').click();
    await picture(beside, 'users-menu');
    await beside.getByTestId(/MENU\/Unblock$/).waitFor();
    // Puts the menu away without choosing, so that the user stays blocked.
    await beside.keyboard.press('Escape');

    // After a reload nothing is left in memory, so the values checked next are those that the
    // cloud has really kept.
    await page.reload();
    await openUsers(page);
    await search(page, 'nobody');
    await own.getByText('Abe Body').click();
    for (const text of ['Plant 2', 'Cooling Towers', 'App, Email, SMS', 'Installer'])
      await own.getByText(text, { exact: true }).waitFor();
    // Whoever is blocked has left.
    await websockets(cloud, 'organisation', 2);
    await chooseInMenu(page, own, 'Unblock');
    await answer(page, 'Yes');
    await expectText(page, 'User unblocked successfully!');
    await chooseInMenu(page, own, 'Delete');
    await answer(page, 'Yes');
    await expectText(page, 'User Removed Successfully!');
    // The second page has to lose the card without any action of its own.
    await theirs.waitFor({ state: 'detached' });
    await own.waitFor({ state: 'detached' });
  },
);

flow(
  'a newcomer is invited once, and told again; nobody is invited twice',
  async ({ openSignedIn, cloud, picture }) => {
    const email = 'brand.new@elsewhere.test';
    const page = await openSignedIn('admin@acme.test');
    await openUsers(page);

    await page.getByTestId(`${list}/BTN_INVITE_USER`).click();
    // The empty form is sent first: every one of the four inputs must complain at the same time,
    // not one after the other.
    await page.getByTestId(`${form}/BTN_INVITE_USER`).click();
    for (const text of ['Enter Username', 'Enter Email', 'Select role', 'Select at least one org'])
      await expectText(page, text);
    await picture(page, 'invite-errors');
    // The address differs from the member's only in its capitals, so the comparison has to ignore
    // case.
    await fillInvitation(page, 'Admin@Acme.test', 'Ada Again', 'Plant 2');
    await picture(page, 'invite-filled');
    await page.getByTestId(`${form}/BTN_INVITE_USER`).click();
    await expectText(page, 'User already exists in the organisation');
    // The refusal must come before anything is sent, so not a single invitation may be on record
    // yet.
    if ((await cloud.requests('POST', 'users/invite')).length > 0) throw new Error('A member was invited again');

    // Just the address is replaced. Name, role and place stay as filled in above and go out with
    // the second attempt.
    await page.getByTestId(`${form}/INPUT_USER_EMAIL`).fill(email);
    await page.getByTestId(`${form}/BTN_INVITE_USER`).click();
    await expectText(page, 'User invited successfully');
    // The link itself is not needed. Finding it shows that the first mail has arrived before a
    // second one is asked for.
    await linkTo(cloud, email);
    await search(page, 'elsewhere');
    const newcomer = card(page, email);
    await newcomer.getByText('Invitation Pending').waitFor();
    await chooseInMenu(page, newcomer, 'Resend Invite');
    await expectText(page, 'User Invite sent Successfully!');
    const mails = await cloud.get<{ to: string }[]>('mails');
    // One mail from the invitation and one from the resending make exactly two; mails to other
    // addresses are left out.
    if (mails.filter(({ to }) => to === email).length !== 2) throw new Error('The second mail was not sent');
  },
);

flow('who is invited from a sub-organisation joins that one alone', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openUsers(page);
  // From here on the organisation in use is plant_2, a part of acme, and the invitation has to be
  // sent on its behalf.
  await switchOrganisation(page, 'ACME', 'acme/EXPAND_COLLAPSE_ARROW', 'plant_2/acme');
  await page.getByTestId(`${list}/BTN_INVITE_USER`).click();
  await fillInvitation(page, 'local@elsewhere.test', 'Lou Local', 'Plant 2');
  await picture(page, 'invite-from-plant');
  await page.getByTestId(`${form}/BTN_INVITE_USER`).click();
  await expectText(page, 'User invited successfully');
  const [sent] = await cloud.requests('POST', 'orgs/plant_2/users/invite?called_from_suborg=True');
  // Joining the slugs compares the whole list in one go: with acme added it would read
  // acme,plant_2 and fail.
  if ((sent?.body as { slugs: string[] } | undefined)?.slugs.join() !== 'plant_2')
    throw new Error(`Invited elsewhere: ${JSON.stringify(sent?.body)}`);
  await card(page, 'local@elsewhere.test').getByText('Invitation Pending').waitFor();
});

flow('what was being typed is still there when the network comes back', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await openUsers(page);
  await page.getByTestId(`${list}/BTN_INVITE_USER`).click();
  await fillInvitation(page, 'late@acme.test', 'Lena Late', 'Plant 1');
  // The form is filled but not sent when the network goes. The offline screen takes its place and
  // must give it back with its content.
  await cloud.post('network', { online: false });
  await expectText(page, 'Select from the below options available in offline mode.');
  await cloud.post('network', { online: true });
  await expectNoText(page, 'Select from the below options available in offline mode.');
  await picture(page, 'invite-after-network');
  // Nothing is typed again, so the invitation can only succeed if name, address, role and place
  // have all survived.
  await page.getByTestId(`${form}/BTN_INVITE_USER`).click();
  await expectText(page, 'User invited successfully');
});

flow('among a thousand users one is found', async ({ openSignedIn, cloud, picture }) => {
  // The large set of data must be in place before the sign-in, which loads the users.
  await cloud.post('reset', { size: 'large' });
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openUsers(page);
  // The dot and the at sign fence the number in: .986@ does not match an address with .1986@ in
  // it.
  await search(page, '.986@');
  await card(page, '.986@acme.test').click();
  await expectText(page, 'No group selected');
  await page.getByTestId(`${list}/BTN_SEARCH/BTN_CLEAR_SEARCH`).click();
  await card(page, 'admin@acme.test').waitFor();
  await picture(page, 'users-thousand');
  // The asset list stays mounted behind this screen, with thousands of sensors.
  if ((await page.locator(`[data-testid^="${Assets.DEVICE_GRP_CARD}/"]`).count()) > 100)
    throw new Error('The hidden asset list draws rows that nobody sees');
});

flow('a group without users gets one and leaves the list', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openSettings(page, 'GROUPS');
  await expectText(page, 'Showing groups with no associated users.');
  await expectText(page, 'Feed Pumps');
  await picture(page, 'groups');
  const fields = page.getByTestId(/^SELECT_USER_FOR\//);
  // Taken after a known group is on the screen and before any search, as the final check compares
  // with this number.
  const before = await fields.count();
  const searchId = 'FEATURES/ORG-SETTINGS/GROUP-MANAGEMENT/ASSET-GROUP-LIST/BTN_SEARCH';
  await page.getByTestId(searchId).click();
  await page.getByTestId(searchId).fill('feed pumps');
  // The list must have shrunk to the one match, for the press below simply takes the first field.
  await eventually('the group searched for', async () => (await fields.count()) === 1);
  await fields.first().click();
  const user = page.getByTestId('SELECT_USER/user@acme.test');
  await (await atRest(user)).click();
  await picture(page, 'groups-users');
  // The row of an ordinary user is already at rest, so the list is drawn and one look is enough to
  // see that staff are missing.
  if (await page.getByTestId('SELECT_USER/super@staff.test').count()) throw new Error('Staff are offered for a group');
  await done(page);
  await expectText(page, 'Group user associated successfully');
  // The search text stays when the list is loaded again.
  await expectText(page, 'No Records to display');
  await page.getByTestId(`${searchId}/BTN_CLEAR_SEARCH`).click();
  // The group now has a user and no longer belongs in this list: with 5 groups before, 4 must
  // remain.
  await eventually('one group less', async () => (await fields.count()) === before - 1);
  // The first recorded request is checked for its content too, since the list alone would not show
  // whether more than one user was sent.
  const [sent] = await cloud.requests('POST', 'group_user/');
  if ((sent?.body as { associate: string[] } | undefined)?.associate.length !== 1)
    throw new Error('Not just the one user was sent');
});
