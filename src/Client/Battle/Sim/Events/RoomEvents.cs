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

    protected override void OnReset() => (syncHP, posX, posY, posZ) = (0, 0, 0, 0);
}
