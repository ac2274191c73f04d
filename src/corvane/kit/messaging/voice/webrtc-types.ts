/** What dictation needs of a WebRTC stack, be it the browser's or the phone's. */
export type WebrtcStack = {
  mediaDevices: { getUserMedia: (wanted: { audio: true }) => Promise<Microphone> };
  RTCPeerConnection: new () => PeerConnection;
  RTCSessionDescription: new (description: Description) => Description;
  /** The phone's stack also offers itself to other libraries, as a browser's does. */
  registerGlobals?: () => void;
};

export type Microphone = {
  getTracks: () => Track[];
  /** On the phone a stopped track is only silent: this gives the microphone back. */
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
