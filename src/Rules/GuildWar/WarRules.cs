namespace Qel.Shared;

/// <summary>The castles of the guild war, their posts, and what a battle scores.</summary>
public static class WarRules
{
    public const int AttackParties = 3, AttackerWins = 1, DefenderWins = 2;

    private const int LeastMembersKey = 3118, MostMembersKey = 3119;

    // Each is followed by the values of the three lower ranks.
    private const int InsigniaScoreKey = 3120, EmptyWinScoreKey = 3124, DefenceScoreKey = 3148;

    public static int LeastMembers => Global.Int(LeastMembersKey);
    public static int MostMembers => Global.Int(MostMembersKey);

    public static IEnumerable<CastleType> Castles => GuildWarBuildTable.table_.Values.Select(static row => row.eCastleType);

    public static GuildWarBuildTable? Castle(CastleType castle) => GuildWarBuildTable.table_.Values.FirstOrDefault(row => row.eCastleType == castle);

    public static List<GuildWarBattleTable> Posts(CastleType castle) =>
        Castle(castle) is { } row ? [.. GuildWarBattleTable.table_.Values.Where(post => post.GroupID == row.GroupID)] : [];

    /// <summary>The posts that the commander fills; soldiers are sent to the others when the battle begins.</summary>
    public static List<GuildWarBattleTable> LeaderPosts(CastleType castle) => Posts(castle).FindAll(static post => post.eMilitaryType < MilitaryType.Soldier);

    public static GuildWarBattleTable? Post(CastleType castle, int position) => Posts(castle).Find(post => post.AutoDispose == position);

    public static int ScoreOf(InsigniaType insignia) => ByRank(InsigniaScoreKey, (int)insignia);

    /// <summary>Beating somebody who has no insignia left still counts a little.</summary>
    public static int AttackScore(InsigniaType insignia, int taken) => taken == 0 ? ByRank(EmptyWinScoreKey, (int)insignia) : ScoreOf(insignia) * taken;

    public static int DefenceScore(int attackersRank) => ByRank(DefenceScoreKey, attackersRank);

    public static int DestroyScore(CastleType castle) => Castle(castle)?.DestroyScore ?? 0;

    /// <summary>What members are ranked by.</summary>
    public static (int Score, int Battles, int Wins) Merit(GuildWarUserRecord member) => (member.Score, member.Wins + member.Losses, member.Wins);

    /// <summary>Equals share the place of the first of them.</summary>
    public static int PlaceOf(GuildWarUserRecord member, List<GuildWarUserRecord> all) => 1 + all.Count(other => Merit(other).CompareTo(Merit(member)) > 0);

    /// <param name="outcome">1 won, 2 lost, 3 drawn.</param>
    public static PvPPrizeTable? RoundPrize(int outcome) => PrizeRules.ByGrade(PvPContentsType.GuildWar, outcome, -1, PvPRewardTimeType.Daily);

    public static PvPRewardTimeType PeriodOf(short rewardType) => rewardType switch
    {
        GuildRewardType.GuildWarDaily => PvPRewardTimeType.Daily,
        GuildRewardType.GuildWarWeekly => PvPRewardTimeType.Weekly,
        GuildRewardType.GuildWarSeason => PvPRewardTimeType.Season,
        _ => PvPRewardTimeType.None,
    };

    private static int ByRank(int firstKey, int rank) => rank is >= (int)MilitaryType.King and <= (int)MilitaryType.Soldier ? Global.Int(firstKey + rank - 1) : 0;
}
