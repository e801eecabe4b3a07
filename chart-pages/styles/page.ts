/*
 * Holds the base style sheet of the chart pages as one string, which showView puts into the
 * document's head before it renders a view. Colours and font come from the palette and are filled
 * in once, when the module is read. Height is handed down from html through the root, a flex
 * column, to the parts that grow; their min-height of 0 lets a chart shrink below the size of its
 * content. The widget rules are joined on at the end, so they win over rules of equal weight here.
 */
import { fontFamily, ink } from './palette';
import { widgetStyle } from './widgets';

/**
 * The ground colour must be a six-digit hex value, because .corner appends dd to it as opacity.
 * The .corner rules build on each other by order: .card moves the button up 44 pixels into the
 * header, .stack then changes only the top, and .datapoint among the widget rules changes it once
 * more. The canvas is taken out of the flow, so its own size can't stretch the chart. With pan-y
 * the browser keeps vertical scrolling and leaves sideways moves to the chart. Reduced motion
 * slows the waiting signs instead of stopping them, so that waiting still shows.
 */
export const pageStyle = `
* { box-sizing: border-box; -webkit-tap-highlight-color: transparent; }
html, body { margin: 0; height: 100%; }
body { font: 13px/1.45 ${fontFamily}; color: ${ink.text}; background: ${ink.soft}; -webkit-text-size-adjust: 100%; overflow-wrap: anywhere; }
#root { min-height: 100%; display: flex; flex-direction: column; }
button { font: inherit; color: inherit; border: 0; background: none; padding: 0; cursor: pointer; }
button:focus-visible, [tabindex]:focus-visible { outline: 2px solid ${ink.primary}; outline-offset: 2px; }
h2, h3, p { margin: 0; font-weight: 400; }
canvas { -webkit-user-select: none; user-select: none; }

.fill { position: relative; flex: 1; min-height: 0; display: flex; flex-direction: column; }
.full { height: 100vh; background: ${ink.ground}; }
.chart { position: relative; flex: 1; min-height: 0; min-width: 0; touch-action: pan-y; }
.chart > .canvas { position: absolute; top: 0; left: 0; width: 100%; height: 100%; }

.card { background: ${ink.ground}; border: 1px solid #e6e9ed; border-radius: 12px; display: flex; flex-direction: column; min-width: 0; }
.card > header { display: flex; align-items: center; gap: 8px; min-height: 44px; padding: 8px 14px 4px; }
.card > header h2 { flex: 1; font-size: 14px; font-weight: 600; min-width: 0; }

.quiet { color: ${ink.quiet}; }
.small { font-size: 11px; }
.strong { font-weight: 600; }
.message { flex: 1; display: flex; align-items: center; justify-content: center; padding: 24px; text-align: center; color: ${ink.quiet}; }
.failure { flex: 1; display: flex; flex-direction: column; align-items: center; justify-content: center; padding-bottom: 8px; }
.failure .message { flex: none; padding: 12px 24px; }
.message.error { color: ${ink.text}; }

.action { min-height: 44px; min-width: 44px; padding: 0 12px; border-radius: 22px; color: ${ink.primary}; font-weight: 600; display: inline-flex; align-items: center; justify-content: center; gap: 6px; }
.action:active { background: ${ink.primaryPale}; }
.action[disabled] { color: #aab0b8; }
.corner { position: absolute; top: -10px; left: 50%; transform: translateX(-50%); z-index: 3; background: ${ink.ground}dd; font-size: 12px; }
.full > .corner { top: 0; }
.card .corner { top: -44px; left: auto; right: 6px; transform: none; }
.card .bar + .chart .corner { right: 52px; }
.stack .corner { top: -32px; }

.waiting { flex: 1; display: flex; align-items: center; justify-content: center; min-height: 88px; }
.waiting::after { content: ''; width: 26px; height: 26px; border-radius: 50%; border: 3px solid ${ink.line}; border-top-color: ${ink.primary}; animation: turn .9s linear infinite; }
.busy { position: absolute; top: 0; left: 0; right: 0; height: 2px; overflow: hidden; z-index: 4; }
.busy::after { content: ''; display: block; width: 40%; height: 100%; background: ${ink.primary}; animation: pass 1.1s ease-in-out infinite; }
@keyframes turn { to { transform: rotate(360deg); } }
@keyframes pass { from { transform: translateX(-100%); } to { transform: translateX(250%); } }
@media (prefers-reduced-motion: reduce) { .waiting::after, .busy::after { animation-duration: 4s; } }

.tip { font: 12px/1.5 ${fontFamily}; color: ${ink.text}; white-space: normal; max-width: 260px; }
.tip b { font-weight: 600; }
.tip .row { display: flex; align-items: baseline; gap: 6px; }
.tip .row > span { flex: 1; }
.dot { flex: none; display: inline-block; width: 8px; height: 8px; border-radius: 50%; }
${widgetStyle}`;
