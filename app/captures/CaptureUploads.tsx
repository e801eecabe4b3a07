// Sends what the signed-in account has captured on this phone, and says so if another one has left something here.
import { useEffect } from 'react';
import { useAppDispatch } from '@/core/store';
import { OfflineDataUploadHandler } from '@/features/device/field-capture/views';
import { tellOfOthers } from './tellOfOthers';

export const CaptureUploads = () => {
  const dispatch = useAppDispatch();
  useEffect(() => void tellOfOthers(dispatch), [dispatch]);
  return <OfflineDataUploadHandler />;
};
