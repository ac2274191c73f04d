import type { WebrtcStack } from './webrtc-types';

/** The browser's own, which it has only for pages that came over a safe line. */
export function loadWebrtc(): WebrtcStack | null {
  const { navigator, RTCPeerConnection, RTCSessionDescription } = globalThis;
  const mediaDevices = navigator?.mediaDevices;
  if (!mediaDevices || !RTCPeerConnection) return null;
  return { mediaDevices, RTCPeerConnection, RTCSessionDescription } as unknown as WebrtcStack;
}
