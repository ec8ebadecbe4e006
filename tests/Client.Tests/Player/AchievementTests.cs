/*
 * Follows a chain of three battle achievements in group 7 that share one kill count and have the
 * goals 10, 20 and 30. The tests feed in counts, completions and notifications, then read the
 * chain through State. One more test counts daily missions, with rows of its own.
 */
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Player;

public class AchievementTests : PlayerWorld
{
    private const AchievementContents Kills = AchievementContents.A_MonsterKill_AllCount;

    private static Achievement Logic => Achievement.instance;

    public AchievementTests()
    {
        foreach (var (index, goal) in new[] { (1, 10), (2, 20), (3, 30) })
            AchievementTable.table_.AddData(index, new()
            {
                Index = index, AchievementType = (short)AchievementType.Battle, AchievementGroup = 7,
                AchievementContents = (short)Kills, DataValue1 = -1, DataValue2 = goal,
            });
        Achievement.Init();
    }

    /// <summary>
    /// Gives the achievement now in line, whether its reward is waiting, and how many came before
    /// it. The update has to come first, since the lists are empty until it has run.
    /// </summary>
    private static (int? Current, bool Waits, int Before) State()
    {
        Logic.UpdateStateAll();
        var state = Logic.GetAchievementList(AchievementType.Battle)[7];
        return (state.table?.Index, state.complete, state.prevAchievmentList.Count);
    }

    [Fact]
    public void A_chain_goes_on_as_rewards_are_taken()
    {
        Assert.Empty(Logic.GetAchievementList(AchievementType.Battle));
        // A count of 15 is past the first goal of 10, yet the reward waits only after
        // SetAchievementComplete(1, false).
        Logic.SetAchievement(Kills, 0, 15);
        Logic.IncreaseAchievement(Kills, -5, 10); // negative keys are the same
        Assert.Equal((1, false, 0), State());
        Logic.SetAchievementComplete(1, false);
        Assert.Equal((1, true, 0), State());
        Logic.SetAchievementComplete(2, true); // claims a later one before the first
        Logic.SetAchievementComplete(1, true);
        Assert.Equal((3, false, 2), State());
    }

    [Fact]
    public void Taking_a_reward_reaches_the_next_one_if_its_count_is_there()
    {
        // Taking the first reward moves the chain to goal 20, which a count of exactly 20 meets,
        // so the second waits at once. Goal 30 is out of reach, and the completion reported for 3
        // is not believed.
        Logic.SetAchievement(Kills, 0, 20);
        Logic.SetAchievementComplete(1, true);
        Assert.Equal((2, true, 1), State());
        Logic.SetAchievementComplete(3, false); // the count says otherwise
        Assert.False(Logic.IsCompleted(3));
    }

    [Fact]
    public void What_was_just_reached_waits_for_its_reward()
    {
        // The count of 8 is short of 10, but the server's notification outweighs it.
        Logic.SetAchievement(Kills, 0, 8);
        ProtocolNotify.OnAchievementComplete(new() { AchievementCode = 1 });
        Assert.Equal((1, true, 0), State());
    }

    [Fact]
    public void Daily_missions_are_counted_without_the_one_for_all_of_them()
    {
        foreach (var contents in new[] { AchievementContents.D_DailyMission_Clear, AchievementContents.D_AllPVP_Try, AchievementContents.D_Ruins_Win })
        {
            AchievementTable.table_.AddData((int)contents, new()
            {
                Index = (int)contents, AchievementType = (short)AchievementType.DailyMission, AchievementContents = (short)contents,
            });
            // Two of the three are marked true. The mission for clearing the others is left out
            // and the false one does not count, which leaves 1.
            Logic.GetAchievementComplete()[(int)contents] = contents != AchievementContents.D_Ruins_Win;
        }
        Assert.Equal(1, new InterfaceEventUserInfo().GetDailyMissionClearCount(null));
    }
}
