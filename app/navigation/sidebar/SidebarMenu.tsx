// The places that the user may enter, in their order.
import { pictures } from '@/assets/pictures';
import { useIsGenAIFeatureEnabled } from '@/components/hooks/useIsGenAIFeatureEnabled';
import type { StackDetails } from '@/components/hooks/stackDetails';
import { SidebarItem } from '@/components/kit/SidebarItem/SidebarItem';
import { eventAssetsOptionInSidebarPressed, nativeEventEmitter } from '@/core/config/events';
import { ACTIVITY_LOGS, ALARMS, DASHBOARD, DEVICE, ORGANISATION } from '@/core/identity/rightNames';
import { CanAccess } from '@/components/access/CanAccess';
import { SidebarDashboardList } from '@/features/dashboard/views';
import { AlarmsGroup } from './AlarmsGroup';
import { goTo } from './goTo';
import { OrgSettingsGroup } from './OrgSettingsGroup';
import { SidebarScreenTestIDs as testIDs } from './testIds';

const openAssets = () => {
  goTo('DeviceStack');
  // The device list returns to the top of its tree.
  nativeEventEmitter.emit(eventAssetsOptionInSidebarPressed);
};

const openPowertrains = () => goTo('PowertrainsStack', { screen: 'PowertrainsScreen' });
const openWorkflow = () => goTo('WorkflowStack', { screen: 'WorkflowSelectionScreen' });
const openActivityLogs = () => goTo('ActivityLogsStack');
const openGenAI = () => goTo('GenAIStack');

export const SidebarMenu = ({ current }: { current: StackDetails }) => {
  const isGenAIEnabled = useIsGenAIFeatureEnabled();
  const isActive = (stack: string) => current.name === stack;
  return (
    <>
      <CanAccess action={DEVICE.VIEW_LIST}>
        <SidebarItem
          menuTitle="Assets"
          menuIconSource={pictures.device}
          onPress={openAssets}
          isActive={isActive('DeviceStack')}
          testID={testIDs.DEVICE_ITEM}
        />
        <SidebarItem
          menuTitle="Powertrains"
          menuIconSource={pictures.device}
          onPress={openPowertrains}
          isActive={isActive('PowertrainsStack')}
          testID={testIDs.POWERTRAINS_ITEM}
        />
      </CanAccess>
      <CanAccess action={DASHBOARD.VIEW}>
        <SidebarDashboardList testID={testIDs.DASHBOARD_LIST} />
      </CanAccess>
      <CanAccess action={ALARMS.VIEW}>
        <AlarmsGroup current={current} />
      </CanAccess>
      <SidebarItem
        menuTitle="Workflow"
        menuIconSource={pictures.workflow}
        onPress={openWorkflow}
        isActive={isActive('WorkflowStack')}
        testID={testIDs.WORKFLOW_ITEM}
      />
      <CanAccess action={ORGANISATION.UPDATE}>
        <OrgSettingsGroup current={current} />
      </CanAccess>
      <CanAccess action={ACTIVITY_LOGS.VIEW}>
        <SidebarItem
          menuTitle="Activity Logs"
          menuIconSource={pictures.deviceLogs}
          onPress={openActivityLogs}
          isActive={isActive('ActivityLogsStack')}
          testID={testIDs.ACTIVITY_LOGS_ITEM}
        />
      </CanAccess>
      {isGenAIEnabled ? (
        <SidebarItem
          menuTitle="GenAI Bot"
          menuIconSource={pictures.chat}
          iconHeight={25}
          onPress={openGenAI}
          testID={testIDs.GEN_AI_BOT_ITEM}
        />
      ) : null}
    </>
  );
};
