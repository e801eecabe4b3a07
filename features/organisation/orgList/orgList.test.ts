/*
 * Checks the organisation list from the plain functions up to the whole fetch. The first two
 * groups call the slice and the lookups directly; the others run the watcher against `fakeCloud`,
 * send actions, move the time on with `pass` and read with `actions` what was put since the last
 * reading. An answer or refusal has to be set before the step that leads to the request. A test
 * that looks at `flow.state` gives the workflow the `orgList` reducer.
 */
import { waitms } from '@/core/api/waitms';
import { settings } from '@/core/config/settings';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { organisationLeft } from '@/core/sagas/resetTypes';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { OrgSelectActions } from '../selection/actions';
import { entryToSelect } from '../selection/entryToSelect';
import type { OrganizationRecord } from '../types';
import { OrgListActions } from './actions';
import { findOrgBySlug, getLastSelectedOrg } from './lookups';
import { orgList, watchOrganisationListSaga } from './organisations';

/**
 * The id is built from the slug, 'acme' giving 'acme-id', so that a test can write out the
 * expected parent link.
 */
const org = (
  name: string,
  slug: string,
  suborgs?: OrganizationRecord['suborgs'],
  flag = false,
): OrganizationRecord => ({
  name,
  slug,
  org_uuid: `${slug}-id`,
  country_code: 'NL',
  org_type: 'customer',
  last_switched_to: flag,
  suborgs,
});

/**
 * The order matters to the sorting test. By character code 'Beta' would come before 'acme' (66
 * against 97), while the collator puts 'acme' first. The two organisations named 'Beta' compare as
 * equal, so they must keep the order in which they came: 'beta', then 'beta_too'.
 */
const answer = [
  org('Beta', 'beta'),
  org('acme', 'acme', [
    { name: 'Plant 2', slug: 'plant_2' },
    { name: 'Plant 1', slug: 'plant_1' },
  ]),
  org('Beta', 'beta_too'),
];

const { fetchOrgList, fetchOrgListSuccess, fetchOrgListFailure } = OrgListActions;
/**
 * The spinner goes by the type of the asking action, which is what `spinner` returns in the
 * question.
 */
const progressId = fetchOrgList.type;

describe('the list', () => {
  const listed = orgList(undefined, fetchOrgListSuccess(answer));

  it('is sorted as people expect, and each sub-organisation knows its organisation', () => {
    expect(listed.orgList.map(({ slug }) => slug)).toEqual(['acme', 'beta', 'beta_too']);
    const parentOrg = { name: 'acme', slug: 'acme', country_code: 'NL', org_type: 'customer', org_uuid: 'acme-id' };
    expect(listed.orgList[0]?.suborgs).toEqual([
      { name: 'Plant 1', slug: 'plant_1', parentOrg },
      { name: 'Plant 2', slug: 'plant_2', parentOrg },
    ]);
    // Sorting and linking work on a deep copy, so the records in the action stay as they were:
    // 'Plant 2' is still first and has no `parentOrg`.
    expect(answer[1]?.suborgs?.[0]).toEqual({ name: 'Plant 2', slug: 'plant_2' });
  });

  it('outlives a later fetch that fails', () => {
    const asked = orgList(listed, fetchOrgList());
    // Neither the request nor the failure below touches the list; the status alone moves, from
    // SUCCESS over PROGRESS to ERROR.
    expect(asked).toEqual({ status: 'PROGRESS', orgList: listed.orgList });
    expect(orgList(asked, fetchOrgListFailure(''))).toEqual({ status: 'ERROR', orgList: listed.orgList });
  });

  // 'plant_1' leads to 'acme', the organisation around it, and not to the sub-organisation. For
  // 'gone' the lookup gives null, which `?.slug` turns into undefined.
  it.each([
    ['plant_1', 'acme'],
    ['beta', 'beta'],
    ['gone', undefined],
  ])('finds the organisation of %s', (slug, expected) =>
    expect(findOrgBySlug(listed.orgList, slug)?.slug).toBe(expected),
  );
});

describe('the last choice', () => {
  const plants = [
    { name: 'P1', slug: 'p1', last_switched_to: true },
    { name: 'P2', slug: 'p2' },
  ];
  // In the first row the flag of A keeps its plants from being searched, so 'p2' isn't found
  // though it is there. In the third row A sets the last choice, then B matches the slug and
  // replaces A by its own flag; now both are known, the loop ends, and the flag of C isn't
  // reached.
  it.each([
    [
      'below a flagged organisation nothing is looked at',
      [org('A', 'a', plants, true), org('B', 'b')],
      'p2',
      ['a', undefined],
    ],
    ['a flagged sub-organisation counts', [org('A', 'a', plants), org('B', 'b')], 'b', ['p1', 'b']],
    [
      'the later flag wins until both are known',
      [org('A', 'a', [], true), org('B', 'b', [], true), org('C', 'c', [], true)],
      'b',
      ['b', 'b'],
    ],
  ])('%s', (_, orgs, slug, expected) => {
    const found = getLastSelectedOrg({ status: 'SUCCESS', orgList: orgs }, slug);
    expect([found.lastSelectedOrg?.slug, found.currentOrg?.slug]).toEqual(expected);
  });
});

