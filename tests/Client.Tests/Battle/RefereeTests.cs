using BattleSystem;
using Journeys;
using Qel.Shared;
using Server.Fights;

namespace Client.Tests.Battle;

public sealed class RefereeTests : BattleWorld
{
    private readonly RoomRig room;

    public RefereeTests() => room = new(Rig, new Referee.Referees(SharedFiles.Content, SharedFiles.Patches, text =>
    {
        lock (Logged) Logged.Add("Error: referee: " + text);
    }));

    [Fact]
    public void A_raid_beside_an_absent_member_is_won_with_the_referees_figures()
    {
        room.Begin(new(5, RoomRig.Raid, [room.Member(0, BattleRig.StartingParty, 20, 2), room.Member(1, BattleRig.StartingParty, 20, 2)]));
        Rig.CastAllSkills();
        var outcome = room.Finish();
        Assert.Equal((FightOutcome.TeamA, false, 0), (outcome.WinsTeam, outcome.TimeOut, room.Fight.Refused));
        Assert.All(outcome.Units, hero => Assert.Equal(hero.Hp, BattleActorAgent.FindActor(hero.Actor)!.Agent.HP));
        Assert.All(outcome.Units, static hero => Assert.True(hero.Dealt > 0));
        Assert.Equal(Rig.Monsters[0].MaxHP, outcome.Units.Sum(static hero => hero.Dealt));
        AssertNoErrors();
    }

    public override void Dispose()
    {
        room.Dispose();
        base.Dispose();
    }
}
