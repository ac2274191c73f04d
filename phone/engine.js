const { ModernFakeTimers } = require('@jest/fake-timers');
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const { basename, dirname } = require('node:path');

const { enterTestTime } = require('../e2e/time');

/** What the phone's engine has of `Intl`; Node has all of it. */
const FORMATTERS = ['NumberFormat', 'DateTimeFormat'];
const FORMATTER_METHODS = ['constructor', 'format', 'formatToParts', 'resolvedOptions'];

/**
 * The world that tests of the app run in. It lacks what the phone's JavaScript engine lacks, so
 * that nothing is used that only a browser has.
 */
module.exports = class PhoneEngine extends ReactNativeEnvironment {
  constructor(config, context) {
    super(config, context);
    const { Intl } = this.global;
    for (const name of Object.getOwnPropertyNames(Intl)) {
      if (name !== 'Collator' && !FORMATTERS.includes(name)) delete Intl[name];
    }
    for (const { prototype } of FORMATTERS.map((name) => Intl[name])) {
      for (const method of Object.getOwnPropertyNames(prototype)) {
        if (!FORMATTER_METHODS.includes(method)) delete prototype[method];
      }
    }
    Intl.NumberFormat = strict(Intl.NumberFormat);
    this.global.isWholeApp = basename(dirname(context.testPath)) === 'phone';
    // The stand-in server draws PDFs with a library that needs all of Node.
    this.global.requireOfNode = require;
    enterTestTime(this.global);
    this.global.Date = limited(this.global.Date);
    // They had taken the date as it was before.
    this.fakeTimersModern = new ModernFakeTimers({
      config: config.projectConfig,
      global: this.global,
    });
  }
};

/** The phone wants to be told how few decimals an amount may have, not only how many. */
const strict = (NumberFormat) =>
  new Proxy(NumberFormat, {
    construct: (_, [locale, options = {}]) => {
      const { minimumFractionDigits: least, maximumFractionDigits: most, ...usual } = options;
      const { minimumFractionDigits } = new NumberFormat(locale, usual).resolvedOptions();
      if (most < (least ?? minimumFractionDigits)) {
        throw new RangeError('maximumFractionDigits value is invalid.');
      }
      return new NumberFormat(locale, options);
    },
  });

const ISO =
  /^(\d{4}|[+-]\d{6})(?:-(\d\d)(?:-(\d\d))?)?(?:[T ](\d\d):(\d\d)(?::(\d\d)(?:\.(\d+))?)?(Z|[+-]\d\d:?\d\d)?)?$/;
const AS_DATES_WRITE_THEMSELVES =
  /^[A-Z][a-z]{2},? (?:[A-Z][a-z]{2} \d\d|\d\d [A-Z][a-z]{2}) \d{4}(?: \d\d:\d\d:\d\d(?: GMT(?:[+-]\d{4}(?: \(.*\))?)?)?)?$/;

/** The phone reads fewer texts as dates than Node, and the 30th of February as a day in March. */
function limited(NodeDate) {
  const parse = (text) => {
    const match = ISO.exec(text);
    if (!match) return AS_DATES_WRITE_THEMSELVES.test(text) ? NodeDate.parse(text) : NaN;
    const [year, month = 1, day = 1, hour = 0, minute = 0, second = 0] = match
      .slice(1, 7)
      .map((part) => part && Number(part));
    const [, , , , time, , , fraction = '', zone] = match;
    if (month < 1 || month > 12 || day < 1 || day > 31) return NaN;
    if (hour > 24 || minute > 59 || second > 59) return NaN;
    const ms = Number(fraction.slice(0, 3).padEnd(3, '0'));
    const wallClock = [year, month - 1, day, hour, minute, second, ms];
    if (time && !zone) return new NodeDate(...wallClock).getTime();
    const [, sign, hours, minutes] = /([+-])(\d\d):?(\d\d)/.exec(zone) ?? [0, '+', 0, 0];
    return NodeDate.UTC(...wallClock) - Number(`${sign}1`) * (hours * 60 + +minutes) * 60_000;
  };

  const PhoneDate = new Proxy(NodeDate, {
    construct: (_, args, target) => {
      const isText = args.length === 1 && typeof args[0] === 'string';
      return Reflect.construct(NodeDate, isText ? [parse(args[0])] : args, target);
    },
    get: (_, name) => (name === 'parse' ? parse : NodeDate[name]),
  });
  NodeDate.prototype.constructor = PhoneDate;
  return PhoneDate;
}
