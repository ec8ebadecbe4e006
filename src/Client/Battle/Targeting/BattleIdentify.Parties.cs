/*
 * Picks targets from the party of one player or, in a world raid, from a fixed group of players.
 * Both entry points take the living opponents, find the players with heroes among them, note a
 * player in PreTargetPlayers and leave order, range and count to HeroesOf. That memory sits on the
 * unit's SkillManager and carries over between calls.
 */
using Qel.Objects;

/// <summary>Hits of bosses that go for one player's party at a time.</summary>
public static partial class BattleIdentify
{
    /// <summary>So many parties fight beside the first one in a world raid.</summary>
    private const int OtherParties = 2;

    private static IEnumerable<BattlePlayer> Players => Qel.Logics.Battle.instance.Repository.Players;

    /// <summary>The heroes of one opposing player; no player has a second turn before all have had one.</summary>
    public static List<ZORBattleObject> GetEnemyPartyList(ZORBattleObject unit, SkillHitTable hit)
    {
        var enemies = GetEnemyList(unit, true);
        var candidates = WithHeroesAmong(Players, enemies);
        if (candidates.Count == 0) return [];

        var hadTheirTurn = unit.SkillManager.PreTargetPlayers;
        // Clearing before the removal below guarantees at least one candidate, on which the index
        // and its modulo rely. The second test covers players who are no longer candidates, as
        // with 1, 2 and 3 remembered but just 1 and 2 left.
        if (candidates.Count == hadTheirTurn.Count || candidates.TrueForAll(player => hadTheirTurn.Contains(player.UserID)))
            hadTheirTurn.Clear();
        candidates.RemoveAll(player => hadTheirTurn.Contains(player.UserID));
        Sort(candidates, unit.Transform.Position, hit.eTargetType, PlayerCalcSortKey);

        // HitSequence 1 gives index 0; with three candidates, 4 wraps round to 0, and 0 gives 2.
        var picked = candidates[(unit.SkillManager.HitSequence - 1 + candidates.Count) % candidates.Count];
        hadTheirTurn.Add(picked.UserID);
        return HeroesOf([picked], enemies, unit, hit);
    }

    public static List<ZORBattleObject> GetPlayerPartyList_InWorldRaid(ZORBattleObject unit, SkillHitTable hit, bool isFirstParty)
    {
        var enemies = GetEnemyList(unit, true);
        var group = WithHeroesAmong(isFirstParty ? Players.Take(1) : Players.Skip(1).Take(OtherParties), enemies);
        if (group.Count == 0) return [];

        unit.SkillManager.PreTargetPlayers.Clear();
        // The memory starts afresh with the first player of the group alone, even when two are
        // targeted.
        unit.SkillManager.PreTargetPlayers.Add(group[0].UserID);
        return HeroesOf(group, enemies, unit, hit);
    }

    private static bool Owns(BattlePlayer player, ZORBattleObject unit) => player.Heroes.Any(hero => hero?.HeroId == unit.HeroId);

    private static List<BattlePlayer> WithHeroesAmong(IEnumerable<BattlePlayer> players, List<ZORBattleObject> units) =>
        [.. players.Where(player => units.Exists(unit => Owns(player, unit)))];

    private static List<ZORBattleObject> HeroesOf(
        List<BattlePlayer> players,
        List<ZORBattleObject> enemies,
        ZORBattleObject unit,
        SkillHitTable hit
    )
    {
        enemies.RemoveAll(enemy => !players.Exists(player => Owns(player, enemy)));
        SortList_DistanceType(enemies, unit, hit);
        // Taken before range and count, so when those leave nobody, a unit outside the range may
        // step in.
        var reserve = Reserve.SplitOff(enemies, unit);
        RemoveAll_CheckRange(enemies, unit, hit, false);
        RemoveAll_LimitCount(PreferStatus(enemies, hit), hit.TargetCount, true);
        return IsStrict(hit.eTargetPriority) ? enemies : reserve.StepIn(enemies, hit);
    }
}
