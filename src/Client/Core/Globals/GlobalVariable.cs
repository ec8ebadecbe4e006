using Host;

/// <summary>How the hits of a skill follow each other.</summary>
public enum eSkillhitDelayType { Constant, Random, increase }

/// <summary>Fixed values that all parts of the game read.</summary>
public static partial class GlobalVariable
{
    // Seconds
    public const float WaitTimeForProbe = 15;
    public const float WaitTimeForResp = 30;
    public const double WaitLongTimeForResp = 60;

    public const float moveAcceptableDistance_ = 0.1f;
    public const float hitEffectLength_ = 0.3f;
    public const float maxAngle_ = 360;
    public const float straightAngle_ = 180;
    public const float rightAngle_ = 90;

    /// <summary>The fast speed of battles; one edition has its own.</summary>
    public const float battleSpeedValue = 1.5f;
    public const float battleSpeedValue_twn = 2;

    public const int UpdateContentsValue = 9999;
    public const int HeroUnitMultiplier = 1000;
    public const int MonsterIndexStart = 1000000;
    public const int MonsterGroupStart = 1001;

    // Names in the local store; {0} is the player
    public const string battleSpeedSaveKey = "FastSpeed";
    public const string heroCutSceneModeKey = "heroDungeonCutSceneMode_{0}";
    public const string guildWarMatchUI = "guildwarMatchUI_{0}";
    public const string miniGameBestKey = "miniGameBest_{0}";
    public const string miniGameRewardKey = "miniGameReward_{0}";

    public const string rankD_ = "D";
    public const string rankC_ = "C";
    public const string rankB_ = "B";
    public const string rankA_ = "A";
    public const string rankS_ = "S";
    public const string currencyType = "KRW";

    public const int partyMaxCount_ = 3;
    public const int maxPartyPreset_ = 8;
    public const int maxPartyMember_ = 5;
    public const int maxPartySlotCount_ = 9;
    public const int maxDeathMatchPlayerCount_ = 6;

    public const int maxChapterCount_ = 10;
    public const int maxChapterAchieveStarCount_ = 30;

    public const int maxTier = 7;
    public const float maxStar_ = 6;
    public const int maxItemSellCount = 30;

    public const int OccupyPvPDungeonIndex_ = Qel.Shared.DuelRules.Stage;
    public const int competitionPvPDungeonIndex_ = 410001;
    public const int deathMatchDungeonIndex = 900001;
    public const int grandArenaDungeonIndex_ = 420001;
    public const int FriendlyDungeonIndex_ = 430001;
    public const int guildWarDungeonIndex = 600000;

    public static readonly eSkillhitDelayType skillhitDelayType_ = eSkillhitDelayType.Constant;

    /// <summary>For tasks that go on after the frame was drawn.</summary>
    public static readonly WaitEndOfFrame endOfFrameDelay_ = WaitEndOfFrame.Instance;
}
