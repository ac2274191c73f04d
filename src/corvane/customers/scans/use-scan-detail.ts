import { useState } from 'react';

import { recordsOf } from '@/core/api/answers';
import { showAlert } from '@/core/device/dialogs';
import { pickDocuments } from '@/core/device/documents';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { part } from '@/corvane/records/files/pick-files';

import type { DesignerFile, Scan, ScanFloorPlan } from './scan';
import { attachScanFile, fetchScanDetail } from './scans-api';

export type ShownDetail = {
  photos: string[];
  files: DesignerFile[];
  plan: ScanFloorPlan | null;
  modelUrl?: string | null;
};

/** What is only read when somebody unfolds a scan, and then once. */
export function useScanDetail(scan: Scan) {
  const [open, setOpen] = useState(false);
  const [detail, setDetail] = useState<ShownDetail | null>(null);
  const reading = useOneAtATime();
  const sending = useOneAtATime();

  const toggle = () => {
    setOpen(!open);
    if (!open && !detail) void reading.run(async () => setDetail(await readDetail(scan.id)));
  };

  const addFile = async () => {
    try {
      const [picked] = await pickDocuments();
      if (!picked) return;
      const file = part(picked, 'file', 'application/octet-stream');
      const newest = Math.max(0, ...(detail?.files ?? []).map(({ id }) => id));
      await sending.run(async () => {
        const added = await attachScanFile(scan.id, file, newest);
        setDetail((now) => now && { ...now, files: [...now.files, added] });
      });
    } catch {
      showAlert('Upload failed', 'The file could not be attached. Please try again.');
    }
  };

  return { open, toggle, detail, addFile, uploading: sending.busy };
}

/** A scan is complete without these: when they can't be read, it is shown as one that has none. */
async function readDetail(scanId: number): Promise<ShownDetail> {
  try {
    const { photos, designer_files, floor_plan, model_url } = await fetchScanDetail(scanId);
    return {
      photos: recordsOf<{ url?: string }>(photos).flatMap(({ url }) => url || []),
      files: recordsOf(designer_files),
      plan: floor_plan ?? null,
      modelUrl: model_url,
    };
  } catch {
    return { photos: [], files: [], plan: null };
  }
}
