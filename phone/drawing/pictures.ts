// Finds the pictures that the app names: brought along, taken with the phone, or from the cloud.
import { existsSync, readFileSync } from 'node:fs';
import type { Device } from '../device';
import type { Props } from '../screen/views';
import { colourOf, escapeHtml } from './css';

/** Android names them by their paths, without what its names may not hold. */
const androidName = (path: string) =>
  path
    .replace(/\.\w+$/, '')
    .toLowerCase()
    .replace(/\//g, '_')
    .replace(/[^a-z0-9_]/g, '');
/** iOS by their place beside the app. */
const iosPath = (address: string) =>
  /^file:\/\/\/app\/assets\/(.+?)(?:@[\d.]+x)?(\.\w+)$/.exec(address)?.slice(1).join('');

const embed = (bytes: Buffer) => `data:image/png;base64,${bytes.toString('base64')}`;

/** Answers where a browser finds what the app names. */
export const makePictureFinder = ({ files }: Device, brought: string[]) => {
  const byName = new Map(brought.map(path => [androidName(path), path]));
  const inProject = (path: string) =>
    ['', '@2x', '@3x'].map(scale => path.replace(/(\.\w+)$/, `${scale}$1`)).find(existsSync);
  return (address: string): string | undefined => {
    const path = byName.get(address) ?? iosPath(address);
    const file = path && inProject(path);
    if (file) return embed(readFileSync(file));
    if (/^(https?|data):/.test(address)) return address;
    return files.has(address) ? embed(files.read(address)) : undefined;
  };
};

export const pictureHtml = (props: Props, urlOf: (address: string) => string | undefined): string => {
  const [source] = [props.source ?? props.src].flat() as (string | { uri?: string } | undefined)[];
  const url = urlOf((typeof source === 'string' ? source : source?.uri) ?? '');
  if (!url) return '';
  const tint = colourOf(props.tintColor);
  if (tint) return `<div style="inset:0;background:${tint};mask:url('${url}') center/contain no-repeat"></div>`;
  const fit = props.contentFit ?? props.resizeMode ?? 'cover';
  return `<img src="${escapeHtml(url)}" style="width:100%;height:100%;object-fit:${fit}">`;
};
