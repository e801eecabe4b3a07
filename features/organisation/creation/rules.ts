// What a form for a new sub-organisation checks.
import { flag, recordOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';

const slugPattern = /^[a-zA-Z0-9_]+$/;

const isTaken = async (shortName: string) => {
  const { status } = recordOf<{ status?: boolean }>(await httpGet(`orgs/${shortName}/exists`), { status: flag });
  return status === true;
};

export const createsuborgrules = {
  subOrgName: {
    required: 'Sub organization name is required',
    minLength: { value: 3, message: 'Minimum 3 characters are required' },
    maxLength: { value: 64, message: 'Maximum 64 characters are allowed' },
  },
  subOrgSlug: {
    required: 'Short name is required',
    minLength: { value: 6, message: 'Minimum 6 characters are required' },
    maxLength: { value: 20, message: 'Maximum 20 characters are allowed' },
    pattern: { value: slugPattern, message: 'Only alphanumeric characters and underscore are allowed' },
    /** The name becomes part of an address, so one that breaks the pattern is never sent. */
    validate: async (shortName: string): Promise<string | undefined> =>
      slugPattern.test(shortName) && (await isTaken(shortName)) ? 'Short name is already used' : undefined,
  },
};
