import type { WebrtcStack } from './webrtc-types';

/** The browser's WebRTC stack. Null outside a secure context (HTTPS). */
export function loadWebrtc(): WebrtcStack | null {
  const { navigator, RTCPeerConnection, RTCSessionDescription } = globalThis;
  const mediaDevices = navigator?.mediaDevices;
  if (!mediaDevices || !RTCPeerConnection) return null;
  return { mediaDevices, RTCPeerConnection, RTCSessionDescription } as unknown as WebrtcStack;
}
