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
        Assert.Equal((5, start + 2 * period), (energy.Count, energy.ChargeTime));
        Assert.Equal(UserLevelTable.GetData(1).MaxEnergy, After(1000).Count);
        Me.User.Energy = 500;
        Assert.Equal(500, After(10).Count);
    }
}
