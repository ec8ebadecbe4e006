using System.Collections;
using Host;
using Qel;

/// <summary>
/// The small images that all screens share: frames and grounds of cards, marks of classes and types, icons
/// of what one pays with. Screens ask by the value that the game knows; without the catalogue there are none.
/// </summary>
[Template(Path, Frame.Bare)]
public partial class CommonSprites : Component
{
    public const string Path = "uis/kor/common/common_sprites";

    private static readonly CommonSprites nothing = new();
    private static CommonSprites? instance_;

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

    private static CommonSprites All => instance_ != null ? instance_ : nothing;

    /// <summary>Ends with true once there is a catalogue.</summary>
    public static void LoadAsync(QelAsync async)
    {
        if (instance_ != null) async.Complete(true);
        else CoroutineSystem.Play(CoLoad(async));
    }

    public static void Clear() => instance_ = null;

    private static IEnumerator CoLoad(QelAsync async)
    {
        var loading = QelDataPool<QelAsync>.Pop();
        var batch = QelResources.At("InitializeBundles").CreateBatch();
        batch.AddAsset(Path, isStay: true);
        batch.ExcuteAsync(loading);
        while (!loading.isDone) yield return null;
        var loaded = (loading.obj as BundleSystem.Asset)?.obj as SceneObject;
        loading.PushSelf();
        if (loaded != null)
        {
            instance_ = loaded.GetComponent<CommonSprites>();
            foreach (var list in loaded.GetComponentsInChildren<SpriteList>(includeInactive: true)) list.Init();
        }
        async.Complete(instance_ != null);
    }
}
