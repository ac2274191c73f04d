export { AuditLogsScreen as default } from '@/corvane/logs/audit-logs-screen';
