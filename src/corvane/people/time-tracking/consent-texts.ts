/** The id of the workstation in Illinois, where the law requires an additional written notice. */
export const ILLINOIS_WORKSTATION_ID = 8;

export const GENERAL_CONSENT_TEXT = {
  title: 'Location Tracking Consent — Clock-In',
  intro: 'Before you can clock in for the first time, please read and accept this notice.',
  sections: [
    {
      heading: 'What we track',
      body:
        'When you tap the clock-in button, Corvane collects the GPS location of your device. It ' +
        'confirms that you were on a job site or otherwise working during paid hours, and it feeds ' +
        'the Live Map, which shows active team members to their managers.',
    },
    {
      heading: 'When we track — and when we don’t',
      body:
        'Only while you are clocked in (the “on shift” state). Clocking out stops sharing ' +
        'completely. Nothing is collected before your shift, after you clock out, on days off or at ' +
        'any other time. The app shows a visible indicator whenever sharing is active.',
    },
    {
      heading: 'Why we collect it',
      body:
        'Only to verify hours worked and job-site attendance for payroll, and to support the live ' +
        'team map for scheduling and safety. Your location is not used to watch you outside work, ' +
        'is not sold, and is not shared outside Corvane’s payroll and operations systems.',
    },
    {
      heading: 'Your device, your choice',
      body:
        'This app runs on your own phone. Location is required to clock in through the app. You may ' +
        'withdraw the permission in your phone’s settings at any time, and clocking out always ' +
        'stops all collection.',
    },
    {
      heading: 'Retention',
      body:
        'Shift locations are stored for a limited period under the company’s retention policy and ' +
        'are then deleted automatically. Only authorised payroll and attendance staff can see them.',
    },
  ],
  acknowledgmentIntro: 'By checking the box below and clocking in, you confirm that:',
  acknowledgmentPoints: [
    'I understand that Corvane collects my phone’s GPS location only while I am clocked in, ' +
      'through this app, on my own phone.',
    'I understand that it serves to verify my hours and attendance and to fill the live map.',
    'I understand that clocking out stops collection at once, and that there is no tracking at any ' +
      'other time.',
  ],
  consentCheckboxLabel:
    'I consent to location tracking only while I am on shift, as a condition of clocking in through ' +
    'the Corvane app.',
};

/**
 * Shown below the general notice, and only for the Illinois workstation. It has a checkbox of its
 * own, whose state is sent as `ilWrittenNoticeAck`, so its label must be able to stand alone as a
 * consent. The last paragraph leads into the bullets and has to stay last. Paragraphs and bullets
 * are their own React keys and may not repeat within their list. "WS8" in the title is plain text:
 * it doesn't follow `ILLINOIS_WORKSTATION_ID` if that changes. The test looks for a checkbox label
 * starting with "As the owner".
 */
export const ILLINOIS_NOTICE_TEXT = {
  title: 'Additional Notice for Illinois Employees (WS8)',
  paragraphs: [
    'Under Illinois law (720 ILCS 5/21-2.5), the owner of a device must consent before an electronic ' +
      'tracking device is used to find that device’s location or movement. Because this app runs on ' +
      'your own phone, Corvane asks for your consent as its owner, separately from the general ' +
      'consent above.',
    'This notice confirms, in writing:',
  ],
  bullets: [
    'WHAT is tracked: your phone’s GPS location.',
    'WHEN: only while you are clocked in through the Corvane app, never when you are clocked out, ' +
      'off duty or on a day off.',
    'WHY: to verify hours and job-site attendance for payroll, and to fill the live map.',
    'WHO can access it: authorised Corvane payroll and operations staff only.',
    'YOUR RIGHT TO STOP: clocking out stops tracking at once and completely. If you decline this ' +
      'notice, you cannot clock in through the app on this phone.',
  ],
  checkboxLabel:
    'As the owner of this personal phone, I give my written consent for Corvane to use location ' +
    'tracking on it strictly while I am clocked in, as described above.',
};
