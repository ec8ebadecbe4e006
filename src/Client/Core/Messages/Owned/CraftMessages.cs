/*
 * Tells listeners what crafting, combining or composing has produced. Each Tell takes TempInstance
 * once into a local, writes all its values in one assignment and broadcasts, so nothing of an
 * earlier message remains. The handlers run before Tell returns, and OnReset then clears the
 * message.
 */
using Qel.Shared;
using QelMessenger;

namespace Qel.Events.Item;

/// <summary>A craft has brought something.</summary>
public class CraftRewards : Messenger<CraftRewards>
{
    public Rewards? rewards;
    public bool showTotalCount;
    /// <summary>
    /// Only handed on, never called here, and null when the sender has nothing to go on with. A
    /// handler that calls it later must take it out of the message first.
    /// </summary>
    public Action? closed;

    public static void Tell(Rewards? rewards, bool showTotalCount = false, Action? closed = null)
    {
        var message = TempInstance;
        (message.rewards, message.showTotalCount, message.closed) = (rewards, showTotalCount, closed);
        message.BroadCast();
    }

    protected override void OnReset()
    {
        (rewards, closed) = (null, null);
        showTotalCount = false;
    }
}

/// <summary>Two pieces of equipment have become one.</summary>
public class PiecesCombined : Messenger<PiecesCombined>
{
    public long serial;
    public CombineType kind;

    public static void Tell(long serial, CombineType kind)
    {
        var message = TempInstance;
        (message.serial, message.kind) = (serial, kind);
        message.BroadCast();
    }

    protected override void OnReset() => (serial, kind) = (0, default);
}

/// <summary>A costume was made of two parcels.</summary>
public class CostumeComposed : Messenger<CostumeComposed>
{
    public int itemIndex, firstParcel, secondParcel;

    public static void Tell(int itemIndex, int firstParcel, int secondParcel)
    {
        var message = TempInstance;
        (message.itemIndex, message.firstParcel, message.secondParcel) = (itemIndex, firstParcel, secondParcel);
        message.BroadCast();
    }

    protected override void OnReset() => itemIndex = firstParcel = secondParcel = 0;
}
