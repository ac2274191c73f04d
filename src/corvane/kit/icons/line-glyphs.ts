/*
 * Holds a fixed table from icon names to Lucide components, and a lookup that turns a plain string
 * into one of them. Several names may lead to the same component: `cash`, `banknote` and `sales`
 * all give `Banknote`, so swapping an import changes the picture behind each name that shares it.
 * `satisfies` checks that every value is a `LucideIcon` but keeps the exact keys, so a type can
 * still be derived from them. `lineGlyph` only reads the table, tries the exact name before the
 * shortened one, and gives undefined if neither is a key, so its callers have to handle a name
 * without an icon.
 */
import type { LucideIcon } from 'lucide-react-native';
import Archive from 'lucide-react-native/icons/archive';
import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import Banknote from 'lucide-react-native/icons/banknote';
import Bell from 'lucide-react-native/icons/bell';
import BellOff from 'lucide-react-native/icons/bell-off';
import BookOpen from 'lucide-react-native/icons/book-open';
import Building2 from 'lucide-react-native/icons/building-2';
import Calendar from 'lucide-react-native/icons/calendar';
import Check from 'lucide-react-native/icons/check';
import CheckCheck from 'lucide-react-native/icons/check-check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Circle from 'lucide-react-native/icons/circle';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleArrowDown from 'lucide-react-native/icons/circle-arrow-down';
import CircleArrowUp from 'lucide-react-native/icons/circle-arrow-up';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import CircleUser from 'lucide-react-native/icons/circle-user';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import CloudUpload from 'lucide-react-native/icons/cloud-upload';
import Download from 'lucide-react-native/icons/download';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import ExternalLink from 'lucide-react-native/icons/external-link';
import Eye from 'lucide-react-native/icons/eye';
import FileText from 'lucide-react-native/icons/file-text';
import Folder from 'lucide-react-native/icons/folder';
import FolderOpen from 'lucide-react-native/icons/folder-open';
import GitBranch from 'lucide-react-native/icons/git-branch';
import Globe from 'lucide-react-native/icons/globe';
import Grid3x3 from 'lucide-react-native/icons/grid-3x3';
import GripVertical from 'lucide-react-native/icons/grip-vertical';
import Hammer from 'lucide-react-native/icons/hammer';
import Hand from 'lucide-react-native/icons/hand';
import House from 'lucide-react-native/icons/house';
import ImageGlyph from 'lucide-react-native/icons/image';
import Layers from 'lucide-react-native/icons/layers';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Link from 'lucide-react-native/icons/link';
import List from 'lucide-react-native/icons/list';
import Lock from 'lucide-react-native/icons/lock';
import LogOut from 'lucide-react-native/icons/log-out';
import Magnet from 'lucide-react-native/icons/magnet';
import Mail from 'lucide-react-native/icons/mail';
import MailOpen from 'lucide-react-native/icons/mail-open';
import MapPin from 'lucide-react-native/icons/map-pin';
import Maximize2 from 'lucide-react-native/icons/maximize-2';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Mic from 'lucide-react-native/icons/mic';
import Navigation from 'lucide-react-native/icons/navigation';
import Package from 'lucide-react-native/icons/package';
import Paperclip from 'lucide-react-native/icons/paperclip';
import Pause from 'lucide-react-native/icons/pause';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';
import Play from 'lucide-react-native/icons/play';
import Plus from 'lucide-react-native/icons/plus';
import Receipt from 'lucide-react-native/icons/receipt';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import ScanLine from 'lucide-react-native/icons/scan-line';
import Search from 'lucide-react-native/icons/search';
import Send from 'lucide-react-native/icons/send';
import Settings from 'lucide-react-native/icons/settings';
import Share2 from 'lucide-react-native/icons/share-2';
import Sparkles from 'lucide-react-native/icons/sparkles';
import Square from 'lucide-react-native/icons/square';
import SquareCheckBig from 'lucide-react-native/icons/square-check-big';
import SquarePen from 'lucide-react-native/icons/square-pen';
import Star from 'lucide-react-native/icons/star';
import Store from 'lucide-react-native/icons/store';
import Trash2 from 'lucide-react-native/icons/trash-2';
import TrendingUp from 'lucide-react-native/icons/trending-up';
import Undo2 from 'lucide-react-native/icons/undo-2';
import User from 'lucide-react-native/icons/user';
import UserMinus from 'lucide-react-native/icons/user-minus';
import UserPlus from 'lucide-react-native/icons/user-plus';
import Users from 'lucide-react-native/icons/users';
import Video from 'lucide-react-native/icons/video';
import VideoOff from 'lucide-react-native/icons/video-off';
import Wallet from 'lucide-react-native/icons/wallet';
import Wrench from 'lucide-react-native/icons/wrench';
import X from 'lucide-react-native/icons/x';

