/*
 * Builds one linked set of records for the firm, in which later lists refer to earlier ones by id.
 * Companies come first, then contacts, pipelines and opportunities, while the sales supply the
 * offers and receipts behind orders, estimates, invoices and jobs. A single `luck` is handed from
 * maker to maker, so the order of the calls and of the draws inside them shapes the data. Once the
 * orders exist, `makeFirm` goes back and changes contacts and companies in place to match them.
 */
import type { Company } from '@/corvane/records/companies/company';
import { CATEGORIAS_CANONICAS } from '@/corvane/records/contacts/categories';
import type { Contact } from '@/corvane/records/contacts/contact';
import {
  SOURCES,
  type Opportunity,
  type Pipeline,
} from '@/corvane/records/opportunities/opportunity';
import type { Task } from '@/corvane/records/tasks/task';

import { day, DAY, FIRM_ZONE, serverTime } from '../clock';
import { luckOf, type Luck } from '../luck';
import { makeCompanies } from './firm-companies';
import { makeEstimates } from './firm-estimates';
import { makeInvoices } from './firm-invoices';
import { makeJobs } from './firm-jobs';
import { makeMaterials } from './firm-materials';
import { makeOrders, makeOrderStatuses } from './firm-orders';
import { makeStaff, personOf, type StaffMember } from './firm-people';
import { makeFirmSales } from './firm-sales';
import { makeVendors } from './firm-vendors';
import { makeWorkOrders } from './firm-work-orders';
import { makeOpportunityRecords } from './opportunity-records';
import { makeProspects } from './prospects';

/**
 * The workstation of all contacts and tasks made here. Sellers and assignees are the staff whose
 * `spaces` include it.
 */
const STORE = 4;

/** Generates the firm's sample data: staff, customers, sales, orders, tasks and materials. */
export function makeFirm() {
  // The fixed seed text makes each call repeat the same draws. An added or removed draw shifts all
  // the later ones that use this `luck`.
  const luck = luckOf('the firm');
  const staff = makeStaff();
  const companies = makeCompanies(luck);
  const contacts = makeContacts(luck, companies);
  const pipelines = makePipelines();
  const opportunities = makeOpportunities(luck, contacts, pipelines, staff);
  // Takes no `luck`, so changes to the sales leave the draws for contacts, opportunities and tasks
  // alone. It must come before the orders, which are made from its offers.
  const sales = makeFirmSales();
  const orders = makeOrders(sales.offers, companies, contacts, staff);
  const orderStatuses = makeOrderStatuses();
  const vendors = makeVendors();
  const others = { companies, contacts, staff, statuses: orderStatuses };
  // Contacts got a random category before there were orders. Whoever placed an order is now set to
  // an active customer, so that the category doesn't contradict the order list.
  const buyers = new Set(orders.map(({ person_id }) => person_id));
  for (const contact of contacts)
    if (buyers.has(contact.id)) contact.category = 'Customer - Active';
  // Looked up by name, so renaming this status in `makeOrderStatuses` would break the loop below.
  const completed = orderStatuses.find(({ name }) => name === 'Completed')!;
  // Goes through the orders from old to new, so that a company's newest order sets its status.
  for (const { company_id, order_status_id } of orders.toReversed()) {
    // Each pass overwrites the status that an older order left. A company with an old completed
    // order and a newer open one ends as “In Progress”. Companies without orders keep the status
    // they had.
    const company = companies.find(({ id }) => id === company_id)!;
    company.status = order_status_id === completed.id ? 'Won' : 'In Progress';
  }
  // Properties are evaluated from top to bottom, and `makeTasks` and `makeOpportunityRecords` both
  // draw from `luck`. Swapping these two would change the tasks and the records.
  return {
    staff,
    companies,
    contacts,
    pipelines,
    opportunities,
    prospects: makeProspects(companies, opportunities),
    tasks: makeTasks(luck, opportunities, companies, staff),
    opportunityRecords: makeOpportunityRecords(luck, opportunities, pipelines, staff),
    sales,
    estimates: makeEstimates(sales.offers, others),
    orders,
    workOrders: makeWorkOrders(orders),
    invoices: makeInvoices(sales.offers, sales.receipts, orders),
    orderStatuses,
    vendors,
    materials: makeMaterials(vendors, orders),
    jobs: makeJobs(sales.offers),
  };
}

