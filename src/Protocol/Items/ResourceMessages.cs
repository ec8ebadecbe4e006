/*
 * Carries changes of currencies, tokens and tickets between client and server, together with the
 * gacha exchange. A RefreshResource gets its totals through the RefreshResourceNoti push and not
 * through a Response of its own. The consumed and acquired pushes each hold one change as Count, a
 * Reason code and Remaining. EntryTicketUseReq and GachaReq are ordinary exchanges, with the
 * response numbered one above the request.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Asks for the current total of a resource; RefreshResourceNoti brings it.</summary>
[Message(366)]
public partial class RefreshResource : Request
{
    public partial int ResourceType { get; set; } // an item code, not a resource kind
}

[Message(420)]
public partial class RefreshResourceNoti : PlayerNotification
{
    public partial List<SyncItem>? Resources { get; set; }
}

[Message(404)]
public partial class TokenConsumed : PlayerNotification
{
    public partial int Count { get; set; }
    public partial int Reason { get; set; }
    /// <summary>
    /// Remaining is the balance after the change, so a client can set it directly: with 10 tokens
    /// and a Count of 3 spent it reads 7, and subtracting Count again would count the loss twice.
    /// </summary>
    public partial int Remaining { get; set; }
}

[Message(405)]
public partial class TokenAcquired : PlayerNotification
{
    public partial int Count { get; set; }
    public partial int Reason { get; set; }
    public partial int Remaining { get; set; }
}

[Message(418)]
public partial class EntryTicketConsumed : PlayerNotification
{
    public partial int EntryType { get; set; } // an EntryTicketType
    public partial int Count { get; set; }
    public partial int Reason { get; set; }
    public partial int Remaining { get; set; }
}

[Message(419)]
public partial class EntryTicketAcquired : PlayerNotification
{
    public partial int EntryType { get; set; }
    public partial int Count { get; set; }
    public partial int Reason { get; set; }
    public partial int Remaining { get; set; }
}

[Message(416)]
public partial class DeathMatchTicketAcquired : PlayerNotification
{
    public partial int Count { get; set; }
    public partial int Reason { get; set; }
    public partial int Remaining { get; set; }
}

/// <summary>Spends the entry ticket of a started game.</summary>
[Message(538)]
public partial class EntryTicketUseReq : Request
{
    public partial string GameToken { get; set; }
}

[Message(539)] public partial class EntryTicketUseResp : Response;

[Message(240)]
public partial class GachaReq : Request
{
    public partial int Category { get; set; }
}

[Message(241)]
public partial class GachaResp : Response
{
    public partial int Category { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Constants]
public static partial class EntryTicketType
{
    /// <summary>
    /// These numbers travel as EntryType in the ticket messages, so renumbering one changes its
    /// meaning for a peer built with the old value.
    /// </summary>
    public const int Energy = 1;
    public const int DayOfWeek = 2;
    public const int Raid = 3;
    public const int Maze = 4;
    public const int DeathMatch = 5;
    public const int CompetitionPvP = 6;
    public const int OccupyPvP = 7;
    public const int GuildRaid = 8;
    public const int GuildCombat = 9;
    public const int GrandArena = 10;
}
