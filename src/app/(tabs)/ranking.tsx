export { Ranking as default } from '@/community/ranking/ranking-screen';
