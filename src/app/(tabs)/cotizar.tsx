export { Cotizar as default } from '@/workshop/photo-quotes/quote-screen';
