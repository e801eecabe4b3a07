/** The organisation that a sub-organisation belongs to. */
export interface ParentOrg {
  name: string;
  slug: string;
  country_code?: string;
  org_type?: string;
  org_uuid: string;
}

interface EntryFields {
  name: string;
  slug: string;
  /** The user last switched to this entry, as of the last fetch. */
  last_switched_to?: boolean;
  suborgs?: SubOrgEntry[];
}

export interface OrganizationRecord extends EntryFields {
  /** A sensor in the field reports its organisation by this id. */
  org_uuid: string;
  country_code?: string;
  org_type?: string;
  is_invited?: boolean;
  invite_accepted?: boolean;
  index?: number;
  invalid?: boolean;
  parentOrg?: undefined;
}

export interface SubOrgEntry extends EntryFields {
  parentOrg?: ParentOrg;
  org_uuid?: undefined;
}

/** What can be selected: an entry with `org_uuid` is an organisation, one with `parentOrg` a sub-organisation. */
export type OrgEntry = OrganizationRecord | SubOrgEntry;

/** A sub-organisation as other records name it; "_phantom" stands for the organisation itself. */
export interface SubOrganization {
  uuid: string;
  name: string;
  slug: string;
}
