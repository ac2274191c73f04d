/*
 * Lets a workshop read and edit the data and pictures of its own business. The function own starts
 * from the signed-in account's workshop and uses its workstation_id to find both the business
 * entry and the space. The logo is kept in the space and the other details in the business entry,
 * while the name is written to both. Each route answers with businessRecord, which merges the two.
 */
import type { DatosNegocio, FormularioNegocio } from '@/workshop/business/types';

import { checkFields, found, isBlank, refuse } from '../answers';
import { ownRows, shown } from '../own-records';
import type { Api, Ctx } from '../types';
import { keepImage } from './images';
import { moveOrdersOn } from './workshop/domain-orders';

/**
 * Serves as the blank form and also as the list of fields that the PUT route accepts. The cover
 * picture and the domain are not among its keys, so they can't be changed by that route. A new
 * editable field needs an entry here.
 */
const EMPTY: FormularioNegocio = {
  nombre: '',
  responsable: '',
  descripcion: '',
  servicios: '',
  telefono: '',
  whatsapp: '',
  email: '',
  web: '',
  direccion: '',
  ciudad: '',
  estado: '',
  codigo_postal: '',
  pais: '',
  horarios: '',
  instagram: '',
  facebook: '',
  razon_social: '',
  identificacion_fiscal: '',
  moneda: '',
};

/** The business data that a workshop enters about itself. */
type Business = typeof EMPTY & { portada_url: string | null; dominio: string | null };

export function seed() {
  const losAlamos: Business = {
    nombre: 'Tapicería Los Álamos',
    responsable: 'Marta Ibáñez',
    descripcion: 'Restauramos y tapizamos muebles desde 1998. Recogemos y entregamos a domicilio.',
    servicios: 'Muebles, sillas de comedor, cabeceros, restaurantes',
    telefono: '+52.2225550110',
    whatsapp: '+52 222 555 0110',
    email: 'hola@losalamos.example',
    web: 'https://losalamos.example',
    direccion: 'Calle 14 Norte 208, Barrio de Analco',
    ciudad: 'Puebla',
    estado: 'Puebla',
    codigo_postal: '72500',
    pais: 'MX',
    horarios: 'Lun–vie 9:00–18:00 · sáb 9:00–13:00',
    instagram: '@losalamos.tapiceria',
    facebook: 'Tapicería Los Álamos',
    razon_social: 'Tapicería Los Álamos S. de R.L.',
    identificacion_fiscal: 'TLA980312AB1',
    moneda: 'MXN',
    portada_url: 'portada-3.svg',
    dominio: 'losalamos.example',
  };
  const nuevo: Business = {
    ...EMPTY,
    nombre: 'Taller de Nuria',
    responsable: 'Nuria Costa',
    portada_url: null,
    dominio: null,
  };
  // The keys are workstation ids, by which own looks up the entry of the signed-in workshop.
  return new Map([
    [2, losAlamos],
    [3, nuevo],
  ]);
}

export function paths(api: Api) {
  api.get('/taller/negocio', (c) => c.json({ data: businessRecord(c) }));

  api.put('/taller/negocio', (c) => {
    const { business, space, workshop } = own(c);
    const sent = Object.entries(c.get('body')).filter(([field]) => field in EMPTY);
    // Merges into a new object, so a refused check leaves the stored entry untouched. Fields that
    // weren't sent keep their values, which means that the checks judge the whole record and not
    // just the changes.
    const changed: Business = { ...business, ...Object.fromEntries(sent) };
    // The currency must be exactly three capital letters: MXN passes, while mxn and MX don't.
    checkFields({
      nombre: isBlank(changed.nombre) && 'El nombre comercial es obligatorio.',
      moneda: !/^[A-Z]{3}$/.test(changed.moneda) && 'Elige una moneda.',
    });
    // Writes into the object that the map already holds, so the entry needn't be set again.
    Object.assign(business, changed);
    // The space has its own copy of the name, which would otherwise keep the old one.
    space.company_name = changed.nombre;
    // Each successful save clears this flag, whichever fields were sent.
    workshop.requiere_configuracion = false;
    return c.json({ data: businessRecord(c) });
  });

  // The pattern admits only these two words, so whatever isn't the logo below must be the cover
  // picture.
  api.post('/taller/negocio/:picture{logo|portada}', async (c) => {
    const { business, space } = own(c);
    const name = await keepImage(c.get('world'), c.get('body')?.image);
    // Refuses before either record is changed, so the previous picture stays in place.
    if (!name) refuse(422, 'The image must be a picture.');
    if (c.req.param('picture') === 'logo') space.logo_url = name;
    else business.portada_url = name;
    return c.json({ data: businessRecord(c) });
  });
}

function own(c: Ctx) {
  const { ownBusiness, spaces } = c.get('world');
  const workshop = found(c.get('account').workshop);
  return {
    workshop,
    business: found(ownBusiness.get(workshop.workstation_id)),
    space: found(spaces.find(({ id }) => id === workshop.workstation_id)),
  };
}

function businessRecord(c: Ctx): DatosNegocio {
  // Runs before anything is read for the answer, so that changes it makes to the world can show up
  // in it.
  moveOrdersOn(c.get('world'));
  const { business, space } = own(c);
  const buzones = ownRows(c, c.get('world').mailboxes).map(shown);
  return { ...business, logo_url: space.logo_url, buzones };
}
