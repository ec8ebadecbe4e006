/*
 * Finds the units a hit will meet. GetTargets sends revival hits to the fallen allies and all
 * others to GetTargetsBasic, which chooses by the hit's target side and asks BattleIdentify for
 * candidates. Ally and enemy lists are then narrowed to the units a trigger reserved, and enemy
 * lists finally make room for a taunting unit. The area variants ask around a given centre instead
 * and apply neither reservation nor taunt. The small stores remember earlier targets between hits
 * and skills.
 */
using System.Numerics;
using BattleSystem;
using Qel.Logics;
using Qel.Shared;

namespace SkillSystem;

/// <summary>Whom the hits of the unit's skills meet. Every list is new and the caller's.</summary>
public partial class SkillManager
{
    /// <summary>Whom the last skill and the running one have hit.</summary>
    public class AniTargetStore
    {
        private List<ZORBattleObject> prev = [], current = [];

        public bool IsEmptyCurrent => current.Count == 0;

        public List<ZORBattleObject> GetPrev() => prev;

        /// <summary>
        /// Swaps the two lists instead of allocating: prev [A] and current [B] become prev [B] and
        /// current []. A list taken from GetPrev is therefore live and changes with later calls;
        /// copy it to keep it.
        /// </summary>
        public void ReadyCurrent()
        {
            prev.Clear();
            (prev, current) = (current, prev);
        }

        public void AddCurrent(List<ZORBattleObject>? targets)
        {
            if (targets != null) current.AddRange(targets);
        }

        public void Clear()
        {
            prev.Clear();
            current.Clear();
        }
    }

    /// <summary>Where the first target of the last shot stood.</summary>
    public class PreTargetPosStore
    {
        private Vector3 preTargetPosition;

        public bool IsValidPosition { get; private set; }

        /// <summary>Never: a shot at the ground aims anew each time.</summary>
        public bool IsExist => false;

        public void SetPreGroundTarget(List<ZORBattleObject>? targets)
        {
            // With null or no targets the position falls back to zero, so test IsValidPosition
            // before using it.
            IsValidPosition = targets is { Count: > 0 };
            preTargetPosition = IsValidPosition ? targets![0].Transform.Position : Vector3.Zero;
        }

        public Vector3 GetPreGroundTarget() => preTargetPosition;
    }

    public AniTargetStore AniTargets { get; } = new();

    /// <summary>Targets that an earlier hit of the running skill has chosen.</summary>
    public List<ZORBattleObject> PreTargets { get; } = new(8);

    /// <summary>Players whose party has had its turn as a target.</summary>
    public List<long> PreTargetPlayers { get; } = new(3);

    public PreTargetPosStore PreTargetGround { get; set; } = new();

    /// <summary>
    /// Measures to the target's edge: centres 5 apart and a target radius of 1.5 give 3.5. The
    /// result is negative when the unit's centre lies inside the target; the unit's own radius is
    /// not taken off.
    /// </summary>
    public static float GetDist(ZORBattleObject unit, ZORBattleObject target) =>
        BattleUtil.CalcDistance(unit.Transform.Position, target.Transform.Position, true) - target.Radius;

    public List<ZORBattleObject>? GetTargets(SkillData? skillData, int hitSequence) =>
        GetTargets(skillData?.GetFirstSkillHitTable(hitSequence), skillData);

    /// <summary>
    /// Null means there is no hit or an unhandled target side, while an empty list means nobody was
    /// found. Callers have to handle both.
    /// </summary>
    public List<ZORBattleObject>? GetTargets(SkillHitTable? hit, SkillData? skillData) => hit?.eSkillType switch
    {
        null => null,
        Qel.Shared.SkillType.Revival => GetTargetsForRevival(hit),
        _ => GetTargetsBasic(hit, skillData),
    };

    /// <summary>
    /// Only the first hit decides: a skill whose hit 0 finds nobody is refused even if a later hit
    /// would find someone.
    /// </summary>
    public bool CheckTargetList_SkillExcute(SkillData? skillData) => GetTargets(skillData, 0) is { Count: > 0 };

