// Plain screens with their title, for areas that have nothing to show yet.
import { createStackNavigator } from '@react-navigation/stack';
import { StyleSheet } from 'react-native';
import { useFieldFlow } from '@/components/hooks/useFieldFlow';
import { type HeaderNavigation, VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import type { AppRoutes } from '@/core/navigation';

export interface EmptyStackOptions {
  title: string;
  /** The names under which others open this area's screens; the first is shown at the start. */
  routes: readonly (keyof AppRoutes)[];
  /** Opened from the drawer, so that its button shows the menu; else it is field work, and the button leads back. */
  isMenu?: boolean;
}

export const NothingYet = () => (
  <VTView style={styles.page}>
    <VTText color={Colors.disabledText}>Nothing here yet</VTText>
  </VTView>
);

export const emptyScreen = (title: string, isMenu = false) =>
  function EmptyScreen({ navigation }: { navigation: HeaderNavigation }) {
    // Some areas are opened above the drawer too, and must not become a dead end there.
    const hasMenu = isMenu && 'toggleDrawer' in navigation;
    return (
      <VTSafeAreaView>
        <VTHeader isMenu={hasMenu} navigation={navigation} navTitle={title} />
        <NothingYet />
      </VTSafeAreaView>
    );
  };

const FieldFlow = () => {
  useFieldFlow();
  return null;
};

export const emptyStack = ({ title, routes, isMenu = true }: EmptyStackOptions) => {
  const Stack = createStackNavigator<AppRoutes>();
  const Screen = emptyScreen(title, isMenu);
  return () => (
    <>
      {isMenu ? null : <FieldFlow />}
      <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: styles.card }}>
        {routes.map(name => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </>
  );
};

const styles = StyleSheet.create({
  card: { flex: 1 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
