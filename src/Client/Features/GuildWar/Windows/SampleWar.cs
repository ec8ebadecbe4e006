/*
 * Fills the live guild war and guild singletons with an invented war, so that screens can be shown
 * without a real one. Enter does the work: it hands over status, standings and round scores, then
 * mans both sides, and last builds the player's guild from the roster that this gave. Logs and Foe
 * read those rosters, so they need Enter to have run. The values are computed from ranks and
 * indices, so apart from the clock and the player's own id the invented numbers don't change from
 * run to run.
 */
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>A war that never was, for the pictures and tests of its screens.</summary>
internal static class SampleWar
{
    /// <summary>
    /// Side is how many members each guild gets; Logs counts up to it in both rosters, so neither
    /// may be shorter.
    /// </summary>
    private const int Ours = 1, Theirs = 2, Side = 8;

    public static GuildWar.MemberInfo Foe => GuildWar.OppMemberList[0];

    /// <summary>
    /// Built anew at each read, with the player's guild attacking in all of them. The division
    /// comes after the remainder, so WinTeam runs 1, 1, 2, 1, 1, 2, 1, 1 and both outcomes are
    /// seen.
    /// </summary>
    public static List<GuildWarBattleLog> Logs => [.. Enumerable.Range(0, Side).Select(static i => new GuildWarBattleLog
    {
        User1 = Profile(GuildWar.MyMembersList[i]), User2 = Profile(GuildWar.OppMemberList[i]), WinTeam = (sbyte)(1 + i % 3 / 2),
        InsigniaType = (sbyte)(1 + i % 4), Insignia = 2, AttackInsigniaType = 4,
    })];

    /// <summary>
    /// Overwrites the state of the shared instances. The phase goes into the status, with five
    /// times that start now and lie 8 minutes apart. The result is null, which ISample.Parameter
    /// can pass straight on.
    /// </summary>
    public static object? Enter(int phase = GuildWar.Battle)
    {
        var (war, now) = (GuildWar.instance, TimeHelper.GetUtcNow());
        Dungeon.instance.SetDungeonReady(GlobalVariable.guildWarDungeonIndex, false);
        war.TakeStatus(
            new()
            {
                Status = (short)phase,
                CurrentSeason = 4,
                TimeList = [.. Enumerable.Range(0, 5).Select(i => now.AddMinutes(8 * i))],
            }
        );
        war.TakeStandings(
            new()
            {
                MyGuildInfo = Standing(4),
                MatchingGuildInfo = Standing(Theirs),
            }
        );
        war.TakeRound(new() { MyGuildRecord = Round(640), OpponentGuildRecord = Round(480) });
        // Both rosters have to be there before the guild record below and SetBattleUser read them.
        Man(true);
        Man(false);
        // Made from the war's own roster, so that ids, names and power agree on both kinds of
        // screen. The class rises with every second member: 1, 1, 2, 2, 3, 3, 4, 4. The player is
        // the master.
        Guild.instance.MyGuildRecord = new()
        {
            GuildId = Ours, Name = Standing(4).GuildName, Level = 9, Image = Standing(4).GuildImage, MasterUserId = Qel.Logics.User.MyId,
            UserList =
            [
                .. GuildWar.MyMembersList.Select(
                    static (member, i) =>
                        new GuildUserRecord
                        {
                            UserId = member.uid,
                            Name = member.name,
                            Level = member.level,
                            Image = member.image,
                            BattlePoint = member.battlePower,
                            Class = (byte)Math.Min(4, i / 2 + 1),
                        }
                ),
            ],
        };
        war.SetAuthority();
        if (GuildWar.IsWarTime) GuildWar.GetMyParty(0).Set([1, 0, 0, 2, 4, 0, 3, 5]);
        GuildWar.SetBattleUser(Foe);
        return null;
    }

    /// <summary>
    /// Everything follows from the rank: 2 gives IronOath at level 11 with 1660 points, 4 gives
    /// Hearthside at level 9 with 1520. Ranks from 1 to 12 keep the level above zero and the wins
    /// from going negative. The image packs four numbers into one int, a byte each; for rank 4 they
    /// are 4, 32, 4 and 3 from the lowest up.
    /// </summary>
    public static GuildWarRankingInfo Standing(int rank) =>
        new()
        {
            GuildId = rank,
            GuildName = (rank % 3) switch
            {
                0 => "Moonwell",
                1 => "Hearthside",
                _ => "IronOath",
            },
            GuildLevel = 13 - rank,
            GuildMasterName = "Juniper",
            GuildImage = rank | (24 + (10 * rank + 4) % 12) << 8 | rank << 16 | 3 << 24,
            Ranking = rank,
            Score = 1800 - 70 * rank,
            WinCount = 12 - rank,
            LoseCount = rank,
            TotalBattlePower = 900_000 - 41_000 * rank,
        };

    private static GuildWarRoundRecord Round(int score) =>
        new()
        {
            Score = score,
            Contribution = score - 200,
            KnightInsignia = 2,
            LeaderInsignia = 4,
            SoldierInsignia = 9,
        };

    /// <summary>
    /// Copies a member into the form that a battle log carries; the id is what lets a slot find the
    /// member again in the roster.
    /// </summary>
    private static UserProfile Profile(GuildWar.MemberInfo member) =>
        new()
        {
            Id = member.uid,
            Nickname = member.name,
            Level = member.level,
            Image = member.image,
        };

    private static void Man(bool isAlly)
    {
        // The sides draw from separate ranges, 1 to 8 for the own and 22 to 29 for the other. The
        // first of the own side gets the player's real id, so that screens which look for the
        // player find him.
        var parties = Enumerable
            .Range(0, Side)
            .Select(i => (Player: SampleDuels.Player(i + (isAlly ? 1 : 22)), IsMe: isAlly && i == 0))
            .Select(static one => new GuildWarPartyInfo
            {
                UserId = one.IsMe ? Qel.Logics.User.MyId : one.Player.UserId,
                NickName = one.Player.NickName,
                Level = one.Player.Level,
                Image = one.Player.Image,
                BattlePower = one.Player.BattlePower,
                HeroProfiles = one.Player.HeroProfiles,
            })
            .ToList();
        // Both lists come from the same parties, so their user ids match. In war time all eight
        // hold a castle: index 5 wraps round to castle 1, position 2. At other times only the
        // first five do, and the rest get 0 for both.
        GuildWar.instance.TakeSide(
            isAlly,
            [
                .. parties.Select(
                    static (party, i) =>
                        new GuildWarMemberJoinInfo
                        {
                            UserId = party.UserId,
                            BattlePower = party.BattlePower,
                            MemberRanking = (byte)(i + 1),
                            InsigniaCount = (byte)(2 - i % 2),
                            AttackCount = 2,
                            CastleType = (byte)(i < 5 || GuildWar.IsWarTime ? i % 5 + 1 : 0),
                            CastlePosition = (byte)(i < 5 || GuildWar.IsWarTime ? i / 5 + 1 : 0),
                        }
                ),
            ],
            parties
        );
    }
}