describe('fetching', () => {
  it('asks the organisation service and shows that it waits', async () => {
    fakeCloud.answers('GET orgs', { results: answer });
    const flow = startWorkflow(watchOrganisationListSaga);
    flow.send(fetchOrgList());
    // The saga puts the records in the order of the service, with 'beta' first. Sorting and
    // linking are left to the slice, which this workflow runs without.
    expect(await flow.actions()).toEqual([
      showProgressFor(progressId),
      removeProgressFor(progressId),
      fetchOrgListSuccess(answer),
    ]);
    expect(fakeCloud.requests()).toEqual([{ service: settings.HOST_API, method: 'GET', path: 'orgs' }]);
  });

  it('keeps the mark of the last choice, of whatever kind it is', async () => {
    // The mark is 1 and not true, so it must pass the shape unchanged and count as truthy. Two
    // organisations are needed here, as a lone one would be selected without a mark.
    const marked = [org('A', 'a'), { ...org('B', 'b'), last_switched_to: 1 }];
    fakeCloud.answers('GET orgs', { results: marked });
    const flow = startWorkflow(watchOrganisationListSaga, { reducer: orgList });
    flow.send(fetchOrgList());
    await flow.actions();
    expect(entryToSelect(flow.state.orgList)?.slug).toBe('b');
  });

  it('keeps the list when an answer holds none, and asks again', async () => {
    const state = orgList(undefined, fetchOrgListSuccess(answer));
    const flow = startWorkflow(watchOrganisationListSaga, { reducer: orgList, state });
    fakeCloud.answers('GET orgs', '');
    flow.send(fetchOrgList());
    await flow.pass(4000);
    await flow.actions();
    // `toBe` wants the very same array, so a failure that emptied or rebuilt the list would show
    // here.
    expect(flow.state.orgList).toBe(state.orgList);
    fakeCloud.answers('GET orgs', { results: [org('A', 'a')] });
    // No second `fetchOrgList` is sent: the watcher itself asks again, and the new answer then
    // replaces the kept list.
    await flow.pass(5000);
    await flow.actions();
    expect(flow.state.orgList.map(({ slug }) => slug)).toEqual(['a']);
  });

  it('tells of a failure after three more tries, a second apart, and then asks once a pause', async () => {
    fakeCloud.refuses('GET orgs', 500, 'down');
    const flow = startWorkflow(watchOrganisationListSaga);
    flow.send(fetchOrgList());
    // The first try comes at once and the others after 1, 2 and 3 seconds. At 2999 ms there is
    // thus nothing but the spinner, and the next millisecond brings the fourth request and the
    // failure.
    await flow.pass(2999);
    expect(await flow.actions()).toEqual([showProgressFor(progressId)]);
    await flow.pass(1);
    expect(fakeCloud.requests()).toHaveLength(4);
    expect(await flow.actions()).toMatchObject([
      removeProgressFor(progressId),
      { notification: { message: 'Internal Server Error' } },
      fetchOrgListFailure('Internal Server Error'),
      OrgSelectActions.switchOrgFailure('Internal Server Error'),
    ]);
    await flow.pass(17_000);
    // The count has begun anew since the 4 were read. In these 17 seconds there are 2 requests,
    // one for each pause and not a fresh round of four.
    expect(fakeCloud.requests()).toHaveLength(2);
    await flow.actions();
  });

  it('comes also over a network that takes longer than the user is left without a word', async () => {
    // An answer takes 20 seconds. By 31 seconds the user has been told of a failure, yet by 56
    // seconds (31 + 25) the list has come without another action being sent.
    fakeCloud.answers('GET orgs', () => waitms(20_000).then(() => ({ results: answer })));
    const flow = startWorkflow(watchOrganisationListSaga);
    flow.send(fetchOrgList());
    await flow.pass(31_000);
    expect(await flow.actions()).toContainEqual(
      fetchOrgListFailure('Unknown error has occurred. Please try after some time'),
    );
    await flow.pass(25_000);
    expect(await flow.actions()).toContainEqual(fetchOrgListSuccess(answer));
  });

  it('takes only the answer to the newest request', async () => {
    let asked = 0;
    fakeCloud.answers('GET orgs', () => {
      // The number is taken when the request arrives and not when its answer goes out, so the name
      // tells which request an answer belongs to: '1' for the first, '2' for the second.
      const results = [org(`${++asked}`, 'a')];
      return waitms(10).then(() => ({ results }));
    });
    const flow = startWorkflow(watchOrganisationListSaga, { reducer: orgList });
    flow.send(fetchOrgList());
    await flow.pass();
    flow.send(fetchOrgList());
    await flow.pass(10);
    const answers = (await flow.actions()).filter(({ type }) => type === fetchOrgListSuccess.type);
    expect(answers).toHaveLength(1);
    expect(flow.state.orgList[0]?.name).toBe('2');
  });
});

// The organisation is left twice. The first time the fetch has just failed, and the watcher must
// go on asking by itself; the second time the list is there, and the slice must keep it.
it('is still there, and still asked for, in another organisation', async () => {
  fakeCloud.refuses('GET orgs', 503);
  const flow = startWorkflow(watchOrganisationListSaga, { reducer: orgList });
  flow.send(fetchOrgList());
  await flow.pass(3000);
  await flow.actions();
  flow.send(organisationLeft());
  fakeCloud.answers('GET orgs', { results: answer });
  await flow.pass(5000);
  await flow.actions();
  flow.send(organisationLeft());
  expect(flow.state).toMatchObject({ status: 'SUCCESS', orgList: [{ slug: 'acme' }, {}, {}] });
});
