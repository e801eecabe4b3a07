// The provider's sign-in page: choosing a person stands for typing his password there.
import { federatedAccounts } from './accounts';

/**
 * Replaces each special letter by its numeric reference in one pass, so the ampersands it writes
 * are not escaped again: a double quote becomes &#34;. Single quotes stay, so attributes that use
 * this must stand in double quotes.
 */
const escape = (text: string): string => text.replace(/[&<>"]/g, letter => `&#${letter.charCodeAt(0)};`);

/**
 * Copies the query before setting 'as', so the links do not disturb each other. The redirect
 * address, state and code challenge travel on to the answer route this way.
 */
const choice = (query: URLSearchParams, as: string, label: string): string => {
  const answer = new URLSearchParams(query);
  answer.set('as', as);
  return `<a href="/login/answer?${escape(answer.toString())}" id="${escape(as)}">${escape(label)}</a>`;
};

/**
 * The provider's name comes from the request, so it is escaped wherever it is shown.
 */
export const signInPage = (query: URLSearchParams): string => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escape(query.get('identity_provider') ?? 'Provider')}</title>
<style>
  body { font: 16px system-ui, sans-serif; margin: 0 auto; max-width: 22rem; padding: 2rem 1rem; color: #1f2933 }
  a { display: block; margin: .5rem 0; padding: .8rem 1rem; border: 1px solid #cbd2d9; border-radius: .4rem; color: inherit; text-decoration: none }
  a:hover { background: #f0f4f8 }
</style>
<h1>${escape(query.get('identity_provider') ?? 'Provider')}</h1>
<p>Sign in as</p>
${federatedAccounts()
  .map(({ email }) => choice(query, email, email))
  .join('\n')}
<p>or let it fail</p>
${choice(query, 'uninvited', 'Somebody who was not invited')}
${choice(query, 'refused', 'Refused by the provider')}
</html>`;
