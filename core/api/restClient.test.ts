import { quieten } from '@/test/quietConsole';
import { httpGet, httpPost } from './verbs';

quieten('error', 'info', 'warn');

const answerWith = (text: string, status = 200) => {
  globalThis.fetch = async () => new Response(status === 204 ? null : text, { status });
};

test.each([
  ['the log-in page of a guest network', '<!DOCTYPE html><html><body>Welcome</body></html>'],
  ['a guest network that leads elsewhere', '<script>top.location.href = "http://login.test"</script>'],
  ['a proxy that answers in place of the service', '\n<html><body>Blocked</body></html>'],
])('%s is no success', async (_, page) => {
  answerWith(page);
  await expect(httpPost('orgs/acme/users', {})).rejects.toThrow('A web page has answered');
  await expect(httpGet('orgs')).rejects.toThrow('A web page has answered');
});

test('a change that is answered with nothing is done', async () => {
  answerWith('', 204);
  await expect(httpPost('orgs/acme/users', {})).resolves.toBe('');
});
