/** What a promise resolves to, or `late` when that takes longer than a time in milliseconds. */
export async function inTime<Value, Late>(
  limit: number,
  promise: Promise<Value>,
  late: Late,
): Promise<Value | Late> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<Late>((resolve) => {
    timer = setTimeout(resolve, limit, late);
  });
  return Promise.race([promise, tooLate]).finally(() => clearTimeout(timer));
}
