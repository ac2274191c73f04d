/*
 * Runs sample notifications through `routeForNotification` and compares the whole route, including
 * the order and encoding of the query. Several rows pin down precedence: which field names the
 * kind, which id wins, and which word counts when a kind contains two.
 */
import { routeForNotification } from './notification-route';

/**
 * The 0 must be skipped as no person, so the chat opens with 44.
 */
const person = { outgoing_person_id: 0, incoming_person_id: 44 };
const phone = { contact_phone: '+1 312', contact_name: 'Ada B', to: '+1773' };

// An empty `entity_type` still wins over `action`, so the second row has no route. An `order_id`
// in `data` doesn't count for a comment, but one of 0 in `metadata` does. An `entity_id` in `data`
// is passed over as well, which is why that order leads to 2.
test.each([
  [{ entity_type: 'estimate', action: 'chat_message', entity_id: 5 }, '/estimates/5'],
  [{ entity_type: '', action: 'order', entity_id: 5 }, null],
  [
    {
      type: 'chat_message',
      metadata: { data: { chat_group_id: 12, chat_type: 'direct', sender_name: 'Shop floor' } },
    },
    '/chat/12?kind=group&name=Shop%20floor',
  ],
  [{ type: 'new_message', data: person }, '/chat/44?kind=direct&category=team'],
  [{ type: 'new_message' }, '/(tabs)/messages'],
  [{ type: 'SMS_RECEIVED', data: phone }, '/communications/%2B1%20312?name=Ada%20B&from=%2B1773'],
  [{ type: 'company_message', data: { phone: '1' } }, '/communications/1'],
  [{ type: 'voicemail' }, '/calls'],
  [{ type: 'whatsapp' }, '/(tabs)/messages'],
  [{ type: 'daily_report', data: { report_id: '', daily_report_id: 3 } }, '/reports/daily'],
  [
    { type: 'production_report', data: { daily_report_id: 3, report_date: '2026-01-02' } },
    '/reports/daily?report_id=3&date=2026-01-02',
  ],
  [{ type: 'order_comment', entity_id: 9, data: { order_id: 4 } }, '/orders/9'],
  [{ type: 'order_comment', data: { order_id: 4 } }, null],
  [{ type: 'order_comment', metadata: { order_id: 0 } }, '/orders/0'],
  [{ type: 'estimate_note', entity_id: 9 }, '/contacts'],
  [{ type: 'report_ready' }, '/dashboard'],
  [{ type: 'report_ready', entity_id: 1 }, null],
  [{ type: 'break_started' }, '/time-tracking'],
  [{ type: 'work_order_assigned', entity_id: 7 }, '/work-orders/7'],
  [{ type: 'opportunity_lead', entity_id: 3 }, '/prospecting/3'],
  [{ type: 'order', data: { entity_id: 1, estimate_id: 2 } }, '/orders/2'],
  [{ type: 'order', entity_id: '../settings' }, '/orders/..%2Fsettings'],
])('%j leads to %s', (notification, route) =>
  expect(routeForNotification({ id: 1, ...notification })).toBe(route),
);
