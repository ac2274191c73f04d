import type Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';

/** The names of the icons available in the community and the workshop. */
export type IconName = ComponentProps<typeof Ionicons>['name'];
