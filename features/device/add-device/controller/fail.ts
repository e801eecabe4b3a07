import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { ProvisionMasterControllerActions } from './actions';

/** Ends the run: its failure starts the report, which cancels whatever the controller still does. */
export function* fail(title: string, message: string): SagaGenerator<never> {
  // The log goes to support with the report.
  console.warn(`The set-up stops: ${title} | ${message}`);
  yield* put(ProvisionMasterControllerActions.provisionMasterControllerFailure(title, message));
  return yield* call(() => new Promise<never>(() => undefined));
}

const words: Partial<Record<ProvisionLinkType, string>> = {
  [ProvisionLinkType.ATTACH_DEVICE]: 'Attach',
  [ProvisionLinkType.REPLACE_DEVICE]: 'Replace',
  [ProvisionLinkType.WIFI_REPROVISION]: 'WiFi reprovision',
};

export const defaultFailureTitle = (linkType: ProvisionLinkType): string =>
  `${words[linkType] ?? 'Provision'} sensor failed`;
