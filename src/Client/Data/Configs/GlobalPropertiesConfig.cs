/*
 * Groups the settings of battles and the lobby into nested classes, whose instances exist from the
 * start so that JSON needs to name only what differs. Callers go through Config to a group and
 * read its fields or the properties beside them, which mostly just return a field. GetZoomData and
 * GetViewData search the entries that JSON supplied and give null when none fits. AddMoveSpeed is
 * the exception among the properties, as reading it can change the shared config.
 */
using System.Numerics;
using Host;
using Qel.Shared;

namespace DesignConfig;

/// <summary>Properties of battles and of the lobby.</summary>
public sealed class GlobalPropertiesConfig : ConfigAsset<GlobalPropertiesConfig>
{
    public CoinColor coinColor = new();
    public BattleMoveProperties battleMoveProperties = new();
    public BattleDirectionProperties battleDirectionProperties = new();
    public RoundMoveSpeed roundMoveSpeed = new();
    public AutoBattleProperties autoBattleProperties = new();
    public BattleZoomInEventProperties battleZoomInEventProperties = new();
    public DefaultCameraViewData defaultCameraViewData = new();
    public TempProperties tempProperties = new();
    public CheatDungeon cheatDungeon = new();
    public BattleLoadInfo battleLoadInfo = new();
    public BattleDamageProperties battleDamageProperties = new();
    public BattleChainProperties battleChainProperties = new();

    public sealed class CoinColor
    {
        /// <summary>
        /// In JSON a colour is a text with a leading #, and it replaces the default as a whole,
        /// alpha included.
        /// </summary>
        public Color gold = Color.Hex("D6A94F");
        public Color dia = Color.Hex("29CCC7");
        public Color cash = Color.White;
        public Color dark = Color.Hex("34373C");
        public Color light = Color.White;
    }

    public sealed class BattleMoveProperties
    {
        public bool oldMove_;
        public bool useDpad_ = true;
        public float fastSpeed_ = 1.5f;
    }

    public sealed class BattleDirectionProperties
    {
        public float spawnHPEventPlayTime_ = 0.5f;
        public float groundSkillObjectBorder_ = 0.1f;
        public bool showDPSGraph_;
    }

    public sealed class RoundMoveSpeed
    {
        public float defaultSpeed_ = 5;
        /// <summary>
        /// Reading AddMoveSpeed corrects this field for good: with a defaultSpeed_ of 5, a value of
        /// -8 becomes -5, and base and addition then sum to 0. Code that reads the field directly
        /// may still see -8.
        /// </summary>
        public float add_;
        public float moveAniSpeed_ = 0.4f;
        public float overlapSpeed_ = 1.1f;

        public float RoundMoveBaseSpeed => defaultSpeed_;

        /// <summary>Never so far below 0 that nobody moves forward.</summary>
        public float AddMoveSpeed => add_ = Math.Max(add_, -defaultSpeed_);
    }

    public sealed class AutoBattleProperties
    {
        public float autoUltimateSkillDelay_ = 3;
        public float autoUltimateComboDelay_ = 0.95f;
        public float autoActiveSkillDelay_ = 3;
        public float autoActiveComboDelay_ = 0.95f;

        public float AutoUltimateSkillDelay => autoUltimateSkillDelay_;
        /// <summary>
        /// Returns the combo delay of ultimate skills; the one for active skills is
        /// AutoActiveComboDelay. Both are 0.95 by default, so a mix-up shows only once JSON sets
        /// them apart.
        /// </summary>
        public float AutoComboDelay => autoUltimateComboDelay_;
        public float AutoActiveSkillDelay => autoActiveSkillDelay_;
        public float AutoActiveComboDelay => autoActiveComboDelay_;
    }

    public sealed class BattleZoomInEventProperties
    {
        public bool onlyHeroUse_ = true;
        public bool useTimeScale_;
        public bool useDummyBone_;
        public float offsetY_;
        /// <summary>
        /// Four empty slots by default. An array in JSON replaces this one, so its length is up to
        /// the file, and slots may be null.
        /// </summary>
        public CameraZoomData?[] zoomDatas_ = new CameraZoomData?[4];

        public bool OnlyHeroUse => onlyHeroUse_;
        public bool UseTimeScale => useTimeScale_;
        public bool UseDummyBOne => useDummyBone_;
        public float OffsetY => offsetY_;
        /// <summary>
        /// Skips null slots and returns the first entry of that direction, so a second one for the
        /// same direction has no effect. The result is null if there is none, as with the defaults.
        /// </summary>
        public CameraZoomData? GetZoomData(SkillDirection type) => Array.Find(zoomDatas_, data => data?.type_ == type);
    }

    public sealed class DefaultCameraViewData
    {
        public List<CameraViewData> viewDatas_ = [];

        /// <summary>
        /// The first entry of a view wins, and the result is null when the view has none. Entries
        /// themselves must not be null here, unlike in zoomDatas_.
        /// </summary>
        public CameraViewData? GetViewData(eCameraViewType type) => viewDatas_.Find(data => data.type_ == type);
    }

    public sealed class TempProperties
    {
        public bool isUseDamageFontText_;

        public bool IsUseDamageFontText => isUseDamageFontText_;
    }

    public sealed class CheatDungeon
    {
        public int dungeonIndex_;

        public int DungeonIndex => dungeonIndex_;
    }

    public sealed class BattleLoadInfo
    {
        /// <summary>
        /// These four names are null unless JSON gives them, so readers need a case for that.
        /// </summary>
        public string? battleMap;
        public string? spawnName;
        public string? mapFolder;
        public string? lightMapName;
    }

    public sealed class BattleDamageProperties
    {
        public float minDamageValue = 50;
        public float maxDamageValue = 2000;
        /// <summary>
        /// InQuart stays low for long and rises late: halfway through, it has covered 0.5 to the
        /// fourth power, or 0.0625, of the change.
        /// </summary>
        public Easing easingType = Easing.InQuart;
        public float easingMinValue = 0.7f;
        public float easingMaxValue = 1;
        public float overlapTimeSpeed_ = 1;
        public Vector2 overlapOffSet_ = new(0, 10);
    }

    public sealed class BattleChainProperties
    {
        public float skillChainInputTime_ = 5;
        public int maxChainCount_ = 3;
        public float autoUltimateChainWaitTime_ = 1.5f;
    }
}
