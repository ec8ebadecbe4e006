/*
 * Adds the life gauge and the glints to a card. The gauge slot is made when first needed in the
 * maze, and elsewhere an existing one is emptied. Selection and whole-card effects share one glint
 * handle, so starting either ends the other, unless the caller brings a handle of its own.
 */
using Qel.Logics;
using Qel.Shared;

public partial class uItemCard
{
    private uHeroGaugeSlot? gauge_;
    private ZORGlint? glintSelect_;

    /// <summary>
    /// Needs gaugeTrans, which the methods here check before they read this.
    /// </summary>
    public uHeroGaugeSlot? GaugeSlot => gauge_ != null ? gauge_ : gauge_ = uHeroGaugeSlot.CreateSlot(gaugeTrans!);

    private static bool IsInMaze => Dungeon.instance.BattleDungeonType == DungeonType.Maze;

    /// <summary>Shows how much life the hero has left, in the labyrinth only.</summary>
    public void SetHeroGauge(long heroId, bool checkBattleType)
    {
        if (gaugeTrans == null || !checkBattleType) return;
        if (IsInMaze) GaugeSlot!.Init(heroId);
        else if (gauge_ != null) gauge_.Init(0);
    }

    public void SetHeroAddValue(float hpRate)
    {
        if (gaugeTrans == null) return;
        // Changes something only while the gauge is showing, so SetHeroGauge has to come first; a
        // fallen hero stays at 0.
        if (IsInMaze) GaugeSlot!.AddValue(hpRate);
        else if (gauge_ != null) gauge_.Init(0);
    }

    public void SetSelectEffect(bool isOn)
    {
        if (ParentUIBase == null) return;
        // One above the order of the UI around it, so 10 gives 11, and the glint is drawn over
        // that UI.
        if (isOn) SetSelectEffect(ParentUIBase.SortingOrder + 1);
        else ClearSelectEffect();
    }

    public void SetSelectEffect(int sortingOrder)
    {
        if (objectCheck == null) return;
        GlintManager.ClearGlint(ref glintSelect_);
        var scenes = Qel.Scene.SceneManager.instance;
        var tag =
            scenes != null && scenes.current == eScene.battle
                ? GlintManager.eEffectTag.BattleResultRewardLoopBattle
                : GlintManager.eEffectTag.BattleResultRewardLoop;
        GlintManager.GetGlintOnSortingOrder(true, tag, sortingOrder, objectCheck.Transform, out glintSelect_, true);
        // Around the card, not over what it shows.
        if (glintSelect_ != null) glintSelect_.Glint.LieOn(frameTrans);
    }

    public void ClearSelectEffect()
    {
        if (objectCheck != null) GlintManager.ClearGlint(ref glintSelect_);
    }

    /// <summary>Plays an effect on the whole card.</summary>
    public void SetEffect(GlintManager.eEffectTag tag) => SetEffect(tag, ref glintSelect_);

    public void SetEffect(GlintManager.eEffectTag tag, ref ZORGlint? effect)
    {
        if (ParentUIBase != null) SetEffect_(tag, ParentUIBase.SortingOrder + 1, ref effect);
    }

    public void SetEffect_(GlintManager.eEffectTag tag, int order, ref ZORGlint? effect)
    {
        // The handle is overwritten next, so the old glint must go first or nothing would refer to
        // it any more.
        GlintManager.ClearGlint(ref effect);
        GlintManager.GetGlintOnSortingOrder(true, tag, order, Transform, out effect, false);
    }
}