/**
 * The line icons of the firm's half, keyed by icon name. They are imported one by one: importing
 * the package's index would put all its icons into the bundle.
 */
export const lineGlyphs = {
  add: Plus,
  'add-circle': CirclePlus,
  'alert-circle': CircleAlert,
  'archive-outline': Archive,
  'arrow-down': ArrowDown,
  'arrow-down-circle': CircleArrowDown,
  'arrow-redo': RotateCcw,
  'arrow-undo': Undo2,
  'arrow-undo-circle': Undo2,
  'arrow-up': ArrowUp,
  'arrow-up-circle': CircleArrowUp,
  attach: Paperclip,
  banknote: Banknote,
  'book-outline': BookOpen,
  business: Building2,
  calendar: Calendar,
  call: Phone,
  cash: Banknote,
  chatbubble: MessageCircle,
  'chatbubble-ellipses': MessageCircle,
  chatbubbles: MessageCircle,
  checkbox: SquareCheckBig,
  checkmark: Check,
  'checkmark-circle': CircleCheck,
  'checkmark-done': CheckCheck,
  'chevron-back': ChevronLeft,
  'chevron-down': ChevronDown,
  'chevron-forward': ChevronRight,
  close: X,
  'close-circle': CircleX,
  'cloud-upload': CloudUpload,
  companies: Building2,
  construct: Wrench,
  contacts: Users,
  'create-outline': SquarePen,
  crm: Users,
  cube: Package,
  document: FileText,
  'document-attach': FileText,
  'document-text': FileText,
  download: Download,
  ellipse: Circle,
  'ellipsis-horizontal': Ellipsis,
  estimates: FileText,
  expand: Maximize2,
  'expand-outline': Maximize2,
  eye: Eye,
  folder: Folder,
  'folder-open': FolderOpen,
  'git-branch': GitBranch,
  globe: Globe,
  grid: LayoutGrid,
  'grid-outline': LayoutGrid,
  'hammer-outline': Hammer,
  'hand-left': Hand,
  home: House,
  image: ImageGlyph,
  'image-outline': ImageGlyph,
  index: House,
  keypad: Grid3x3,
  layers: Layers,
  link: Link,
  list: List,
  'list-outline': List,
  location: MapPin,
  'location-sharp': MapPin,
  lock: Lock,
  'lock-closed': Lock,
  'log-out': LogOut,
  magnet: Magnet,
  mail: Mail,
  'mail-open': MailOpen,
  'mail-unread': Mail,
  messages: MessageCircle,
  mic: Mic,
  navigate: Navigation,
  notifications: Bell,
  'notifications-off': BellOff,
  open: ExternalLink,
  'open-outline': ExternalLink,
  opportunities: TrendingUp,
  orders: Package,
  'paper-plane': Send,
  pause: Pause,
  pencil: Pencil,
  people: Users,
  person: User,
  'person-add': UserPlus,
  'person-circle': CircleUser,
  'person-remove': UserMinus,
  play: Play,
  reader: BookOpen,
  receipt: Receipt,
  refresh: RefreshCw,
  reorder: GripVertical,
  'reorder-three': GripVertical,
  sales: Banknote,
  scan: ScanLine,
  'scan-outline': ScanLine,
  search: Search,
  send: Send,
  settings: Settings,
  share: Share2,
  sparkles: Sparkles,
  star: Star,
  stop: Square,
  storefront: Store,
  'swap-horizontal': ArrowLeftRight,
  sync: RefreshCw,
  time: Clock,
  trash: Trash2,
  'trending-up': TrendingUp,
  videocam: Video,
  'videocam-off': VideoOff,
  wallet: Wallet,
  work: Wrench,
} satisfies Record<string, LucideIcon>;

/** Finds a line icon by its full name, else by its name without "-outline" or "-sharp". */
export function lineGlyph(name: string): LucideIcon | undefined {
  // The same object is viewed here through a wider type. `lineGlyphs` itself has only its literal
  // keys, so TypeScript would refuse to index it with an arbitrary string. The `| undefined` in
  // the value type makes a missing key visible to the compiler, which keeps the `??` below and the
  // return type honest. Nothing is copied: this is a second reference to the one table, so a
  // lookup costs no more than reading a property.
  const table: Record<string, LucideIcon | undefined> = lineGlyphs;
  // The exact name has to come first, because some keys carry the suffix themselves:
  // `archive-outline` is found at once, while `archive` isn't a key. A name such as `time-outline`
  // misses, is cut to `time` and gives `Clock`. The `$` limits the cut to one suffix at the very
  // end. A name without a suffix comes out of `replace` unchanged, so the second read repeats the
  // miss and yields undefined. The suffix is only removed, never added: `hammer` finds nothing
  // although `hammer-outline` is a key. When adding an icon, use the plain name as the key if its
  // variants should find it too.
  return table[name] ?? table[name.replace(/-(outline|sharp)$/, '')];
}
