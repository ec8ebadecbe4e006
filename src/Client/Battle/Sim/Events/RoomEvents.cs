namespace BattleSystem.Events;

// What the other members of a room tell of themselves.

public sealed class ApplicationState() : Allocator<ApplicationState>(IDs.ApplicationState)
{
    public bool appBackground;
    public bool battleStopTime;
    public bool battleImmortal;
}

public sealed class ReconnectSyncAction() : Allocator<ReconnectSyncAction>(IDs.ReconnectSync)
{
    public int syncHP;
    public float posX;
    public float posY;
    public float posZ;

    /// <summary>If it is set, the event tells only of these.</summary>
    public List<Qel.Shared.DeathMatchSyncInfo>? effects;

    protected override void OnReset() => (syncHP, posX, posY, posZ, effects) = (0, 0, 0, 0, null);
}
