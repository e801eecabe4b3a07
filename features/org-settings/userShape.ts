import { flag, id, key, list, record, text, type Shape } from '@/core/api/shape';

/** Null is an answer of its own: it empties a preference that was set before. */
const preference: Shape = value => (value === null ? null : record({})(value));

/** What may be counted on in a user's record, wherever it comes from. */
export const userShape = {
  id: key(id),
  name: text,
  first_name: text,
  last_name: text,
  email: text,
  role_id: text,
  cognito_uuid: text,
  status: record({ invite_accepted: flag }),
  suborgs: list(record({ uuid: text, slug: text, invite_accepted: flag })),
  feature: record({ alerts: preference, billing: preference }),
};
