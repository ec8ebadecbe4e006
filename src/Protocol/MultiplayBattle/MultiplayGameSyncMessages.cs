/*
 * Carries battle events between members and their room. A client hands over a list of records in
 * MultiplayGameSyncSend, and MultiplayGameSyncBroadcast holds the same kind of list with a
 * sequence number and the elapsed time. MultiplayGameSyncEvent holds the fields of a single event
 * directly.
 */
using Halvex;

namespace Qel.Shared;

[Message(518)] public partial class MultiplayGameSyncEvent : MultiplayGameEvenAck
{
    public partial sbyte Type { get; set; }
    public partial int OwnerGuid { get; set; }
    public partial int TargetGuid { get; set; }
    public partial int IntParam1 { get; set; }
    public partial int IntParam2 { get; set; }
    public partial int IntParam3 { get; set; }
    public partial int IntParam4 { get; set; }
    public partial float FloatParam1 { get; set; }
    public partial float FloatParam2 { get; set; }
    public partial float FloatParam3 { get; set; }
    /// <summary>
    /// One flag, where DeathMatchSyncInfo has two, so the two forms do not map field by field.
    /// </summary>
    public partial bool BoolParam { get; set; }
}

[Message(519)] public partial class MultiplayGameSyncBroadcast : MultiplayGameEvenAck
{
    public partial int SyncSeq { get; set; }
    public partial List<DeathMatchSyncInfo>? SyncInfoLists { get; set; }
    public partial int ElapseTime { get; set; } // in seconds
}

/// <summary>Hands events to the room, which passes them on to everybody.</summary>
[Message(537)] public partial class MultiplayGameSyncSend : Event
{
    public partial int PartyId { get; set; }
    public partial long UserId { get; set; }
    public partial List<DeathMatchSyncInfo>? SyncInfoLists { get; set; }
}
