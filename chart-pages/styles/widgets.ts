/*
 * Holds the rules for boards, cards, tables, lists, legends and the marks laid over a chart, as a
 * string that the page style appends to its own. It relies on that sheet for border-box sizing,
 * the flex columns and the positioned chart that the marks are placed in. A board stacks its cards
 * in one column, or two when wide, while .single enlarges one card to the height of the screen.
 * Several rules for such a context stand before the general one and win by their longer selector,
 * not by order.
 */
import { Colors } from '@/components/theme/Colors';
import { ink } from './palette';

/**
 * In a wide board fixed heights become least heights, so that neighbours in a row stretch alike;
 * the basis of 0px is needed there because a percentage of an open height would fall back to the
 * content. Cards clip what leaves them, so a raised .corner must land in a header or bar above the
 * chart. Table heads need their solid background, as rows scroll beneath them. The margins of -5px
 * centre the 10px .spot on its coordinates, and .spot and .note let touches through to the chart.
 * The negative margins of .link enlarge its touch area without making rows taller.
 */
export const widgetStyle = `
.board { display: grid; gap: 12px; padding: 12px; }
.board.held { touch-action: none; }
.board.wide { grid-template-columns: repeat(2, minmax(0, 1fr)); }
.board > .usual { height: 330px; }
.board > .low { height: 150px; }
.board > .growing { min-height: 330px; }
.board.wide > .low { height: auto; min-height: 150px; }
.board.wide > .usual { height: auto; min-height: 330px; }
.board.wide > .usual > .fill { flex-basis: 0px; }
.single { height: 100vh; padding: 8px; display: flex; }
.single > .card { flex: 1; min-width: 0; }
.single .stack { flex-shrink: 1; min-height: 0; overflow-y: auto; }
.single .stack figure { flex-shrink: 1; min-height: 120px; }
.single .totals strong { font-size: 64px; }
.single .battery { zoom: 1.6; }
.card { overflow: hidden; }

.grow { flex: 1; min-width: 0; }
.block { display: block; }
.large { font-size: 20px; font-weight: 600; }
.bar { display: flex; align-items: center; gap: 4px; padding: 0 6px 0 14px; min-height: 44px; }
.levels { display: flex; flex-wrap: wrap; gap: 2px 12px; }
.action.info { font-family: Georgia, serif; font-style: italic; font-size: 15px; }
.heading { padding: 8px 14px; text-align: center; }
.heading h2 { font-size: 14px; }
.caption { padding: 6px 14px 0; }

.totals { flex: 1; display: flex; flex-wrap: wrap; align-items: center; justify-content: center; gap: 4px 28px; padding: 8px 16px; }
.totals strong { font-size: 34px; font-weight: 600; line-height: 1.2; }
.battery { flex: 1; display: flex; align-items: center; justify-content: center; gap: 18px; }
.bar .battery { justify-content: flex-start; gap: 12px; }
.bar .battery svg { width: 66px; height: 30px; margin: 4px 0 6px; }
.bar .battery strong { font-size: 20px; }
.battery strong { font-size: 24px; font-weight: 600; }
.stack { flex: 1 0 auto; display: flex; flex-direction: column; }
.stack figure { margin: 0; flex: 1 0 auto; display: flex; flex-direction: column; }
.stack figcaption { padding: 4px 14px 0; }

.table { flex: 1; min-height: 0; overflow: auto; -webkit-overflow-scrolling: touch; }
.table table { border-collapse: collapse; width: 100%; font-size: 12px; }
.table th { position: sticky; top: 0; background: ${ink.soft}; color: ${ink.quiet}; font-weight: 600; text-align: left; white-space: nowrap; }
.table th, .table td { padding: 8px 14px; border-bottom: 1px solid ${ink.grid}; overflow-wrap: normal; }
.table .number { text-align: right; font-variant-numeric: tabular-nums; }
.table tr[role=button] { cursor: pointer; height: 44px; }
.table tr[role=button]:active { background: ${ink.primaryPale}; }
.link { color: ${ink.primary}; text-decoration: underline; min-height: 32px; padding: 8px 0; margin: -8px 0; text-align: left; }

.rows { list-style: none; margin: 0; padding: 0; flex: 1; min-height: 0; overflow-y: auto; border-bottom: 1px solid ${ink.grid}; }
.rows li { display: flex; align-items: center; gap: 8px; min-height: 60px; padding: 8px 6px 8px 14px; border-top: 1px solid ${ink.grid}; }
.meter { height: 5px; margin: 4px 0 2px; border-radius: 3px; background: ${ink.grid}; overflow: hidden; }
.meter i { display: block; height: 100%; background: ${Colors.alarmFixed}; }
.meter i.low { background: ${Colors.severityCritical}; }

.datapoint { scroll-margin-top: 12px; }
.datapoint.marked { border-color: ${ink.primary}; box-shadow: 0 0 0 1px ${ink.primary}; }
.datapoint .top { display: flex; align-items: center; gap: 12px; min-height: 60px; padding: 8px 14px; text-align: left; width: 100%; }
.datapoint .reading { text-align: right; }
.datapoint .reading b { font-size: 15px; font-weight: 600; }
.datapoint .arrow { width: 8px; height: 8px; border: solid ${ink.quiet}; border-width: 0 2px 2px 0; transform: translateY(-2px) rotate(45deg); flex: none; }
.datapoint [aria-expanded=true] .arrow { transform: translateY(2px) rotate(-135deg); }
.datapoint .opened { flex: none; height: 280px; border-top: 1px solid ${ink.grid}; }
.datapoint .corner { top: -4px; }
.live { position: absolute; top: 8px; left: 50%; transform: translateX(-50%); z-index: 2; color: ${Colors.severityCritical}; font-weight: 600; }
.live::before { content: ''; display: inline-block; width: 7px; height: 7px; margin-right: 5px; border-radius: 50%; background: currentColor; }
.sensors .card { min-height: 132px; }
@media (min-width: 840px) { .sensors { grid-template-columns: repeat(2, minmax(0, 1fr)); } }
.sensors .card .chart { min-height: 170px; }
.sensors .waiting { min-height: 215px; }
.sensors .short .waiting { min-height: 122px; }
.picture { width: 100%; max-height: 320px; object-fit: contain; padding: 8px; }

.legend { display: flex; gap: 2px 4px; padding: 0 8px 4px; overflow-x: auto; flex: none; }
.legend.tall { flex-wrap: wrap; max-height: 132px; overflow-y: auto; }
.legend button { display: inline-flex; align-items: center; gap: 6px; min-height: 44px; padding: 0 8px; font-size: 12px; white-space: nowrap; }
.legend button[aria-pressed=false] { opacity: .4; text-decoration: line-through; }

.spot { position: absolute; width: 10px; height: 10px; margin: -5px 0 0 -5px; border-radius: 50%; border: 2px solid ${ink.text}; background: ${ink.ground}; z-index: 2; pointer-events: none; }
.note { position: absolute; z-index: 3; width: max-content; background: rgba(255,255,255,.96); border: 1px solid #dfe3e8; border-radius: 8px; padding: 6px 10px; box-shadow: 0 4px 16px rgba(32,33,36,.14); pointer-events: none; white-space: nowrap; }
`;
