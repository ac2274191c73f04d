/** Social networks, with the staff member's field that stores the profile. */
export const SOCIAL_SITES = [
  {
    label: 'Facebook',
    icon: 'logo-facebook',
    field: 'facebook_link',
    address: 'https://facebook.com/',
  },
  {
    label: 'Instagram',
    icon: 'logo-instagram',
    field: 'instagram_link',
    address: 'https://instagram.com/',
  },
  { label: 'TikTok', icon: 'logo-tiktok', field: 'tiktok_link', address: 'https://tiktok.com/' },
  {
    label: 'Pinterest',
    icon: 'logo-pinterest',
    field: 'pinterest_link',
    address: 'https://pinterest.com/',
  },
] as const;
