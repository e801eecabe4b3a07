// A page with one line of text, for every place that shows or saves a PDF.
const escape = (text: string) => text.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\x7e]/g, '?');

/**
 * Characters outside printable ASCII become question marks, which keeps one character to one byte.
 * The lengths and offsets below rely on that.
 */
export function makePdf(title: string): Buffer {
  const content = `BT /F1 24 Tf 60 740 Td (${escape(title)}) Tj ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let text = '%PDF-1.4\n';
  // The callback also appends to text, so the objects must be visited in order: each offset is the
  // length of what was written before.
  const places = objects.map((object, index) => {
    const place = text.length;
    text += `${index + 1} 0 obj\n${object}\nendobj\n`;
    // An entry of the table must be exactly 20 bytes long, hence the padding and the blank before
    // the line break.
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  // Taken before the table is appended, since startxref has to point at its first byte.
  const table = text.length;
  text += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  return Buffer.from(
    `${text}trailer << /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`,
    'latin1',
  );
}
