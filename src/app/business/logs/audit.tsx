export { AuditLogsScreen as default } from '@/corvane/home/logs/audit-logs-screen';
