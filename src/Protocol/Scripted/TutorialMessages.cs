/*
 * Moves tutorial progress as lists of TutorialStep: 346 and 350 send steps in their requests, 349
 * returns them for 348. The answers 347 and 351 declare no fields of their own.
 */
using Halvex;

namespace Qel.Shared;

[Message(346)] public partial class TutorialStepReq : Request
{
    public partial List<TutorialStep>? TutorialSteps { get; set; }
}

[Message(347)] public partial class TutorialStepResp : Response;
[Message(348)] public partial class TutorialStepListReq : Request;

[Message(349)] public partial class TutorialStepListResp : Response
{
    public partial List<TutorialStep>? TutorialStepList { get; set; }
}

[Message(350)] public partial class TutorialStartReq : Request
{
    public partial List<TutorialStep>? TutorialSteps { get; set; }
}

[Message(351)] public partial class TutorialStartResp : Response;
