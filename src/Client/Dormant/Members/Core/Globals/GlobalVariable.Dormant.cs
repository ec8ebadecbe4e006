/*
 * Gathers fixed values that the client shares: resource paths, waiting times, angles, battle
 * speeds, store keys, rank letters, limits and animation times. Nearly all are constants, which
 * the compiler copies into the code that uses them, so other assemblies must be rebuilt after a
 * change. The two exceptions are the release folder, which is asked for at each access, and the
 * shared end-of-frame wait.
 */
using Host;

public static partial class GlobalVariable
{
    public const int GateWayServiceInfoCount = 5;
    /// <summary>
    /// This path and the next two end in a slash, so a name can be appended directly.
    /// </summary>
    public const string voiceSoundPath_ = "sound/voice/";
    public const string timelineSoundPath_ = "sound/timeline/";
    public const string iconPath_ = "icons/";
    public const string eventcameraaniclips_ = "eventcameraaniclips/";
    public const string lobbyMapName_ = "lobbymap";
    public const string UIGrayScaleDefaultMaterial_Path = "Material/UI/qel_UISpritesGray";
    public const string GroundSkillMaterial_Path = "Material/Skill/qel_GroundSkill";
    public const string UIDefaultMaterial_Path = "Material/UI/qel_UIDefault";
    public static string localBundleReleasePath_ => ToolFolder("BundleRelease");

    // Seconds
    public const float WaitTimeForProbe = 15;

    public const float WaitTimeForResp = 30;
    public const double WaitLongTimeForResp = 60;
    public const float moveAcceptableDistance_ = 0.1f;
    public const float hitEffectLength_ = 0.3f;
    /// <summary>
    /// Degrees: a full turn, equal to two straight angles of 180 or four right angles of 90.
    /// </summary>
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

    /// <summary>
    /// Must be formatted with the player before use: player 42 gives heroDungeonCutSceneMode_42.
    /// Changing the text of a key makes values stored under the old one unreachable.
    /// </summary>
    public const string heroCutSceneModeKey = "heroDungeonCutSceneMode_{0}";
    public const string miniGameBestKey = "miniGameBest_{0}";
    public const string miniGameRewardKey = "miniGameReward_{0}";
    /// <summary>
    /// Compared as text these letters sort A, B, C, D, S, which is not their order of rank.
    /// </summary>
    public const string rankD_ = "D";
    public const string rankC_ = "C";
    public const string rankB_ = "B";
    public const string rankA_ = "A";
    public const string rankS_ = "S";
    /// <summary>
    /// The ISO 4217 code of the South Korean won.
    /// </summary>
    public const string currencyType = "KRW";
    public const int maxPartyPreset_ = 8;
    public const int maxPartySlotCount_ = 9;
    public const int maxChapterAchieveStarCount_ = 30;

    /// <summary>For tasks that go on after the frame was drawn.</summary>
    public static readonly WaitEndOfFrame endOfFrameDelay_ = WaitEndOfFrame.Instance;

    public static partial class BlendTime
    {
        public const float blendTimeAttack_ = 0.067f;
        /// <summary>
        /// About twice the blend time of an attack.
        /// </summary>
        public const float blendTimeQueuedAni_ = 0.133f;
    }

    public static partial class BossSpawnProcess
    {
        public const float nameViewStartTime_ = 0.9f;
        public const float textViewStartTime_ = 0.5f;
        public const float mainUIViewStartTime_ = 2;
        public const float battleTime_ = 0;
        /// <summary>
        /// Equal to mainUIViewStartTime_ but independent of it, so changing one doesn't move the
        /// other.
        /// </summary>
        public const float defaultPlayTime_ = 2;
    }

    public const float maxStar_ = 6;
}
