export { Cotizaciones as default } from '@/workshop/quotes/quotes-screen';
