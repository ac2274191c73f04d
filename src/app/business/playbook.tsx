export { PlaybookScreen as default } from '@/corvane/people/playbook/playbook-screen';
