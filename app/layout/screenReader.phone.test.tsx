// What a screen reader gets to. For that of an iPhone nothing lies inside what is one element, but it may offer actions.
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { VTAccordion } from '@/components/kit/VTAccordion/VTAccordion';
import { VTBottomSheet } from '@/components/kit/VTBottomSheet/VTBottomSheet';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { AlarmCard } from '@/features/alarms/card/AlarmCard';
import { sampleAlarm } from '@/features/alarms/testing/sampleAlarm';
import { DeviceAndGroupCard } from '@/features/device/asset-status/cards/DeviceAndGroupCard';
import { buildAssetList } from '@/features/device/assets/public';
import { PTSelectorCustomTreeRow } from '@/features/device/powertrain/overview/tree/PTSelectorCustomTreeRow';
import { sampleUser } from '@/features/org-settings/testing/sampleUser';
import { UserCard } from '@/features/org-settings/users/components/UserCard';
import { renderInApp } from '@/test/render';
import { sampleGroup } from '@/test/sampleSite';

const none = () => {};
const isIos = Platform.OS === 'ios';

jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValue(true);

const isElement = ({ type, props }: ReactTestInstance) =>
  (type as string) === 'TextInput' || ((type as string) === 'View' && props.accessible === true);
/** What has none only explains what it surrounds. */
const nameOf = ({ props }: ReactTestInstance): string | undefined => props.accessibilityLabel ?? props.testID;

const reached = (view: ReactTestInstance): unknown[] => {
  const inside = () => view.children.flatMap(child => (typeof child === 'string' ? [] : reached(child)));
  if (!isElement(view)) return inside();
  const actions: { name: string }[] = view.props.accessibilityActions ?? [];
  return [nameOf(view), ...(isIos ? actions.map(({ name }) => name) : inside())];
};

const draw = (element: ReactElement) => renderInApp(<NavigationContainer>{element}</NavigationContainer>);

const alarm = {
  alarm: sampleAlarm(1),
  isSelected: false,
  alarmType: 'ASSET',
  selectedAlarmPhase: 'active_alarms',
} as const;
const mill = { ...sampleGroup(1), id: '1', name: 'Mill' };

interface Place {
  place: string;
  element: ReactElement;
  /** Ends of some names that belong there. */
  holds: string[];
}
const places: Place[] = [
  {
    place: 'an open section',
    element: (
      <VTAccordion
        id="1"
        expandedID="1"
        title="Site"
        RightComponent={<VTIconButton icon="plus" onPress={none} testID="SITE/ADD" />}
        onAccordionPress={none}
        testID="SITE"
      >
        <VTTextInput testID="SITE/NAME" />
      </VTAccordion>
    ),
    holds: ['SITE', 'ADD', 'NAME'],
  },
  {
    place: 'a sheet',
    element: (
      <VTBottomSheet
        sheetRef={{ current: null }}
        snapPoints={{ portrait: ['50%'], landscape: ['50%'] }}
        CustomComponent={<VTTextInput testID="NAME" />}
      />
    ),
    holds: ['DONE', 'NAME'],
  },
  { place: 'an alarm', element: <AlarmCard {...alarm} />, holds: ['ALARM_1', 'MENU'] },
  {
    place: 'an alarm of a powertrain',
    element: <AlarmCard {...alarm} isPTAlarmList />,
    holds: ['ALARM_1', 'Vibration Analysis'],
  },
  {
    place: 'an asset',
    element: (
      <DeviceAndGroupCard
        deviceAndGroup={buildAssetList([sampleGroup(1)], [])[0]!}
        isEditMoveDelete={false}
        isMovePressed={false}
        onGroupPress={none}
        navDeviceDetails={none}
        navProvisioning={none}
        toggleEditMoveDelete={none}
        moveHereCancelClicked={none}
        navigation={{ navigate: none }}
        testID="ASSET"
      />
    ),
    holds: ['ASSET', 'Severity'],
  },
  {
    place: 'an open user',
    element: <UserCard user={sampleUser('1', { isExpanded: true })} isOwnCard={false} onPress={none} testID="USER" />,
    holds: ['USER', 'MENU', 'ROLES'],
  },
  {
    place: 'a powertrain',
    element: (
      <PTSelectorCustomTreeRow
        node={{ ...mill, children: [mill] }}
        level={0}
        isExpanded={false}
        onExpand={none}
        checkedValue={false}
        onCheck={none}
      />
    ),
    holds: ['MILL', 'EXPAND', 'Severity', 'MENU'],
  },
];

it.each(places)('gets to every button and field of $place', async ({ element, holds }) => {
  draw(element);
  await act(async () => {});
  const names = reached(screen.UNSAFE_root);
  const isUsable = (view: ReactTestInstance) => isElement(view) && !view.props.accessibilityState?.disabled;
  const all = screen.UNSAFE_root.findAll(isUsable).flatMap(view => nameOf(view) ?? []);
  expect(names).toEqual(expect.arrayContaining(all));
  for (const end of holds) expect(names).toContainEqual(expect.stringMatching(`${end}$`));
});

it('opens the menu of an alarm', async () => {
  draw(<AlarmCard {...alarm} />);
  const row = screen.getByTestId(/ALARM_1$/);
  const menu = screen.getByTestId(/MENU$/);
  const action = { nativeEvent: { actionName: nameOf(menu) } };
  await act(async () => (isIos ? fireEvent(row, 'accessibilityAction', action) : fireEvent.press(menu)));
  expect(screen.getByText('Alarm Notes')).toBeTruthy();
});
