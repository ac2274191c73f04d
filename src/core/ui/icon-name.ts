import type Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';

/** The icons that the members' screens choose from. */
export type IconName = ComponentProps<typeof Ionicons>['name'];
