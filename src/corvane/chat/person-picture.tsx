import { Avatar } from '@/corvane/ui/avatar';

type Props = { name: string; imageUrl?: string | null; size: number };

/** Somebody whose whole name is one text. */
export function PersonPicture({ name, imageUrl, size }: Props) {
  const [first, second] = name.trim().split(/\s+/);
  return <Avatar name={first} lastname={second} imageUrl={imageUrl} size={size} />;
}
