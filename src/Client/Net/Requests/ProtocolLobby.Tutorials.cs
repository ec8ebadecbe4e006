/*
 * Reports tutorial steps to the server and records them locally after its answer.
 */
using System.Collections;
using Halvex;
using Qel.Logics;
using Qel.Shared;

public static partial class ProtocolLobby
{
    public static IEnumerator RequestTutorialStart(Coroutine task, List<TutorialStep> tutorialList) =>
        Ask<TutorialStartResp>(task, new TutorialStartReq { TutorialSteps = tutorialList }, block: Block.Quiet, quietly: true);

    public static IEnumerator RequestTutorialStep(Coroutine task, List<TutorialStep> tutorialList, Action? callback) =>
        Ask<TutorialStepResp>(task, new TutorialStepReq { TutorialSteps = tutorialList }, _ =>
        {
            // All steps of the list are set before the check for the end, so a list that finishes
            // the tutorial logs the event once and not per step.
            foreach (var step in tutorialList) Tutorial.instance.SetStep((TutorialType)step.TutorialType, step.Step);
            if (Tutorial.instance.IsTutorialEnd()) PlayLog.Event("TutorialComplete");
        }, after: callback);
}
