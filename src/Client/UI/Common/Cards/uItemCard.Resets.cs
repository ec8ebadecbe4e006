/*
 * Clears a card before new content is put on it, with an entry for each kind of content. Each
 * entry, directly or through another, sets the item type, runs SetLook for what the kinds share,
 * and then switches the parts that differ. The order matters: SetLook writes first-tier images and
 * shows or hides parts itself, so a kind's own settings must follow it.
 */
using Qel.Shared;

// Back to a known state, for each kind of thing that a card shows.
public partial class uItemCard
{
    public void SetHeroReset()
    {
        SetUnitReset();
        SetHeroLevel(0);
    }

    public void SetSpiritReset() => SetUnitReset();

    public void SetMonsterReset() => SetUnitReset();

    public void SetItemReset()
    {
        ResetInfo();
        eItemType_ = Type.Item;
        SetLook();
        SetHeroAwakeTier();
        // Follows SetLook because SetTier there can switch the tier strip on, and zero stars
        // switch it off again on a small card.
        SetStars(0);
        SetTranscendStars(0);
        // A shown probability has hidden the bottom bar, and SetProb(0) in SetLook does not bring
        // it back.
        SetBottomObject(true);
        SetHeroLevel(0);
        SetEquipUpgrade(0);
        SetFrameBG(false);
        SetBattleTypeObject(false);
        SetLevelTextObject(false);
        SetCountTextObject(true);
        SetEventBonusTag(false);
    }

    public void SetEquipReset()
    {
        ResetInfo();
        eItemType_ = Type.Item;
        SetBattleTypeObject(false);
        SetLook();
        SetHeroAwakeTier();
        SetTranscendStars(0);
        SetBottomObject(true);
        SetEquipUpgrade(0);
        SetFrameBG(false);
        SetLevelTextObject(true);
        SetCountTextObject(false);
        SetEventBonusTag(false);
    }

    public void SetOnlyIconReset()
    {
        eItemType_ = Type.Item;
        LayFrame(isThing: false);
        SetLook();
        SetBottomObject(false);
        SetBattleTypeObject(false);
        SetLevelTextObject(false);
        SetCountTextObject(false);
    }

    public void SetBuffReset()
    {
        // Comes first, since SetLook hides the buff frame and shows the tier frame, which the
        // lines below reverse.
        SetOnlyIconReset();
        SetActive(ObjectOf(imgIconType_), false);
        SetActive(ObjectOf(frameImageObject_?.frameBattleType_), false);
        SetActive(ObjectOf(imgTierFrame_), false);
        SetActive(buffFrame_, true);
    }

    private void SetUnitReset()
    {
        ResetInfo();
        eItemType_ = Type.Hero;
        // Before SetLook, because on a card still laid as a thing SetTier changes only the frame
        // and returns.
        LayFrame(isThing: false);
        SetLook();
        SetHeroAwakeTier();
        SetTranscendStars(0);
        SetBottomObject(true);
        SetFrameBG(true);
        SetLevelTextObject(true);
        SetCountTextObject(false);
    }

    /// <summary>What all kinds begin with.</summary>
    private void SetLook()
    {
        // Otherwise FitHeap could draw the last money over the next picture.
        heaped_ = null;
        SetStatusReset();
        foreach (var name in (ReadOnlySpan<QelText?>)[textName_, textNickName_, equipName_]) Write(name, "");
        SetEnable(true);
        SetSeal(false);
        SetTier(1, false);
        // Writes the same ground as SetTier, so it must come second for the item's first-tier
        // ground to stay.
        SetItemTier(null);
        SetRank(0);
        SetEquipObject(false);
        SetOptionTypeObject(false);
        SetRankObject(false);
        SetLimitObject(false);
        SetLearningBookObject(false);
        SetFirstReward(false);
        SetEventReward(false);
        SetNewMark(false);
        SetProb(0);
        SetEquipTranscendObj();
        SetSaleTag(false);
        SetFreeTag(false);
        SetHaveSkinTag(false);
        // A card that was a buff's becomes an ordinary one again.
        SetActive(buffFrame_, false);
        SetActive(ObjectOf(imgTierFrame_), true);
    }
}
