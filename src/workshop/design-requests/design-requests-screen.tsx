/*
 * Lists the design requests below a link to the design tool, and opens the form for a new request
 * on top of them. A tap on a row shows an alert made from the request that the list already has,
 * without another screen.
 */
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { Fila } from '@/core/ui/row';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { RecordList } from '@/workshop/lists/record-list';
import { ETIQUETA_ESTADO } from '@/workshop/records/labels';
import { colorEstadoOrden } from '@/workshop/records/order-colors';
import type { PedidoDiseno } from '@/workshop/records/types';

import { RequestForm } from './request-form';
import { requestLine, requestNews } from './request-texts';
import { ToolEntry } from './tool-entry';

/** The workshop's requests to the firm for design work, and a link to the design tool. */
export function Disenos() {
  // The form is mounted only while this is true, so its `onClose` has to reset it.
  const [asking, setAsking] = useState(false);

  // A state without a label appears as its raw value. `requestNews` returns the title before the
  // message, the order in which they are spread into `showAlert`.
  return (
    <>
      <PantallaTaller titulo="Diseño 3D y CNC" onNuevo={() => setAsking(true)}>
        <ToolEntry />
        <RecordList<PedidoDiseno>
          resource="disenos"
          empty="Todavía no has pedido ningún diseño."
          renderRow={(request) => (
            <Fila
              titulo={request.pieza}
              detalle={requestLine(request)}
              etiqueta={ETIQUETA_ESTADO[request.estado] ?? request.estado}
              colorEtiqueta={colorEstadoOrden(request.estado)}
              onPress={() => showAlert(...requestNews(request))}
            />
          )}
        />
      </PantallaTaller>
      {asking && <RequestForm onClose={() => setAsking(false)} />}
    </>
  );
}
