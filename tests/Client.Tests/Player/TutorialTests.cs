/*
 * Checks which tutorials CheckTutorial puts on the play list, given table rows and the steps
 * already reached. A test fills TutorialAdminTable through Row, marks some types as over with
 * SetStep, then asks the shared Tutorial.instance. The rows must be in the table before
 * CheckTutorial runs.
 */
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Player;

public class TutorialTests : PlayerWorld
{
    /// <summary>
    /// Index doubles as the table key. With the default step of 1, a type whose step was set to 2
    /// counts as over.
    /// </summary>
    private static void Row(int index, TutorialType type, bool mandatory, int condition = -1, int step = 1) => TutorialAdminTable.table_.AddData(index, new()
    {
        Index = index, TutorialType = (short)type, TutorialCheck = mandatory, TutorialCondition = condition, TutorialStep = step, ConnectTrigger = "pack" + index,
    });

    [Fact]
    public void The_first_mandatory_one_after_the_last_that_is_over_plays_with_all_others_that_are_due()
    {
        Row(1, TutorialType.GoAdventure, true);
        Row(2, TutorialType.HeroGacha, true);
        Row(3, TutorialType.TeamSetup, true);
        Row(4, TutorialType.HeroLevelUp, true);
        Row(5, TutorialType.Raid, false);
        Row(6, TutorialType.Pub, false, condition: 10205); // not cleared
        Row(7, TutorialType.Guild, false);
        // HeroGacha is the last mandatory one that is over, so the search goes on at row 3.
        // GoAdventure in row 1 is passed over although its own step was never set.
        Tutorial.instance.SetStep(TutorialType.HeroGacha, 2);
        Tutorial.instance.SetStep(TutorialType.Guild, 2);
        int played = 0;
        Assert.True(Tutorial.instance.CheckTutorial(() => played++));
        // HeroLevelUp waits behind TeamSetup, Pub fails its condition and Guild is over, which
        // leaves one mandatory and one optional type.
        Assert.Equal([TutorialType.TeamSetup, TutorialType.Raid], Enum.GetValues<TutorialType>().Where(Tutorial.instance.IsExistPlayList));
        Assert.True(Tutorial.instance.IsForceTutorial);
        Step(3);
        Assert.Equal(2, played); // without packs the game goes on at once
        Assert.False(Tutorial.instance.IsTutorialEnd());
    }

    [Fact]
    public void Nothing_plays_when_all_is_over()
    {
        Row(1, TutorialType.GoAdventure, true);
        Tutorial.instance.SetStep(TutorialType.GoAdventure, 2);
        Assert.False(Tutorial.instance.CheckTutorial(null));
        Assert.Equal((false, true), (Tutorial.instance.IsTutorial, Tutorial.instance.IsTutorialEnd()));
    }
}
