// Figures about all machines, which the device service counts by itself.
import { useCallback } from 'react';
import { APIServices, httpGet } from '@/core/http';
import type { HealthTrendRow } from '../chartOptions/plantHealth';
import { useAnswer } from './useAnswer';

const useDeviceServiceQuery = <T>(path: string, query: unknown, slug: string) => {
  const ask = useCallback(
    () => httpGet<T>(`orgs/${slug}/${path}`, null, undefined, APIServices.DEVICE),
    // The stored query isn't sent, but a changed one asks anew.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
    [path, slug, query],
  );
  return useAnswer(slug ? ask : undefined);
};

export const usePlantHealthQuery = (query: unknown, slug: string) =>
  useDeviceServiceQuery<Record<string, number>>('asset_health', query, slug);

export const usePlantHealthTrendQuery = (query: unknown, slug: string) =>
  useDeviceServiceQuery<HealthTrendRow[]>('plant_health_trend', query, slug);

export const useAssetSeverityAgeQuery = (query: unknown, slug: string) =>
  useDeviceServiceQuery<Record<string, unknown>[]>('asset_severity_age', query, slug);
