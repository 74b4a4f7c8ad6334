export type Permission = {
  /** "unavailable" where the facility does not exist, so that nothing offers to switch it on. */
  status: 'granted' | 'denied' | 'undetermined' | 'unavailable';
  granted: boolean;
  /** False once only the system settings can change the answer. */
  canAskAgain: boolean;
};
