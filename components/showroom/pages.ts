// The showroom's pages, one line each.
import type { ComponentType } from 'react';
import { ButtonsPage } from './pages/buttons';
import { CardsPage } from './pages/cards';
import { ChartsPage } from './pages/charts';
import { ChatPage } from './pages/chat';
import { ChoicesPage } from './pages/choices';
import { DatesPage } from './pages/dates';
import { DocumentPage } from './pages/document';
import { FeedbackPage } from './pages/feedback';
import { GalleryPage } from './pages/gallery';
import { HeadersPage } from './pages/headers';
import { ProgressPage } from './pages/progress';
import { ReadOnlyChatPage } from './pages/readOnlyChat';
import { SearchPage } from './pages/search';
import { SheetsPage } from './pages/sheets';
import { TreePage } from './pages/tree';
import { CheckboxesPage } from './pages/checkboxes';
import { InputsPage } from './pages/inputs';
import { ListPage } from './pages/list';
import { PicturesPage } from './pages/pictures';
import { SmallPage } from './pages/small';
import { TextPage } from './pages/text';
import { AnalysisViewPage } from './pages/viewAnalysis';
import { AnswersViewPage } from './pages/viewAnswers';
import { DashboardViewPage } from './pages/viewDashboard';
import { DeviceDataViewPage } from './pages/viewDeviceData';
import { OrbitsViewPage } from './pages/viewOrbits';
import { SensorDashboardViewPage } from './pages/viewSensorDashboard';
import { TrendlineViewPage } from './pages/viewTrendline';
import { WaterfallViewPage } from './pages/viewWaterfall';

// A page with a list of its own scrolls by itself.
export type ShowroomPage = { id: string; title: string; Page: ComponentType; ownsScroll?: boolean };

/**
 * Entries hold the component itself, not a rendered element, so a page's state starts when its
 * Page is rendered. The imports are static, though: loading this list also runs the top-level code
 * of the page modules, such as the sample data they build. A new page needs an import and an entry
 * with an id not yet used, as the ids here are all different. Leave ownsScroll out for a page that
 * returns plain stacked samples, as buttons, cards and choices do; set it for one that brings a
 * list or fills the height, as checkboxes, charts and chat do.
 */
export const pages: ShowroomPage[] = [
  { id: 'text', title: 'Text and colours', Page: TextPage },
  { id: 'buttons', title: 'Buttons', Page: ButtonsPage },
  { id: 'inputs', title: 'Text inputs and forms', Page: InputsPage },
  { id: 'checkboxes', title: 'Check boxes', Page: CheckboxesPage, ownsScroll: true },
  { id: 'cards', title: 'Cards and accordions', Page: CardsPage },
  { id: 'list', title: 'Long list', Page: ListPage, ownsScroll: true },
  { id: 'small', title: 'Tooltips, switch, banner, badge', Page: SmallPage },
  { id: 'pictures', title: 'Icons, pictures, progress', Page: PicturesPage },
  { id: 'charts', title: 'Chart buttons, drawer, turning', Page: ChartsPage, ownsScroll: true },
  { id: 'headers', title: 'Headers, logo, battery', Page: HeadersPage },
  { id: 'search', title: 'Search and list states', Page: SearchPage },
  { id: 'sheets', title: 'Bottom sheets', Page: SheetsPage },
  { id: 'tree', title: 'Tree', Page: TreePage, ownsScroll: true },
  { id: 'choices', title: 'Toggles, menu, slider, numbers', Page: ChoicesPage },
  { id: 'dates', title: 'Dates and times', Page: DatesPage },
  { id: 'progress', title: 'Steps and waiting', Page: ProgressPage },
  { id: 'feedback', title: 'Toasts and dialogs', Page: FeedbackPage },
  { id: 'chat', title: 'Chat', Page: ChatPage, ownsScroll: true },
  { id: 'read-only-chat', title: 'Chat, empty and closed', Page: ReadOnlyChatPage, ownsScroll: true },
  { id: 'view-dashboard', title: 'Dashboard widgets', Page: DashboardViewPage, ownsScroll: true },
  { id: 'view-device-data', title: 'Device data', Page: DeviceDataViewPage, ownsScroll: true },
  { id: 'view-sensor-dashboard', title: 'Sensor dashboard', Page: SensorDashboardViewPage, ownsScroll: true },
  { id: 'view-analysis', title: 'Analysis chart', Page: AnalysisViewPage, ownsScroll: true },
  { id: 'view-trendline', title: 'Trend line', Page: TrendlineViewPage, ownsScroll: true },
  { id: 'view-waterfall', title: 'Waterfall', Page: WaterfallViewPage, ownsScroll: true },
  { id: 'view-orbits', title: 'Orbit plots', Page: OrbitsViewPage, ownsScroll: true },
  { id: 'view-answers', title: 'Answers of the assistant', Page: AnswersViewPage, ownsScroll: true },
  { id: 'gallery', title: 'Picture gallery', Page: GalleryPage, ownsScroll: true },
  { id: 'document', title: 'Document viewer', Page: DocumentPage, ownsScroll: true },
];
