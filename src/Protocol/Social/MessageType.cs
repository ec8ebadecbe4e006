using Halvex;

namespace Qel.Shared;

/// <summary>The kinds of chat messages.</summary>
[Constants]
public static partial class MessageType
{
    public const byte Join = 1;
    public const byte Leave = 2;
    public const byte TextMessage = 3;
    public const byte BoastMyPrecious = 4;
    public const byte GuildJoin = 10;
    public const byte GuildLeave = 11;
    public const byte GuildChangeMaster = 12;
    public const byte GuildKick = 13;
    public const byte GuildChangePosition = 14;
    public const byte GuildRaidReady = 20;
    public const byte GuildRaidStart = 21;
    public const byte GuildRaidEnd = 22;
    public const byte InviteMessage = 30;
    public const byte GuildWarSituation = 40;
}
