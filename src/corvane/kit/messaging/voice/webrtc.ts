import { NativeModules } from 'react-native';

import type { WebrtcStack } from './webrtc-types';

let stack: WebrtcStack | null = null;
let registered = false;

/** The WebRTC stack, loaded on first use. Null in a build without the native module. */
export function loadWebrtc(): WebrtcStack | null {
  if (!NativeModules.WebRTCModule) return null;
  try {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- an `import` would throw without the native module
    stack ??= require('react-native-webrtc') as WebrtcStack;
  } catch {
    return null;
  }
  try {
    if (!registered) stack.registerGlobals?.();
    registered = true;
  } catch {
    // The error can be ignored: dictation works without the WebRTC globals.
  }
  return stack;
}
