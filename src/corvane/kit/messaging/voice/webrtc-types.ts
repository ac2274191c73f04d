/** The parts of the WebRTC API that dictation uses, in a browser and on the phone. */
export type WebrtcStack = {
  mediaDevices: { getUserMedia: (wanted: { audio: true }) => Promise<Microphone> };
  RTCPeerConnection: new () => PeerConnection;
  RTCSessionDescription: new (description: Description) => Description;
  /** Phone only: defines the global WebRTC objects that a browser has. */
  registerGlobals?: () => void;
};

export type Microphone = {
  getTracks: () => Track[];
  /** Phone only: releases the microphone, which stays in use after its tracks are stopped. */
  release?: () => void;
};

export type PeerConnection = {
  localDescription: { sdp: string } | null;
  connectionState: string;
  onconnectionstatechange: (() => void) | null;
  addTrack: (track: Track, stream: Microphone) => unknown;
  createDataChannel: (label: string) => DataChannel;
  createOffer: () => Promise<Offer>;
  setLocalDescription: (offer: Offer) => Promise<void>;
  setRemoteDescription: (answer: Description) => Promise<void>;
  close: () => void;
};

export type DataChannel = {
  onopen: (() => void) | null;
  onmessage: ((message: { data: unknown }) => void) | null;
  close: () => void;
};

type Track = { stop: () => void };
type Offer = { type: 'offer'; sdp?: string };
type Description = { type: 'answer'; sdp: string };
