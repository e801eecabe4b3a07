// Writes each chart page as one HTML text into a module that the app imports.
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { build } from 'esbuild';

const root = path.resolve(__dirname, '..');
const folder = path.join(root, 'chart-pages');

interface ChartPage {
  /** The constant that holds the text, and its module. */
  name: string;
  entry: string;
  title: string;
  /** Two fingers zoom its chart only, also where a phone lets them zoom pages. */
  isFixed?: boolean;
}

const pages: readonly ChartPage[] = [
  { name: 'bridgePageHtml', entry: 'main.tsx', title: 'Veltrane AI Bridge App' },
  { name: 'oscilloscopeChartPageHtml', entry: 'oscilloscope/main.tsx', title: 'Oscilloscope Chart', isFixed: true },
];

const bundle = async (entry: string): Promise<string> => {
  const { outputFiles } = await build({
    entryPoints: [path.join(folder, entry)],
    bundle: true,
    write: false,
    minify: true,
    format: 'iife',
    // System web views of older Android phones.
    target: 'es2019',
    charset: 'ascii',
    legalComments: 'none',
    define: { 'process.env.NODE_ENV': '"production"' },
    tsconfig: path.join(root, 'tsconfig.json'),
    logLevel: 'warning',
  });
  // The one sequence that can still end a script early: it opens a comment in HTML.
  return (outputFiles[0]?.text ?? '').replaceAll('<!--', '<\\!--');
};

const fontFace = async (weight: number): Promise<string> => {
  const file = await readFile(
    path.join(root, `node_modules/@fontsource/poppins/files/poppins-latin-${weight}-normal.woff2`),
  );
  return `@font-face{font-family:Poppins;font-weight:${weight};font-display:block;src:url(data:font/woff2;base64,${file.toString('base64')})}`;
};

const page = ({ title, isFixed }: ChartPage, script: string, fonts: string) => `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0${isFixed ? ', user-scalable=no' : ''}">
<title>${title}</title>
<style>${fonts}</style>
</head>
<body>
<div id="root"></div>
<script type="module">${script}</script>
</body>
</html>`;

const write = async (chartPage: ChartPage, fonts: string) => {
  const { name, entry, title } = chartPage;
  const html = page(chartPage, await bundle(entry), fonts);
  // One other letter would double the size of the text in the phone's bundle.
  const stray = /[^ -~\n\t]/.exec(html);
  if (stray)
    throw new Error(
      `The page must be plain ASCII, but holds "${stray[0]}" near "${html.slice(stray.index - 40, stray.index)}"`,
    );
  const target = path.join(root, `components/webview/generated/${name}.js`);
  const module = `export const ${name} = ${JSON.stringify(html)};\n`;
  // Checks and builds that run beside this one may be reading it.
  if (module === (await readFile(target, 'utf8').catch(() => ''))) return;
  await mkdir(path.dirname(target), { recursive: true });
  await writeFile(target, module);
  console.log(`${title}: ${Math.round(html.length / 1024)} KB`);
};

const main = async () => {
  const fonts = (await Promise.all([fontFace(400), fontFace(600)])).join('');
  await Promise.all(pages.map(entry => write(entry, fonts)));
};

main().catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
