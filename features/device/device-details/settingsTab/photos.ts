/*
 * Offers the shared NothingYet view as DevicePhotos, typed to take a navigation.
 */
import type { ComponentType } from 'react';
import { NothingYet } from '@/components/screen-state/emptyStack';
import type { AppNavigation } from '@/core/navigation';

export const DevicePhotos: ComponentType<{ navigation: AppNavigation }> = NothingYet;
