using System.Numerics;
using BattleSystem;

/// <summary>Owns all units of one kind, and knows which of those in use are alive, dying or dead. One who isn't ready to fight yet is none
/// of these.</summary>
public abstract partial class BattleObjectManager<T> : ZORObjectManager<T> where T : BattleObjectManager<T>
{
    private readonly List<ZORBattleObject> deathObjects_ = [], aliveObjects_ = [], dyingObjects_ = [];
    private readonly List<ZORBattleObject> outDeathObjects_ = [], outAliveObjects_ = [], outDyingObjects_ = [];

    // Each is a copy that holds until it is asked for again.
    public List<ZORBattleObject> DeathObjects => Refill(outDeathObjects_, deathObjects_);
    public List<ZORBattleObject> AliveObjects => Refill(outAliveObjects_, aliveObjects_);
    public List<ZORBattleObject> DyingObjects => Refill(outDyingObjects_, dyingObjects_);

    /// <summary>The list itself, for walks during which nobody lives or dies.</summary>
    protected List<ZORBattleObject> Living => aliveObjects_;

    public int GetAliveBattleObjectCount() => aliveObjects_.Count;

    public void ForeachAliveObject(Action<ZORBattleObject> callback)
    {
        for (int i = 0; i < aliveObjects_.Count; i++) callback(aliveObjects_[i]);
    }

    public virtual void OnAlive(ZORBattleObject unit, bool isRevival) => Move(unit, aliveObjects_);
    public virtual void OnDying(ZORBattleObject unit, bool isImmediate) => Move(unit, dyingObjects_);
    public virtual void OnDead(ZORBattleObject unit) => Move(unit, deathObjects_);

    public void OnBattleEnd(bool isWin) => ForeachAliveObject(unit => unit.OnBattleEnd(isWin));

    /// <summary>Every unit goes back to its pool, as for a battle that begins again.</summary>
    public void EnqueueAll() => EnqueueAll(static (pooled, inUse) =>
    {
        var unit = (ZORBattleObject)pooled;
        if (unit == null || unit.BattleActor == null) return;
        if (inUse)
        {
            unit.OnDead(true);
            unit.DoneDead(true);
        }
        unit.BattleActor.Reset();
    });

    /// <summary>Forgets the living and the dead; who is dying still arrives among the dead.</summary>
    public void Reset()
    {
        deathObjects_.Clear();
        aliveObjects_.Clear();
    }

    /// <summary>Destroys all units, and ends the waits for those that were still to come.</summary>
    public void Release()
    {
        StopAllTasks();
        ReleaseManager();
        Reset();
        dyingObjects_.Clear();
    }

    /// <summary>A unit from the pool is not the one that died in it.</summary>
    public override void Spawn(ZORObject obj, Vector3 position, Quaternion rotation)
    {
        Move((ZORBattleObject)obj, null);
        base.Spawn(obj, position, rotation);
    }

    protected List<TUnit> InUse<TUnit>(Predicate<TUnit> match) where TUnit : ZORBattleObject
    {
        List<TUnit> found = [];
        foreach (var (_, pooled) in this)
        {
            if (pooled is TUnit unit && match(unit)) found.Add(unit);
        }
        return found;
    }

    protected TUnit? WithId<TUnit>(long heroId) where TUnit : ZORBattleObject
    {
        foreach (var (_, pooled) in this)
        {
            if (pooled is TUnit unit && unit.HeroId == heroId) return unit;
        }
        return null;
    }

    /// <summary>Shows a unit and gives it its actor.</summary>
    protected void Place(ZORBattleObject unit, Vector3 position, Quaternion rotation, BattleActor.ActorType type, int partyIndex = 0)
    {
        Spawn(unit, position, rotation);
        unit.CreateBattleActor();
        unit.BattleActor.Param.SetActorType(type);
        unit.BattleActor.Param.SetPartyIndex(partyIndex);
    }

    protected static void Preload(AnimationClipEventManager? clips, UnitSkinTable? skin, IEnumerable<int> skills)
    {
        BattlePreloader.PreLoadAniClip(clips);
        BattlePreloader.PreLoadSkillVoice(skin);
        foreach (int skill in skills) BattlePreloader.PreLoadSkillTable(skill);
    }

    protected static void Preload(ZORBattleObject unit) =>
        Preload(unit.AnimPlayer.ClipEventManager, unit.SkinTable, unit.UnitTable is { } row ? ZORBattleObject.SkillsOf(row) : []);

    private static List<ZORBattleObject> Refill(List<ZORBattleObject> copy, List<ZORBattleObject> from)
    {
        copy.Clear();
        copy.AddRange(from);
        return copy;
    }

    private void Move(ZORBattleObject unit, List<ZORBattleObject>? into)
    {
        if (into != aliveObjects_) aliveObjects_.Remove(unit);
        if (into != dyingObjects_) dyingObjects_.Remove(unit);
        if (into != deathObjects_) deathObjects_.Remove(unit);
        if (into?.Contains(unit) == false) into.Add(unit);
    }
}
