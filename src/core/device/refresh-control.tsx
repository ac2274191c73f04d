import type { ComponentType } from 'react';
import { RefreshControl as PlatformControl, type RefreshControlProps } from 'react-native';

/** Pull to refresh: the `refreshControl` of any list or scroll view. */
export const RefreshControl: ComponentType<RefreshControlProps> = PlatformControl;
