// Writes the chart page as one HTML text into a module that the app imports.
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { build } from 'esbuild';

const root = path.resolve(__dirname, '..');
const folder = path.join(root, 'chart-pages');
const target = path.join(root, 'components/webview/generated/bridgePageHtml.js');

const bundle = async (): Promise<string> => {
  const { outputFiles } = await build({
    entryPoints: [path.join(folder, 'main.tsx')],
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

const page = (script: string, fonts: string) => `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0">
<title>Veltrane AI Bridge App</title>
<style>${fonts}</style>
</head>
<body>
<div id="root"></div>
<script type="module">${script}</script>
</body>
</html>`;

const main = async () => {
  const [script, ...fonts] = await Promise.all([bundle(), fontFace(400), fontFace(600)]);
  const html = page(script, fonts.join(''));
  // One other letter would double the size of the text in the phone's bundle.
  const stray = /[^ -~\n\t]/.exec(html);
  if (stray)
    throw new Error(
      `The page must be plain ASCII, but holds "${stray[0]}" near "${html.slice(stray.index - 40, stray.index)}"`,
    );
  const module = `export const bridgePageHtml = ${JSON.stringify(html)};\n`;
  // Checks and builds that run beside this one may be reading it.
  if (module === (await readFile(target, 'utf8').catch(() => ''))) return;
  await mkdir(path.dirname(target), { recursive: true });
  await writeFile(target, module);
  console.log(`Chart page: ${Math.round(html.length / 1024)} KB`);
};

main().catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
