using Qel.Shared;

/// <summary>The card of an enemy: a monster, or another player's hero.</summary>
public class uBattleEntry_MonsterSlot : EntryCard
{
    private const int Awakened = 2;

    private int monsterIndex_, unitIndex_, evolve_, level_;

    public void Init(int monsterIndex, int evolve, int level)
    {
        if (ShowMonster(monsterIndex, evolve, level) is not { } unit) return;
        itemSlot_.SetHeroBattleType(unit.eBattleType);
        itemSlot_.SetTier(unit.Tier, unit.SubType == Awakened);
        itemSlot_.SetStars(evolve);
        itemSlot_.SetHeroLevel(level);
    }

    public void Init(HeroProfile? hero)
    {
        (monsterIndex_, unitIndex_) = (0, hero?.Unit ?? 0);
        if (ShowIfAny(unitIndex_)) uItemCardFunc.InitHero(itemSlot_, hero);
    }

    /// <summary>Shows only the picture and the name.</summary>
    public void InitSimple(int monsterIndex, int evolve, int level)
    {
        if (ShowMonster(monsterIndex, evolve, level) is not { } unit) return;
        var (card, skin) = (itemSlot_, UnitSkinTable.GetData(unit.Skin));
        foreach (
            var mark in (ReadOnlySpan<Action<bool>>)
                [
                    card.SetBattleTypeObject,
                    card.SetEquipObject,
                    card.SetBottomObject,
                    card.SetLevelTextObject,
                    card.SetRankObject,
                    card.SetCountTextObject,
                ]
        )
            mark(false);
        // The tier's shade lies under the names.
        card.SetTier(unit.Tier, unit.SubType == Awakened);
        card.SetName(skin.Name.zorLevelString());
        card.SetNickName(skin.Title.zorLevelString());
    }

    public override void OnClick()
    {
        const uTooltipPopup.eTooltipContentsType Unit = uTooltipPopup.eTooltipContentsType.UnitInfo;
        if (monsterIndex_ > 0) uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(Unit, monsterIndex_, level_, evolve_), false);
        else if (unitIndex_ > 0) uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(Unit, unitIndex_), false);
    }

    private UnitTable? ShowMonster(int monsterIndex, int evolve, int level)
    {
        monsterIndex_ = monsterIndex;
        unitIndex_ = 0;
        evolve_ = evolve;
        level_ = level;
        if (!ShowIfAny(monsterIndex)) return null;
        var unit = UnitTable.GetData(monsterIndex);
        itemSlot_.SetMonsterReset();
        itemSlot_.SetCheck(false);
        itemSlot_.SetHeroPortrait(UnitSkinTable.GetData(unit.Skin).Icon);
        return unit;
    }
}
