// Writes the chart pages into a module that the app imports: as pieces, because most of their text is the charting
// library, which they share. Each page is joined from the pieces that it needs.
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { build, type Metafile, transform } from 'esbuild';

const root = path.resolve(__dirname, '..');
const entries = 'chart-pages/pages';
const target = path.join(root, 'components/webview/generated/chartPages.js');

const analysisPage = 'oscilloscope';
/** System web views of older Android phones. */
const oldest = 'es2019';

const bundle = async () => {
  const { outputFiles, metafile } = await build({
    absWorkingDir: root,
    entryPoints: (await readdir(path.join(root, entries))).map(file => path.posix.join(entries, file)),
    outdir: root,
    chunkNames: '[hash]',
    bundle: true,
    splitting: true,
    write: false,
    metafile: true,
    minify: true,
    format: 'esm',
    target: oldest,
    legalComments: 'none',
    define: { 'process.env.NODE_ENV': '"production"' },
    tsconfig: path.join(root, 'tsconfig.json'),
    logLevel: 'warning',
  });
  const texts = new Map(outputFiles.map(({ path: file, text }) => [path.relative(root, file), text]));
  return { texts, outputs: metafile.outputs };
};

// Pieces of one text can't import each other as files do: each leaves here what others take from it.
const shelf = '<script>const pieces = {};</script>\n';

const pieceOf = async (name: string, text: string): Promise<string> => {
  const { code } = await transform(text, { format: 'cjs', minify: true, target: oldest, charset: 'ascii' });
  // A script of its own rather than a function: what stands at the top of a script is read once, not twice.
  const script = `const module={},require=name=>pieces[name];${code}pieces["./${name}"]=module.exports;`;
  // The one sequence that can still end a script early: it opens a comment in HTML.
  return `<script type="module">${script.replaceAll('<!--', '<\\!--')}</script>\n`;
};

/** The piece after all those that it imports. */
const inOrder = (name: string, outputs: Metafile['outputs'], names = new Set<string>()): Set<string> => {
  if (!names.has(name)) for (const needed of outputs[name]?.imports ?? []) inOrder(needed.path, outputs, names);
  return names.add(name);
};

const fontFace = async (weight: number): Promise<string> => {
  const file = await readFile(
    path.join(root, `node_modules/@fontsource/poppins/files/poppins-latin-${weight}-normal.woff2`),
  );
  return `@font-face{font-family:Poppins;font-weight:${weight};font-display:block;src:url(data:font/woff2;base64,${file.toString('base64')})}`;
};

/** What the assistant answers may hold addresses where a chart takes colours, and must load nothing from them. */
const offline = `<meta http-equiv="Content-Security-Policy" content="default-src 'unsafe-inline' data:">\n`;

const headOf = (page: string) => {
  // Two fingers zoom the analysis chart only, also where a phone lets them zoom pages.
  const [title, fixed] =
    page === analysisPage ? ['Oscilloscope Chart', ', user-scalable=no'] : ['Veltrane AI Bridge App', ''];
  return `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0${fixed}">
<title>${title}</title>
${page === 'gen_ai' ? offline : ''}`;
};

const bodyStart = async () => `<style>${(await Promise.all([400, 600].map(fontFace))).join('')}</style>
</head>
<body>
<div id="root"></div>
${shelf}`;

const bodyEnd = '</body>\n</html>';

const makeModule = async (): Promise<string> => {
  const { texts, outputs } = await bundle();
  const names = [...texts.keys()];
  const pieces = await Promise.all([...texts].map(([name, text]) => pieceOf(name, text)));
  const pages = names
    .filter(name => outputs[name]?.entryPoint)
    .map(name => [path.basename(name, '.js'), [...inOrder(name, outputs)].map(piece => names.indexOf(piece))] as const);
  const heads = Object.fromEntries(pages.map(([page]) => [page, headOf(page)]));
  return `const pieces = ${JSON.stringify(pieces)};
const pages = ${JSON.stringify(Object.fromEntries(pages))};
const heads = ${JSON.stringify(heads)};
const start = ${JSON.stringify(await bodyStart())};
const end = ${JSON.stringify(bodyEnd)};
export const bridgePageHtml = page => [heads[page], start, ...pages[page].map(place => pieces[place]), end].join('');
export const oscilloscopeChartPageHtml = bridgePageHtml('${analysisPage}');
`;
};

const main = async () => {
  const module = await makeModule();
  // One other letter would double the size of the text in the phone's bundle.
  const stray = /[^ -~\n\t]/.exec(module);
  if (stray)
    throw new Error(
      `The pages must be plain ASCII, but hold "${stray[0]}" near "${module.slice(stray.index - 40, stray.index)}"`,
    );
  // Checks and builds that run beside this one may be reading it.
  if (module === (await readFile(target, 'utf8').catch(() => ''))) return;
  await mkdir(path.dirname(target), { recursive: true });
  await writeFile(target, module);
  console.log(`Chart pages: ${Math.round(module.length / 1024)} KB`);
};

main().catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
