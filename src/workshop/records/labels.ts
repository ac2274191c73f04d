/** The labels for the statuses of quotes, orders and design requests. */
export const ETIQUETA_ESTADO: Record<string, string | undefined> = {
  borrador: 'Borrador',
  enviada: 'Enviada',
  aceptada: 'Aceptada',
  rechazada: 'Rechazada',
  pendiente: 'Pendiente',
  en_proceso: 'En proceso',
  terminado: 'Terminado',
  entregado: 'Entregado',
  cancelado: 'Cancelado',
};

/** The statuses that an order can have, to choose from. */
export const ORDER_STATES = ['en_proceso', 'terminado', 'entregado', 'cancelado'].map((valor) => ({
  valor,
  texto: ETIQUETA_ESTADO[valor]!,
}));

/** Kinds of design request. */
export const ETIQUETA_TIPO: Record<string, string | undefined> = {
  modelo_3d: 'Modelo 3D',
  archivos_cnc: 'Archivos CNC',
  ambos: '3D + CNC',
};
