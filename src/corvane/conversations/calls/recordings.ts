/*
 * Finds something playable for a call's recording and requests its transcript. A streaming URL is
 * tried first, then the cached file, and last a download that fills the cache. A failed stream
 * lookup or cache read just leads to the next step, but a failed download throws, which the player
 * shows as Retry.
 */
import type { Fields } from '@/core/api/answers';
import { recordIn } from '@/core/api/answers';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { path } from '@/core/api/path';
import { API_URL } from '@/core/api/roots';
import { sessionHeaders } from '@/core/api/storage';
import { findFile, saveFile } from '@/core/device/cache-files';
import { getWorkstationId } from '@/core/spaces/active-workstation';

type Id = number | string;

/** The minimum size of a recording, in bytes. A smaller response is an error message, not audio. */
const MIN_RECORDING_BYTES = 2048;

export function callRecordingUrl(callLogId: Id): string {
  const workstation = getWorkstationId();
  const url = `${API_URL}/${path`admin/twilio/call-logs/${callLogId}/recording`}`;
  // `== null` covers undefined too, while an id of 0 would still be sent.
  return workstation == null ? url : `${url}?workstation_id=${workstation}`;
}

/** A playable source: a streaming URL, or else a file that is downloaded once and cached. */
export async function getCallRecordingSource(callLogId: Id): Promise<{ uri: string }> {
  const stream = await streamOf(callLogId);
  if (stream) return { uri: stream };

  const name = `call_recording_${callLogId}.mp3`;
  // A cache that can't be read counts as empty.
  const kept = await findFile(name).catch(() => null);
  if (kept && kept.size > MIN_RECORDING_BYTES) return { uri: kept.uri };

  const answer = await fetch(callRecordingUrl(callLogId), { headers: await sessionHeaders() });
  const recording = new Uint8Array(await answer.arrayBuffer());
  // The size is checked as well as the status, so a short error body sent with status 200 is never
  // cached as audio.
  if (answer.status !== 200 || recording.length < MIN_RECORDING_BYTES) {
    throw new Error(`recording download failed (status ${answer.status})`);
  }
  return { uri: await saveFile(name, recording) };
}

async function streamOf(callLogId: Id): Promise<string | null> {
  try {
    const answer = await api.get(path`admin/twilio/call-logs/${callLogId}/recording-url`);
    const { direct, url } = recordIn<Fields>(answer.data);
    // `direct` must be exactly true; a URL without it is ignored and the file is downloaded.
    return direct === true && url ? String(url) : null;
  } catch {
    return null;
  }
}

export async function transcribeCall(
  callLogId: Id,
): Promise<{ status?: string; transcription?: string | null }> {
  const address = path`admin/twilio/call-logs/${callLogId}/transcribe`;
  return recordIn((await api.post(address, {}, CHANGES_NOTHING)).data);
}
