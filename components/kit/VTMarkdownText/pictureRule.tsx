import { type RenderImageFunction, renderRules } from 'react-native-markdown-display';
import { VTText } from '@/components/kit/VTText/VTText';
import { settings } from '@/core/config/settings';

const ownStore = settings.IMAGE_STORE_URL && `${settings.IMAGE_STORE_URL.replace(/\/+$/, '')}/`;

/** Steps out of the store's folder: what else lies at its host may be a stranger's. Backslashes arrive encoded. */
const leadsOut = /^[^?#]*(\/|%2f|%5c)(\.|%2e){2}(\/|%2f|%5c|[?#]|$)/i;

const isOwn = (address: string): boolean =>
  /^data:image\/(png|gif|jpeg);base64,/.test(address) ||
  Boolean(ownStore && address.startsWith(ownStore) && !leadsOut.test(address));

/**
 * Pictures load without a press. The address of a stranger's could carry off what the text knows, so only its name is
 * shown.
 */
export const pictureRule: RenderImageFunction = (node, ...rest) =>
  isOwn(String(node.attributes.src)) ? (
    renderRules.image?.(node, ...rest)
  ) : (
    <VTText key={node.key}>{node.content}</VTText>
  );
