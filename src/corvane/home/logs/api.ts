import { recordIn, textOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { httpStatus } from '@/core/api/errors';
import { listOf } from '@/corvane/kit/data/list-of';

/** An entry of the audit log: a user's action, or one of the system. */
export type AuditLogEntry = {
  id: number | string;
  /** The server's name for the action, such as "created" or "status_updated". */
  action?: string | null;
  description?: string | null;
  entity_type?: string | null;
  entity_id?: number | null;
  /** The user who performed the action. Missing if it was the system. */
  person?: { name?: string | null; lastname?: string | null } | null;
  created_at?: string | null;
};

/** A message that the server sent to a user or customer, with its delivery status. */
export type NotificationLogEntry = {
  id: number | string;
  /** "email", "push", "sms", or another channel. */
  channel?: string | null;
  subject?: string | null;
  notification_class?: string | null;
  recipient_email?: string | null;
  status?: string | null;
  /** Why the message was not delivered. */
  error?: string | null;
  created_at?: string | null;
};

/** The server's counters for a period (`window`), such as "24h". */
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
