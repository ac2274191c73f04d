import { fieldsOf, recordIn } from '@/core/api/answers';
import { deleteRecord } from '@/core/api/carry-out';
import { api, UPLOAD } from '@/core/api/client';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';
import type { FilePart } from '@/core/device/files';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';

import type { DesignerFile, Scan, ScanDetail } from './scan';

/** The newest scans of a company. Fails with status 403 if the user's role may not read scans. */
export async function fetchCompanyScans(companyId: number): Promise<Scan[]> {
  const params = { scannable_type: 'company', scannable_id: companyId, per_page: 50 };
  return listOf((await api.get('admin/scanner/scans', { params })).data);
}

export async function fetchScanDetail(scanId: number): Promise<ScanDetail> {
  const { data: body } = await api.get(path`admin/scanner/scans/${scanId}`);
  const scan = recordIn<ScanDetail>(body);
  // Prefer these two fields from the top level of the response, where they are newer than in the
  // scan.
  const { designer_files, floor_plan } = fieldsOf(body) as ScanDetail;
  return {
    ...scan,
    designer_files: designer_files ?? scan.designer_files,
    floor_plan: floor_plan ?? scan.floor_plan,
  };
}

export async function updateScan(scanId: number, changes: Partial<Scan>): Promise<Scan> {
  return recordIn((await api.patch(path`admin/scanner/scans/${scanId}`, changes)).data);
}

export const deleteScan = (scanId: number) => deleteRecord(path`admin/scanner/scans/${scanId}`);

/**
 * Adds a file for the designers to a scan. `newest` is the highest id of the scan's loaded files,
 * to recognise the new one after a lost response.
 */
export function attachScanFile(
  scanId: number,
  file: FilePart,
  newest?: number,
): Promise<DesignerFile> {
  return createOnce<DesignerFile>({
    kind: `file of scan ${scanId}`,
    sent: { name: file.name },
    make: async () => {
      const form = new FormData();
      const post = inThisSpace(() =>
        api.post(path`admin/scanner/scans/${scanId}/files`, form, UPLOAD),
      );
      await appendFile(form, 'file', file);
      return recordIn((await post()).data);
    },
    list: async () => (await fetchScanDetail(scanId)).designer_files ?? [],
    newest,
    inWords: ({ name }) => [name],
  });
}
