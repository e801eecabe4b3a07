// What went over a sensor's link, for people to read. Keys and codes stay out of it.
const kept = 500;
const secrets = new Set(['passwd', 'prov_otp']);

const readable = (document: unknown) => {
  const text = JSON.stringify(document, (key, value: unknown) => (secrets.has(key) ? '...' : value));
  return text.length > 600 ? `${text.slice(0, 600)}... (${text.length} characters)` : text;
};

type LogLine = { time: number; text: string };

export class ProtocolLog {
  readonly lines: LogLine[] = [];

  add(text: string) {
    this.lines.push({ time: Date.now(), text });
    if (this.lines.length > kept) this.lines.shift();
  }

  received = (module: string, document: unknown) => this.add(`phone to ${module}: ${readable(document)}`);
  sent = (document: unknown) => this.add(`answer: ${readable(document)}`);
}
