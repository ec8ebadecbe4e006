using Host;

namespace Qel.GameTrigger;

/// <summary>Tells scripted scenes of each event that has reached a unit.</summary>
[Pending("scripted scenes")]
public class UnitStateSubject
{
    public static UnitStateSubject Instance { get; } = new();

    [Pending("scripted scenes")]
    public void Notify(BattleSystem.Events.IDs id, ZORBattleObject unit) => Pending.Note();
}

/// <summary>Tells scripted scenes that a unit was struck.</summary>
[Pending("scripted scenes")]
public class UnitHitSubject
{
    public static UnitHitSubject Instance { get; } = new();

    [Pending("scripted scenes")]
    public void Notify(ZORBattleObject unit) => Pending.Note();
}
