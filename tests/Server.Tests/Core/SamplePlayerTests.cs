namespace Server.Tests.Core;

public class SamplePlayerTests : ServerWorld
{
    [Fact]
    public void They_are_made_once_with_names_and_lawful_parties_from_weaker_than_a_new_player_to_far_stronger()
    {
        AddSamplePlayers();
        Restart();
        AddSamplePlayers();
        var samples = Realm.Players.Samples;
        Assert.Equal((120, 121), (samples.Count, Realm.Players.All.Count));
        Assert.Distinct(samples.Select(static player => player.Profile.Nickname));
        Assert.All(samples, static player =>
        {
            Assert.True(UserSuppliedNames.IsValidNickname(player.Profile.Nickname));
            Assert.Equal(PartyFault.None, PartyRules.Check([.. player.Parties[0].Heroes!.Select(id => player.Hero(id) is { } hero ? UnitTable.GetData(hero.Unit) : null)]));
        });
        float mine = Me.Heroes.Sum(static hero => StatusCalculator.Of(hero)[StatusType.BattlePower]);
        Assert.InRange(mine, samples[0].Profile.BattlePoint, samples[^1].Profile.BattlePoint / 10);
        var party = Ask<PlayerDetailResp>(new PlayerDetailReq { PlayerId = samples[^1].Id }).PlayerDetail!.PlayerProfile!.HeroProfiles!;
        Assert.Equal([5, 5, 5, 5, 5], party.Select(static hero => hero.Gears!.Count(static piece => piece is not null)));
    }

    [Fact]
    public void They_come_by_every_day()
    {
        AddSamplePlayers();
        Pass(TimeSpan.FromDays(21));
        Assert.All(Realm.Players.Samples, sample => Assert.InRange(Realm.Now - sample.LastSeen, TimeSpan.Zero, TimeSpan.FromDays(1)));
    }
}
