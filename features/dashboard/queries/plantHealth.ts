// Figures about all machines, which the device service counts by itself.
import { useCallback } from 'react';
import { due, listOf, number, recordOf, text } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { httpGet } from '@/core/api/verbs';
import type { HealthTrendRow } from '../chartOptions/plantHealth';
import { useAnswer } from './useAnswer';

const useDeviceServiceQuery = <T>(path: string, query: unknown, slug: string, take: (answer: unknown) => T) => {
  const ask = useCallback(
    async () => take(await httpGet(`orgs/${slug}/${path}`, null, undefined, APIServices.DEVICE)),
    // The stored query isn't sent, but a changed one asks anew.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
    [path, slug, query, take],
  );
  return useAnswer(slug ? ask : undefined);
};

const counts = (answer: unknown) => recordOf<Record<string, number>>(answer, {});
const trend = (answer: unknown) =>
  listOf<HealthTrendRow>(answer, { day: due(text, ''), alert_level: due(text, ''), count: due(number, 0) });
/** The first row names the table's columns, so an empty one would cost them all. */
const rows = (answer: unknown) =>
  listOf<Record<string, unknown>>(answer, {}).filter(row => Object.keys(row).length > 0);

export const usePlantHealthQuery = (query: unknown, slug: string) =>
  useDeviceServiceQuery('asset_health', query, slug, counts);

export const usePlantHealthTrendQuery = (query: unknown, slug: string) =>
  useDeviceServiceQuery('plant_health_trend', query, slug, trend);

export const useAssetSeverityAgeQuery = (query: unknown, slug: string) =>
  useDeviceServiceQuery('asset_severity_age', query, slug, rows);
