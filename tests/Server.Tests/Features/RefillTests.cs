/*
 * Moves the realm's clock with Pass and checks what time alone does for a logged-in player: energy
 * grows, and a new day is announced. Pushed hands each push out once, so every read sees what came
 * since the last.
 */
namespace Server.Tests.Features;

public class RefillTests : ServerWorld
{
    [Fact]
    public void Energy_grows_by_whole_periods_up_to_the_most_and_what_was_given_on_top_stays()
    {
        var period = TimeSpan.FromMinutes(Global.Value(1429));
        var start = Realm.Now;
        SyncItem After(double periods)
        {
            Pass(periods * period);
            Send(new RefreshResource { ResourceType = ItemCode.Energy });
            return Pushed<RefreshResourceNoti>().SelectMany(static push => push.Resources!).Single(static total => total.Id == ItemCode.Energy);
        }

        Me.User.Energy = 3;
        var energy = After(2.5);
        // Of 2.5 periods two count, 3 + 2 = 5, and ChargeTime moves by those two, so the half
        // period still counts towards the next point.
        Assert.Equal((5, start + 2 * period), (energy.Count, energy.ChargeTime));
        Assert.Equal(UserLevelTable.GetData(1).MaxEnergy, After(1000).Count);
        Me.User.Energy = 500;
        Assert.Equal(500, After(10).Count);
    }

    [Fact]
    public void Who_is_logged_in_hears_of_a_new_day_and_only_once_of_many()
    {
        Pass(TimeSpan.Zero);
        Pass(Realm.Now.GetNextDailyResetTime(-1) - Realm.Now - TimeSpan.FromSeconds(1));
        Assert.Empty(Pushed<DailyResetEvent>());
        Pass(TimeSpan.FromSeconds(1));
        Assert.Single(Pushed<DailyResetEvent>());
        // Five days pass in one step, yet one push comes.
        Pass(TimeSpan.FromDays(5));
        Assert.Single(Pushed<DailyResetEvent>());
    }
}
