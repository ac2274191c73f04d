/**
 * Describes one visit to a screen: where to go, who is signed in, and which text proves that the
 * screen has its data. Each row of the table becomes a test with normal responses and, if it has a
 * user, a second one with replaced responses. In that one, a retry button passes as well as
 * `shows`, but `begins` counts only for odd successful responses, not for server errors. Patterns
 * use `[^]*` to span line breaks, so their parts must appear in that order. A new screen file
 * needs a row whose path matches it, as another test compares the two.
 */
export type Visit = {
  /** The address, with real ids and parameters. */
  route: string;
  /** The email address of the signed-in user. Omitted for screens that need no user. */
  as?: string;
  /** The id of the workstation to enter first. Only for the business area. */
  space?: number;
  /** A text that only this screen shows, once it has its data. */
  shows: RegExp;
  /**
   * A text that the screen shows as long as there is no data, if that isn't an empty state but a
   * form.
   */
  begins?: RegExp;
};

/**
 * The account for the community, account and most workshop rows. Its rows have no `space`, so no
 * workstation is entered for them. The tour keeps its page while `as` stays the same, and a change
 * of account closes the browser context and signs in again. Keeping this account's rows together
 * therefore saves restarts. The patterns in its rows depend on its data and language, so pointing
 * the constant at another account would break them even if the sign-in worked.
 */
const marta = 'marta@example.com';
/**
 * Used by a single row, the welcome screen, which asks for the name of a business. The rows before
 * and after it belong to another account, so running the table in order restarts the app for this
 * row and again for the next. With replaced responses the row isn't opened with this account at
 * all, because that test puts another user in place of `as`.
 */
const nuria = 'nuria@example.com';
/**
 * The account for the business area. Its rows all have `space: 4`, so when they run one after
 * another, the tour enters the workstation once and then only changes the address. The tests with
 * replaced responses open every signed-in row as this user, including those written for other
 * accounts, so it needs access to all areas. They spell the address out instead of importing this
 * constant, so a change here has to be made there too. Otherwise the two tests of a business row
 * would run with different accounts.
 */
const dana = 'dana@example.com';

/**
 * All screens of the app, one per line. The tests open each of them, and take screenshots on
 * request.
 */
