export type Cliente = {
  id: number;
  nombre: string;
  empresa?: string | null;
  direccion?: string | null;
  telefonos?: string[] | null;
  emails?: string[] | null;
  /**
   * The single phone number and e-mail address that some records have. The app only writes the
   * lists `telefonos` and `emails`.
   */
  telefono?: string | null;
  email?: string | null;
};

export type PartidaDeCotizacion = { descripcion: string; cantidad: number; precio: number };

export type Cotizacion = {
  id: number;
  cliente_id: number | null;
  titulo: string;
  notas?: string | null;
  items?: PartidaDeCotizacion[] | null;
  total: number;
  estado: string;
  valida_hasta?: string | null;
};

/** An order that the workshop has taken on. Some texts call it "trabajo". */
export type Trabajo = {
  id: number;
  cliente_id: number | null;
  cotizacion_id?: number | null;
  titulo: string;
  descripcion?: string | null;
  estado: string;
  precio: number | string | null;
  fecha_entrega?: string | null;
};

/** A payment. Without `pagado_en` it is still to be collected. */
export type Cobro = {
  id: number;
  trabajo_id?: number | null;
  monto: number | string | null;
  notas?: string | null;
  metodo?: string | null;
  pagado_en?: string | null;
};

/** Money that the workshop spent, on the day `fecha`. */
export type Gasto = {
  id: number;
  concepto: string;
  monto: number | string;
  fecha?: string | null;
};

export type EstadoCita = 'pending' | 'in_progress' | 'completed';

/** An event of the agenda: instants in UTC, with the time zone they were entered in. */
export type Cita = {
  id: number;
  title: string;
  description: string;
  location: string;
  start_at: string;
  end_at: string | null;
  all_day: boolean;
  timezone: string;
  status: EstadoCita;
};

export type TipoDiseno = 'modelo_3d' | 'archivos_cnc' | 'ambos';
type Medida = number | string | null;

/** A request to the firm for design work on one piece of furniture. */
export type PedidoDiseno = {
  id: number;
  pieza: string;
  tipo: TipoDiseno;
  estado: string;
  notas?: string | null;
  medidas?: { alto?: Medida; ancho?: Medida; profundo?: Medida; unidad?: 'cm' | 'in' } | null;
  entregables?: { nombre: string }[] | null;
};
