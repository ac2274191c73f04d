/** The user's consent to reporting the phone's location while they work. */
export type ClockConsent = {
  /**
   * "IL" (Illinois), where the law requires an additional written notice. Null for other states.
   */
  stateCode: string | null;
  ilWrittenNoticeAck?: boolean;
};

export function canSubmitConsent(
  agreed: boolean,
  noticeAcknowledged: boolean,
  noticeRequired: boolean,
): boolean {
  return agreed && (noticeAcknowledged || !noticeRequired);
}
