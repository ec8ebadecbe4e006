/// <summary>A row of the statistics screens: what some heroes dealt, took and healed together.</summary>
public abstract partial class BattleStatisticsRow
{
    private static readonly BattleStatistic.Type[] Kinds =
    [
        BattleStatistic.Type.GivenDamage,
        BattleStatistic.Type.Damaged,
        BattleStatistic.Type.Heal,
    ];

    private readonly Dictionary<BattleStatistic.Type, long> dicTypeMax = [];

    public long this[BattleStatistic.Type type]
    {
        get => dicTypeMax.GetValueOrDefault(type);
        set => dicTypeMax[type] = value;
    }

    /// <summary>Adds what these heroes did.</summary>
    public void SetStatistics(List<BattleStatistic> heroes)
    {
        foreach (var kind in Kinds) this[kind] += heroes.Sum(hero => hero[kind]);
    }
}

/// <summary>One player of a death match or a raid.</summary>
public class UserBattleStatistics : BattleStatisticsRow
{
    public long UserId { get; set; }
    public string NickName { get; set; } = "";
    public int Level { get; set; }
    public int Image { get; set; }
    public int BattlePower { get; set; }
    public long Score { get; set; }
    public DateTime RegTime { get; set; }

    /// <summary>1 for team A, 2 for team B.</summary>
    public sbyte Team { get; set; }
    public sbyte WinsTeam { get; set; }
}

/// <summary>One party of a world raid or the grand arena.</summary>
public class PartyBattleStatistics : BattleStatisticsRow
{
    public int PartyIndex { get; set; }
    public int WinTeam { get; set; }
    public List<long> listHeroId { get; set; } = [];
}
