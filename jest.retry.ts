// On a busy machine, a test with a real server can time out. The log still shows the first failure.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });
