/*
 * Prepares a level's monsters before the fight and brings them in during it. StartUpAsync loads
 * models, clips and skills through PreLoadMonsters and reports when each load has come back. A
 * spawn takes two steps: SpawnMonster only posts an event to the server, and SpawnBattleObject
 * later resolves the entry with GetSpawnInfo, takes a unit from the pool of its skin and places
 * it. Deaths pass through OnDying and OnDead, which add the end-of-battle flag and the shadow's
 * removal to the base's lists.
 */
using System.Collections;
using BattleSystem;
using BattleSystem.Component;
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel;

/// <summary>Loads the monsters of a level ahead, and turns the level's entries into units when the battle's server says so.</summary>
public partial class BattleMonsterManager : BattleObjectManager<BattleMonsterManager>
{
    /// <summary>
    /// The first matches every monster in GetMonster; the second is the tag GetSpawnInfo gives a
    /// raid's boss, so GetMonster("Boss") finds it.
    /// </summary>
    private const string AllMonsters = "MonsterAll", BossTag = "Boss";

    private static Qel.Logics.Battle Battle => Qel.Logics.Battle.instance;

    /// <summary>Begins one load in each frame. One that fails counts as done.</summary>
    public IEnumerator StartUpAsync(Action? callback)
    {
        int[] units = [.. Battle.GetPreLoadMonsters()?.Keys.AsEnumerable() ?? []];
        // Counted before the first load begins, so that a load which finishes at once can't bring
        // the count to zero early. With no monsters both loops fall through, and the callback
        // comes one frame later.
        int missing = units.Length;
        int boss = Qel.Helpers.BattleHelper.GetMonsterIndex(Battle.GetBattleLevelTable(), MonsterKind.Monster_1);
        // An index of 0 or less means that the level has no such monster, and so no row to look
        // up.
        if (boss > 0) uBattleBossStart.PaintAhead(UnitTable.GetData(boss).Skin);
        foreach (int unit in units)
        {
            PreLoadMonsters(UnitTable.GetData(unit), () => missing--);
            yield return null;
        }
        while (missing > 0) yield return null;
        yield return null;
        callback?.Invoke();
    }

    public void PreLoadMonsters(UnitTable unit, Action? callback)
    {
        var skin = GetSkinTable(unit.Skin);
        LoadAssetAsync(skin.Model, template =>
        {
            if (template == null)
                QelDebug.LogError($"The model '{skin.Model}' of skin {unit.Skin} can't be loaded.");
            else
                Preload(
                    template.GetComponentInChildren<AnimationClipEventManager>(includeInactive: true),
                    skin,
                    ZORBattleObject.SkillsOf(unit)
                );
            // Also runs after a failed load: StartUpAsync waits until each load has reported, and
            // would wait on without this.
            callback?.Invoke();
        });
    }

    /// <summary>
    /// Creates no unit. The actor's id is spawnGUID + step, the same sum GetSpawnInfo puts into
    /// Guid, so change both together: 1000 and step 2 give 1002 in either place.
    /// </summary>
    public void SpawnMonster(int spawnGUID, int step, int monsterIndex, bool isLocal)
    {
        var evt = BattleGameSpawnBattleMonster.Pop();
        (evt.spawnGUID, evt.step, evt.monsterIndex, evt.local, evt.battleActorGuid) = (
            spawnGUID,
            step,
            monsterIndex,
            isLocal,
            spawnGUID + step
        );
        GameServer.Post(evt);
    }

    public RoundTrigger.MonsterSpawnInfo GetSpawnInfo(int spawnGUID, int step, int monsterIndex)
    {
        // A round's entry comes from its trigger, and monsterIndex plays no part. In a raid no
        // entry exists, so one is built for a single boss at the trigger's place, with
        // monsterIndex read as a MonsterKind. Without a game, round or trigger the entry is the
        // default one.
        if (!BattleMode.HasRaidTrigger)
        {
            var round = BattleGame.Instance == null ? null : Battle.GetRoundTrigger(BattleGame.Instance.BattleInfo.roundIdx);
            return round == null ? default : round.GetSpawnInfo(spawnGUID) with { Guid = spawnGUID + step };
        }
        var raid = Battle.GetRaidTrigger();
        return raid == null ? default : new()
        {
            Guid = spawnGUID + step,
            WaveNumber = 1,
            MonsterKind = (MonsterKind)monsterIndex,
            SpawnCount = 1,
            SpawnPosition = raid.Transform.Position,
            SpawnRotation = raid.Transform.Rotation,
            tag = BossTag,
            AISequence = raid.AiSequence,
        };
    }

    /// <summary>The function gets the unit after the entry's delay; never, when the stage has no monster of the entry's kind.</summary>
    public void SpawnBattleObject(int spawnGUID, int step, int monsterIndex, Action<BattleMonster>? callback)
    {
        var entry = GetSpawnInfo(spawnGUID, step, monsterIndex);
        if (Battle.GetBattleLevelTable() is not { } level) return;
        if (Qel.Helpers.BattleHelper.GetMonsterIndex(level, entry.MonsterKind) is > 0 and int unit)
            SpawnBattleObject(UnitTable.GetData(unit), entry, callback);
    }

    public void SpawnBattleObject(UnitTable unit, RoundTrigger.MonsterSpawnInfo entry, Action<BattleMonster>? callback) =>
        DequeueObject<BattleMonster>(unit.Skin, entry.DelayTime, monster =>
        {
            // Several units may share a skin, and so a pool.
            (monster.UnitTable, monster.SpawnInfo) = (unit, entry);
            Battle.RegistBattleObject(monster);
            var place = entry.SpawnPosition;
            // Only units without an AI sequence are moved to walkable ground; one with a sequence
            // starts exactly where its entry says.
            if (entry.AISequence == null) Host.WalkGround.Nearest(place, out place, mask: Vehicle.AreaMask);
            Place(monster, place, entry.SpawnRotation, BattleActor.ActorType.Monster);
            callback?.Invoke(monster);
        });

    /// <summary>With the last enemy of the last round, or the boss who decides it, nobody takes damage any more.</summary>
    public override void OnDying(ZORBattleObject unit, bool isImmediate)
    {
        var info = BattleGame.Instance != null ? BattleGame.Instance.BattleInfo : null;
        // An ordinary monster ends the fight only when no enemy is left in the group; with three
        // left, only one with DecidesBattle does. An immediate death never sets the flag.
        if (
            !isImmediate
            && info != null
            && info.IsLastRound()
            && (info.groupEnemyCount < 1 || unit is BattleMonster { DecidesBattle: true })
        )
            Flag.On(eFlag.battle_complete);
        base.OnDying(unit, isImmediate);
    }

    public override void OnDead(ZORBattleObject unit)
    {
        base.OnDead(unit);
        Rendering.RenderManager.RemoveActorShadow(unit.ModelData);
    }

    /// <summary>
    /// Bosses are spared, and units already dying are not touched, as the walk covers only the
    /// living.
    /// </summary>
    public void ForceDeadToByBossDeath() => ForeachAliveObject(static unit =>
    {
        if (unit is BattleMonster { IsBoss: false }) unit.ForceDead(false);
    });

    /// <summary>
    /// Ends the waits for units whose DelayTime is still running; those already placed stay.
    /// </summary>
    public void StopDelaySpawnMonsters() => StopAllTasks();

    /// <param name="tag">As in the level's entries, or "MonsterAll".</param>
    public List<ZORBattleObject> GetMonster(string tag) =>
        [.. InUse<BattleMonster>(monster => tag == AllMonsters || monster.SpawnInfo.tag == tag)];
}
