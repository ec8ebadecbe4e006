/*
 * Builds a raid in progress for window samples, without a server. Party turns members of the
 * sample guild into player profiles, and Run puts two such parties and a started status into
 * GuildRaid.instance. Party can be used alone when a window needs nothing but the profiles.
 */
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>A running raid of <see cref="SampleGuild"/>, for the samples of windows.</summary>
internal static class SampleGuildRaid
{
    private const int Dungeon = 62306;

    /// <summary>
    /// Joins the sample guild on each call and takes at most a full party from it. Hero units are
    /// made from the hero's number and the user's id, so user 7 has units 107, 207 and so on up to
    /// 507.
    /// </summary>
    public static List<PlayerProfile> Party() =>
        [
            .. SampleGuild
                .Join()
                .UserList!.Take(GuildRaid.MaxGuildRaidPartyMember)
                .Select(static member => new PlayerProfile
                {
                    UserProfile = new()
                    {
                        Id = member.UserId,
                        Nickname = member.Name,
                        Level = member.Level,
                        Image = member.Image,
                    },
                    BattlePower = member.BattlePoint,
                    HeroProfiles =
                    [
                        .. Enumerable
                            .Range(1, 5)
                            .Select(i => new HeroProfile
                            {
                                HeroId = i,
                                Unit = 100 * i + (int)member.UserId,
                                Level = member.Level,
                                Evolve = 4,
                            }),
                    ],
                }),
        ];

    public static void Run()
    {
        // A third of the boss's health counts as dealt: of 900 that is 300, and the contribution
        // score below is half of it, 150.
        var (now, party, damage) = (TimeHelper.GetUtcNow(), Party(), GuildRaidRules.BossHp(Dungeon) / 3);
        // The first party has finished and scored all the damage; the second, with no score, is
        // the same list without its first member, so the sample guild must have at least one.
        GuildRaid.instance.TakeParties(new()
        {
            ContribParties =
            [
                new()
                {
                    Id = 1,
                    LeaderId = 1,
                    BattleProfiles = party,
                },
                new()
                {
                    Id = 2,
                    LeaderId = 2,
                    BattleProfiles = party[1..],
                },
            ],
            GameEndParties = [new() { PartyId = 1, IsGameEnd = true, Score = damage }, new() { PartyId = 2 }],
        });
        // The times are set around the present moment, so a countdown to the end has 42 minutes
        // left to run.
        GuildRaid.instance.TakeStatus(
            new GuildRaidStatusResp
            {
                Status = GuildRaidStatusType.Start,
                DungeonId = Dungeon,
                Difficulty = 3,
                StartTime = now,
                EndTime = now.AddMinutes(42),
                BossHp = damage,
                ContribCount = 1,
                CotribScore = damage / 2,
            }
        );
    }
}
