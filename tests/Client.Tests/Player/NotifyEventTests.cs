/*
 * Checks two things that are kept for the player: a level-up that is stored when the scene is left
 * and comes back at log-in, and the one popup that stands for several rewards. Both work through
 * broadcast messages and static instances, so the order of the calls is the test.
 */
using Qel.Flags;
using QelNotify;
using UserLevelUp = Qel.Flags.Events.UserLevelUp;

namespace Client.Tests.Player;

public class NotifyEventTests : PlayerWorld
{
    /// <summary>
    /// The level returns only if the same id logs in. The id of 1L &lt;&lt; 40 doesn't fit in 32
    /// bits and would be lost if it were cut.
    /// </summary>
    [Theory]
    [InlineData(PlayerId, PlayerId, 4)]
    [InlineData(PlayerId, PlayerId + 1, 0)]
    [InlineData(1L << 40, 1L << 40, 4)]
    public void What_the_player_is_to_be_told_waits_for_the_same_player(long first, long next, int level)
    {
        Me.Id = first;
        UserLevelUp.OnUserLevelUp(3, 4, 0, 0);
        Scene_Leave.Broad(eScene.battle);
        // Empties the instance, so that a level seen at the end can only come from storage.
        UserLevelUp.Instance.Off();
        Me.Id = 0;
        NotifyEventSystem.instance!.Serialize(); // the program was opened and closed again before the log-in
        Me.Id = next;
        new QelNotify.Login.CompleteAuth().BroadCast();
        Assert.Equal((level > 0, level), (UserLevelUp.Instance.IsOn(), UserLevelUp.Instance.currentLevel));
    }

    [Fact]
    public void One_popup_stands_for_all_rewards()
    {
        eNavigationPoint[] coming = [eNavigationPoint.Mail, eNavigationPoint.Quest, eNavigationPoint.Mail, eNavigationPoint.Achievement, eNavigationPoint.Quest];
        eNavigationPoint[] shown = [eNavigationPoint.Mail, eNavigationPoint.Quest, eNavigationPoint.Quest, eNavigationPoint.Achievement, eNavigationPoint.Achievement];
        // Select runs as Equal compares, one broadcast per element on the same popup. The point
        // only climbs, from mail to quest to achievement, and a lower one leaves it as it is.
        Assert.Equal(shown, coming.Select(static point =>
        {
            new SwitchOnAlramPopup { pointType = point }.BroadCast();
            return RewardAlramPopup.Instance.pointType_;
        }));
    }
}
