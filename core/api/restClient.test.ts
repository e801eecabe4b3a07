/*
 * Checks what counts as an answer by the service and which paths may be sent at all. Each test
 * first replaces fetch by one with a fixed text and status, then goes through the public verbs.
 * The failures to tell apart are web pages sent by something in between, answers that broke off,
 * and ids that would change the address. File uploads are tested apart, since they hand back a
 * refusal instead of rejecting.
 */
import { quieten } from '@/test/quietConsole';
import { fileUploadPut, httpGet, httpPost } from './verbs';

quieten('error', 'info', 'warn');

/**
 * A Response with status 204 may not have a body, so its text is replaced by null. Each call makes
 * a new Response, because a body can be read just once.
 */
const answerWith = (text: string, status = 200) => {
  globalThis.fetch = async () => new Response(status === 204 ? null : text, { status });
};

// These come with status 200, so the text alone has to give them away, whether it opens with a
// doctype, a script or a line break.
test.each([
  ['the log-in page of a guest network', '<!DOCTYPE html><html><body>Welcome</body></html>'],
  ['a guest network that leads elsewhere', '<script>top.location.href = "http://login.test"</script>'],
  ['a proxy that answers in place of the service', '\n<html><body>Blocked</body></html>'],
])('%s is no success', async (_, page) => {
  answerWith(page);
  await expect(httpPost('orgs/acme/users', {})).rejects.toThrow('A web page has answered');
  await expect(httpGet('orgs')).rejects.toThrow('A web page has answered');
});

// The text stops inside the second device. It must not reach the caller as a plain string,
// although the status says that all went well.
test('a good answer that broke off is a failure, not a text', async () => {
  answerWith('{"devices":[{"id":7},{"id"');
  await expect(httpGet('orgs/acme/devices')).rejects.toThrow('broken off');
});

test('a change with an empty answer counts as successful', async () => {
  answerWith('', 204);
  await expect(httpPost('orgs/acme/users', {})).resolves.toBe('');
});

test('a web page that forbids the request is no refusal by the service', async () => {
  answerWith('<html><body>Blocked by your network</body></html>', 403);
  const failure: unknown = await httpPost('orgs/acme/users', {}).catch((error: unknown) => error);
  // Without a response, the failure counts as silence and may be tried again; with the 403 it
  // would be a lasting refusal.
  expect(failure).toMatchObject({ message: expect.stringContaining('A web page'), response: undefined });
});

// Each id would change the path around it: dots climb up, also when encoded, slashes and
// backslashes add steps, # cuts off the rest, and ? turns "/attach" into part of a query.
test.each([
  '../../org/orgs/acme/users/7/block?x=',
  '7/..',
  '%2e%2e/users',
  '7%2Fblock',
  'a//b',
  'a\\..\\b',
  '7#',
  '7?x=/rest',
])('a sensor that calls itself %j leads no request elsewhere', async id => {
  answerWith('{}');
  // Set after answerWith, which would otherwise replace the spy.
  const fetched = jest.spyOn(globalThis, 'fetch');
  await expect(httpPost(`orgs/acme/devices/${id}/attach`, {}, { count: 3 })).rejects.toThrow('leads elsewhere');
  // The path is judged before anything is sent, so not even a harmless request goes out.
  expect(fetched).not.toHaveBeenCalled();
});

// The counterpart to the ids above: dots within a name, an encoded slash behind the question mark,
// and brackets and quotes in a query must all pass unchanged.
test.each([
  'orgs/acme/device_groups/1.22.333',
  'orgs/acme/devices?fq_dg_path=1.22.333',
  'orgs/acme/events?timezone=Europe%2FBerlin&start=1',
  'orgs/acme/derived_expressions?device_ids=["5","6"]&hide_anomaly=true',
  'orgs/acme/notif_token?token=fX-1_a:APA91b..x',
  'orgs/acme/device_profiles?compatible_device_type=M%C3%BChle%201.5',
])('a request of %j is sent as it is', async path => {
  answerWith('{}');
  const fetched = jest.spyOn(globalThis, 'fetch');
  await httpGet(path);
  // Both sides are stringified so that quotes in a path are escaped alike. The slice drops the
  // opening quote, as the base address stands before the path; the closing one stays, so nothing
  // may follow it.
  expect(JSON.stringify(fetched.mock.calls[0]?.[0])).toContain(JSON.stringify(`/${path}`).slice(1));
});

describe('a file', () => {
  const send = () => fileUploadPut('http://files.test/a.jpeg', new Blob(['picture']), {});

  // A page with status 200 must not pass for a stored file, nor one with 403 for a refusal by the
  // store.
  test.each([200, 403])('has not arrived when a web page answers with status %d', async status => {
    answerWith('<!DOCTYPE html><html><body>Welcome</body></html>', status);
    await expect(send()).rejects.toThrow('A web page has answered');
  });

  // An empty text is the store's success and XML its refusal. Both resolve, and the caller has to
  // look at the status.
  test.each([
    ['', 200],
    ['<?xml version="1.0" encoding="UTF-8"?>\n<Error><Code>AccessDenied</Code></Error>', 403],
  ])('is answered for by its store with %j', async (text, status) => {
    answerWith(text, status);
    await expect(send()).resolves.toMatchObject({ status });
  });
});
