/*
 * Tells whether a feature is switched on for the organisation of the current slug. The hook
 * gathers the configuration and the organisation's UUID from the store, and isFeatureOn decides;
 * its answer is kept until the status or the UUID changes.
 */
import { useState } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppSelector } from '@/core/store';
import { selectFeatureConfig } from './account';
import { useGetOrgUUIDBySlug } from './useGetOrgUUIDBySlug';

const knownFeatures = ['genai_chatbot', 'machine_health_dashboard', 'leak_detection_dashboard'];

type Config = ReturnType<typeof selectFeatureConfig>;

export const isFeatureOn = ({ status, featureConfig }: Config, orgUUID: string | undefined, name: string): boolean => {
  // Until the configuration has loaded, and for names outside the list, the answer is off.
  if (!orgUUID || status !== 'SUCCESS' || !knownFeatures.includes(name)) return false;
  const entry = featureConfig?.find(({ suborg_uuid }) => suborg_uuid === orgUUID);
  // The setting is text: only 'true' counts, and a missing entry means off.
  return entry?.features?.find(feature => feature.unique_name === name)?.feature_config === 'true';
};

// Whether the current organisation has the feature. A new list alone changes nothing: only a new status or organisation does.
export const useIsFeatureEnabled = (name: string): boolean => {
  const config = useAppSelector(selectFeatureConfig);
  const orgUUID = useGetOrgUUIDBySlug(useSlugContext().slug);
  const [last, setLast] = useState<{ status?: string; orgUUID?: string; isOn: boolean }>({ isOn: false });

  if (last.status === config.status && last.orgUUID === orgUUID) return last.isOn;
  const isOn = isFeatureOn(config, orgUUID, name);
  setLast({ status: config.status, orgUUID, isOn });
  return isOn;
};