/**
 * Each company's first contact has the company's own id. Every third company has a second contact.
 */
function makeContacts(luck: Luck, companies: Company[]): Contact[] {
  // Takes the companies at index 0, 3, 6 and so on. These are appended after the full list, so
  // seven companies give ten contacts, and the last three belong to the first, fourth and seventh
  // company.
  const second = companies.filter((_, i) => i % 3 === 0);
  const contacts = [...companies, ...second].map(({ id, name, phone }, i): Contact => {
    // The id is the position plus one, which equals the company's id only while companies are
    // numbered from 1 without gaps. The phone number also counts up with the position, so no two
    // generated contacts share one.
    const person = personOf(luck);
    return {
      ...person,
      id: i + 1,
      email: `${person.name}.${person.lastname}@example.com`.toLowerCase(),
      phone: `+1312555${String(1000 + i)}`,
      category: luck.pick(CATEGORIAS_CANONICAS.slice(2)),
      source: luck.pick(['Website', 'Instagram', 'Email', 'In person']),
      status: luck.happens(0.95) ? 1 : 0,
      project_manager_person_id: [201, 202, null][i % 3],
      workstation_id: STORE,
      company: { id, name, phone },
      company_name: name,
      updated_at: serverTime(luck.whole(0, 300) * DAY),
    };
  });
  // One contact with fixed details, which stay put when the draws change. `Object.assign` replaces
  // only the listed fields, so the ninth contact keeps its id and company. It needs at least nine
  // contacts, and so at least seven companies.
  const ada = { name: 'Ada', lastname: 'Byrne', email: 'ada@example.com', phone: '+13125550147' };
  Object.assign(contacts[8]!, ada, { category: 'Customer - Active', status: 1 });
  return contacts;
}

function makePipelines(): Pipeline[] {
  // The position in this list sets the ids: the first pipeline is 1 with stages 10 to 14, the
  // second is 2 with stages 20 to 22. Stage ids stay unique as long as no pipeline has more than
  // ten stages.
  const named: [string, string[]][] = [
    ['Sales', ['New lead', 'Client intake', 'Estimate sent', 'Negotiation', 'Ready to order']],
    ['Trade partners', ['First talk', 'Samples sent', 'Terms agreed']],
    ['Repairs', ['Intake', 'Inspected', 'Offered']],
  ];
  return named.map(([name, stages], i) => ({
    id: i + 1,
    name,
    stages: stages.map((stage, n) => ({
      id: (i + 1) * 10 + n,
      name: stage,
      position: n,
      status: 1,
      pipeline_id: i + 1,
    })),
  }));
}

/**
 * Each wish has a price for one piece, which `makeOpportunities` multiplies by the drawn number.
 * Ten bar stools give a value of 10 × 185 = 1850.
 */
const WISHES: [(pieces: number) => string, price: number][] = [
  [(n) => `${n} booths for the dining room`, 865],
  [(n) => `${n} channel-back booths`, 920],
  [(n) => `${n} bar stools`, 185],
  [(n) => `New covers for ${n} benches`, 340],
  [(n) => `${n} booths for the patio`, 740],
];

