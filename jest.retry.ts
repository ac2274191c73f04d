// A busy machine can make a test late that talks to a real server. Its first failure is still told.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });
