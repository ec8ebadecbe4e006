/*
 * Maps effect tags to the path, source and timing used to show them. The hand-written entries of
 * effectTags_ come first; the static constructor then adds a default entry for the remaining tags,
 * except those in withoutEffect. GetEffectTag reads the table for the spawning methods, while
 * GetGlintOnSortingOrderFromResources takes the whole Param. Both use the indexer, so a tag
 * without an entry throws KeyNotFoundException. A new tag therefore needs an asset that fits the
 * default path, an entry of its own, or a place in withoutEffect if it is not to be shown.
 */
using static GlintManager.eEffectTag;

public partial class GlintManager
{
    // Tags that exist as names only.
    private static readonly HashSet<eEffectTag> withoutEffect =
    [
        Battle_Max,
        LobbyBegin,
        EquipEffect,
        HeroUpgradeSlotEffect,
        HeroItemEmptyEffect,
        HeroUpgradeGrowEffect,
        CombineEffect,
        CombineLine1,
        CombineLine2,
        CombineLine3,
        CombineResult,
        DrawingMapOpen,
        DrawingCubeOpen,
        DrawingCubeIdle,
        HeroUpgradeEffect,
        HeroUpgradePopupEffect,
        HeroEvolveEffect,
        AttendanceEffect,
        ChapterRingEffect,
        ChapterOpenEffect,
        SkillUpgradeEffect1,
        SkillUpgradeEffect2,
        missioncompletefront,
        missioncompletebackblue,
        missioncompletebackgreen,
        missioncompletebackpurple,
        missioncompletebackred,
        missioncompletebackyellow,
        ChapterLockerOpen,
        OpenTownContentEffect,
        OpenWorldMapChapterEffect,
        OpenWorldMapChapterLoopEffect,
        PromotionButton,
        eEffectTag.PromotionFlow,
        PromotionIcon,
        PromotionComplete,
        PartyArrowGlowLeft,
        PartyArrowGlowRight,
        HeroRankCurrentReward,
        HeroLevelUpGaugeEffect,
        UseItemHeroExpCenterEffect,
        UseItemHeroExpSlotEffect,
        HeroRankUpGageEffect,
        HeroDisassembleDecoEffect,
        HeroDisassembleSlotEffect,
        HeroDisassembleResultEffect,
        ItemRewardTitleEffect,
        HeroEvolve_Background,
        HeroEvolve_HeroSlot,
        HeroEvolve_HeroSlotStar,
        HeroEvolve_Star,
        HeroUpgrade_BgSuccessEffect,
        HeroUpgrade_ShowSuccessEffect,
        HeroUpgrade_HeroSlotSuccess,
        HeroUpgrade_BgFailEffect,
        HeroUpgrade_ShowFailEffect,
        HeroUpgrade_HeroSlotFail,
        BattleArray_HeroSlotPosition,
        BattleArray_HeroSlotPosition2,
        BattleArray_HeroSlotPositionUpgrade,
        HeroDetail_EquipItem,
        ItemLevel_ItemSlot,
        ItemLevel_levelupItemSlot1,
        ItemLevel_levelupItemSlot2,
        ItemLevel_levelupItemSlot3,
        ItemLevel_LevelMax,
        ItemEvolve_ItemSlot,
        ItemEvolve_ItemSlotStar,
        ItemEvolve_EvolveStar,
        ItemUpgrade_Success,
        ItemUpgrade_SuccessBG,
        ItemUpgrade_SuccessItem,
        ItemUpgrade_Fail,
        ItemUpgrade_FailBG,
        ItemUpgrade_FailItem,
        PVPLoading,
        PVPReward,
        HeroPositionTouch,
        PVPEmblem_01,
        HeroDungeon_GiftTwinkle,
        HeroDungeon_Sandglass,
        HeroDungeonResult_Title,
        LeaderHero_ChangeEffect,
        Heroskillup,
        HeroRankup,
        HeroRankup_Icon_C,
        HeroRankup_Icon_B,
        HeroRankup_Icon_A,
        HeroRankup_Icon_S,
        HeroRankup_Icon_SS,
        HeroRankup_Icon_SSS,
        ItemUpgrade_Result,
        ManaGaugeHead,
        UltimateReady,
        UltimateFire,
        BattleArrayMapEffect,
        HeroInfo_Seal,
        HeroInfo_UnSeal,
        HeroGachaBG,
        MasterySelectEffect,
        QuestSuccess,
        LobbyETCBegin,
        Lobby_Max,
    ];

    /// <summary>
    /// LayBehind looks tags up here: a tag in the set makes the glint lie on the node, or on its
    /// parent when the node has at most one child, and other tags pass null. GetGlintOnSortingOrder
    /// calls LayBehind itself. The GetGlintOnTheUI overloads end with Sort, which sets null, so
    /// there this set matters only if the caller calls LayBehind afterwards.
    /// </summary>
    private static readonly HashSet<eEffectTag> behind =
    [
        AttendanceCurrentDay, AttendanceRareDay, AccumSummonSlot_Effect, GachaBannerSelect, GachaButtonEffect, GachaDefaultBar,
        GachaMileageBar, GachaMileageBarStar, CostumeShopHeroShowBg, CostumeShopHeroShowBody,
    ];