    /// <summary>
    /// The order of the arms matters. The two World sides take the raid path only in a world raid;
    /// elsewhere the guard fails and they fall to the enemy party list below. A Self hit ignores
    /// reservations.
    /// </summary>
    public List<ZORBattleObject>? GetTargetsBasic(SkillHitTable hit, SkillData? skillData) => hit.eSkillTarget switch
    {
        SkillTarget.Self => [Unit],
        var side when BattleIdentify.IsAllyTarget(side) => KeepReserved(BattleIdentify.GetAllyList(Unit, hit, true), skillData),
        var side when BattleIdentify.IsEnemyTarget(side) => PutFocusFirst(
            KeepReserved(BattleIdentify.GetEnemyList(Unit, hit, true), skillData)
        ),
        SkillTarget.World_PlayerParty
        or SkillTarget.World_OtherParty when Dungeon.instance.BattleDungeonType == DungeonType.WorldRaid => GetWorldRaidTargets(hit),
        SkillTarget.EnemyParty_Seq or SkillTarget.World_PlayerParty or SkillTarget.World_OtherParty => BattleIdentify.GetEnemyPartyList(
            Unit,
            hit
        ),
        _ => null,
    };

    public List<ZORBattleObject>? GetTargetsForRevival(SkillHitTable? hit)
    {
        if (hit == null) return null;
        var dead = BattleIdentify.GetAllyDeathList(Unit);
        // Trims the list in place to the hit's target count.
        BattleIdentify.RemoveAll_LimitCount(dead, hit.TargetCount, true);
        return dead;
    }

    /// <summary>Those that the skill's trigger has named, as far as they are still there.</summary>
    public List<ZORBattleObject>? GetReservedTargets(SkillData? skillData)
    {
        // Null says that nothing was reserved; an empty list says that all the reserved units are
        // gone.
        if (skillData is not { ReservedTargetCount: > 0 }) return null;
        List<ZORBattleObject> units = new(8);
        foreach (int guid in skillData.GetReservedTargets())
            if (BattleIdentify.UnitOf(guid) is { } unit) units.Add(unit);
        return units;
    }

    /// <summary>Who stands in the hit's area, as seen from that unit.</summary>
    public List<ZORBattleObject>? GetTargetsInArea(SkillHitTable? hit, ZORBattleObject center, bool limitedCount)
    {
        // The pose is borrowed from a pool and handed back once the search is done, so nothing may
        // hold on to it afterwards.
        var pose = BattleTrans.Pop(center);
        var targets = GetTargetsInArea(hit, pose, limitedCount);
        pose.PushSelf();
        return targets;
    }

    public List<ZORBattleObject>? GetTargetsInArea(SkillHitTable? hit, BattleTrans center, bool limitedCount) => hit?.eSkillTarget switch
    {
        SkillTarget.Self => [Unit],
        { } side when BattleIdentify.IsAllyTarget(side) => BattleIdentify.GetAllyList(Unit, center, hit, limitedCount, true),
        { } side when BattleIdentify.IsEnemyTarget(side) => BattleIdentify.GetEnemyList(Unit, center, hit, limitedCount, true),
        _ => null,
    };

    private List<ZORBattleObject> KeepReserved(List<ZORBattleObject> targets, SkillData? skillData)
    {
        // If no reserved unit is left, the full list stands and the skill can still find a target.
        // If some are left but none is among the candidates, the result is empty.
        if (skillData?.SkillTable is not { FlagTarget: true } || GetReservedTargets(skillData) is not { Count: > 0 } reserved)
            return targets;
        // Runs backwards so that a removal does not shift the entries still to be checked.
        for (int i = targets.Count - 1; i >= 0; i--)
            if (!reserved.Contains(targets[i])) targets.RemoveAt(i);
        return targets;
    }

    /// <summary>Who taunts the unit takes the place of its last target.</summary>
    private List<ZORBattleObject> PutFocusFirst(List<ZORBattleObject> targets)
    {
        var focus = BattleGame.Instance == null ? null : BattleGame.Instance.BattleActorAgent.GetFocusObject(Actor);
        // A taunting unit already in the list keeps its place; nothing is reordered.
        if (focus == null || targets.Contains(focus.Agent)) return targets;
        // Dropping the last entry keeps the target count: [A, B, C] with taunter T becomes [T, A,
        // B]. An empty list becomes [T]. As this runs after the reservation filter, the taunter
        // gets in even when it was not reserved.
        if (targets.Count > 0) targets.RemoveAt(targets.Count - 1);
        targets.Insert(0, focus.Agent);
        return targets;
    }

    private List<ZORBattleObject> GetWorldRaidTargets(SkillHitTable hit)
    {
        bool isFirstParty = hit.eSkillTarget == SkillTarget.World_PlayerParty;
        var targets = BattleIdentify.GetPlayerPartyList_InWorldRaid(Unit, hit, isFirstParty);
        // If the wanted party yields nobody, the hit turns to the other one, so the list is empty
        // only when both are.
        return targets.Count > 0 ? targets : BattleIdentify.GetPlayerPartyList_InWorldRaid(Unit, hit, !isFirstParty);
    }
}
