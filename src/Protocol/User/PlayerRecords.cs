using Halvex;

namespace Qel.Shared;

/// <summary>A player with the party that is shown or fought against.</summary>
[Record]
public partial class PlayerProfile : Cell
{
    public partial UserProfile? UserProfile { get; set; }
    public partial List<HeroProfile>? HeroProfiles { get; set; }
    public partial byte BattleArray { get; set; }
    public partial bool IamATeam { get; set; }
    public partial int BattlePower { get; set; }
    public partial SpiritProfile? SpiritProfile { get; set; }
    public partial int DMatchScore { get; set; }
    public partial int DMatchPrevRank { get; set; }
    public partial int CPvPScore { get; set; }
    public partial int CPvPPrevRank { get; set; }
    public partial int OPvPPrevRank { get; set; }
    public partial int GArenaScore { get; set; }
    public partial int GArenaRank { get; set; }
    public partial int CPvPWinningStreak { get; set; }
    public partial long CPvPLastEnemyId { get; set; }
    public partial int CPvPRank { get; set; }
    public partial long WRaidScore { get; set; }
    public partial int WRaidRank { get; set; }
    public partial byte MasterySlot { get; set; }
}

/// <summary>What the detail view shows: the profile, the guild and the scores.</summary>
[Record]
public partial class PlayerDetail : Cell
{
    public partial PlayerProfile? PlayerProfile { get; set; }
    public partial int GuildId { get; set; } // below 1: in no guild
    public partial int GuildImage { get; set; }
    public partial string GuildName { get; set; }
    public partial int OccupyPvpRank { get; set; } // below 1: not ranked
    public partial int CompetitionPvpScore { get; set; }
    public partial int DeathMatchScore { get; set; }
    public partial int GArenaScore { get; set; }
    public partial int GuildDonateItems { get; set; }
    public partial int GuildDonateGolds { get; set; }
    public partial bool GuildAttendance { get; set; }
}

/// <summary>The compact form: the public profile and a line for each hero.</summary>
[Record]
public partial class PlayerBrief : Cell
{
    public partial UserProfile? UserProfile { get; set; }
    public partial List<HeroBrief>? HeroBriefs { get; set; }
}
