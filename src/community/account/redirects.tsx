import { Redirect } from 'expo-router';

/** Redirects from the old routes of two screens that have moved, for links that still use them. */
export const ConfiguracionAnterior = () => <Redirect href="/taller/configuracion" />;
export const PerfilAnterior = () => <Redirect href="/(tabs)/cuenta" />;