function makeOpportunities(
  luck: Luck,
  contacts: Contact[],
  pipelines: Pipeline[],
  staff: StaffMember[],
): Opportunity[] {
  // Must not be empty, since every opportunity takes its manager from this list.
  const sellers = staff.filter(({ spaces }) => spaces.includes(STORE));
  return Array.from({ length: 60 }, (_, i): Opportunity => {
    // The opportunity with id 31 is fixed: it belongs to the ninth contact, is won, and is worth
    // 24 × 865 = 20,760. Wish, pieces and status are still drawn for it, but not used.
    const banquet = i === 30;
    const person = banquet ? contacts[8]! : luck.pick(contacts);
    const [wish, price] = luck.pick(WISHES);
    const pieces = luck.whole(4, 24);
    // Seven in ten go to the first pipeline, and the rest to the second or third. The stage is
    // picked from the chosen pipeline, so the two ids always match.
    const pipeline = pipelines[luck.happens(0.7) ? 0 : luck.whole(1, 2)]!;
    const stage = luck.pick(pipeline.stages!);
    const seller = luck.pick(sellers);
    const status = luck.happens(0.6) ? 'open' : luck.pick(['won', 'lost', 'abandoned']);
    // Probability is a multiple of 5 from 10 to 90. Creation times are 5 days apart and run from
    // old to new: id 1 is 300 days old, and id 60 is 5 days old.
    return {
      id: i + 1,
      name: banquet ? '24 booths for the banquet hall' : wish(pieces),
      value: banquet ? 24 * 865 : pieces * price,
      probability: luck.whole(2, 18) * 5,
      status: banquet ? 'won' : status,
      source: luck.pick(SOURCES),
      tags: luck.happens(0.4) ? [luck.pick(['Rush', 'Vinyl', 'Repeat customer'])] : [],
      person_id: person.id,
      company_id: person.company!.id,
      pipeline_id: pipeline.id,
      pipeline_stage_id: stage.id,
      project_manager_person_id: seller.id,
      created_at: serverTime((60 - i) * 5 * DAY),
    };
  });
}

/**
 * Each entry is a function, because the customer's name is known only when the task is made.
 */
const JOBS: ((customer: string) => string)[] = [
  (customer) => `Measure the dining room at ${customer}`,
  (customer) => `Call ${customer} about the fabric`,
  (customer) => `Send the estimate to ${customer}`,
  (customer) => `Plan the delivery to ${customer}`,
];

/** A task, with the id of its opportunity, if it has one. */
export type FirmTask = Task & { opportunity_id?: number | null };

function makeTasks(
  luck: Luck,
  opportunities: Opportunity[],
  companies: Company[],
  staff: StaffMember[],
): FirmTask[] {
  // Uses the 24 newest opportunities, since the list runs from old to new. The first task is a
  // fixed one that takes no opportunity id, is pending, and is due tomorrow.
  return opportunities.slice(-24).map((opportunity, i): FirmTask => {
    const customer = companies.find(({ id }) => id === opportunity.company_id)!.name!;
    const done = i > 0 && luck.happens(0.3);
    const people = staff.filter(({ spaces }) => spaces.includes(STORE));
    // Each person is drawn separately, so a task may have several assignees or none. The fixed
    // task has exactly the first person.
    const assigned = i === 0 ? people.slice(0, 1) : people.filter(() => luck.happens(0.3));
    // A finished task was completed `i` days ago and created `2 × (i + 1)` days ago, so completion
    // always follows creation. Due dates start three days back, which leaves some tasks overdue.
    return {
      id: i + 1,
      opportunity_id: i === 0 ? null : opportunity.id,
      name: i === 0 ? 'Send fabric samples to Marigold Taqueria' : luck.pick(JOBS)(customer),
      description: i % 2 === 0 ? '' : `For “${opportunity.name}”.`,
      priority: luck.pick(['Low', 'Medium', 'Medium', 'High', 'Urgent']),
      status: done ? 'Completed' : 'Pending',
      workstation_id: STORE,
      assigned_persons: assigned,
      created_at: serverTime((i + 1) * 2 * DAY),
      completed_at: done ? serverTime(i * DAY) : null,
      due_date: day(i === 0 ? 1 : luck.whole(-3, 20), FIRM_ZONE),
    };
  });
}
