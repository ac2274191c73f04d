import { recordIn, textOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { httpStatus } from '@/core/api/errors';
import { listOf } from '@/corvane/kit/data/list-of';

/** Who did what. */
export type AuditLogEntry = {
  id: number | string;
  /** In the server's own words: "created", "status_updated". */
  action?: string | null;
  description?: string | null;
  entity_type?: string | null;
  entity_id?: number | null;
  /** Absent for an action of the system itself. */
  person?: { name?: string | null; lastname?: string | null } | null;
  created_at?: string | null;
};

/** A message that the server sent to somebody, and what became of it. */
export type NotificationLogEntry = {
  id: number | string;
  /** "email", "push", "sms" or another one. */
  channel?: string | null;
  subject?: string | null;
  notification_class?: string | null;
  recipient_email?: string | null;
  status?: string | null;
  /** Why the message was not delivered. */
  error?: string | null;
  created_at?: string | null;
};

/** What the server counted in a span of time, such as "24h". */
export type DiagnosticsSummary = {
  window?: string | null;
  exceptions?: number | null;
  failed_requests?: number | null;
  requests?: number | null;
  mails?: number | null;
  jobs?: number | null;
};

const newest = { params: { per_page: 50 } };

/**
 * Not every user may read the audit log: a refusal resolves with `forbidden` instead of throwing.
 */
export async function fetchAuditLogs(): Promise<{ logs: AuditLogEntry[]; forbidden: boolean }> {
  try {
    const { data } = await api.get('admin/audit-logs', newest);
    return { logs: listOf(data), forbidden: false };
  } catch (failure) {
    if (httpStatus(failure) === 403) return { logs: [], forbidden: true };
    throw failure;
  }
}

export async function fetchNotificationLogs(): Promise<NotificationLogEntry[]> {
  return listOf((await api.get('admin/notification-logs', newest)).data);
}

export async function fetchDiagnostics(): Promise<DiagnosticsSummary> {
  const summary = recordIn((await api.get('admin/diagnostics/summary')).data);
  return { ...summary, window: textOf(summary.window) || '24h' };
}
