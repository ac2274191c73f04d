import type { ChatAttachment } from './records';

type AttachmentKind = 'model' | 'image' | 'video' | 'audio' | 'file';

export const attachmentName = ({ name_file, filename }: ChatAttachment): string =>
  String(name_file || filename || 'File');

const MODEL_NAME = /\.(glb|gltf|obj|usdz)(\?|$)/;
const AUDIO_NAME = /\.(m4a|mp3|wav|aac|ogg|oga|caf|weba)(\?|$)/;

/**
 * Detects the kind of an attachment. Some records have only a file name and others only a type, so
 * all fields are checked.
 */
export function attachmentKind(attachment: ChatAttachment): AttachmentKind {
  const names = `${attachment.url ?? ''} ${attachmentName(attachment)}`.toLowerCase();
  const mime = String(attachment.mime_type ?? '').toLowerCase();
  const type = String(attachment.file_type ?? '').toLowerCase();

  if (MODEL_NAME.test(names) || mime.includes('gltf') || mime.includes('model')) return 'model';
  if (type === 'image' || mime.startsWith('image/')) return 'image';
  if (type === 'video' || mime.startsWith('video/')) return 'video';
  if (type === 'audio' || mime.startsWith('audio/') || AUDIO_NAME.test(names)) return 'audio';
  return 'file';
}

const MAX_WIDTH = 240;
const MAX_HEIGHT = 260;

/** The size at which a thread shows a picture, in dp. Small pictures aren't enlarged. */
export function pictureSize({ width, height }: Pick<ChatAttachment, 'width' | 'height'>) {
  const [wide, high] = [Number(width), Number(height)];
  if (!(wide > 0 && high > 0)) return { width: MAX_WIDTH, height: 180 };
  const scale = Math.min(1, MAX_WIDTH / wide, MAX_HEIGHT / high);
  return { width: Math.round(wide * scale), height: Math.round(high * scale) };
}

/** The params of the full-screen preview; null for an attachment without a URL. */
export function previewParams(attachment: ChatAttachment) {
  const { url, mime_type } = attachment;
  if (!url) return null;
  const kind = attachmentKind(attachment);
  return { url, name: attachmentName(attachment), mime: mime_type ?? '', kind };
}
