// The types of the actions above, for those who wait for them.
import {
  AttachDeviceActions,
  CreateDeviceActions,
  DeprovisionDeviceActions,
  ProvisionDeviceActions,
  RegisterDeviceSerialActions,
  ReprovisionDeviceActions,
  RequestProvisionActions,
  ValidUnprovisionedDeviceActions,
} from './actions';

/**
 * The strings are read from the creators, so a renamed action can't drift away from those who wait
 * for it. PROGRESS is the request itself, not a report on the way. A type alone doesn't tell whose
 * answer it is; `ask` checks that as well.
 */
export const ValidUnprovisionDeviceActionTypes = {
  CHECK_IS_VALID_UNPROVISION_DEVICE_PROGRESS: ValidUnprovisionedDeviceActions.checkIsValidUnprovisionDevice.type,
  CHECK_IS_VALID_UNPROVISION_DEVICE_SUCCESS: ValidUnprovisionedDeviceActions.handleValidUnprovisionDeviceSuccess.type,
  CHECK_IS_VALID_UNPROVISION_DEVICE_FAILURE: ValidUnprovisionedDeviceActions.handleValidUnprovisionDeviceFailure.type,
} as const;

/**
 * The success carries no data: whoever waits learns only that the registration went through.
 */
export const RegisterDeviceActionType = {
  REGISTER_DEVICE_PROGRESS: RegisterDeviceSerialActions.registerDevice.type,
  REGISTER_DEVICE_SUCCESS: RegisterDeviceSerialActions.handleRegisterDeviceSuccess.type,
  REGISTER_DEVICE_FAILURE: RegisterDeviceSerialActions.handleRegisterDeviceFailure.type,
} as const;

/**
 * The success hands on the service's answer as `unknown`, so it has to be checked before use.
 */
export const DeprovisionDeviceActionType = {
  DEPROVISION_DEVICE_PROGRESS: DeprovisionDeviceActions.deprovisionDevice.type,
  DEPROVISION_DEVICE_SUCCESS: DeprovisionDeviceActions.handleDeprovisionDeviceSuccess.type,
  DEPROVISION_DEVICE_FAILURE: DeprovisionDeviceActions.handleDeprovisionDeviceFailure.type,
} as const;

/**
 * The success may carry the linked device under `response`, the failure a text under `error`.
 */
export const AttachDeviceActionType = {
  ATTACH_DEVICE_PROGRESS: AttachDeviceActions.attachDevice.type,
  ATTACH_DEVICE_SUCCESS: AttachDeviceActions.handleAttachDeviceSuccess.type,
  ATTACH_DEVICE_FAILURE: AttachDeviceActions.handleAttachDeviceFailure.type,
} as const;

/**
 * Carries the same kind of device as attaching, but under types of its own, so replacing a unit is
 * never mistaken for attaching one.
 */
export const ReprovisionDeviceActionType = {
  REPROVISION_DEVICE_PROGRESS: ReprovisionDeviceActions.reprovisionDevice.type,
  REPROVISION_DEVICE_SUCCESS: ReprovisionDeviceActions.handleReprovisionDeviceSuccess.type,
  REPROVISION_DEVICE_FAILURE: ReprovisionDeviceActions.handleReprovisionDeviceFailure.type,
} as const;

/**
 * The fourth type answers no request: it puts the state of the creation back to its start. Wait
 * for SUCCESS or FAILURE only.
 */
export const CreateDeviceActionTypes = {
  CREATE_DEVICE_PROGRESS: CreateDeviceActions.createDevice.type,
  CREATE_DEVICE_SUCCESS: CreateDeviceActions.handleCreateDeviceSuccess.type,
  CREATE_DEVICE_FAILURE: CreateDeviceActions.handleCreateDeviceFailure.type,
  CREATE_DEVICE_RESET_STATE: CreateDeviceActions.handleCreateDeviceResetState.type,
} as const;

/**
 * The success may bring a one-time code, but its payload and the code in it are both optional.
 */
export const RequestProvisionActionTypes = {
  REQUEST_PROVISION_DEVICE_PROGRESS: RequestProvisionActions.requestProvisionDevice.type,
  REQUEST_PROVISION_DEVICE_SUCCESS: RequestProvisionActions.handleRequestProvisionDeviceSuccess.type,
  REQUEST_PROVISION_DEVICE_FAILURE: RequestProvisionActions.handleRequestProvisionDeviceFailure.type,
} as const;

/**
 * INPROGRESS belongs to the name of the operation, which marks a device as being provisioned; the
 * last word is the phase of that request.
 */
export const ProvisionDeviceActionTypes = {
  PROVISIONING_INPROGRESS_PROGRESS: ProvisionDeviceActions.provisioningInProgressApiCall.type,
  PROVISIONING_INPROGRESS_SUCCESS: ProvisionDeviceActions.handleProvisioningInProgressSuccess.type,
  PROVISIONING_INPROGRESS_FAILURE: ProvisionDeviceActions.handleProvisioningInProgressFailure.type,
} as const;
