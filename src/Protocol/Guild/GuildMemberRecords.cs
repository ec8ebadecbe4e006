using Halvex;

namespace Qel.Shared;

[Record] public partial class GuildUserBase : Cell
{
    public partial long UserId { get; set; }
    public partial string Name { get; set; }
    public partial int Level { get; set; }
    public partial int Image { get; set; } // a unit skin
    public partial int BattlePoint { get; set; }
    public partial bool IsOnline { get; set; }
    public partial DateTime LastLogoffTime { get; set; }
    public partial byte Class { get; set; } // a GuildType, 1 to 4: lower stands higher
}

[Record] public partial class GuildUserRecord : GuildUserBase
{
    public partial DateTime RegDate { get; set; }
    public partial DateTime LastLogonTime { get; set; }
    public partial int RaidCount { get; set; } // entries used in the guild raid
}

[Record] public partial class GuildUserInfo : GuildUserRecord
{
    public partial GuildUserDetail? UserDetail { get; set; }
}

[Record] public partial class GuildUserSuggestionProfile : GuildUserBase;

/// <summary>Somebody who has applied or was invited.</summary>
[Record] public partial class GuildWaitUserProfile : GuildUserBase
{
    public partial DateTime RegDate { get; set; }
}

/// <summary>What a member has collected.</summary>
[Record] public partial class GuildUserDetail : Cell
{
    public partial DateTime LastGuildCheckTime { get; set; }
    public partial DateTime MissionRewardUpdatedAt { get; set; }
    public partial bool MilestoneReward1 { get; set; }
    public partial bool MilestoneReward2 { get; set; }
    public partial bool MilestoneReward3 { get; set; }
}

[Record] public partial class GuildLog : Cell
{
    public partial DateTime RegTime { get; set; }
    public partial sbyte LogType { get; set; } // a GuildLogType
    public partial long UserId { get; set; }
    public partial string UserName { get; set; }
    public partial int LogValue { get; set; } // depends on the kind of line
}
