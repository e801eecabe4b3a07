/** Workflow options: this organisation is on screen. */
export const workingIn = (slug: string) => ({
  state: { features: { organisations: { orgSelector: { selectedOrg: { slug } } } } },
});
