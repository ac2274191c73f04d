/** Automatic replies of colleagues. The first pattern that matches the received message is used. */
export const ANSWERS: [to: RegExp, answers: string[]][] = [
  [
    /\b(photos?|pictures?|pics?|show me|looks? like)\b/i,
    ['<booth> Here you go.', '<seam> From close by.', '<cloth> Like this.'],
  ],
  [/\b(voice|recording|tell me|hands full)\b/i, ['<thread>', '<fabric>', '<schedule>']],
  [/\b(video|film)\b/i, ['<film> I filmed it this morning.']],
  [/\b(drawings?|plans?|pdf)\b/i, ['<drawing> It’s this one.', 'In the folder, signed.']],
  [/\b(3d|model)\b/i, ['<model> You can turn it around.']],
  [/^(hi|hello|hey|(good )?morning)\b[^?]*$/i, ['Hi! What can I do for you?', 'Morning ☕']],
  [/\b(thanks?|thank you|great|perfect)\b/i, ['Any time!', 'Sure thing.', 'Happy to help.']],
  [/appointment|📅/i, ['It’s in my calendar.', 'I’ll be there.']],
  [/\b(when|what time|how long|which day)\b/i, ['{day} looks good.', 'Give me until {day}.']],
  [/\bwhere\b/i, ['On table 2.', 'In the back, next to the {foam}.']],
  [/\bwho\b/i, ['I can do it.', 'Ask Gus, he was there last time.']],
  [/\bhow (many|much)\b/i, ['{n}. I counted twice.', 'Enough for {n}, and a bit to spare.']],
  [
    /\b(fabrics?|vinyl|velvet|leather|tweed)\b/i,
    ['There are {n} yards of the {fabric} left.', 'The {fabric} comes on {day}.'],
  ],
  [/\b(deliver|truck|install|site)/i, ['We load on {day}.', '<on-site>']],
  [/\?\s*$/, ['Yes, that works.', 'I think so. I’ll check and tell you.', 'Sure.']],
  [/./, ['Ok!', 'Got it.', 'Will do.', 'I’ll take care of it.', 'Good to know, thanks.', 'Sure.']],
  // Replies to a message that has attachments but no text.
  [/^$/, ['Looks good!', 'Got it, thanks.', 'Nice!']],
];

/** Automatic replies of customers to any message. */
export const CUSTOMER_ANSWERS = [
  'Thank you for the quick answer!',
  'That works for us.',
  'Wonderful, I’ll tell my partner.',
  'Great. Could you also send me a picture when the first one is done?',
];
