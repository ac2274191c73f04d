/** The member's consent to report the phone's location while working. */
export type ClockConsent = {
  /** "IL" where the law asks for a written notice of its own. */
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
