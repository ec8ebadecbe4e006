/*
 * Keeps one record per hero for the current battle and answers questions about shares, ranks and
 * sums from them. Participants decides by battle mode whose heroes get a record, and StartUp
 * stores the result once. From then on OnStatisticInfo adds each reported figure to the record of
 * the hero responsible and, for damage dealt, may send the graph its new top rows. The hero
 * dungeon's damage comes by a message of its own and is kept apart from the records.
 */
using BattleSystem;
using Qel;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using Figure = BattleStatistic.Type;
using Hero = Qel.Objects.Hero;

// What each hero has dealt, taken and healed.
public partial class BattleObjectEventManager
{
    private const int GraphRows = 5;

    /// <summary>
    /// The capacity is only a starting size; the list grows when other players' heroes take part.
    /// </summary>
    private readonly List<BattleStatistic> battleStatistics_ = new(GlobalVariable.maxPartyMember_);
    private int heroDungeonDamage_, heroDungeonPercent_;

    private static Qel.Logics.Battle Battle => Qel.Logics.Battle.instance;

    /// <summary>
    /// Null for a hero who has no record in this battle; callers turn that into 0.
    /// </summary>
    public BattleStatistic? GetStatistic(long heroId)
    {
        foreach (var record in battleStatistics_)
        {
            if (record.IsSameHero(heroId)) return record;
        }
        return null;
    }

    /// <summary>For one of the player's own heroes: his figure, and its share of everybody's.</summary>
    public void GetStatistic(long heroId, Figure type, out float percentage, out long value)
    {
        // A hero the player doesn't own reads 0 here even if he has a record, yet his figure still
        // counts in the total below.
        value = Qel.Logics.Hero.instance.GetHero(heroId) == null ? 0 : GetStatistic(heroId)?[type] ?? 0;
        long all = battleStatistics_.Sum(record => record[type]);
        // 300 of 1200 gives 25. The check keeps a battle without figures from dividing by zero.
        percentage = all == 0 ? 0 : value * 100f / all;
    }

    /// <summary>Equal damage shares a rank; who has dealt none comes after all who have.</summary>
    public void GetStatisticRanks(long userId, out int rank)
    {
        long own = GetUserStatisticDamage(userId);
        // Counts the owners who have dealt strictly more: damage of 500, 500 and 200 gives ranks
        // 1, 1 and 3. Distinct is needed because an owner has a record for each hero.
        rank = 1 + battleStatistics_.Select(static record => record.OwnerID).Distinct().Count(owner => GetUserStatisticDamage(owner) > own);
    }

    public long GetUserStatisticDamage(long userId) =>
        battleStatistics_.Where(record => record.OwnerID == userId).Sum(static record => record[Figure.GivenDamage]);

    /// <summary>
    /// 0 outside the world raid or for a party that isn't there; a hero without a record adds
    /// nothing. The index has to fit into a byte.
    /// </summary>
    public long GetWorldRaidStatisticDamage(int partyIndex) =>
        BattleMode.Type == DungeonType.WorldRaid && Qel.Logics.WorldRaid.instance.MyWorldRaidTeam.GetParty((byte)partyIndex) is { } party
            ? party.HeroList().Sum(id => GetStatistic(id)?[Figure.GivenDamage] ?? 0)
            : 0;

    /// <summary>
    /// Equal figures keep the order of the records, since the sort is stable. Fewer records than
    /// asked for give a shorter list.
    /// </summary>
    public List<BattleStatistic> GetSortStatitistics(Figure type, int count) =>
        [.. battleStatistics_.OrderByDescending(record => record[type]).Take(count)];

    public void GetHeroDungeonDamage(out int percentage, out int value) => (percentage, value) = (heroDungeonPercent_, heroDungeonDamage_);

