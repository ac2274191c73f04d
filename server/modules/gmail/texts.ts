type Address = { name: string; email: string };

/** Sample mails with customers: a subject, then the mails in order. ">" marks the firm's mails. */
export const CUSTOMER_MAILS: string[][] = [
  [
    '24 booths for the banquet hall',
    'Hi Miriam,\n\nthe drawing looks great. Could you raise the backs by two inches? Then nobody sees the cables behind them.',
    '>Hi {name},\n\nof course. The new drawing is attached; the price stays the same.',
    'Perfect, thank you. We would like to order.',
  ],
  [
    'Booths for {company}',
    'Hello,\n\nwe are opening a second room in spring and need eight booths for four people each. What would that cost, roughly?',
    '>Hello {name},\n\nthank you for writing. Eight booths start at about $6,900, depending on the fabric. Shall we come by and measure?',
    'Thursday morning would be good.',
  ],
  [
    'Care of the vinyl',
    'Hi,\n\nis there a cleaner that you recommend? The guests at {company} are generous with ketchup.',
    '>Hi {name},\n\nwarm water and a little dish soap do it. Please no bleach: it makes the vinyl brittle.',
  ],
  [
    'Delivery date',
    '>Hello {name},\n\nyour benches are ready. Would next Tuesday between 8 and 10 suit you?',
    'Tuesday works. Please use the back door on the alley.',
  ],
  [
    'Torn seat',
    'Good morning,\n\none of the seats at {company} has a tear of about four inches. Can it be mended, or does it need a new cover?',
    '>Good morning {name},\n\nfour inches can be mended on site. It takes an hour and costs $120.',
    'Great, please go ahead.',
  ],
  [
    'Estimate & questions',
    'Hi,\n\nthe estimate says "COM". What does that mean? 😅',
    '>Hi {name},\n\nCOM is "customer\'s own material": you bring the fabric, we sew it.',
  ],
];

export type OtherMail = {
  from: Address;
  subject: string;
  days: number;
  unread?: boolean;
  labels?: string[];
  body_html?: string;
  body_plain?: string;
  snippet?: string;
};

const page = (colour: string, title: string, content: string) => `<!DOCTYPE html>
<html><head><style>
  body { margin: 0; background: #f3f1ec; font-family: Georgia, serif; }
  .head { background: ${colour}; color: #fff; padding: 28px; font-size: 26px; }
  .row td { border-bottom: 1px solid #ddd; padding: 10px 0; }
</style></head><body>
<table width="640" align="center" cellpadding="0" cellspacing="0" bgcolor="#ffffff">
  <tr><td class="head">${title}</td></tr>
  <tr><td style="padding: 28px; color: #333; font-size: 15px; line-height: 1.5">${content}</td></tr>
  <tr><td style="padding: 18px 28px; color: #999; font-size: 12px">
    You receive this mail as a customer. <a href="https://example.com/unsubscribe">Unsubscribe</a>
  </td></tr>
</table></body></html>`;

const image = (name: string) => `<img src="{server}/admin/image/${name}" width="584" alt="">`;

const MILL = { name: 'Hartwell Mills', email: 'orders@hartwell.example.com' };
const FOAM = { name: 'Lakeside Foam & Fill', email: 'sales@lakesidefoam.example.com' };

export const OTHER_MAILS: OtherMail[] = [
  {
    from: MILL,
    subject: 'New in: bouclé & wool for spring',
    days: 0.2,
    unread: true,
    labels: ['INBOX', 'CATEGORY_PROMOTIONS'],
    body_html: page(
      '#44523f',
      'Spring collection',
      `${image('telas-31-3x2.svg')}<h2>Twelve new colors</h2>
      <p>Bouclé in moss, clay and chalk, 54 inches wide, <b>100,000 double rubs</b>.</p>
      <p><a href="https://example.com/spring">Order a sample card</a></p>${image('rollos-8-3x2.svg')}`,
    ),
  },
  {
    from: MILL,
    subject: 'Your order HM-20418 is on its way',
    days: 0.9,
    unread: true,
    labels: ['INBOX', 'CATEGORY_UPDATES'],
    body_html: page(
      '#44523f',
      'On its way',
      `<p>Hello Corvane Chicago,</p><p>three rolls left our mill this morning:</p>
      <table width="100%"><tr class="row"><td>Harbor vinyl, bottle green</td><td align="right">40 yd</td></tr>
      <tr class="row"><td>Harbor vinyl, oxblood</td><td align="right">25 yd</td></tr>
      <tr class="row"><td>Welt cord 5/32</td><td align="right">200 yd</td></tr></table>
      <p>They should arrive on Thursday.</p>`,
    ),
  },
  {
    from: FOAM,
    subject: 'Invoice 8841',
    days: 3,
    labels: ['INBOX', 'STARRED'],
    body_html: page(
      '#2c4a63',
      'Invoice 8841',
      `<p>Ten sheets of HR foam 2.8 lb, 4 in</p><h2>$1,240.00</h2>
      <blockquote>Payable within 30 days.</blockquote>`,
    ),
  },
  {
    from: { name: 'Theo Brandt', email: 'theo@example.com' },
    subject: 'Notes from Monday',
    days: 4.2,
    labels: ['INBOX', 'Team_notes'],
    body_html:
      '<div>Hi all,</div><ul><li>Samples go out the same day.</li><li>Who measures, draws.</li></ul><div>Theo</div>',
  },
  {
    from: { name: '', email: 'no-reply@permits.example.com' },
    subject: '',
    days: 6,
    body_html: '<style>p { color: red }</style>',
    snippet: 'Your parking permit was renewed for 12&nbsp;months.',
  },
  {
    from: { name: 'Prize Center', email: 'winner@lucky.example.com' },
    subject: 'You have WON!!!',
    days: 2,
    unread: true,
    labels: ['SPAM'],
    body_html: '<h1>Congratulations</h1><p>Send us your password to receive your prize.</p>',
  },
  {
    from: FOAM,
    subject: 'Closed for inventory',
    days: 12,
    labels: ['TRASH'],
    body_plain: 'We are closed on Friday.',
  },
  {
    from: { name: 'Corvane Chicago', email: 'chicago@corvane.example.com' },
    subject: 'Thank you for your visit',
    days: 1,
    labels: ['DRAFT'],
    body_plain: 'Hello,\n\nit was nice to',
  },
];

export const OWN_MAILS: OtherMail[] = [
  {
    from: { name: 'Aisha Coleman', email: 'aisha@example.com' },
    subject: 'Keys to the showroom',
    days: 0.3,
    unread: true,
    body_plain: 'Hi,\n\nI left them in the top drawer, next to the fabric scissors.\n\nAisha',
  },
  {
    from: { name: 'Theo Brandt', email: 'theo@example.com' },
    subject: 'Photos of the corner booth',
    days: 1.6,
    body_html: `<div>As promised.</div>${image('telas-31-3x2.svg')}<div>Theo</div>`,
  },
  {
    from: { name: 'Google', email: 'no-reply@accounts.example.com' },
    subject: 'Your account was connected to Corvane',
    days: 0,
    body_plain: 'Corvane may read and send your mail. You can end this at any time.',
  },
];
