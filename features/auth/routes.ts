export type AuthRoutes = {
  Login: undefined;
  VerificationEmailLink: undefined;
  ResetPasswordContainer: undefined;
};
