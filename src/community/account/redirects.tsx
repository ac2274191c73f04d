import { Redirect } from 'expo-router';

/** Links to these two addresses are still about; what they led to has moved. */
export const ConfiguracionAnterior = () => <Redirect href="/taller/configuracion" />;
export const PerfilAnterior = () => <Redirect href="/(tabs)/cuenta" />;
