export { DiagnosticsScreen as default } from '@/corvane/logs/diagnostics-screen';
