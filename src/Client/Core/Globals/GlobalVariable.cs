/// <summary>How the hits of a skill follow each other.</summary>
public enum eSkillhitDelayType { Constant, Random, increase }

/// <summary>Fixed values that all parts of the game read.</summary>
public static partial class GlobalVariable
{
    /// <summary>The name in the local store; {0} is the player.</summary>
    public const string guildWarMatchUI = "guildwarMatchUI_{0}";

    public const int partyMaxCount_ = 3;
    public const int maxPartyMember_ = 5;
    public const int maxDeathMatchPlayerCount_ = 6;

    public const int maxChapterCount_ = Qel.Shared.DungeonRules.StagesInChapter;

    public const int maxTier = 7;
    public const int maxItemSellCount = 30;

    public const int OccupyPvPDungeonIndex_ = Qel.Shared.DuelRules.Stage;
    public const int competitionPvPDungeonIndex_ = 410001;
    public const int deathMatchDungeonIndex = 900001;
    public const int grandArenaDungeonIndex_ = 420001;
    public const int FriendlyDungeonIndex_ = 430001;
    public const int guildWarDungeonIndex = 600000;

    public static readonly eSkillhitDelayType skillhitDelayType_ = eSkillhitDelayType.Constant;
}
