// The control page: what the cloud did, and buttons for what it should do next.
const script = String.raw`
const call = async (method, path, body) => {
  const answer = await fetch('/control/' + path, { method, body: body && JSON.stringify(body), headers: { 'Content-Type': 'application/json' } });
  const content = await answer.json();
  if (!answer.ok) throw new Error(content.message);
  return content;
};
const make = (name, text, more) => Object.assign(document.createElement(name), { textContent: text, ...more });
const time = value => new Date(value).toTimeString().slice(0, 8);
const row = (...cells) => { const line = make('tr', ''); line.append(...cells.map(cell => { const box = make('td', ''); box.append(cell); return box; })); return line; };
const fill = (id, rows) => document.getElementById(id).replaceChildren(...(rows.length ? rows : [row('Nothing yet')]));
const say = text => { document.getElementById('result').textContent = text; };
const act = (method, path, body) => call(method, path, body).then(answer => { say(path + ': ' + JSON.stringify(answer)); return show(); }, error => say(error.message));
const toApp = url => { const box = make('span', ''); box.append(make('button', 'Open in the app', { onclick: () => act('POST', 'link', { url }) }), make('small', url)); return box; };

async function show() {
  const [mails, files, requests] = await Promise.all(['mails', 'files', 'requests'].map(path => call('GET', path)));
  fill('mails', mails.toReversed().map(mail => row(time(mail.time), mail.to, mail.subject, ...mail.links.map(toApp))));
  fill('files', files.toReversed().map(file => row(time(file.time), make('a', file.key, { href: '/control/files/' + file.key.split('/').map(encodeURIComponent).join('/') }), file.size + ' bytes')));
  fill('requests', requests.filter(entry => entry.service !== 'reachability').slice(-50).toReversed().map(entry => row(time(entry.time), entry.service, entry.method, entry.path, String(entry.status))));
}

document.addEventListener('submit', event => {
  event.preventDefault();
  const form = event.target;
  const fields = Object.fromEntries(new FormData(form));
  const bodies = {
    push: () => ({ slug: fields.slug, mode: fields.mode, notification: { title: fields.title, body: fields.body, android: { channelId: fields.feature === 'Alarm' ? 'alarm' : 'provision_updates' } }, data: { feature: fields.feature, url: fields.url, details: fields.details, resource_id: fields.resource_id } }),
    link: () => fields,
    websockets: () => fields,
    faults: () => ({ path: fields.path, status: Number(fields.status) || undefined, delayMs: Number(fields.delayMs) || 0, drop: fields.drop === 'on' }),
  };
  act('POST', form.name, bodies[form.name]());
});
document.addEventListener('click', ({ target }) => { if (target.dataset.do) { const [method, path, body] = target.dataset.do.split(' '); act(method, path, body && JSON.parse(body)); } });
document.querySelector('[name=push] [name=url]').value = 'http://dev.localhost:' + location.port + '/acme/app/alarms?alarm_type=ASSET';
show(); setInterval(() => show().catch(() => {}), 3000);
`;

/**
 * The selectors lean on the cells that the script builds, so the order of cells there and the
 * rules here have to change together. In the requests table the fourth cell is the path, between
 * the method and the status, and it takes 70% of the width. The first three cells of a row stay on
 * one line, which keeps times and short names readable. The "td span" rule lays out the button and
 * address that `toApp` puts side by side, and `small` may break anywhere because addresses have no
 * spaces. The minimum height of #result keeps the page from jumping when the first answer appears.
 */
const style = `body{font:15px/1.5 system-ui,sans-serif;max-width:72em;margin:2em auto;padding:0 1em;color:#1d2733}h2{margin:1.6em 0 .4em;font-size:1.1em}
form,p{display:flex;flex-wrap:wrap;gap:.5em;align-items:center;margin:.4em 0}input,select,button{font:inherit;padding:.3em .6em}table{border-collapse:collapse;width:100%}
td{border-top:1px solid #dde3ea;padding:.3em .6em;vertical-align:top;overflow-wrap:anywhere}small{color:#667;overflow-wrap:anywhere}td span{display:flex;gap:.8em;align-items:center}button{white-space:nowrap}td:nth-child(-n+3){white-space:nowrap}#requests td:nth-child(4){width:70%}#result{min-height:1.5em;color:#0b6b3a}`;

/**
 * Built once, when the module loads. A form's name is both the path it posts to and the key into
 * `bodies` in the script, so a new form needs an entry there. Field names become the keys of the
 * body, and option texts are sent as they stand, so they must equal the words the server accepts.
 * A `data-do` value is split at spaces into method, path and JSON, so the JSON must hold no space:
 * 'POST network {"online":false}' posts {"online":false} to /control/network. The table ids are
 * those that `fill` looks up. An empty status field leaves the fault without a status.
 */
export const controlPage = `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Local cloud</title><style>${style}</style>
<h1>Local cloud</h1><div id="result" role="status"></div>
<p><button data-do='POST network {"online":false}'>Network off</button><button data-do='POST network {"online":true}'>Network on</button><button data-do="DELETE faults">Clear failures</button><button data-do="POST reset">Reset the sample world</button><a href="/control/radio">Sensors</a></p>
<h2>Push</h2><form name="push"><input name="slug" value="acme" aria-label="Organisation"><select name="mode" aria-label="App state"><option>foreground<option>background<option>tap</select><select name="feature" aria-label="Feature"><option>Alarm<option>Device</select>
<input name="title" value="Critical alarm" aria-label="Title"><input name="body" value="High vibration" aria-label="Text"><input name="url" size="60" placeholder="Link" aria-label="Link"><input name="resource_id" placeholder="Device id" aria-label="Device id"><input name="details" placeholder="Provisioning status" aria-label="Provisioning status"><button>Send</button></form>
<h2>Link</h2><form name="link"><input name="url" size="60" placeholder="Address that opens the app" aria-label="Address"><button>Open in the app</button></form>
<h2>Websockets</h2><form name="websockets"><select name="kind" aria-label="Websocket"><option>device<option>organisation</select><select name="action" aria-label="Action"><option>close<option>fail<option>refuse<option>send</select><input name="frame" size="60" value='{"module":"powertrain","payload":{"success":true,"message":"Created"}}' aria-label="Frame to send"><button>Do it</button></form>
<h2>Failures</h2><form name="faults"><input name="path" placeholder="Path pattern" required aria-label="Path pattern"><input name="status" placeholder="Status" aria-label="Status"><input name="delayMs" placeholder="Delay in ms" aria-label="Delay"><label><input type="checkbox" name="drop"> drop</label><button>Add</button></form>
<h2>Mails</h2><table id="mails"></table><h2>Uploaded files</h2><table id="files"></table><h2>Last requests</h2><table id="requests"></table>
<script type="module">${script}</script></html>`;
