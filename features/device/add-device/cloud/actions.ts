// Everything that setting up a sensor asks of the device service: each request has one answer.
import { action } from '@/core/sagas/operation';
import type { CreateDeviceRequestData, LinkedDevice, Location, NetworkDetails } from './types';

/**
 * Prefix of each type below. Compare with a creator's `type` rather than a typed-out string, since
 * the prefix is part of it.
 */
const area = 'FEATURES/DEVICE/ADD_DEVICE';

/**
 * TypeScript can't infer one type argument while the other is given, so callers that name the
 * payload must spell out the type string twice. Each payload needs a `slug`, because the
 * organisation is part of every path.
 */
const request = <const T extends string, P extends { slug: string }>(type: T) =>
  action(`${area}/${type}`, (payload: P) => ({ payload }));
/**
 * The text travels under `error`, not `payload`, and reducers must read it there.
 */
const failure = <const T extends string>(type: T) => action(`${area}/${type}`, (error: string) => ({ error }));

/**
 * Both flags may be missing, so undefined has to be told apart from a plain false.
 */
export interface Verification {
  is_registered?: boolean;
  is_provisioned?: boolean;
}

export const ValidUnprovisionedDeviceActions = {
  checkIsValidUnprovisionDevice: request<
    'CHECK_IS_VALID_UNPROVISION_DEVICE_PROGRESS',
    { slug: string; serial_number: string }
  >('CHECK_IS_VALID_UNPROVISION_DEVICE_PROGRESS'),
  handleValidUnprovisionDeviceSuccess: action(
    `${area}/CHECK_IS_VALID_UNPROVISION_DEVICE_SUCCESS`,
    (response?: Verification) => ({ response }),
  ),
  handleValidUnprovisionDeviceFailure: failure('CHECK_IS_VALID_UNPROVISION_DEVICE_FAILURE'),
};

/**
 * Sent as the body of the registration, while the slug goes into the path. The date is in seconds:
 * 1_700_000_000_000 ms from `Date.now()` has to become 1_700_000_000.
 */
interface RegistrationRecord {
  hardware_type: string;
  sku_id: string;
  serial_number: string;
  /** whole seconds since 1970 */
  date_of_production: number;
  factory_test_results: object;
  firmware_details: object;
  flash_data_checksums: object;
  sim_card_details: object;
}

export const RegisterDeviceSerialActions = {
  registerDevice: request<'REGISTER_DEVICE_PROGRESS', { slug: string; reqObj: RegistrationRecord }>(
    'REGISTER_DEVICE_PROGRESS',
  ),
  handleRegisterDeviceSuccess: action(`${area}/REGISTER_DEVICE_SUCCESS`),
  handleRegisterDeviceFailure: failure('REGISTER_DEVICE_FAILURE'),
};

/**
 * Names the device by its serial number alone; no device id is needed.
 */
export const DeprovisionDeviceActions = {
  deprovisionDevice: request<'DEPROVISION_DEVICE_PROGRESS', { slug: string; reqObj: { device_serial: string } }>(
    'DEPROVISION_DEVICE_PROGRESS',
  ),
  handleDeprovisionDeviceSuccess: action(`${area}/DEPROVISION_DEVICE_SUCCESS`, (response?: unknown) => ({ response })),
  handleDeprovisionDeviceFailure: failure('DEPROVISION_DEVICE_FAILURE'),
};

/**
 * `device_id` stands outside `data` because it becomes part of the path; only `data` is sent as
 * the body.
 */
interface AttachRequest {
  slug: string;
  device_id: number;
  data: { device_serial: string; location: Location; ble_mac: string; network_details: NetworkDetails };
}

export const AttachDeviceActions = {
  attachDevice: request<'ATTACH_DEVICE_PROGRESS', AttachRequest>('ATTACH_DEVICE_PROGRESS'),
  handleAttachDeviceSuccess: action(`${area}/ATTACH_DEVICE_SUCCESS`, (response?: LinkedDevice) => ({ response })),
  handleAttachDeviceFailure: failure('ATTACH_DEVICE_FAILURE'),
};

/**
 * Here the device id is part of the body, unlike in `AttachRequest`, and the serial number goes by
 * `serial_number` instead of `device_serial`.
 */
interface ReprovisionRequest {
  slug: string;
  data: {
    device_id: number;
    serial_number: string;
    device_type_id: string;
    location: Location;
    network_details: NetworkDetails;
  };
}

export const ReprovisionDeviceActions = {
  reprovisionDevice: request<'REPROVISION_DEVICE_PROGRESS', ReprovisionRequest>('REPROVISION_DEVICE_PROGRESS'),
  handleReprovisionDeviceSuccess: action(`${area}/REPROVISION_DEVICE_SUCCESS`, (response?: LinkedDevice) => ({
    response,
  })),
  handleReprovisionDeviceFailure: failure('REPROVISION_DEVICE_FAILURE'),
};

/**
 * The new device comes under `payload`, where attaching and replacing use `response`;
 * `CreateDeviceReducer` relies on that name.
 */
export const CreateDeviceActions = {
  createDevice: request<'CREATE_DEVICE_PROGRESS', { slug: string; data: CreateDeviceRequestData }>(
    'CREATE_DEVICE_PROGRESS',
  ),
  handleCreateDeviceSuccess: action(`${area}/CREATE_DEVICE_SUCCESS`, (payload?: LinkedDevice) => ({ payload })),
  handleCreateDeviceFailure: failure('CREATE_DEVICE_FAILURE'),
  handleCreateDeviceResetState: action(`${area}/CREATE_DEVICE_RESET_STATE`),
};

/**
 * The code is optional even in a success, so whoever needs it must handle its absence.
 */
export const RequestProvisionActions = {
  requestProvisionDevice: request<
    'REQUEST_PROVISION_DEVICE_PROGRESS',
    { slug: string; data: { device_id: number; device_serial: string } }
  >('REQUEST_PROVISION_DEVICE_PROGRESS'),
  handleRequestProvisionDeviceSuccess: action(
    `${area}/REQUEST_PROVISION_DEVICE_SUCCESS`,
    (payload?: { otp?: string }) => ({ payload }),
  ),
  handleRequestProvisionDeviceFailure: failure('REQUEST_PROVISION_DEVICE_FAILURE'),
};

/**
 * The success has no content: it only confirms that the service took the mark.
 */
export const ProvisionDeviceActions = {
  provisioningInProgressApiCall: request<
    'PROVISIONING_INPROGRESS_PROGRESS',
    { slug: string; reqObj: { device_id: number } }
  >('PROVISIONING_INPROGRESS_PROGRESS'),
  handleProvisioningInProgressSuccess: action(`${area}/PROVISIONING_INPROGRESS_SUCCESS`),
  handleProvisioningInProgressFailure: failure('PROVISIONING_INPROGRESS_FAILURE'),
};