    private void OnStatisticInfo(IMessenger message)
    {
        // Figures that arrive after the battle's end are dropped, so the results shown then stay
        // as they are.
        if (message is not BattleStatisticInfo figure || Flag.IsOn(eFlag.battle_end)) return;
        var type = figure.statisticType;
        // Damage taken belongs to the one who was hit, every other figure to the one who acted.
        var unit = Battle.GetBattleObject(type == Figure.Damaged ? figure.target : figure.actor);
        if (unit == null) return;
        // What a summon does counts for who called it.
        if (unit is BattleSummon summon && summon.Summoner != null) unit = summon.Summoner;
        // Units without a record are passed over here, but their damage still refreshes the graph
        // below.
        if (GetStatistic(unit.HeroId) is { } record) record[type] += figure.value;
        if (type != Figure.GivenDamage) return;
        // The world raid shows the graph whatever the setting says.
        if (BattleMode.Type != DungeonType.WorldRaid && !DesignConfig.GlobalPropertiesConfig.Config.battleDirectionProperties.showDPSGraph_)
            return;
        var graph = QelNotify.Battle.WorldRaidDPSGraphRefresh.TempInstance;
        graph.SortList = GetSortStatitistics(Figure.GivenDamage, GraphRows);
        graph.BroadCast();
    }

    /// <summary>
    /// percentDamage is a fraction: 0.25 of 1000 HP is kept as 250 damage and 25 per cent, both
    /// rounded down. Each message replaces the last figures and adds nothing to them.
    /// </summary>
    private void OnHeroDungeonDamage(IMessenger message)
    {
        if (message is not BattleHeroDungeonDamage dealt || BattleMode.Type != DungeonType.Hero) return;
        if (QelDebug.Tracing)
        {
            QelDebug.Log("Max HP : " + dealt.maxHp);
            QelDebug.Log("Damage Percent : " + dealt.percentDamage);
        }
        (heroDungeonDamage_, heroDungeonPercent_) = (
            (int)MathF.Floor(dealt.percentDamage * dealt.maxHp),
            (int)MathF.Floor(dealt.percentDamage * 100)
        );
    }

    /// <summary>
    /// With no opponent selected, PVP and Friendly fall through to the last case and record only
    /// the player's own party.
    /// </summary>
    private static IEnumerable<BattleStatistic> Participants() => BattleMode.Type switch
    {
        DungeonType.Raid or DungeonType.Guild_Raid => Battle
            .GetMyTeamInfo()
            .SelectMany(static player => RecordsOf(player.UserID, player.Heroes)),
        DungeonType.DeathMatch or DungeonType.Competition or DungeonType.GuildWar => Battle.Players.SelectMany(static player =>
            RecordsOf(player.UserID, player.Heroes)
        ),
        DungeonType.GrandArena => OwnRecords(
            Qel.Logics.Arena.instance.MyArenaTeam.Parties.SelectMany(static party => party.HeroPartyList())
        ),
        DungeonType.WorldRaid => OwnRecords(
            Qel.Logics.WorldRaid.instance.MyWorldRaidTeam.Parties.SelectMany(static party => party.HeroPartyList())
        ),
        DungeonType.PVP or DungeonType.Friendly when Qel.Logics.OccupyPvP.instance.GetSelectedPlayer() is { } opponent =>
            OwnRecords(Qel.Logics.Party.instance.GetPartyHeroes(BattleMode.Type)).Concat(RecordsOf(opponent.Id, opponent.Heroes)),
        _ => OwnRecords(Qel.Logics.Party.instance.GetPartyHeroes(BattleMode.Type)),
    };

    private static IEnumerable<BattleStatistic> OwnRecords(IEnumerable<long> heroIds) =>
        RecordsOf(Qel.Logics.User.MyId, heroIds.Select(static id => Qel.Logics.Hero.instance.GetHero(id)));

    /// <summary>
    /// Heroes that weren't found are null and drop out here. The query is lazy and makes new
    /// records each time it is walked, so it must be stored once, as StartUp does.
    /// </summary>
    private static IEnumerable<BattleStatistic> RecordsOf(long owner, IEnumerable<Hero?> heroes) =>
        heroes.OfType<Hero>().Select(hero => new BattleStatistic(owner, hero.HeroId, hero.HeroUnit, hero.Skin));
}
