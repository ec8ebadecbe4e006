using Qel.Shared;
using QelMessenger;

namespace Qel.Events.Raid;

/// <summary>The room doesn't take the player's word that he is ready, so he is out of it.</summary>
public class ReadinessRefused : Messenger<ReadinessRefused>
{
    public DungeonType content;

    public static void Tell(DungeonType content)
    {
        TempInstance.content = content;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => content = default;
}

/// <summary>The room of a shared battle has fallen silent, or speaks again.</summary>
public class RoomSilence : Messenger<RoomSilence>
{
    public bool isSilent;

    /// <summary>Hears whether the player leaves.</summary>
    public Action<bool>? answered;

    public static void Tell(bool isSilent, Action<bool>? answered)
    {
        (TempInstance.isSilent, TempInstance.answered) = (isSilent, answered);
        TempInstance.BroadCast();
    }

    protected override void OnReset() => (isSilent, answered) = (false, null);
}
