import { emptyScreen, emptyStack } from '@/components/screen-state/emptyStack';

export const PowertrainsScreenStackScreen = emptyStack({ title: 'Powertrains', routes: ['PowertrainsScreen'] });

export const CreatePowertrainContainer = emptyScreen('Powertrain');
export const SelectDeviceScreen = emptyScreen('Select Sensor');
export const SelectDatapointScreen = emptyScreen('Select Datapoint');
