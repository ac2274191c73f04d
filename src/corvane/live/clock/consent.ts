/** The user's consent to reporting the phone's location while they work. */
export type ClockConsent = {
  /**
   * The workstation's US state if its law requires an additional written notice: "IL" (Illinois).
   * Otherwise null.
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
