using Host;
using Qel.Shared;

// Signs that are there or not.
public partial class uItemCard
{
    private static readonly Dictionary<Qel.Objects.Item.LimitType, (int Text, string Color)> limits = new()
    {
        [Qel.Objects.Item.LimitType.ExpItem] = (1040019, "#FFBC4A"),
        [Qel.Objects.Item.LimitType.ReforgeItem] = (1485, "#FFBC4A"),
        [Qel.Objects.Item.LimitType.Stars] = (1040011, "#FFBC4A"),
        [Qel.Objects.Item.LimitType.Type] = (1040012, "#FF8530"),
        [Qel.Objects.Item.LimitType.Keepsake] = (60110000, "#FF8530"),
        [Qel.Objects.Item.LimitType.Overlap] = (1300397, "#FFBC4A"),
        [Qel.Objects.Item.LimitType.GuildwarDefenceParty] = (11333, "#FFBC4A"),
        [Qel.Objects.Item.LimitType.GuildwarAttackParty] = (11479, "#FFBC4A"),
    };

    public void SetNewMark(bool isOn) => SetActive(objectNewMark, isOn);

    /// <summary>The tick takes the corner, and how a hero stands is told below it.</summary>
    public void SetCheck(bool isOn)
    {
        if (objectCheck == null || objectCheck.ActiveSelf == isOn) return;
        objectCheck.SetActive(isOn);
        if (IsSmall && isHead_) Arrange();
    }

    public void SetEnable(bool isOn) => SetActive(objectUnable, !isOn);

    /// <summary>For many cards that can't be chosen: under the usual cover they would be one dark field.</summary>
    public void SoftenCover(float cover = 0.45f)
    {
        if (objectUnable != null) objectUnable.GetComponent<Image>()!.Color = Color.Hex("8E84D0") with { A = cover };
    }

    public void SetEquipObject(bool isOn) => ShowMark(objectEquip, isOn);
    public void SetRankObject(bool isOn) => ShowMark(rankObject, isOn);
    public void SetLimitObject(bool isOn) => SetActive(objectLimit, isOn);
    public void SetLearningBookObject(bool isOn) => SetActive(objectLearningBook, isOn);
    public void SetFirstReward(bool isOn) => SetRibbon(firstReward, isOn);
    public void SetEventReward(bool isOn) => SetRibbon(eventReward, isOn);
    public void SetSaleReward(bool isOn) => SetActive(saleReward, isOn);
    public void SetSaleTag(bool isOn) => SetActive(saleTag_, isOn);
    /// <summary>For a card without anything at its foot: there the tag covers less of the thing.</summary>
    public void LowerFreeTag()
    {
        if (freeTag_ != null) freeTag_.Put(freeTag_.Transform.Parent!.Parent!.SceneObject, Alignment.LowerCenter, 0, 5, 88, 27);
    }

    public void SetFreeTag(bool isOn) => SetActive(freeTag_, isOn);
    public void SetHaveSkinTag(bool isOn) => SetActive(haveSkinTag_, isOn);
    public void SetEventHeroTag(bool isOn) => SetActive(eventHeroTag_, isOn);
    public void SetEventBonusTag(bool isOn) => SetActive(eventBonusTag_, isOn);
    public void SetHeroBuff(bool isOn) => ShowMark(heroBuffObj_, isOn);
    public void SetLock(bool isOn) => ShowMark(setStatus?.objectLock, isOn);
    public void SetLeader(bool isOn) => ShowMark(setStatus?.objectLeader, isOn);
    public void SetParty(bool isOn) => ShowMark(setStatus?.objectParty, isOn);
    public void SetCreature(bool isOn) => ShowMark(setStatus?.objectCreature, isOn);

    public void SetLevelTextObject(bool isOn)
    {
        SetActive(ObjectOf(textLevel_), isOn);
        Arrange();
    }

    public void SetCountTextObject(bool isOn)
    {
        SetActive(ObjectOf(textCount_), isOn);
        Arrange();
    }

    public void SetStatusReset()
    {
        SetLock(false);
        SetLeader(false);
        SetParty(false);
        SetCreature(false);
    }

    public void SetHeroNameObject(bool isOn)
    {
        SetActive(ObjectOf(textNickName_), isOn);
        SetActive(ObjectOf(textName_), isOn);
    }

    public void SetBottomObject(bool isOn)
    {
        SetActive(bottomObject, isOn);
        if (imgTierBg_ != null) imgTierBg_.Enabled = false;
        Arrange();
    }

    public void SetOptionTypeObject(bool isOn)
    {
        if (imgIconOptionType_ != null) SetActive(imgIconOptionType_.Transform.Parent!.SceneObject, isOn);
        Arrange();
    }

    public void SetEquipFrame(bool isOn)
    {
        if (weaponFrame_ != null) weaponFrame_.Enabled = isOn;
    }

    public void SetSeal(bool isOn)
    {
        if (sealToggleBg != null) sealToggleBg.OnToggle(isOn);
        Arrange();
    }

    /// <summary>No step of transcending has a mark yet.</summary>
    public void SetEquipTranscendObj()
    {
        if (equipTranscendToggleBg_ != null) equipTranscendToggleBg_.OnToggle(false);
    }

    /// <summary>The mark of no class, whatever is asked for.</summary>
    public void SetBattleTypeObject(bool isOn)
    {
        SetActive(ObjectOf(imgIconType_), true);
        SetActive(ObjectOf(frameImageObject_?.frameBattleType_), true);
        class_ = BattleType.None;
        if (imgIconType_ != null) imgIconType_.Sprite = CommonSprites.GetCardBattleTypeLarge(BattleType.None);
        Arrange();
    }

    public void SetHeroBattleType(BattleType type)
    {
        if (imgIconType_ == null) return;
        SetBattleTypeObject(false);
        if (!IsSmall && imgIconOptionType_ != null)
            PlaceOption((UIRect)imgIconOptionType_.Transform.Parent!, isAlone: type == BattleType.None);
        if (type == BattleType.None) return;
        class_ = type;
        imgIconType_.Sprite = CommonSprites.GetCardBattleTypeLarge(type);
        Arrange();
    }

    public void SetEquipOptionType(OptionType type)
    {
        if (imgIconOptionType_ == null) return;
        SetOptionTypeObject(type != OptionType.None);
        if (type != OptionType.None) imgIconOptionType_.Sprite = CommonSprites.GetEquipOptionType(type);
    }

    public void SetRank(int rank)
    {
        if (imgRank_ == null) return;
        SetRankObject(rank > 0);
        if (rank > 0) imgRank_.Sprite = CommonSprites.GetHeroRankIconPanel(Math.Min(rank, Qel.Consts.HeroConst.MaxRank));
    }

    /// <summary>Why the card can't be chosen.</summary>
    public void SetLimitDesc(Qel.Objects.Item.LimitType type) =>
        SetLimitDesc(limits.TryGetValue(type, out var limit) ? $"<color={limit.Color}>{limit.Text.zorSystemString()}</color>" : null);

    public void SetLimitDesc(string? reason)
    {
        SetLimitObject(reason is not null);
        if (textLimit_ == null) return;
        textLimit_.text = reason ?? "";
        var band = (UIRect)textLimit_.Transform.Parent!;
        band.SizeDelta = band.SizeDelta with { Y = textLimit_.PreferredHeight + 8 };
    }

    public static void SetActive(SceneObject? element, bool isOn)
    {
        if (element != null && element.ActiveSelf != isOn) element.SetActive(isOn);
    }

    private static SceneObject? ObjectOf(Component? element) => element == null ? null : element.SceneObject;
}
