// Finds out whether the image store has a picture of the machine, and where on it the sensors sit.
import { useEffect, useState } from 'react';
import { twoDImage } from '@/core/config/constants';
import { useSlugContext } from '@/core/contexts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getSubOrgSlugFromUUID } from '@/core/utils/orgs';
import { getEnvName } from '@/core/utils/urls';
import {
  type AssetDashboard,
  FetchAssetDashboardActions,
  FetchAssetWidgetActions,
} from '@/features/device/asset-status/alarmData/actions';
import { selectSubOrgList } from '@/features/organisation/public';
import { type PictureState, readMarkerFile, readPicture } from './imageStore';
import type { MarkerPlace } from './markers';

interface PicturePlace {
  slug: string;
  /** Slug of the sub-organisation that the machine belongs to. */
  owner: string;
  folder: string;
}

/**
 * Where the store keeps the machine's picture. It is undefined until the list that names the machine's owner has
 * loaded, and never changes after that.
 */
const usePlace = (path: string, suborgUUID?: string): PicturePlace | undefined => {
  const { slug } = useSlugContext();
  const { status, subOrgList } = useAppSelector(selectSubOrgList);
  const [place, setPlace] = useState<PicturePlace>();
  const areOwnersKnown = subOrgList.length > 0 || status === 'SUCCESS' || status === 'ERROR';
  if (!place && slug && areOwnersKnown) {
    const owner = getSubOrgSlugFromUUID(suborgUUID ?? '', subOrgList, slug) ?? '';
    setPlace({ slug, owner, folder: `${twoDImage}${getEnvName()}/${owner}/${path}` });
  }
  return place;
};

const alarmsWidgetOf = (dashboard: AssetDashboard | null) =>
  dashboard?.widgets?.find(({ widget_type }) => widget_type === 'ASSET_ALARMS')?.widget_uuid;

const notRead: PictureState = { imageStatus: 'loading', width: 0, ratio: 0 };

export const useAssetPicture = (path: string, suborgUUID?: string) => {
  const dispatch = useAppDispatch();
  const place = usePlace(path, suborgUUID);
  const [picture, setPicture] = useState(notRead);
  const [tries, setTries] = useState(0);
  const [markers, setMarkers] = useState<MarkerPlace[]>();
  const dashboard = useAppSelector(state => state.features.dashboard.assetDashboard);
  const widget = useAppSelector(state => state.features.dashboard.assetWidget);

  useEffect(() => {
    if (!place) return;
    let isShown = true;
    void readPicture(place.folder).then(found => isShown && setPicture(found));
    return () => {
      isShown = false;
    };
  }, [place, tries]);

  useEffect(() => {
    if (!place) return;
    dispatch(FetchAssetDashboardActions.fetchAssetDashboardData(place.slug, 'asset_dashboard'));
    return () => {
      dispatch(FetchAssetDashboardActions.resetFetchAssetDashboardData());
      dispatch(FetchAssetWidgetActions.resetFetchAssetWidgetData());
    };
  }, [dispatch, place]);

  useEffect(() => {
    if (!place || dashboard.status !== 'SUCCESS') return;
    const uuid = alarmsWidgetOf(dashboard.assetDashboard);
    if (uuid) dispatch(FetchAssetWidgetActions.fetchAssetWidgetData(place.owner, uuid, path));
  }, [dispatch, place, path, dashboard]);

  // Without its alarms the picture still shows where the sensors sit.
  const areAlarmsKnown =
    widget.status === 'SUCCESS' ||
    widget.status === 'ERROR' ||
    dashboard.status === 'ERROR' ||
    (dashboard.status === 'SUCCESS' && !alarmsWidgetOf(dashboard.assetDashboard));
  const canRead = areAlarmsKnown && picture.imageStatus === 'exist';
  useEffect(() => {
    if (!place || !canRead) return;
    let isShown = true;
    readMarkerFile(place.folder).then(
      read => isShown && setMarkers(read),
      error => {
        VTBugsnag.notify('Error in apply image data : ', error);
        // Without markers the picture is still useful.
        if (isShown) setMarkers([]);
      },
    );
    return () => {
      isShown = false;
    };
  }, [place, canRead]);

  const readAgain = () => {
    setPicture(notRead);
    setTries(tries + 1);
  };
  return { ...picture, readAgain, markers, alarms: widget.widgetData?.data };
};
