import { flag, id, list, record, text } from '@/core/api/shape';

/** What may be counted on in a user's record, wherever it comes from. */
export const userShape = {
  id,
  name: text,
  first_name: text,
  last_name: text,
  email: text,
  role_id: text,
  cognito_uuid: text,
  status: record({ invite_accepted: flag }),
  suborgs: list(record({ uuid: text, slug: text, invite_accepted: flag })),
  feature: record({ alerts: record({}), billing: record({}) }),
};
