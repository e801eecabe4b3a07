// Finds out whether the image store has a picture of the machine, and where on it the sensors sit.
import { useEffect, useMemo, useState } from 'react';
import { twoDImage } from '@/core/config/constants';
import { useSlugContext } from '@/core/contexts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAppSelector } from '@/core/store';
import { getSubOrgSlugFromUUID } from '@/core/utils/orgs';
import { getEnvName } from '@/core/utils/urls';
import { selectSubOrgList } from '@/features/organisation/public';
import { type PictureState, readMarkerFile, readPicture } from './imageStore';
import type { MarkerPlace } from './markers';
import { type MachineOwner, useMachineAlarms } from './useMachineAlarms';

interface PicturePlace extends MachineOwner {
  folder: string;
}

/**
 * Where the store keeps the machine's picture. It is undefined until the list that names the machine's owner has
 * loaded or failed, and never changes once the owner is known.
 */
const usePlace = (path: string, suborgUUID?: string): PicturePlace | undefined => {
  const { slug } = useSlugContext();
  const { status, subOrgList } = useAppSelector(selectSubOrgList);
  const [place, setPlace] = useState<PicturePlace>();
  const areOwnersKnown = subOrgList.length > 0 || status === 'SUCCESS' || status === 'ERROR';
  const owner = useMemo(
    () => (slug && areOwnersKnown ? (getSubOrgSlugFromUUID(suborgUUID ?? '', subOrgList, slug) ?? '') : undefined),
    [slug, areOwnersKnown, suborgUUID, subOrgList],
  );
  if (slug && owner !== undefined && (!place || (!place.owner && owner))) {
    setPlace({ slug, owner, folder: `${twoDImage}${getEnvName()}/${owner}/${path}` });
  }
  return place;
};

const notRead: PictureState = { imageStatus: 'loading', width: 0, ratio: 0 };

export const useAssetPicture = (path: string, suborgUUID?: string) => {
  const place = usePlace(path, suborgUUID);
  const [picture, setPicture] = useState(notRead);
  const [tries, setTries] = useState(0);
  const [markers, setMarkers] = useState<MarkerPlace[]>();
  const { areAlarmsKnown, alarms } = useMachineAlarms(path, place);

  useEffect(() => {
    if (!place) return;
    let isShown = true;
    void readPicture(place.folder).then(found => isShown && setPicture(found));
    return () => {
      isShown = false;
    };
  }, [place, tries]);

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
  return { ...picture, readAgain, markers, alarms };
};
