using Halvex;

namespace Qel.Shared;

/// <summary>A notice of the server to everybody.</summary>
[Message(10)]
public partial class SystemNotification : Event
{
    public partial int Type { get; set; } // a SystemNotiType
    public partial int Param { get; set; }
    public partial string Text { get; set; }
}

/// <summary>A notice to one user about the account or the login.</summary>
[Message(11)]
public partial class UserNotification : Event
{
    public partial long UserId { get; set; }
    public partial int Type { get; set; } // a UserNotiType
    public partial int Param { get; set; }
    public partial string Text { get; set; }
    public partial DateTime StartDate { get; set; }
    public partial DateTime EndDate { get; set; }
}

/// <summary>Base of the pushes about one player's game.</summary>
[Message(12)]
public partial class PlayerNotification : Event
{
    public partial long UserId { get; set; }
}

/// <summary>Base of the pushes about the service: daily reset, seasons, shops.</summary>
[Message(13)] public partial class ServiceNotification : Event;

[Message(422)] public partial class UseGuildBuffClientNoti : PlayerNotification;

[Constants]
public static partial class SystemNotiType
{
    public const int MaintenanceBreak = 1;
    public const int HeroDungeonOpened = 10;
    public const int HeroDungeonClosed = 11;
    public const int WeeklyDungeonOpened = 12;
    public const int WeeklyDungeonClosed = 13;
    public const int RaidDungeonOpened = 14;
    public const int RaidDungeonClosed = 15;
    public const int WorldRaidOpened = 16;
    public const int WorldRaidClosed = 17;
}

[Constants]
public static partial class UserNotiType
{
    public const int DuplicateLogIn = 1;
    public const int NoResponse = 2;
    public const int AccountBlock = 3;
    public const int CsBlock = 4;
}

[Constants]
public static partial class SysNotiType;
