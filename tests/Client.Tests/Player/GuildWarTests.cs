/*
 * Checks what the client holds about guild wars and raids. Most tests feed answers of the server
 * into the shared instances and read the static and instance state that follows. The last one
 * hands a member and a time straight to a static rule.
 */
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Player;

public class GuildWarTests : PlayerWorld
{
    private static readonly DateTime noon = new(2027, 1, 6, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// No opponent info at all means a win without a fight, told by the id -1. Info with id 0 is
    /// neither a match nor such a win.
    /// </summary>
    [Theory]
    [InlineData(null, -1, false, true)]
    [InlineData(0, 0, false, false)]
    [InlineData(7, 7, true, false)]
    public void A_battle_has_an_opponent_or_none(int? matched, long id, bool isMatched, bool isUnearned)
    {
        GuildWar.instance.TakeStatus(new() { Status = GuildWar.Battle, MatchingGuildInfo = matched is null ? null : new() { GuildId = matched.Value } });

        Assert.Equal((id, isMatched, isUnearned), (GuildWar.OppGuildId, GuildWar.IsMatched, GuildWar.IsUnearnedWin));
    }

    [Fact]
    public void Leaving_a_guild_leaves_nothing_of_its_war()
    {
        var war = GuildWar.instance;
        war.TakeStatus(new() { Status = GuildWar.Battle, MatchingGuildInfo = new() { GuildId = 7 } });
        war.TakeStandings(new() { MyGuildInfo = new() { Ranking = 3 }, MatchingGuildInfo = new() { GuildId = 7 } });
        war.ResponseGuildWarRewardInfo(new() { Result = true, RewardInfoList = [new()] }, isGetRequest: false);

        GuildWar.CleanUp();

        // The reference was taken before CleanUp, so the rank and rewards must be gone from that
        // very object.
        Assert.Equal((0, 0, false, false), (GuildWar.WarState, war.MyGuildRank, GuildWar.IsMatched, war.IsRemainNextGuildWarReward()));
    }

    [Fact]
    public void The_parties_of_a_war_without_the_player_hold_nobody()
    {
        GuildWar.MyDefenceParty.Set([7]);
        // Nobody is logged in here, so the party does not count although it was given member 7.
        Assert.False(GuildWar.IsExistGuildWarParty(7));
    }

    [Fact]
    public void Only_a_running_raid_has_a_beaten_boss()
    {
        var raid = GuildRaid.instance;
        raid.SetCurrentDamageStack(0);
        // No raid has been announced, so a damage of 0 must not pass for a target reached.
        Assert.False(raid.ReachDestDamage);
    }

    /// <summary>
    /// 4320 minutes are three full days and still allowed; one more is too long. Being online
    /// outweighs the last log-off.
    /// </summary>
    [Theory]
    [InlineData(false, 4320, false)]
    [InlineData(false, 4321, true)]
    [InlineData(true, 9000, false)]
    public void Who_has_been_away_for_days_cannot_command(bool isOnline, int minutesSinceLogOff, bool isAbsent) => Assert.Equal(isAbsent,
        uGuildWar_CommanderSlot.IsLongAbsent(new() { IsOnline = isOnline, LastLogoffTime = noon.AddMinutes(-minutesSinceLogOff) }, noon));
}
