/** Resolves to the promise's value, or to `late` if that takes longer than `limit` ms. */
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
