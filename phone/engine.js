const { ModernFakeTimers } = require('@jest/fake-timers');
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const { basename, dirname } = require('node:path');

const { enterTestTime } = require('../e2e/time');

/**
 * The only formatters that the phone's JavaScript engine has in `Intl`, and their methods below.
 * Node has more.
 */
const FORMATTERS = ['NumberFormat', 'DateTimeFormat'];
const FORMATTER_METHODS = ['constructor', 'format', 'formatToParts', 'resolvedOptions'];

/**
 * The Jest environment for tests of the app. It removes what the phone's JavaScript engine lacks,
 * so that a test fails if the app uses a feature that only browsers have.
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
    // Lets the stand-in server load its PDF library outside this environment, since that needs all
    // features of Node.
    this.global.requireOfNode = require;
    enterTestTime(this.global);
    this.global.Date = limited(this.global.Date);
    // Jest's fake timers have kept the original `Date`, so create them again.
    this.fakeTimersModern = new ModernFakeTimers({
      config: config.projectConfig,
      global: this.global,
    });
  }
};

/**
 * Throws a `RangeError` like the phone's engine, if the maximum number of decimals is below the
 * default minimum and no minimum is given.
 */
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

/**
 * Makes `Date` parse strings like the phone's engine, which accepts fewer formats than Node and
 * reads February 30 as a day in March.
 */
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
