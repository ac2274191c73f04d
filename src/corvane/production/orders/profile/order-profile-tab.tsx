/*
 * Shows an order's company and manufacturing details, and runs a change of its project manager as
 * the job 'manager'. The button in the company tab's footer opens the sheet, and a person chosen
 * there goes through changeProjectManager. While that job runs, both the button and the sheet are
 * shown as busy.
 */
import { useState } from 'react';

import { useJobs } from '@/corvane/kit/data/use-jobs';

import { UNEXPLAINED } from '../order-api';
import type { OrderTabProps } from '../order-tab';
import { CompanyTab } from './company-tab';
import { ManufacturingCard } from './manufacturing-card';
import { changeProjectManager, ProjectManager, ProjectManagerSheet } from './project-manager';

/** An order's company, project manager and factory. */
export function OrderProfileTab({ order, orderId }: Pick<OrderTabProps, 'order' | 'orderId'>) {
  const [choosing, setChoosing] = useState(false);
  const { running, run } = useJobs(`order ${orderId}`, `Order #${orderId}`);
  const busy = running === 'manager';
  const close = () => setChoosing(false);
  const choose = async (personId: number) => {
    const act = () => changeProjectManager(orderId, personId);
    const how = { whyNot: UNEXPLAINED };
    // The sheet closes only if run reports success, so after a failure it stays open for another
    // choice.
    if (await run('manager', act, 'Could not change project manager', how)) close();
  };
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
        onSelect={choose}
        onClose={close}
      />
    </>
  );
}
