// The page on which people press the sensors' buttons, move them about and read what went over their links.
const script = String.raw`
const call = async (method, path, body) => {
  const answer = await fetch('/control/' + path, { method, body: body && JSON.stringify(body), headers: { 'Content-Type': 'application/json' } });
  const content = await answer.json();
  if (!answer.ok) throw new Error(content.message);
  return content;
};
const make = (name, text, more) => Object.assign(document.createElement(name), { textContent: text, ...more });
const say = text => { document.getElementById('result').textContent = text; };
const act = (method, path, body) => call(method, path, body).then(() => { say(''); return show(); }, error => say(error.message));
const button = (text, method, path, body) => make('button', text, { onclick: () => act(method, path, body) });
const logs = new Set();

const card = sensor => {
  const { id, about, name, light, state, switches, log } = sensor;
  const path = 'sensors/' + encodeURIComponent(id);
  const box = make('section', '');
  const head = make('h2', about);
  head.prepend(make('i', '', { className: light.replace(' ', '-'), title: 'Light: ' + light }));
  const facts = make('p', [name, state.type, state.isLegacy ? 'older firmware' : 'new firmware', state.prov_state, state.device_id && 'device ' + state.device_id, light].filter(Boolean).join(' · '));
  const near = make('input', '', { type: 'range', min: -95, max: -35, value: state.rssi, ariaLabel: 'Signal strength', onchange: event => act('PATCH', path, { rssi: Number(event.target.value) }) });
  const row = make('div', '');
  row.append(button('Press button', 'POST', path + '/button', {}), button('Hold button', 'POST', path + '/button', { isHeld: true }), button('Put to sleep', 'POST', path + '/sleep', {}), button('Pull the link', 'POST', path + '/drop', { error: 'Connection lost' }), make('label', state.rssi + ' dBm'), near, button('Remove', 'DELETE', path));
  const faults = make('small', switches.length ? 'Faults: ' + switches.map(one => one.kind + (one.request ? ' (' + one.request + ')' : '')).join(', ') : '');
  const details = make('details', '', { open: logs.has(id), ontoggle: event => event.target.open ? logs.add(id) : logs.delete(id) });
  details.append(make('summary', 'Protocol log, ' + log.length + ' lines'), make('pre', log.slice(-80).map(line => new Date(line.time).toTimeString().slice(0, 8) + ' ' + line.text).join('\n')));
  box.append(head, facts, row, faults, details);
  return box;
};

async function show() {
  const sensors = await call('GET', 'sensors');
  if (!document.activeElement || document.activeElement.type !== 'range') document.getElementById('sensors').replaceChildren(...sensors.map(card));
  const choice = document.querySelector('[name=sensor]');
  if (choice.options.length !== sensors.length) choice.replaceChildren(...sensors.map(({ id, about }) => make('option', about, { value: id })));
}

document.addEventListener('submit', event => {
  event.preventDefault();
  const fields = Object.fromEntries(new FormData(event.target));
  if (event.target.name === 'add') act('POST', 'sensors', { serial_no: fields.serial_no, type: fields.type, isLegacy: fields.isLegacy === 'on' });
  else act('POST', 'sensors/' + encodeURIComponent(fields.sensor) + '/switches', { kind: fields.kind, request: fields.request || undefined, times: Number(fields.times) || 1 });
});
document.addEventListener('click', ({ target }) => { if (target.dataset.state) act('POST', 'bluetooth', { state: target.dataset.state }); });
show(); setInterval(() => show().catch(() => {}), 1000);
`;

/**
 * The class of a card's round mark is the sensor's light with its first space turned into a
 * hyphen, so "blinking blue" finds the rule for blinking-blue. A light without a rule here keeps
 * the grey of the plain mark, so a new light needs its own class. Blinking fades the blue to
 * almost nothing once a second, while winking swaps blue for red every 0.6 seconds. The result
 * line keeps its height when it is empty, so the page doesn't jump when a message comes or goes.
 */
const style = `body{font:15px/1.5 system-ui,sans-serif;max-width:72em;margin:2em auto;padding:0 1em;color:#1d2733}h2{margin:0;font-size:1.05em;display:flex;gap:.6em;align-items:center}
section{border-top:1px solid #dde3ea;padding:.8em 0}p{margin:.2em 0;color:#566}form,section div,#phones{display:flex;flex-wrap:wrap;gap:.5em;align-items:center;margin:.5em 0}input,select,button{font:inherit;padding:.25em .6em}
pre{background:#f4f6f9;padding:.8em;white-space:pre-wrap;overflow-wrap:anywhere;max-height:24em;overflow:auto}#result{min-height:1.5em;color:#a32020}
i{width:.8em;height:.8em;border-radius:50%;background:#c9d1da}.blue,.blinking-blue,.winking{background:#1668e3}.red{background:#d11}.blinking-blue{animation:b 1s infinite}.winking{animation:w .6s infinite}@keyframes b{50%{opacity:.15}}@keyframes w{50%{background:#d11}}`;

/**
 * HTML lets an option go without its end tag: the next option or the end of the list closes it.
 * Without a value attribute, the text itself is what the form submits, and setSwitch in the routes
 * looks it up letter by letter among the known kinds. So a kind must have no characters that mean
 * something in HTML, and no double spaces or spaces at its ends, as the browser would strip those
 * from the submitted value.
 */
const switchNames = (kinds: readonly string[]) => kinds.map(kind => `<option>${kind}`).join('');

/**
 * The script finds its elements by the ids "result" and "sensors", the form name "add", the field
 * names and data-state, so a change here needs the same change there. It stands last, after the
 * elements it fills. Every second it fetches the sensors and builds all cards anew, except while a
 * slider has the focus, which would otherwise vanish under the finger. Open logs survive this
 * because their sensor ids are kept in a set. The list of sensors in the fault form starts empty
 * and is refilled when the number of sensors differs, so a choice made there lasts between
 * refreshes.
 */
export const makeRadioPage = (
  kinds: readonly string[],
) => `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Sensors</title><style>${style}</style>
<h1>Sensors</h1><div id="result" role="status"></div>
<div id="phones">Bluetooth of all phones <button data-state="PoweredOn">On</button><button data-state="PoweredOff">Off</button></div>
<form name="add"><input name="serial_no" placeholder="Serial number" required aria-label="Serial number"><select name="type" aria-label="Type"><option>VevurUduzu<option>Korvi1C<option>Korvi1<option>Korvi1_NN_MPS</select><label><input type="checkbox" name="isLegacy"> older firmware</label><button>Add a sensor</button></form>
<form name="fault"><select name="sensor" aria-label="Sensor"></select><select name="kind" aria-label="Fault">${switchNames(kinds)}</select><input name="request" placeholder="Only for, like m2d_dev_info" aria-label="Request"><input name="times" type="number" min="1" value="1" size="3" style="width:4em" aria-label="Times"><button>Add the fault</button></form>
<div id="sensors"></div><script type="module">${script}</script></html>`;
