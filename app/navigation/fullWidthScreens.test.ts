import { needsFullWidth } from './fullWidthScreens';

it.each([
  [['FeaturesLayout', 'DeviceStack', 'DeviceList'], false],
  [['FeaturesLayout', 'DeviceStack', 'DeviceDetails'], true],
  [['FeaturesLayout', 'WorkflowStack', 'VAStackScreen', 'AnyChart'], true],
  [['FeaturesLayout', 'WorkflowStack', 'VAStackScreen', 'AnyChart', 'Deeper'], false],
  [['FeaturesLayout', 'WorkflowStack', 'VAStackScreen'], false],
  [[], false],
])('%p takes the whole width: %p', (routeScreens, expected) => expect(needsFullWidth(routeScreens)).toBe(expected));
