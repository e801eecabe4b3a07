import { put } from 'typed-redux-saga';
import type { StoreAction } from '@/core/reducer';
import { selectState } from '@/core/store';
import { selectSelectedOrg } from '@/features/organisation/public';

/** Reads a list again after a change, unless a link has taken the user to another organisation meanwhile: its list stays. */
export function* readAgain(request: (slug: string) => StoreAction, slug: string) {
  const current = yield* selectState(selectSelectedOrg);
  if (!current || current.slug === slug) yield* put(request(slug));
}
