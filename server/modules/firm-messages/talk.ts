/**
 * Sample text messages between customers and the firm. A blank line ends a conversation; "c" is the
 * customer, "f" the firm, and a name in angle brackets attaches that sample picture.
 */
export const CUSTOMER_TALK = `
c Hi, this is {name} from {company}. Do you also make booths for odd corners?
f Hi {name}! We do. Could you send us the measurements or a photo of the corner?
c <mesa> Here it is. About 74 inches on the long side.
f Thank you. You'll have a drawing by {day}.

f Hi {name}, your estimate is ready. I've just sent it by email.
c Got it, thanks. Is the price with delivery?
f With delivery and installation, yes.
c Great. I'll show it to my partner and get back to you.

c Can we still change the color?
f Until we cut the fabric, so until {day}. Which one would you like?
c The dark green from the second page.
f <telas> This one?
c Yes, that's it!

f Good morning {name}, we deliver to {company} on {day} between 8 and 10. Does that work?
c We open at 11, so that's perfect.
f See you then.

c One of the seats is loose, can somebody take a look?
f Sorry about that. Our installer can come by on {day}.
c That works.
f He'll bring what he needs. It takes half an hour.

c Do you have the same stools in a bar height?
f We do: 30 inches, same frame. Shall I add them to the estimate?
c Please. Six of them.

f <reservado> The first booth for {company} is done. What do you think?
c Oh wow. They look better than on the drawing.
f Glad to hear it!

c How do I get red wine out of the vinyl?
f Warm water and a drop of dish soap, then dry it with a soft cloth. No bleach, please.
c Worked like a charm, thank you

f Hi {name}, a short reminder: the invoice for {company} is due on {day}.
c Paid this morning.
f Thank you!

c Is the deposit 40 or 50%?
f 40% to start, the rest when we deliver.
c ok
`;

/** Customers' automatic replies to text messages. */
export const ANSWERS = [
  'Thanks, got it!',
  'Perfect 👍',
  'Let me check with my partner and get back to you.',
  'Sounds good. What do you need from me?',
  'Could you send that by email too?',
  'That works for us.',
];
