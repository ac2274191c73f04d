/*
 * Checks the rule for when a mailbox must be connected, without rendering the hook.
 */
import { resolveMustConnect } from './use-email-connection';

/**
 * Every flag is off, so each case names only what differs. Unchanged, it yields true: a user who
 * is no admin must connect.
 */
const NOBODY = {
  loading: false,
  impersonating: false,
  isAdmin: false,
  isFactory: false,
  isMainWorkstation: false,
  hasPersonalEmail: false,
};

test.each([
  [{}, true],
  [{ isAdmin: true }, false],
  [{ isAdmin: true, isMainWorkstation: true }, true],
  [{ isFactory: true, isMainWorkstation: true }, false],
  [{ hasPersonalEmail: true, isMainWorkstation: true }, false],
  [{ impersonating: true }, false],
  [{ loading: true }, false],
])('%j has to connect a mailbox: %s', (rule, must) =>
  expect(resolveMustConnect({ ...NOBODY, ...rule })).toBe(must),
);
