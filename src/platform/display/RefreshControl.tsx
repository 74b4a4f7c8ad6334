import { RefreshControl as NativeRefreshControl } from 'react-native';

export const RefreshControl = NativeRefreshControl;
