// Several contents share one place, such as the tabs of a screen: those that were shown once are kept behind the current one.
import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';

const HiddenPane = createContext(false);

export const useIsInHiddenPane = (): boolean => useContext(HiddenPane);

export type VTPaneProps = { isShown: boolean; children?: ReactNode };

export const VTPane = ({ isShown, children }: VTPaneProps) => {
  const isHidden = useIsInHiddenPane() || !isShown;
  return (
    <HiddenPane value={isHidden}>
      <VTView style={isShown ? styles.shown : styles.hidden}>{children}</VTView>
    </HiddenPane>
  );
};

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
