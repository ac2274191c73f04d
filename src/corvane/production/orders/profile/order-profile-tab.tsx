import { useState } from 'react';

import type { OrderTabProps } from '../order-tab';
import { CompanyTab } from './company-tab';
import { ManufacturingCard } from './manufacturing-card';
import { changeProjectManager, ProjectManager, ProjectManagerSheet } from './project-manager';
import { useOrderChange } from './use-order-change';

/** Whom an order is for, who looks after it, and where it is built. */
export function OrderProfileTab({ order, orderId }: Pick<OrderTabProps, 'order' | 'orderId'>) {
  const [choosing, setChoosing] = useState(false);
  const { busy, change } = useOrderChange('Could not change project manager');
  const close = () => setChoosing(false);
  return (
    <>
      <CompanyTab
        order={order}
        orderId={orderId}
        footer={
          <ProjectManager manager={order.admin} busy={busy} onChange={() => setChoosing(true)} />
        }
      />
      <ManufacturingCard order={order} orderId={orderId} />
      <ProjectManagerSheet
        visible={choosing}
        orderId={orderId}
        managerId={order.admin?.id}
        busy={busy}
        onSelect={(personId) => change(() => changeProjectManager(orderId, personId), close)}
        onClose={close}
      />
    </>
  );
}
