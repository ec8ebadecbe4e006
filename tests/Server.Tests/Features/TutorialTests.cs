/*
 * Saves tutorial steps by request and checks that impossible ones are refused and progress never
 * falls.
 */
using Qel.Shared;

namespace Server.Tests.Features;

public class TutorialTests : ServerWorld
{
    [Theory]
    [InlineData(0, 0), InlineData(99, 1), InlineData(2, 3), InlineData(2, -1)]
    public void A_step_that_no_tutorial_has_is_refused(short type, short step) => Assert.Equal((int)ResultCode.InvalidParameter, Refused(Saving(type, step)));

    [Fact]
    public void A_saved_step_is_never_lowered()
    {
        // Saving step 0 is answered as a success, yet the list still shows the 2 that the player
        // had already.
        Assert.True(Ask<TutorialStepResp>(Saving(2, 0)).Result);
        Assert.Equal(2, Ask<TutorialStepListResp>(new TutorialStepListReq()).TutorialStepList!.Single(static step => step.TutorialType == 2).Step);
    }

    private static TutorialStepReq Saving(short type, short step) => new() { TutorialSteps = [new() { TutorialType = type, Step = step }] };
}
