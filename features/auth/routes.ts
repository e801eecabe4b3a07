export type AuthRoutes = {
  Login: object | undefined;
  VerificationEmailLink: object | undefined;
  ResetPasswordContainer: object | undefined;
};