// prettier-ignore
export const routes: Visit[] = [
  // Screens for signing in
  { route: '/login', shows: /Welcome Back/ },
  { route: '/forgot-password', shows: /Recuperar contraseña/ },

  // Screens of the community
  { route: '/', as: marta, shows: /Compartir/ },
  { route: '/an-old-link', as: marta, shows: /Compartir/ },
  { route: '/directorio', as: marta, shows: /61 COLEGAS/ },
  { route: '/ranking', as: marta, shows: /El talento se reconoce[^]*La comunidad/ },
  { route: '/mensajes', as: marta, shows: /Rosa Elena Quiroga/ },
  { route: '/post/395', as: marta, shows: /Comentarios[^]*hace/ },
  { route: '/post/abc', as: marta, shows: /No encontramos esta publicación/ },
  { route: '/publicar', as: marta, shows: /Elegir de la galería/ },
  { route: '/tapicero/tomas-rey-2', as: marta, shows: /Tomás Rey/ },
  { route: '/mensajes/122', as: marta, shows: /Los niños van a saltar/ },
  { route: '/mensajes/abc', as: marta, shows: /No encontramos esta conversación/ },
  { route: '/notificaciones', as: marta, shows: /Leer todas/ },

  // Screens of the user's own account
  { route: '/cuenta', as: marta, shows: /Marta Ibáñez[^]*Mis trabajos/ },
  { route: '/cuenta/preferencias', as: marta, shows: /Zona horaria[^]*UTC/ },
  { route: '/cuenta/configuracion', as: marta, shows: /Configuración[^]*Redes sociales/ },
  { route: '/cuenta/perfil', as: marta, shows: /Mis trabajos/ },
  // This screen is in Spanish for Marta. In the tests with replaced responses it is opened by Dana,
  // for whom it is in English.
  { route: '/cuenta/tema', as: marta, shows: /Apariencia[^]*(Papel y tinta|Paper and ink)/ },
  { route: '/cuenta/correo', as: marta, shows: /Inbox[^]*CORREOS · \d{3}/ },

  // Screens of the workshop
  { route: '/taller', as: 'tomas@example.com', shows: /Todavía no tienes un taller/ },
  { route: '/negocio/2', as: marta, shows: /Tapicería Los Álamos[^]*Acumulado · MXN[^]*Tienda/ },
  { route: '/taller/bienvenida', as: nuria, shows: /Dale nombre a tu negocio/ },
  { route: '/taller/agenda', as: marta, shows: /Agenda de Tapicería[^]*Dentista/ },
  { route: '/taller/ajustes', as: marta, shows: /Configuración[^]*Redes sociales/ },
  { route: '/taller/configuracion', as: marta, shows: /Configuración[^]*Redes sociales/ },
  { route: '/taller/perfil', as: marta, shows: /Mi negocio[^]*Horarios/ },
  { route: '/taller/clientes', as: marta, shows: /Clientes[^]*1–10 de/ },
  { route: '/taller/cotizaciones', as: marta, shows: /Cotizaciones[^]*1–10 de/ },
  { route: '/taller/trabajos', as: marta, shows: /Trabajos[^]*1–10 de/ },
  { route: '/taller/documentos', as: marta, shows: /Guardar diseño/ },
  { route: '/taller/cobros', as: marta, shows: /Historial[^]*1–10 de/ },
  { route: '/taller/finanzas', as: marta, shows: /Finanzas[^]*Cobrado[^]*\$/ },
  { route: '/taller/inventario', as: marta, shows: /Inventario[^]*Lino crudo/ },
  { route: '/taller/correo', as: marta, shows: /Inbox[^]*CORREOS · \d{3}/ },
  { route: '/taller/dominio', as: marta, shows: /Correo del titular confirmado/, begins: /Elige tu dominio/ },

  // Screens for quotes from photos, design work and the materials store
  { route: '/cotizar', as: marta, shows: /Cotiza con IA[^]*Crear estimado/ },
  { route: '/taller/disenos', as: marta, shows: /Diseño 3D y CNC[^]*1–5 de/ },
  { route: '/taller/crear-3d', as: marta, shows: /Moldara[^]*Tapicería Los Álamos|\/frame-session$/ },
  { route: '/taller/tienda', as: marta, shows: /29\d productos[^]*USD/ },
  { route: '/taller/pedidos', as: marta, shows: /Mis pedidos[^]*Pedido #/ },
  { route: '/taller/pedido/d5f3d530-a11a-4d83-8e13-f72143a3ca14', as: marta, shows: /Total pagado/ },

  // Screens of the business area
  { route: '/business', as: dana, space: 4, shows: /Corvane Chicago[^]*Revenue collected/ },
  { route: '/business/dashboard', as: dana, space: 4, shows: /Dashboard[^]*Revenue collected/ },
  { route: '/business/dashboard/metric/cash-collected?workstationId=4&startDate=2026-01-01&endDate=2099-01-31', as: dana, space: 4, shows: /Order #1042/ },
  { route: '/business/notifications', as: dana, space: 4, shows: /Order #1042 can begin/ },
  { route: '/business/calls', as: dana, space: 4, shows: /Calls[^]*(Incoming|Outgoing)/ },
  { route: '/business/crm', as: dana, space: 4, shows: /CRM[^]*Prospecting[^]*Lumen Diner/ },
  { route: '/business/opportunities', as: dana, space: 4, shows: /Opportunities[^]*booths/ },
  { route: '/business/opportunities/31', as: dana, space: 4, shows: /24 booths for the banquet hall[^]*Ada Byrne[^]*Stage history/ },
  { route: '/business/estimates', as: dana, space: 4, shows: /Estimates \(\d+\)[^]*Sent/ },
  { route: '/business/estimates/3120', as: dana, space: 4, shows: /Estimate #3120[^]*Estimate PDF/i },
  { route: '/business/estimate-builder', as: dana, space: 4, shows: /New estimate[^]*Start by choosing a company/ },
  { route: '/business/orders', as: dana, space: 4, shows: /Orders \(\d+\)[^]*Waiting Deposit[^]*since deposit/ },
  { route: '/business/messages', as: dana, space: 4, shows: /Chats[^]*Cutting room/ },
  { route: '/business/chat/group/61', as: dana, space: 4, shows: /Order #1042 Booths[^]*Aisha Coleman/ },
  { route: '/business/chat/105?kind=direct&category=team', as: dana, space: 4, shows: /The vinyl for the corner booths[^]*Owen Pratt/ },
  { route: '/business/invoices', as: dana, space: 4, shows: /Invoices[^]*Due [^]*\$/ },
  { route: '/business/invoices/5040', as: dana, space: 4, shows: /Invoice #5040[^]*Line Items[^]*Related/i },
  { route: '/business/new-invoice?contactId=9', as: dana, space: 4, shows: /New invoice[^]*Ada Byrne/ },
  { route: '/business/sales', as: dana, space: 4, shows: /Sales[^]*Approved/ },
  { route: '/business/transactions', as: dana, space: 4, shows: /Transactions[^]*Vinyl for order/ },
  { route: '/business/contacts', as: dana, space: 4, shows: /Contacts \(\d+\)/ },
  { route: '/business/contacts/9', as: dana, space: 4, shows: /Ada Byrne[^]*Casa Verano/ },
  { route: '/business/contact-wallet/9', as: dana, space: 4, shows: /Customer Wallet[^]*for order/ },
  { route: '/business/companies', as: dana, space: 4, shows: /Companies \(\d+\)[^]*Lumen Diner/ },
  { route: '/business/companies/1?locationId=500&name=Lumen%20Diner', as: dana, space: 4, shows: /Lumen Diner[^]*Open in Maps/ },
  { route: '/business/prospecting', as: dana, space: 4, shows: /IL · \d+[^]*Chicago[^]*Claim/ },
  { route: '/business/prospecting/3001', as: dana, space: 4, shows: /The Grand Assembly Rooms[^]*Sales intel/i },
  { route: '/business/tasks', as: dana, space: 4, shows: /Tasks[^]*Urgent[^]*Medium/ },
  { route: '/business/tasks/1', as: dana, space: 4, shows: /Marigold Taqueria[^]*Active for[^]*Assigned to/i },
  { route: '/business/work', as: dana, space: 4, shows: /Production[^]*Check-in[^]*since deposit/ },
  { route: '/business/work-orders', as: dana, space: 4, shows: /Work Orders[^]*Design for order/ },
  { route: '/business/work-orders/10421', as: dana, space: 4, shows: /Work Order[^]*Upholstery for order #1042[^]*Reassign/ },
  { route: '/business/communications', as: dana, space: 4, shows: /Messages[^]*Ada Byrne/ },
  { route: '/business/communications/%2B13125550147?name=Ada%20Byrne&from=%2B13125550140&contactId=9&email=ada%40example.com', as: dana, space: 4, shows: /24 instead of 22[^]*Ada Byrne/ },
  { route: '/business/email', as: dana, space: 4, shows: /Inbox[^]*Question about an estimate/ },
  { route: '/business/email?provider=gmail', as: dana, space: 4, shows: /Gmail[^]*24 booths for the banquet hall/ },
  { route: '/business/email/g45f', as: dana, space: 4, shows: /Reply All/ },
  { route: '/business/email-templates', as: dana, space: 4, shows: /Templates[^]*Care instructions/ },
  { route: '/business/email-templates/1', as: dana, space: 4, shows: /Edit Template[^]*client_name/ },
  { route: '/business/time-tracking', as: dana, space: 4, shows: /Time Tracking[^]*Ready to start your day/ },
  { route: '/business/production-calendar', as: dana, space: 4, shows: /Month\s+Week[^]*Fitting with Ada Byrne/ },
  { route: '/business/inventory', as: dana, space: 4, shows: /Inventory[^]*V881 Coffee/ },
  { route: '/business/inventory/2001', as: dana, space: 4, shows: /V881 Coffee[^]*Order #1042[^]*Usage History/i },
  { route: '/business/vendors', as: dana, space: 4, shows: /Vendors[^]*Great Lakes Vinyl/ },
  { route: '/business/vendors/4', as: dana, space: 4, shows: /Great Lakes Vinyl[^]*Products Supplied[^]*V881 Coffee/i },
  { route: '/business/files', as: dana, space: 4, shows: /Customers[^]*Care instructions/ },
  { route: '/business/files/301', as: dana, space: 4, shows: /Lumen Diner/ },
  { route: '/business/files/abc', as: dana, space: 4, shows: /Folder not found/ },
  { route: '/business/preview', as: dana, space: 4, shows: /No file to preview/ },
  { route: '/business/logs/audit', as: dana, space: 4, shows: /Audit Log[^]*Dana Whitfield/ },
  { route: '/business/logs/notifications', as: dana, space: 4, shows: /Notification Logs[^]*@example.com/ },
  { route: '/business/diagnostics', as: dana, space: 4, shows: /Last 24h[^]*Failed requests/i },
  { route: '/business/orders/1042?tab=team', as: dana, space: 4, shows: /Order #1042 Booths[^]*I start with the backs/i },
  { route: '/business/orders/1042', as: dana, space: 4, shows: /Order Details[^]*Project manager[^]*Manufacturing/i },
  { route: '/business/orders/1042?tab=payments', as: dana, space: 4, shows: /Register payment[^]*Order totals/i },
  { route: '/business/wallet', as: dana, space: 4, shows: /Personal Wallet[^]*Pending money requests[^]*Design for order/i },
  { route: '/business/reports/daily', as: dana, space: 4, shows: /Reporte diario[^]*Taller: Corvane Chicago[^]*Objetivo/ },
  { route: '/business/ai-agents', as: dana, space: 4, shows: /AI Agents[^]*Front desk/ },
  { route: '/business/ai-agents/1', as: dana, space: 4, shows: /Front desk[^]*Health: healthy[^]*System prompt/i },
  { route: '/business/playbook', as: dana, space: 4, shows: /Your role playbook is ready/ },
  { route: '/business/users', as: dana, space: 4, shows: /Users[^]*Owen Pratt/ },
  { route: '/business/users/105', as: dana, space: 4, shows: /Owen Pratt[^]*Hourly pay/ },
  { route: '/business/roles', as: dana, space: 4, shows: /Roles[^]*Project manager[^]*modules granted/ },
  { route: '/business/roles/7', as: dana, space: 4, shows: /Upholsterer[^]*16 modules/ },
  { route: '/business/workstations', as: dana, space: 4, shows: /Workstations[^]*Corvane Frame Works/ },
  { route: '/business/workstations/5', as: dana, space: 4, shows: /Corvane Factory[^]*5400 W 47th St, Cicero/ },
  { route: '/business/settings', as: dana, space: 4, shows: /Settings[^]*My Profile[^]*Sign out/ },
  { route: '/business/settings/my-profile', as: dana, space: 4, shows: /Personal Info[^]*Save changes/i },
  { route: '/business/settings/notifications', as: dana, space: 4, shows: /Estimate approved/ },
  { route: '/business/settings/business-profile', as: dana, space: 4, shows: /Corvane Chicago[^]*Dana Whitfield/ },
  { route: '/business/settings/integrations', as: dana, space: 4, shows: /QuickBooks[^]*Not Connected/ },
  { route: '/business/careers', as: dana, space: 4, shows: /Upholsterer[^]*Full Time/ },
];
