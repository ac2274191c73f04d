/*
 * Holds what a scan's card needs: whether it is expanded, its photos, files and plan, and the way
 * to attach another file. `readDetail` turns the server's answer into lists and values that can be
 * shown without further checks. `addFile` picks a document and hands the upload to `useJobs`,
 * under a key made of the scan's id.
 */
import { useState } from 'react';

import { recordsOf } from '@/core/api/answers';
import { showAlert } from '@/core/device/dialogs';
import { pickDocuments } from '@/core/device/documents';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { part } from '@/corvane/records/files/pick-files';

import type { DesignerFile, Scan, ScanFloorPlan } from './scan';
import { attachScanFile, fetchScanDetail } from './scans-api';

export type ShownDetail = {
  photos: string[];
  files: DesignerFile[];
  plan: ScanFloorPlan | null;
  modelUrl?: string | null;
};

/** Empty details, shown if a scan's own fail to load: the scan is usable without them. */
const NONE: ShownDetail = { photos: [], files: [], plan: null };

/** A scan's details, fetched only while its card is expanded. */
export function useScanDetail(scan: Scan, title: string) {
  const [open, setOpen] = useState(false);
  const query = useFetched(['scan', scan.id], () => readDetail(scan.id), '', open);
  // Null means still loading. Data that is already there wins over an error; the empty details
  // stand in only when there is an error and no data.
  const detail = query.data ?? (query.error === null ? null : NONE);
  const { busy: uploading, run } = useJobs(`files of scan ${scan.id}`, title);

  const addFile = async () => {
    const whyNot = 'The file could not be attached. Please try again.';
    // A failed picker reports itself and yields an empty list, so it ends at the same return as a
    // choice of nothing.
    const [picked] = await pickDocuments().catch(() => {
      showAlert('Upload failed', whyNot);
      return [];
    });
    if (!picked) return;
    const file = part(picked, 'file', 'application/octet-stream');
    // Files with ids 4 and 9 give 9. The 0 keeps an empty list from giving -Infinity.
    const newest = Math.max(0, ...(detail?.files ?? []).map(({ id }) => id));
    const send = () => attachScanFile(scan.id, file, newest);
    await run(`add ${file.name}`, send, 'Upload failed', { whyNot });
  };
  return { open, toggle: () => setOpen(!open), detail, addFile, uploading };
}

/**
 * Photos without a URL are dropped, because `flatMap` flattens the empty array put in their place.
 * A missing plan becomes null.
 */
async function readDetail(scanId: number): Promise<ShownDetail> {
  const { photos, designer_files, floor_plan, model_url } = await fetchScanDetail(scanId);
  return {
    photos: recordsOf<{ url?: string }>(photos).flatMap(({ url }) => url || []),
    files: recordsOf(designer_files),
    plan: floor_plan ?? null,
    modelUrl: model_url,
  };
}
