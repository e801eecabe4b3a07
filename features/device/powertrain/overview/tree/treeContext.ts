// What every row of the tree needs of the screen around it; rows themselves are used again for other nodes.
import { createContext, useContext } from 'react';
import type { VTMenuItem } from '@/components/kit/VTMenu/VTMenu';
import type { OpensScreens } from '@/core/navigation';
import { type SensorFacts, sensorFacts } from './sensorFacts';
import type { PowertrainTreeNode } from './treeData';

export interface TreeContextValue {
  navigation: OpensScreens;
  selected?: PowertrainTreeNode;
  choose: (powertrain: PowertrainTreeNode) => void;
  menuOf: (node: PowertrainTreeNode) => VTMenuItem[];
  factsOf: (node: PowertrainTreeNode) => SensorFacts;
}

export const TreeContext = createContext<TreeContextValue>({
  navigation: { navigate: () => {} },
  choose: () => {},
  menuOf: () => [],
  factsOf: node => sensorFacts(node, new Map()),
});

export const useTreeContext = () => useContext(TreeContext);
