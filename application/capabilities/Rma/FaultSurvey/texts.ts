export const faultSurveyTexts = {
  NewRmaLine: {
    FillInSFNSurvey: 'Fill in SFN Survey',
    Sfn: {
      SiteVisitReason: 'What was the reason to visit the site?',
      SiteVisitReasonText: 'Site visit reason text',
      FaultCategory: 'Define Fault Category.',
      FaultCategoryText: 'Fault category text',
      DoaOutOfBoxFailiure: 'DOA/Out Of Box Failure. Unit is faulty directly out of the box (Dead On Arrival).',
      FaultRemainsAfterPowerOffOn: 'Fault remains after power off/on.',
      TroubleShootingGuidelinesAvailable: 'Are troubleshooting guidelines available for the technicians?',
      MultipleReplacement: 'Are more than one unit replaced at the same time?',
      PowerSupplyProblem: 'Any suspected or confirmed power supply issues on the site?',
      FaultDescriptionFreeText:
        "Service technician's own observation or notes of the fault, extra information and external factors leading up to fault (e.g. fire or water damage).",
    },
  },
};
