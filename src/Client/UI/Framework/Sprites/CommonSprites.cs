/*
 * Loads the catalogue of shared images and keeps it in one static instance that the getters of
 * this class read through All. LoadAsync has to finish before images can be had; until then, and
 * after Clear, All answers with an empty object. CoLoad fetches the asset, stores its component
 * and initialises its lists, then reports to the caller whether there is a catalogue.
 */
using System.Collections;
using Host;
using Qel;
using static Kit;

/// <summary>
/// The small images that all screens share: frames and grounds of cards, marks of classes and types, icons
/// of what one pays with. Screens ask by the value that the game knows; without the catalogue there are none.
/// </summary>
[Template(Path)]
public partial class CommonSprites : Component, ILook
{
    public const string Path = "uis/kor/common/common_sprites";

    /// <summary>
    /// Lets the getters read their lists without first checking whether the catalogue is loaded.
    /// </summary>
    private static readonly CommonSprites nothing = new();
    private static CommonSprites? instance_;

    /// <summary>
    /// The static instance would otherwise outlive a reset of the world.
    /// </summary>
    static CommonSprites() => World.OnReset(Clear);

    [Ui] private SpriteList cardBattleType_, cardBattleType2_, cardBattleTypeLarge_;
    [Ui] private SpriteList cardTireBg_Large_, cardTireBg_Small_;
    [Ui] private SpriteList cardTierFrame_Small_, cardTierFrame_Medium_, cardTierFrame_Large_;
    [Ui] private SpriteList resrouceTypes_;
    [Ui] private SpriteList cardBackImages_, itemCardBackImages_;
    [Ui] private SpriteList listTierBg_;
    [Ui] private SpriteList buttonImages_;
    [Ui] private SpriteList listEquipOptionType_;
    [Ui] private SpriteList cardFrameBG_, cardLeftFrameImages_, cardTopFrameImages_, cardBottomFrameImages_;
    [Ui] private SpriteList cardBattleTypeLargeFrameImages_, cardBattleTypeSmallFrameImages_;
    [Ui] private SpriteList cardBgLargeImages_, cardBgSmallImages_;
    [Ui] private SpriteList heroDamageType_, heroArmorType_, heroRankIconsPanel_;
    [Ui] private SpriteList formationSkillImages_;
    [Ui] private SpriteList limitedHeroCountImages_, genderImages_, tierRestriction_;

    /// <summary>
    /// Assigns the list fields through the out parameters, so a new list needs a field, a Widget
    /// here and, unless it shows tiers, an entry in CommonSpriteNames.
    /// </summary>
    Box ILook.Look() =>
        Place(
            Widget(out cardBattleType_),
            Widget(out cardBattleType2_),
            Widget(out cardBattleTypeLarge_),
            Widget(out cardTireBg_Large_),
            Widget(out cardTireBg_Small_),
            Widget(out cardTierFrame_Small_),
            Widget(out cardTierFrame_Medium_),
            Widget(out cardTierFrame_Large_),
            Widget(out resrouceTypes_),
            Widget(out cardBackImages_),
            Widget(out itemCardBackImages_),
            Widget(out listTierBg_),
            Widget(out buttonImages_),
            Widget(out listEquipOptionType_),
            Widget(out cardFrameBG_),
            Widget(out cardLeftFrameImages_),
            Widget(out cardTopFrameImages_),
            Widget(out cardBottomFrameImages_),
            Widget(out cardBattleTypeLargeFrameImages_),
            Widget(out cardBattleTypeSmallFrameImages_),
            Widget(out cardBgLargeImages_),
            Widget(out cardBgSmallImages_),
            Widget(out heroDamageType_),
            Widget(out heroArmorType_),
            Widget(out heroRankIconsPanel_),
            Widget(out formationSkillImages_),
            Widget(out limitedHeroCountImages_),
            Widget(out genderImages_),
            Widget(out tierRestriction_)
        );

    private static CommonSprites All => instance_ != null ? instance_ : nothing;

    /// <summary>Ends with true once there is a catalogue.</summary>
    public static void LoadAsync(QelAsync async)
    {
        // With a catalogue at hand the request completes before this method returns, so a caller
        // must be prepared for that.
        if (instance_ != null) async.Complete(true);
        else CoroutineSystem.Play(CoLoad(async));
    }

    public static void Clear() => instance_ = null;

    private static IEnumerator CoLoad(QelAsync async)
    {
        // A pooled request of its own: the caller's must complete only after the lists are ready,
        // not when the asset arrives.
        var loading = QelDataPool<QelAsync>.Pop();
        var batch = QelResources.At("InitializeBundles").CreateBatch();
        batch.AddAsset(Path, isStay: true);
        batch.ExcuteAsync(loading);
        while (!loading.isDone) yield return null;
        // Read before PushSelf, because the pool may hand the request to someone else afterwards.
        // A failed cast leaves null, which counts as not loaded.
        var loaded = (loading.obj as BundleSystem.Asset)?.obj as SceneObject;
        loading.PushSelf();
        if (loaded != null)
        {
            instance_ = loaded.GetComponent<CommonSprites>();
            // Before Init a list has a Count of 0 and returns null for each index. Inactive
            // objects are included so that no list is left out.
            foreach (var list in loaded.GetComponentsInChildren<SpriteList>(includeInactive: true)) list.Init();
        }
        // Completes after a failed load too, with false, so that whoever waits is not left
        // hanging.
        async.Complete(instance_ != null);
    }
}
