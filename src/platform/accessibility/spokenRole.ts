import { Platform, type Role } from 'react-native';

/** The role under which a control is announced. iOS has no word for a tab, and would not say that it can be pressed. */
export const spokenRole = (role: Role | undefined): Role | undefined =>
  Platform.OS === 'ios' && role === 'tab' ? 'button' : role;
