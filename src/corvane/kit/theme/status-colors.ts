const FALLBACK = '#9CA3AF';

/**
 * The colour of each known status. A key is the status text in lower case, without spaces and other
 * characters.
 */
const STATUS_COLORS = new Map(
  Object.entries({
    waitingdeposit: '#FFA726',
    designinprogress: '#AB47BC',
    materialsordered: '#FF7043',
    materialsreceived: '#9CCC65',
    manufacturinginprogress: '#42A5F5',
    manufacturingcompleted: '#26A69A',
    readyfordelivery: '#26C6DA',
    completed: '#66BB6A',
    ordercancelled: '#EF5350',
    ordercanceled: '#EF5350',
    orderingmaterial: '#FF7043',
    materialordered: '#FFCA28',
    materialarrived: '#9CCC65',
    ordercompleted: '#66BB6A',
    sent: '#3B82F6',
    estimatesent: '#3B82F6',
    approved: '#22C55E',
    estimateapproved: '#22C55E',
    probate: '#A78BFA',
    active: '#60A5FA',
    new: '#60A5FA',
    paid: '#34C38F',
    partiallypaid: '#5B9E91',
    pastdue: '#FCA5A5',
    draft: '#94A3B8',
    void: '#A8A29E',
    cancelled: '#F87171',
    canceled: '#F87171',
    onhold: '#94A3B8',
    prospecting: '#818CF8',
    won: '#22C55E',
    lost: '#EF5350',
    pending: '#94A3B8',
    inprogress: '#F59E0B',
    todo: '#94A3B8',
  }),
);

type Rgb = [red: number, green: number, blue: number];

/** The server's colours are typed by users, so parsing is lenient: the leading hex digits count. */
function readHex(hex: string): Rgb | null {
  const bare = hex.replace('#', '');
  const six = bare.length === 3 ? bare.replace(/./gs, '$&$&') : bare;
  const digits = six.length === 6 && /^[0-9a-f]+/i.exec(six);
  if (!digits) return null;
  const value = parseInt(digits[0], 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

export function hexToRgba(hex: string, alpha: number): string {
  const rgb = readHex(hex);
  return rgb ? `rgba(${rgb.join(', ')}, ${alpha})` : `rgba(156,163,175,${alpha})`;
}

/** Mixes a colour with white: 0 leaves it as it is, 1 gives white. */
export function lighten(hex: string, fraction: number): string {
  const rgb = readHex(hex);
  if (!rgb) return hex;
  const channels = rgb.map((c) => Math.round(c + (255 - c) * fraction));
  return `#${channels.map((c) => c.toString(16).padStart(2, '0')).join('')}`;
}

type StatusStyle = { fg: string; bg: string; border: string };

/**
 * The colours of a status badge or chip. A valid `customColor` takes precedence over the status's
 * usual colour.
 */
export function statusStyle(status?: string | null, customColor?: string | null): StatusStyle {
  const custom = customColor?.trim() ?? '';
  const key = (status ?? '').toLowerCase().replace(/[^a-z]/g, '');
  const color = /^#?([0-9a-f]{3}|[0-9a-f]{6})$/i.test(custom)
    ? custom
    : (STATUS_COLORS.get(key) ?? FALLBACK);
  const fg = color.startsWith('#') ? color : `#${color}`;
  return { fg, bg: hexToRgba(fg, 0.18), border: hexToRgba(fg, 0.4) };
}
