/**
 * Sample chats among the staff. A blank line ends a chat. Each line starts with a letter for its
 * speaker; a name in angle brackets attaches that sample file.
 */
export const WORK_TALK = `
a Has the {fabric} for {customer} come in?
b Two rolls this morning, the third is on the truck.
a Good, then we cut on {day}.

a {customer} wants the seats an inch higher.
b All {n}?
a All of them. New drawing is in the folder.
b Then I'll tell the frame shop before they start.

a The {fabric} has a flaw about four yards in.
b Big enough to matter?
a A hand wide. I can cut around it, but we lose one back.
b Cut around it. I'll call the mill and ask for a credit.
a Thanks.

a Who has the long straightedge?
b Table 3.
a Found it

a {n} frames for {customer} are glued up.
b Already? Nice.
a Clamps off tomorrow, then they're yours.

a Can somebody take a look at the welting on the {customer} benches?
b On my way.
b It's the foot, not the thread. Changed it, try again.
a Much better, thank you!

a <booth> First one of {n} for {customer}.
b That looks sharp.
c The channels came out really even.

a Delivery to {customer} moves to {day}.
b Morning or afternoon?
a They open at eleven, so be there by eight.
b Ok. We load the evening before.

a Are we out of {foam}?
b Four sheets left.
a I need six for {customer}.
b Ordered ten, they come on {day}.

a What thread for the {fabric}?
b The charcoal one, 69.
a We only have 92 in charcoal.
b 92 is fine for the seats. Use the 69 from table 1 for the backs.

a {customer} called, they love the booths.
b That makes my week!
c Tell them to send pictures once the lamps are up.

a <on-site>
b Great. Coffee is on me when you're back.

a Site is not ready at {customer}. The floor is still wet.
b How long?
a They say {day}.
b Then we take the stools to the next one first.

a The door at {customer} is 34 inches wide.
b The corner piece is 36.
a It comes apart in two, doesn't it?
b It does. Take the long bolts.

a <cloth> Which of these is {fabric}?
b The one on the left.
a Thought so. Just making sure before I cut.

a Staples for the pneumatic gun?
b Top shelf, behind the glue.
a Empty box
b Then I'll bring some after lunch.

a Can we do {n} backs by {day}?
b If nobody takes my second table away.
a It's yours.

a <thread>
b Charcoal it is.

a <seam> Is this straight enough?
b For the back, yes. For the seat I'd do it again.
a Then I do it again

a Compressor is off for ten minutes, I'm changing the filter.
b Ok.
a Back on.

a {customer} asks if the {fabric} can be cleaned with bleach.
b One part to ten, and rinse it after.
a I'll put it in the care sheet.

a Did the sample go out to {customer}?
b Yesterday. Should be there on {day}.
a Perfect.

a The pattern doesn't match on number {n}.
b By how much?
a Half an inch at the left seam.
b Let me see it before you take it apart.
a It's on table 2.
b One row of staples and it's straight. Leave the cover on.

a <film> This is how I do the channels now. Much faster.
b Wow. Show me tomorrow?
a Sure.

a Who locks up tonight?
b Me. I still have a back to finish.

a Truck is here.
b Coming.

a {n} cushions are stuffed and closed.
b Wrapped too?
a Wrapping now.

a Measured at {customer}: the wall runs out by almost two inches.
b Then we scribe the end panel.
a I left a note on the drawing.

a Reminder: inventory on {day}. Please put the leftovers back with a tag.
b Even the short ones?
a Anything over two yards.

a Is the walnut edge sealed?
b Second coat is drying.
a So not before {day}.
b Not before {day}.

a Coffee is ready ☕
b You're a hero.

a {customer} would like to come by and see their booths.
b {day} would be good, then the first row is standing.
a I'll tell them ten o'clock.

a The zipper on the outdoor cushions sticks.
b Use wax, not oil.
a Works

a Could you check my count? {n} seats, {n} backs, two corners.
b Same here.
a Then I order the {foam}.
`;

/** Sample chats between two colleagues in the office. */
export const DESK_TALK = `
a Did {customer} answer about the estimate?
b Not yet. I'll call them on {day}.

a What do I tell {customer} about the lead time?
b Five weeks from the deposit.
a They hoped for four.
b Four works if they take a fabric we have here.

a {customer} has paid the deposit.
b Great, I'll book them into the calendar.

a Do you have the color card for the {fabric}?
b In my drawer. Take it.

a Could you go to {customer} with me on {day}?
b What time?
a Nine. They want to talk about the corner.
b I'm in.

a I need a photo of something like {customer} for a new lead.
b <booth> This one?
a Exactly what I was looking for, thanks!

a <drawing> The new drawing for {customer}.
b Saw it. The table is too close to the last seat.
a How much do you need?
b Sixteen inches would be comfortable.
a Changed.

a Can you cover for me on {day}? Dentist.
b Sure.
a I owe you one.

a <schedule>
b Table 2 is yours.

a {customer} wants a discount on {n} booths.
b Three percent, if they order before the end of the month.
a Fair.

a Are you still at {customer}?
b Just leaving. Everything fits.
a Good to hear.

a How did the call with {customer} go?
b Well. They take the {fabric}, and they want {n} stools to go with it.
a Then I'll add them to the estimate.
`;

/** Sample chats with a customer. Speaker `a` is always the firm. */
export const CUSTOMER_TALK = `
b Hi! Are our booths on schedule?
a They are. The frames are done, upholstery starts on {day}.
b Wonderful, thank you.

b Could we still change the fabric on the two corner booths?
a Until {day}, yes. What do you have in mind?
b The same {fabric}, but a shade darker.
a I'll bring you samples.

b What do we clean the seats with?
a Warm water and a mild soap. For stains one part bleach to ten parts water.

a We will be at your place on {day} at eight. Is the back door open?
b I'll be there to let you in.

b The booths look fantastic. Our guests keep asking who made them.
a That makes our day. Would you send us a picture?
b <booth> Here you go.
`;

/**
 * Wordings for `{fabric}` in the chats. Each is a color and a material in the singular, without an
 * article, because the lines supply their own words around it: "The {fabric} has a flaw" becomes
 * "The grey tweed has a flaw", while "Which of these is {fabric}?" has no article at all. A plural
 * would break the first, and "the grey tweed" would double the article. The color matters too,
 * since a customer asks for "The same {fabric}, but a shade darker". No line begins with the
 * placeholder, so lower case fits.
 */
export const FABRICS = [
  'black vinyl',
  'cognac vinyl',
  'moss green velvet',
  'oxblood leather',
  'grey tweed',
  'navy vinyl',
  'sand bouclé',
  'emerald velvet',
];
export const FOAMS = ['3-inch foam', '4-inch foam', 'high-density foam', 'Dacron wrap'];
/**
 * Wordings for `{day}`, limited to working days because the chats set dates for cutting,
 * deliveries and visits. The lines put the placeholder after "on", "by", "to", "until" and
 * "before", so a word such as "tomorrow" wouldn't fit: "Then we cut on {day}" needs the name of a
 * day. One line even opens with it, "{day} would be good", which the capital letter allows. The
 * chat about the walnut edge has it in two lines, "So not before {day}." and "Not before {day}.",
 * and makes sense only if both get the same day.
 */
export const DAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];
