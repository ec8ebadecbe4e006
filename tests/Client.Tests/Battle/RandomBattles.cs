using BattleSystem.Events;
using Host;
using Qel.Helpers;
using Qel.Shared;

namespace Client.Tests.Battle;

/// <summary>Any party in any dungeon, about as strong as its monsters, with all skills cast by themselves.</summary>
public sealed class RandomBattles(BattleRig rig)
{
    private const float TimeLimit = 300, RaidTimeLimit = 75, StandstillLimit = 45, PoolLimit = 20;

    private readonly int[] heroes = [.. UnitTable.table_.Values.Where(static unit => unit.eType == UnitType.Hero).Select(static unit => unit.Index)];

    // By kind first, or nearly all would be stages of the story.
    private readonly int[][] dungeons = [.. DungeonTable.table_.Values
        .Where(static row => Qel.Scene.Battle.ViewOf(row.eDungeonType) is eMainViewType.BattleStageView or eMainViewType.BattleWorldRaidView)
        .Where(static row => row.eDungeonType != DungeonType.Maze)
        .GroupBy(static row => row.eDungeonType, static row => row.Index).Select(static kind => kind.ToArray())];

    /// <summary>Fights the battle of a seed and answers how it ended; throws when anything is amiss.</summary>
    public LoseReason Fight(int seed)
    {
        var chance = new Random(seed);
        int[] kind = dungeons[chance.Next(dungeons.Length)];
        return Fight(seed, kind[chance.Next(kind.Length)], chance);
    }

    public LoseReason Fight(int seed, int dungeon, Random chance)
    {
        bool isWorldRaid = DungeonTable.GetData(dungeon).eDungeonType == DungeonType.WorldRaid;
        int[] party = [.. heroes];
        chance.Shuffle(party);
        party = party[..(chance.Next(3, 6) * (isWorldRaid ? Qel.Objects.GroupParty.DeckCount : 1))];
        var monsters = BattleHelper.GetBattleLevelTable(dungeon)!;
        BattleHelper.SetBattleSpeed(isFast: seed % 2 == 0, isSave: true);
        try
        {
            if (isWorldRaid)
            {
                rig.EnterWorldRaid(dungeon, party, monsters.NamedLv, monsters.NamedEvolve, seed);
                Watch(RaidTimeLimit);
                CheckPools();
                return rig.Game.BattleInfo.GetHeroSpwanCount() > 0 ? LoseReason.TimeOver : LoseReason.AllDead;
            }
            rig.SetParty(party, monsters.NamedLv, monsters.NamedEvolve);
            rig.Begin(dungeon, seed);
            rig.CastAllSkills();
            Watch(TimeLimit);
            rig.Finish();
            CheckPools();
            return BattleSceneCloser.instance!.LoseReason;
        }
        catch (Exception e)
        {
            throw new InvalidOperationException($"Seed {seed}, {string.Join(' ', party)} in {dungeon}: {e.Message}", e);
        }
    }

    private void Watch(float seconds)
    {
        var (fought, still, before) = (0f, 0f, 0);
        rig.Until(() =>
        {
            int now = rig.Checksum();
            (still, before) = (now == before ? still + BattleRig.Frame : 0, now);
            if (still > StandstillLimit) throw new InvalidOperationException("Nobody hits anybody. " + rig);
            if (rig.Actors.Any(static actor => actor.Agent.HP < 0 || actor.Agent.HP > actor.Agent.MaxHP)) throw new InvalidOperationException("Health out of bounds. " + rig);
            if (rig.Game.IsBattleProcessAction && (fought += QelTime.DeltaTime) > seconds) rig.Game.OnBattleTimeOver();
            return rig.Game.IsBattleResultAction;
        }, 3 * TimeLimit);
    }

    private void CheckPools()
    {
        for (float waited = 0; StillOut().Any(); waited += BattleRig.Frame)
        {
            if (waited > PoolLimit) throw new InvalidOperationException("Not back in the pool: " + string.Join(", ", StillOut()));
            rig.Step();
        }
    }

    private IEnumerable<string> StillOut() => SceneObject.FindAll<QelProjectile>().Select(static shot => shot.Name)
        .Concat(rig.Monsters.Where(static monster => monster.IsDead && monster.SceneObject.ActiveSelf).Select(static monster => monster.Name))
        .Concat(GlintManager.instance!.Select(static used => used.Value).Where(static effect => effect != null && !Stays(effect)).Select(static effect => effect.Name));

    // The screen's effects and the rings of ready skills last as long as the scene.
    private static bool Stays(Component effect) => effect.GetComponentInParent<UIBase>(includeInactive: true) != null || effect.Name.StartsWith("gridring", StringComparison.Ordinal);
}
