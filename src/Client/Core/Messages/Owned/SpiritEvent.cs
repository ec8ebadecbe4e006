/*
 * Tells listeners that a spirit was added, deleted, updated, ranked up or locked. The public
 * senders differ in the type they pass; the private Tell fills the shared instance and broadcasts
 * it.
 */
using QelMessenger;

namespace Qel.Events.Spirit;

public enum SpiritEventType { None, AddSpirit, DeleteSpirit, UpdateSpirit, RankUpSpirit, LockSpirit, UnSealSpirit }

/// <summary>Something has happened to one of the player's spirits.</summary>
public partial class SpiritEvent : Messenger<SpiritEvent>
{
    public SpiritEventType spiritEventType;
    public long spiritId;
    public bool isLock;

    public static void OnAddSpirit(long spiritId) => Tell(SpiritEventType.AddSpirit, spiritId);
    public static void OnDeleteSpirit(long spiritId) => Tell(SpiritEventType.DeleteSpirit, spiritId);
    public static void OnUpdateSpirit(long spiritId) => Tell(SpiritEventType.UpdateSpirit, spiritId);
    public static void OnRankUpSpirit(long spiritId) => Tell(SpiritEventType.RankUpSpirit, spiritId);
    public static void OnLockSpirit(long spiritId, bool isLock) => Tell(SpiritEventType.LockSpirit, spiritId, isLock);

    private static void Tell(SpiritEventType type, long spiritId, bool isLock = false)
    {
        TempInstance.spiritEventType = type;
        TempInstance.spiritId = spiritId;
        // Written for every type, not just for LockSpirit: the default of false overwrites what an
        // earlier lock event left in the shared instance.
        TempInstance.isLock = isLock;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        spiritEventType = SpiritEventType.None;
        spiritId = 0;
        isLock = false;
    }
}
