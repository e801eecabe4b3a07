// What the screens of other features may use of the organisation's settings.
export { useUsers } from './users/useUsers';