    // The others are screen effects named like their tag.
    private static readonly Dictionary<eEffectTag, Param> effectTags_ = new()
    {
        [Touch] = new("ui/kor/xtouch", false, false),
        [MiniGameSlotMatch] = new("ui/kor/xminigamecardmatch", false),
        [TutorialFocus] = new("ui/kor/xtutoboarder", false),

        [SkillReady] = new("character_skill_ready"),
        [ManaGain] = new("character_mana_gain"),
        [Death] = new("death"),
        [ItemDrop] = new("item_drop"),
        [CoinDrop1] = new("battle/xcoinspins"),
        [CoinDrop2] = new("battle/xcoinspinm"),
        [CoinDrop3] = new("battle/xcoinspinl"),
        [Big_ManaMonster] = new("battle/xmanaball_big"),
        [Small_ManaMonster] = new("battle/xmanaball_small"),
        [ManaObject_ManaMonster] = new("battle/xmanaball_object"),
        [Explosion_ManaMonster] = new("battle/xmanaball_explosion"),
        [Explosion_SkillStart] = new("battle/xskillstartexplosion"),
        [Explosion_BusterStart] = new("battle/xbusterstartexplosion"),
        [BusterModeOnEffect] = new("battle/xbustermodeon"),
        [BoisterousDance1] = new("battle/xboisterousdance1"),
        [BoisterousDance2] = new("battle/xboisterousdance2"),
        [ChangeSpawnEffect] = new("battle/xspawn00"),
        [RunIce] = new("battle/xrunice"),
        [RunMetal] = new("battle/xrunmetal"),
        [RunRock] = new("battle/xrunrock"),
        [RunSmoke] = new("battle/xrunsmoke"),
        [RunWater] = new("battle/xrunwater"),
        [SkillTargetIndicator] = new("etc/xgridringtarget"),
        [HeroGridRingIdle] = new("etc/xgridringidle"),
        [HeroGridRingRun] = new("etc/xgridringrun"),
        [HeroGridRingAttack] = new("etc/xgridringattack"),
        [HeroGridRingSkillReady] = new("etc/xgridringskillready"),
        [HeroGridRingBurst] = new("etc/xgridringburst"),
        [Casting] = new("etc/xcasting"),
        [ComboEffect1] = new("etc/xcombocasting1"),
        [ComboEffect2] = new("etc/xcombocasting2"),
        [ComboEffect3] = new("etc/xcombocasting3"),
        [Stun] = new("cc/xstun"),
        [BleedingDamage] = new("cc/xbleedingdamage"),
        [BurnDamage] = new("cc/xburndamage"),
        [PoisonDamage] = new("cc/xpoisondamage"),
        [Healing] = new("cc/xhealing2"),
        [RewardGoldPoint] = new("worldmap/xrewardgold"),
        [RewardDiaPoint] = new("worldmap/xrewarddia"),
        [RewardItemPoint] = new("worldmap/xrewarditem"),

        [AttendanceRareDay] = new("ui/kor/xattendancegifttwinkle"),
        [AccumSummonSlot_Effect] = new("ui/kor/xattendancegifttwinkle"),
        [HeroCostumeChangeEffect] = new("ui/kor/xdetaildressupfx"),
        [GachaHeroShowEffect] = new("ui/kor/xdetaildressupfx"),
        [HeroDisassembleMainUISlot] = new("ui/kor/xdisassembleprogress"),
        [MixHeroEvolveStone] = new("ui/kor/xdisassembleprogress"),
        [EquipReforgeButtonClick] = new("ui/kor/xreforgingbtnclick"),
        [EquipReforgeMaterialClick] = new("ui/kor/xreforgingmaterialclick"),
        [EquipReforgeResult] = new("ui/kor/xreforgingresult"),
    };

    /// <summary>
    /// The static field initializers have run when this body starts, so withoutEffect and the
    /// hand-written entries are ready for the loop.
    /// </summary>
    static GlintManager()
    {
        // The callback gives ally and enemy fresh objects but leaves the effect table alone, which
        // is built from constants and the enum and not from the state of a world.
        Host.World.OnReset(static () => (ally, enemy) = (new(), new()));
        // TryAdd keeps a hand-written entry where there is one. GachaButtonEffect has none, so it
        // gets "ui/kor/xgachabuttoneffect", from a bundle and at the pace of the game. The
        // invariant lower case keeps paths the same under every system language.
        foreach (var tag in Enum.GetValues<eEffectTag>())
            if (!withoutEffect.Contains(tag)) effectTags_.TryAdd(tag, new("ui/kor/x" + tag.ToString().ToLowerInvariant()));
    }

    /// <summary>What to ask a pool for: the path in the packs, or the bare name of a built-in effect.</summary>
    public static string GetEffectTag(eEffectTag effectTag) => effectTags_[effectTag].Name;

    public class Param(string uiPath, bool bundle, bool qelTime)
    {
        /// <summary>
        /// Kept whole even for a built-in effect, because GetGlintOnSortingOrderFromResources
        /// passes it to either spawn call and derives the name for reuse from it.
        /// </summary>
        public readonly string path = uiPath;
        /// <summary>
        /// Chooses between PoolAgent.Spawn and PoolAgent.SpawnFromResources, and also decides the
        /// form of Name.
        /// </summary>
        public readonly bool isBundle = bundle;

        /// <summary>The effect follows the pace of the game.</summary>
        public readonly bool useQelTime = qelTime;

        /// <summary>
        /// A bundled effect keeps its full path; a built-in one keeps what follows the last slash,
        /// so "ui/kor/xtouch" gives "xtouch". Without a slash LastIndexOf returns -1, the slice
        /// starts at 0 and the whole text stays.
        /// </summary>
        internal readonly string Name = bundle ? uiPath : uiPath[(uiPath.LastIndexOf('/') + 1)..];

        public Param(string uiPath) : this(uiPath, true, true) { }
        /// <summary>
        /// Even a built-in effect follows the pace of the game unless told otherwise:
        /// MiniGameSlotMatch does, while Touch passes false for both.
        /// </summary>
        public Param(string uiPath, bool bundle) : this(uiPath, bundle, true) { }
    }
}
