using Halvex;

namespace Qel.Shared;

[Record] public partial class GuildBase : Cell
{
    public partial int GuildId { get; set; }
    public partial string Name { get; set; }
    public partial int Image { get; set; } // four bytes: background, its colour, symbol, its colour
}

[Record] public partial class GuildBrief : GuildBase
{
    public partial int Point { get; set; }
    public partial short Level { get; set; }
    public partial byte JoinLv { get; set; } // the lowest level that may join
    public partial byte IsPublic { get; set; } // 0: managers decide, 1: open, 2: closed
    public partial long MasterUserId { get; set; }
    public partial string MasterName { get; set; }
    public partial int UserCnt { get; set; } // members
    public partial string Notice { get; set; }
    public partial int GuildScore { get; set; }
}

/// <summary>All of a guild, as its own members see it.</summary>
[Record] public partial class GuildRecord : GuildBrief
{
    public partial DateTime RegDate { get; set; }
    public partial int Exp { get; set; }
    public partial int GuildGold { get; set; }
    public partial int GuildItem { get; set; }
    public partial int MasterLv { get; set; }
    public partial int MissionId { get; set; }
    public partial DateTime MissionStartTime { get; set; }
    public partial DateTime MissionEndTime { get; set; }
    public partial int MissionCount { get; set; }
    public partial List<DateTime>? MissionMilestoneTime { get; set; } // when each milestone was reached
    public partial List<int>? LastMissions { get; set; }
    public partial List<GuildUserRecord>? UserList { get; set; }
    public partial List<Skill>? GuildSkill { get; set; }
    public partial List<Buff>? BuffList { get; set; }
    public partial short DeportNum { get; set; }
}

/// <summary>A guild that has invited the player.</summary>
[Record] public partial class GuildWaitBrief : GuildBrief
{
    public partial DateTime InvitationRegDate { get; set; }
}
