/*
 * Keeps settings for language, summoning and several screens, with a few rules that read them.
 * Config holds the values from JSON and is shared until the world is reset, while Language and
 * VoiceCheckStatus live in QelPlayerPrefs. Their setters write to both places but their getters
 * read only the preferences, so setting Config.language_ alone doesn't change Language.
 * VoiceLanguage asks the GameOptionManager first and falls back on the config.
 */
using Host;

namespace DesignConfig;

/// <summary>Language, switches for developers, thresholds of the summon presentation and settings of several screens.</summary>
public sealed class GlobalDataConfig : ConfigAsset<GlobalDataConfig>
{
    /// <summary>The language of a player who hasn't chosen one.</summary>
    const eLocalize FirstLanguage = eLocalize.eng;

    public eLocalize language_;
    public eVoiceLanguage voiceLanguage_ = eVoiceLanguage.kor;
    public eVoiceCheckStatus voiceCheckStatus_;
    public eResourceLocalizeType resourceLocalizeType_;
    public bool viewDebugString_;
    public bool isBGMActive_;
    public bool useDevGameOption_;
    public Halvex.TraceLevel hvxLogLevel_ = Halvex.TraceLevel.Warning;
    public int deathMatchPartyCount = 2;
    public bool isViewTimeline_ = true;
    public bool tutorialOff;
    public int gachaCutSceneRed_HeroTier = 5;
    public int gachaCutSceneGold_HeroTier = 4;
    public int gachaCutSceneRed_EquipEvolve = 6;
    public int gachaCutSceneGold_EquipEvolve = 5;
    public int gachaCardGold_HeroTier = 4;
    public int gachaCardGold_EquipEvolve = 5;
    public float gachaCardFlipWaitLighting = 1.5f;
    public float gachaCardFlipWait = 0.6f;
    public float gachaCardFlipTime = 0.5f;
    public int gachaEffectMaxTier = 6;
    public int gachaEffectHighTier = 5;
    public int gachaHeroShowMin = 3;
    public float gachaEquipCardAfterFlip = 1.5f;
    public bool forceShowMythicHeroGacha;
    public bool isMythicHeroGacha;
    public float heroRewardViewWaitClose = 1.5f;
    public float townHeroChangeDelayTime = 3;
    public float raidHeroPositionOverlapRate = 0.5f;
    public int contentSlotCount = 8;
    /// <summary>
    /// The default is the highest int, so no chapter number lies above it.
    /// </summary>
    public int blockChapter = int.MaxValue;
    public List<System.Drawing.RectangleF> rectMultiSpriteList = [];
    public bool isControlHeroDetailList_;
    public List<int> heroDetailUnitList = [];
    public bool checkTimeContent_ = true;
    /// <summary>
    /// Null, not empty, when JSON has no such list; heroHPBarConfig and animationBlendTimeConfig
    /// can be null likewise.
    /// </summary>
    public List<HeroHpAnimationSet>? heroHPAnimations;
    public HeroHpBarConfig? heroHPBarConfig;
    public bool useRaidMinLevelCheck_ = true;
    public AnimationBlendTime? animationBlendTimeConfig;

    public static eLocalize Language
    {
        // With nothing stored the number is that of eng. Whether stored or assumed, a language
        // that TextLanguage doesn't have gives kor, so an outdated number in the preferences does
        // no harm here.
        get => (eLocalize)QelPlayerPrefs.GetInt("language", (int)FirstLanguage) is var stored && TextLanguage.Has(stored)
            ? stored
            : eLocalize.kor;
        set
        {
            Config.language_ = value;
            QelPlayerPrefs.SetInt("language", (int)value);
            // This comes last because the getter reads the preference: whatever asks for Language
            // from here on already gets the new one.
            Captions.Expire();
        }
    }

    public static eVoiceLanguage VoiceLanguage
    {
        get
        {
            // Before there is a GameOptionManager, callers get the config's voice, which is kor
            // unless JSON says otherwise.
            var options = GameOptionManager.instance;
            return options == null ? Config.voiceLanguage_ : options.GameOption.voice_Language;
        }
    }

    public static eVoiceCheckStatus VoiceCheckStatus
    {
        // A player without a stored status gets 0, which is First. The number is cast without a
        // check, so the numbers of the enum must stay as they are.
        get => (eVoiceCheckStatus)QelPlayerPrefs.GetInt("voiceCheckStatus", 0);
        set
        {
            Config.voiceCheckStatus_ = value;
            QelPlayerPrefs.SetInt("voiceCheckStatus", (int)value);
        }
    }

    /// <summary>
    /// The list counts only while the switch is on; with the switch on and the list empty, no unit
    /// is shown.
    /// </summary>
    public static bool IsShowHeroDetailUnit(int unit) => !Config.isControlHeroDetailList_ || Config.heroDetailUnitList.Contains(unit);

    /// <summary>How a hero's health bar moves while the rate of health lies in a range.</summary>
    public sealed class HeroHpAnimationSet
    {
        public Curve curve_ = Curve.Constant(0.1f);
        public Color changeColor_ = Color.White;
        /// <summary>
        /// Left at its default of 0 to 0, the range contains no rate, and the set never applies.
        /// </summary>
        public MinMax aniHpRate_;

        /// <summary>
        /// Min belongs to the range and Max doesn't, so ranges of 0 to 0.3 and 0.3 to 0.6 meet
        /// without overlapping: 0.3 falls in the second. A range that should include a rate of 1
        /// needs a Max above 1.
        /// </summary>
        public bool IsApplyAni(float hpRate) => aniHpRate_.Min <= hpRate && hpRate < aniHpRate_.Max;
    }

    public record struct MinMax(float Min, float Max);

    public sealed class HeroHpBarConfig
    {
        public float speed_ = 2;
        public float alertStartRate_ = 0.16f;
    }

    public sealed class AnimationBlendTime
    {
        public float blendTimeGroggy_ = 1;
    }
}
