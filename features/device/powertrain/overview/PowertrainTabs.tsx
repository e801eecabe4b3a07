// The tabs at the bottom of the powertrains' screen. Each counts as focused only while it is the one in view.
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon, type VTIconProps } from '@/components/kit/VTIcon/VTIcon';
import { VTPane } from '@/components/kit/VTPane/VTPane';
import { VTText } from '@/components/kit/VTText/VTText';
import { useOrientation } from '@/components/hooks/useOrientation';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { isTablet } from '@/components/theme/metrics';
import type { PowertrainTabRoutes } from '../routes';
import { PowertrainsScreenTestIDs } from './testIds';

/**
 * satisfies makes the compiler demand an icon for each tab route, while the wider declared type
 * lets TabButton look one up by a plain string. A new route therefore needs its entry here.
 */
const icons: Record<string, Pick<VTIconProps, 'type' | 'name'>> = {
  Sensor: { type: 'MaterialCommunityIcons', name: 'view-list' },
  Images: { type: 'MaterialCommunityIcons', name: 'image-multiple' },
  Trends: { type: 'MaterialCommunityIcons', name: 'chart-line' },
  Alarms: { type: 'MaterialCommunityIcons', name: 'bell' },
  Anomaly: { type: 'MaterialIcons', name: 'settings-input-composite' },
} satisfies Record<keyof PowertrainTabRoutes, Pick<VTIconProps, 'type' | 'name'>>;

interface TabButtonProps {
  /**
   * The route's name, which is also the visible label, the key into icons and, in capitals, the
   * end of the test ID: Sensor gives SENSOR.
   */
  name: string;
  isCurrent: boolean;
  onPress: () => void;
}

const TabButton = ({ name, isCurrent, onPress }: TabButtonProps) => {
  const color = isCurrent ? Colors.primary : Colors.disabledText;
  return (
    <TouchableOpacity
      onPress={onPress}
      style={styles.tab}
      role="tab"
      aria-label={name}
      aria-selected={isCurrent}
      testID={`${PowertrainsScreenTestIDs.TAB}/${name.toUpperCase()}`}
    >
      <VTIcon {...icons[name]!} size={24} color={color} />
      <VTText fontSize="h5" fontWeight={isCurrent ? 'medium' : 'regular'} color={color}>
        {name}
      </VTText>
    </TouchableOpacity>
  );
};

/**
 * The screens take no options peculiar to this navigator, and it declares no events of its own.
 */
type TabsProps = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  TabNavigationState<ParamListBase>,
  object,
  EventMapBase,
  unknown
>;

const Tabs = ({ children }: TabsProps) => {
  // With backBehavior 'none' the router keeps no way back through earlier tabs, so a back action
  // is left to the navigator around it.
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder(TabRouter, {
    children,
    backBehavior: 'none',
  });
  const current = state.routes[state.index]!;
  // A tab is made when it is first shown, and then kept.
  const [shown, setShown] = useState([current.key]);
  // Setting state during render makes React start this component again before it draws the
  // children, so a new tab appears without an empty frame. The check ends the loop, as the key is
  // then included. Starting from Sensor, a press on Trends leaves Sensor and Trends made, and
  // Images still not.
  if (!shown.includes(current.key)) setShown([...shown, current.key]);
  // Phones are only turned for the chart, which then needs the full height.
  const isBarShown = useOrientation() === 'PORTRAIT' || isTablet;

  // Panes follow state.routes and not shown, so a key left over from a removed tab draws nothing.
  // Tabs out of view stay mounted with isShown false and keep their state, while the bar lists
  // every route, made or not.
  return (
    <NavigationContent>
      {state.routes
        .filter(({ key }) => shown.includes(key))
        .map(({ key }) => (
          <VTPane key={key} isShown={key === current.key}>
            {descriptors[key]?.render()}
          </VTPane>
        ))}
      {isBarShown ? (
        <VTHStack style={styles.bar}>
          {state.routes.map(({ key, name }) => (
            <TabButton
              key={key}
              name={name}
              isCurrent={key === current.key}
              onPress={() => {
                VTHapticFeedback.soft();
                // Navigating changes state.index; the next render derives the current tab from it,
                // so no second record of the selection is kept here.
                navigation.navigate(name);
              }}
            />
          ))}
        </VTHStack>
      ) : null}
    </NavigationContent>
  );
};

/**
 * Calling the result gives a Navigator and Screen pair; PowertrainsScreen does so once, at module
 * level.
 */
export const createPowertrainTabs = createNavigatorFactory(Tabs);

const styles = StyleSheet.create({
  bar: {
    height: 56,
    borderTopWidth: 1,
    borderTopColor: Colors.borderGreySecondary,
    backgroundColor: Colors.background,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
});
