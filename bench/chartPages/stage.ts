// Runs in the browser: stands for the app around one chart page.
import { sampleBridge } from '@/components/showroom/chartSamples/bridges';
import { fillBridge, waterfallReady } from '@/components/showroom/chartSamples/fillBridge';
import { threeSpectra } from '@/components/showroom/chartSamples/dashboard';
import { createHostEnd } from '@/components/webview/bridge/hostEnd';
import type { BridgeFeature } from '@/components/webview/contracts/contracts';
import { type FromFrame, portMessage, type ToFrame, withFrameScript } from '@/components/webview/frame/frameScript';

const open = <View extends BridgeFeature = 'dashboard'>(view: View, html: string) => {
  // Calls that reach the bridge are collected here, and those that are missing or fail are added
  // with a label in front, so that nothing the page asks for disappears unnoticed.
  const calls: unknown[][] = [];
  const sizes: number[] = [];
  const bridge = sampleBridge(view, (...call) => calls.push(call));
  fillBridge[view](bridge, Date.now());
  const end = createHostEnd({
    bridge,
    onMissingMethod: name => calls.push(['missing', name]),
    onFailedMethod: name => calls.push(['failed', name]),
  });
  const frame = document.createElement('iframe');
  // Without allow-same-origin the frame gets an opaque origin, so stage and chart page can't touch
  // each other's objects and have to talk through the message port.
  frame.setAttribute('sandbox', 'allow-scripts');
  frame.style.cssText = 'border:0;position:fixed;inset:0;width:100%;height:100%';
  // Registered before the frame gets its content, or the port it hands over could be missed.
  // Messages from another source, with other data or without a port are ignored.
  window.addEventListener('message', ({ source, data, ports: [port] }: MessageEvent) => {
    if (source !== frame.contentWindow || data !== portMessage || !port) return;
    port.onmessage = ({ data: told }: MessageEvent<FromFrame>) => {
      if (told.frame === 'message') end.receive(told.value);
    };
    end.attach(text => {
      // Notes the length of every text sent to the frame, in characters. The transfer measurements
      // read the last entry.
      sizes.push(text.length);
      port.postMessage({ frame: 'message', value: text } satisfies ToFrame);
    });
  });
  // Making the samples is no part of what the page costs.
  const openedAt = Date.now();
  frame.srcdoc = withFrameScript(html);
  document.body.replaceChildren(frame);
  return { bridge, end, calls, sizes, openedAt };
};

export const stage = { open, waterfallReady, threeSpectra };

// An iife leaves no globals behind, so the stage is put on the window for the calls made through
// evaluate.
Object.assign(window, { stage });
