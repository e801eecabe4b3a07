// The form's slice: which edit does what.
import { reducerOf } from '@/core/reducer';
import { PowertrainActions as Actions } from './actions';
import * as components from './components';
import { loadPowertrain } from './load';
import * as main from './mainFields';
import * as mountpoints from './mountpoints';
import { checkForm } from './save';
import * as settings from './settings';
import { PowertrainInitialState } from './state';

const { changeComponent } = components;

/**
 * Handlers pass the form and the payload's parts to plain functions that return the next form. For
 * edits of one component, the imported functions take their arguments first and return a `Change`,
 * which `changeComponent` receives together with the component's index.
 */
export const powertrainController = reducerOf(PowertrainInitialState, on => {
  on(Actions.modifyPowertrainFormValues, (form, { payload }) => main.editMainField(form, payload.key, payload.value));
  on(Actions.updateOverrideCPM, (form, { payload }) => main.overrideSpeed(form, payload.overrideCPM));
  on(Actions.updateIsManual, (form, { payload }) => main.chooseManualSpeed(form, payload.isManual));
  on(Actions.updateDefaultCPM, (form, { payload }) => main.typeSpeed(form, payload.defaultCPM));
  on(Actions.updateCPMDeviceId, (form, { payload }) => main.chooseSpeedDevice(form, payload.cpmDeviceId));
  on(Actions.updateCPMGlobalDPID, (form, { payload }) => main.chooseSpeedDatapoint(form, payload.cpmGlobalDPID));
  // `checkForm` takes only the form, so the payload isn't read. One dispatch writes the errors,
  // marks the form and its components as pressed and flips `savePressToggle`.
  on(Actions.updateIsSavePressed, checkForm);

  on(Actions.setCurrentPowertrain, (form, { payload }) =>
    loadPowertrain(form, payload.currentPowertrain, payload.mode),
  );
  // Hands back the shared initial object itself, so the mode returns to "add", one empty component
  // remains and `isError` is null again. Reducers must not mutate it.
  on(Actions.resetCurrentPowertrain, () => PowertrainInitialState);

  on(Actions.addAssetToComponent, components.addComponent);
  on(Actions.updateIsExpanded, (form, { payload }) =>
    components.expandComponent(form, payload.componentIndex, payload.isExpanded),
  );
  on(Actions.updateComponentName, (form, { payload }) =>
    changeComponent(form, payload.componentIndex, components.nameComponent(payload.name)),
  );
  on(Actions.updateComponentSerialNumber, (form, { payload }) =>
    changeComponent(form, payload.componentIndex, components.numberComponent(payload.serialNumber)),
  );
  on(Actions.modifyComponentFormValues, (form, { payload }) =>
    changeComponent(form, payload.componentIndex, components.chooseFromCatalogue(payload.key, payload.value)),
  );
  // Sets the flag alone and checks no field. The errors of a component's required fields are
  // worked out in `checkForm`, which sets the same flag.
  on(Actions.componentFormIsSavePressed, (form, { payload: { componentIndex, isSavePressed } }) =>
    changeComponent(form, componentIndex, component => ({ ...component, isSavePressed })),
  );

  // The mode lives on the form and not on the component, so it is passed in here. It decides
  // whether the mount points are matched with the saved ones.
  on(Actions.addAllMountpoints, (form, { payload }) =>
    changeComponent(form, payload.componentIndex, mountpoints.setMountpoints(form.mode, payload.mountpoints)),
  );
  // No choice is passed, so each dispatch flips the tick. This path takes no mode and checks only
  // that at least one place stays ticked, not the associations.
  on(Actions.toggleMountpointWhileCreatingPT, (form, { payload }) =>
    changeComponent(form, payload.componentIndex, mountpoints.selectMountpoint(payload.mountpointName)),
  );
  // Passes the wanted state, so repeating the same action leaves the same tick, unlike the toggle
  // above.
  on(Actions.updateMountpointWhileCreatingPT, (form, { payload: { componentIndex, mountpoint } }) =>
    changeComponent(form, componentIndex, mountpoints.selectMountpoint(mountpoint.name, mountpoint.isSelected)),
  );
  // Goes through the mapped variant, which compares the result with the current mount points again
  // after each tick.
  on(Actions.toggleEditMountpoint, (form, { payload: { componentIndex, currentMountpointName } }) =>
    changeComponent(form, componentIndex, mountpoints.selectMappedMountpoint(form.mode, currentMountpointName)),
  );
  // Only the name and the tick are taken from the payload's mount point; an association in it
  // would not reach the form.
  on(Actions.updateEditMountpoint, (form, { payload: { componentIndex, currentMountpoint } }) => {
    const { name, isSelected } = currentMountpoint;
    return changeComponent(form, componentIndex, mountpoints.selectMappedMountpoint(form.mode, name, isSelected));
  });
  // Dispatching the same pair a second time removes the link, so this action must not be repeated
  // just to be sure.
  on(Actions.associateName, (form, { payload: { componentIndex, mountpointName, associateName } }) =>
    changeComponent(form, componentIndex, mountpoints.associateMountpoint(form.mode, mountpointName, associateName)),
  );
  // A new object without `error` also clears the message that belonged to the removed places. The
  // component's `isError` is left as it was.
  on(Actions.removeAllMountpoints, (form, { payload }) =>
    changeComponent(form, payload.componentIndex, component => ({ ...component, mountpoints: { value: [] } })),
  );
  // With an empty list no old place can be orphaned or have an unticked heir. A later check can
  // then report only repeated associations.
  on(Actions.removeCurrentMountpoints, (form, { payload }) =>
    changeComponent(form, payload.componentIndex, component => ({ ...component, currentMountpoints: [] })),
  );

  on(Actions.updateLoggingTimeBattery, (form, { payload }) =>
    settings.toggleLoggingHour(form, payload.loggingIntervalBattery),
  );
  // `keyType` is the name of the setting, so one action serves several of them. The name and value
  // pair is replaced as a whole.
  on(Actions.updateSamplingIntervalFirmwareGRange, (form, { payload: { keyType, name, value } }) =>
    settings.editSettings(form, { [keyType]: { name, value } }),
  );
  on(Actions.updateOperatingHoursAndCUI, (form, { payload: { keyType, key, value } }) =>
    settings.editSchedule(form, keyType, key, value),
  );
  // A new import replaces the earlier rows and their filename together; nothing is merged.
  on(Actions.addNarrowbands, (form, { payload: { narrowbands, filename } }) => ({
    ...form,
    narrowbands: { value: narrowbands, filename },
  }));
  on(Actions.removeNarrowband, (form, { payload }) => settings.removeNarrowband(form, payload.index));
});
