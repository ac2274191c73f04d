export { DiagnosticsScreen as default } from '@/corvane/home/logs/diagnostics-screen';
