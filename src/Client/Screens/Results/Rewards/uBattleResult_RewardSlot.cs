/*
 * Shows one reward as an item card, with either the owned count or the name below it. After
 * Create, one of the Init methods looks up the reward and calls Initialize, which records kind,
 * index and serial and makes the card on first use. ShowName, OnClick and the glints work from
 * that recorded state, so they come after an Init method. If the lookup fails, Init returns before
 * Initialize and a new slot stays without a card. Disabling the slot forgets the state and clears
 * the glints but keeps the card for the next use.
 */
using System.Numerics;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using Tooltip = uTooltipPopup.eTooltipContentsType;

/// <summary>One thing that a battle gave. A touch explains it.</summary>
[Template("uis/kor/battle/result_reward_slot")]
public partial class uBattleResult_RewardSlot : QelScenelet, ILook
{
    public enum ItemType { None, NormalItem, EquipItem, Hero, Monster, Spirit }

    /// <summary>
    /// The height is 106 for the card and 20 for the count below it. A name takes 38 instead, so a
    /// named card reaches 144 and hangs 18 below this size.
    /// </summary>
    public static readonly Vector2 Size = new(104, 126);

    /// <summary>A card with what stands below it: how many the player has, or its name.</summary>
    public const float CardHeight = 106, NamedHeight = 144;

    [Ui] private Transform iconTrans_;
    [Ui] private QelText countDesc_, countText_, name_;
    [Ui] private SceneObject owned_;
    /// <summary>
    /// Set by Create; while true, SetItemCount leaves the owned count hidden.
    /// </summary>
    [Set] private bool isRewardPopup_;

    private uItemCard? ItemCard_;
    private ZORGlint? showGlint_, firstRewardGlint_;
    private ItemType eItemType_;
    /// <summary>
    /// The equipment's serial, or the own id of a hero or spirit; 0 for stacked items and monsters,
    /// which itemIndex_ alone identifies.
    /// </summary>
    private long serial_;
    /// <summary>
    /// A row of ItemTable for items and equipment, but of UnitTable for heroes, monsters and
    /// spirits. Read it only together with eItemType_.
    /// </summary>
    private int itemIndex_;

    Box ILook.Look() => Column(
        Row(Card(out iconTrans_, 96)).Center().Height(CardHeight),
        Row(Note(out countDesc_).Says("owned").Hidden(), Label(out countText_).Sized(Letters.Small).Hidden())
            .Tight()
            .Center()
            .Height(Size.Y - CardHeight)
            .As(out owned_),
        Label(out name_).Sized(13f).Edged().Aligned(Alignment.UpperCenter).Height(NamedHeight - CardHeight).Hidden())
        .Flush().Width(Size.X).Height(Size.Y);

    public static uBattleResult_RewardSlot? Create(Transform parent, bool rewardPopup)
    {
        var slot = UIManager.CreateUIObject<uBattleResult_RewardSlot>(parent);
        // The flag has to be set before InitNormalItem runs, since SetItemCount reads it there.
        if (slot != null) slot.isRewardPopup_ = rewardPopup;
        return slot;
    }

    public void InitNormalItem(int itemIndex, int count)
    {
        var card = Initialize(ItemType.NormalItem, itemIndex);
        uItemCardFunc.InitItem(card, itemIndex, count);
        // This must follow Initialize, which hides the owned count again.
        SetItemCount(itemIndex);
        var dungeon = DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex);
        var buffs = Qel.Logics.Buff.instance;
        // The dungeon's event item is tested first, so gold gets the gold bonus only where gold is
        // not itself the event item.
        if (ItemHelper.GetDungeonDropTable(dungeon)?.EventItem == itemIndex)
            card.SetEventBonusTag(buffs.GetHaveEventHeroBuff(dungeon.eDungeonType));
        else if (itemIndex == ItemCode.Gold)
            card.SetEventBonusTag(buffs.GetHaveEventGoldBuff(dungeon.eDungeonType));
        card.SetSelectEffect(true);
    }

    public void InitEquipItem(long serial)
    {
        // A serial that is not found leaves the slot as it was, with no new kind recorded.
        if (Qel.Logics.Item.instance.GetEquipItem(serial) is not { } piece) return;
        var card = Initialize(ItemType.EquipItem, piece.ItemIndex, serial);
        uItemCardFunc.InitEquipItem(card, piece);
        card.SetSelectEffect(true);
    }

    public void InitHero(long heroId) => InitHero(Qel.Logics.Hero.instance.GetHero(heroId));

    public void InitHero(Qel.Objects.Hero? hero)
    {
        if (hero is null) return;
        var card = Initialize(ItemType.Hero, hero.HeroUnit, hero.HeroId);
        uItemCardFunc.InitHero(card, hero, false);
        card.SetSelectEffect(true);
    }

    public void InitSpirit(long spiritId) => InitSpirit(Qel.Logics.Spirit.instance.GetSpirit(spiritId));

    public void InitSpirit(Qel.Objects.Spirit? spirit)
    {
        if (spirit is null) return;
        var card = Initialize(ItemType.Spirit, spirit.UnitTable.Index, spirit.SpiritId);
        // A spirit is drawn by the hero routine from its skin and tier; the calls after it then
        // replace what differs for spirits, so they must stay below it.
        uItemCardFunc.InitHero(card, spirit.UnitSkinTable, false, spirit.Tier);
        card.SetBattleTypeObject(false);
        card.SetRank(spirit.Rank);
        card.SetHeroLevel(0);
        card.SetStars(spirit.Evolve);
        card.SetSelectEffect(true);
    }

    public void InitMonster(UnitTable? unit)
    {
        if (unit is null) return;
        // No serial is passed, because a monster here is a kind of unit and not one the player
        // owns; its tooltip uses the index.
        var card = Initialize(ItemType.Monster, unit.Index);
        uItemCardFunc.InitHero(card, unit.Index, false);
        card.SetBottomObject(false);
        card.SetRank(0);
        card.SetHeroLevel(0);
        card.SetLearningBookObject(true);
        card.SetSelectEffect(true);
    }

    public void InitCatalogMonster(int unitIndex, int count)
    {
        if (UnitTable.table_.FindData(unitIndex) is not { } unit) return;
        InitMonster(unit);
        // The unit is known to exist here, so InitMonster has run Initialize and ItemCard_ is set.
        ItemCard_!.SetCountTextObject(true);
        ItemCard_.SetItemCount(count);
    }

    /// <summary>Below currencies and whatever is stacked stands how many the player has now.</summary>
    public void SetItemCount(int itemIndex)
    {
        if (isRewardPopup_) return;
        // Currencies are counted by ItemHelper, and things that are no resource by their entry in
        // the inventory. Quest scrolls, packages, other resources and items without an entry give
        // null, which hides the line.
        long? owned = ItemHelper.GetResourceType(itemIndex) switch
        {
            eResrouceType.Gold
            or eResrouceType.Dia
            or eResrouceType.Energy
            or eResrouceType.HeroCoin
            or eResrouceType.PVPCoin
            or eResrouceType.GreenDia
            or eResrouceType.FriendCoin
            or eResrouceType.GuildCoin
            or eResrouceType.DeathMatchCoin
            or eResrouceType.GuildDonateGold
            or eResrouceType.GuildDonateItem
            or eResrouceType.BlueDia => ItemHelper.GetResourceCount(itemIndex),
            eResrouceType.None
                when ItemTable.GetData(itemIndex).eSubType
                    is not (ItemSubType.QuestScroll or ItemSubType.QuestScrollCash or ItemSubType.Package) =>
                Qel.Logics.Item.instance.GetItem(itemIndex)?.Count,
            _ => null,
        };
        if (owned > 0) countText_.text = Utill.GetShortString(owned.Value);
        ShowOwned(owned is not null);
    }

    /// <summary>Shows the name in place of how many the player has.</summary>
    public void ShowName()
    {
        // The last case takes in heroes, monsters and spirits, whose index is a row of UnitTable.
        name_.text = eItemType_ switch
        {
            ItemType.None => "",
            ItemType.NormalItem or ItemType.EquipItem => ItemTable.GetData(itemIndex_).ItemName.zorLevelString(),
            _ => UnitTable.GetData(itemIndex_).Name.zorLevelString(),
        };
        owned_.SetActive(false);
        name_.SceneObject.SetActive(true);
    }

    public void SetShowEffect(int sortingOrder) =>
        Spawn(GlintManager.eEffectTag.BattleResultRewardSelectBattle, sortingOrder, ref showGlint_);

    public void SetFirstReward(bool isFirstReward, int sortingOrder)
    {
        // The card's own mark can be switched on and off here, but the glint is only ever started;
        // it ends when the slot is disabled.
        if (ItemCard_ != null) ItemCard_.SetFirstReward(isFirstReward);
        if (isFirstReward) Spawn(GlintManager.eEffectTag.BattleResultFirstReward, sortingOrder, ref firstRewardGlint_);
    }

    public void OnClick()
    {
        // Items and monsters are explained by their index, equipment and heroes by their serial.
        // Spirits and an empty slot give null, so a touch opens nothing.
        TooltipPopupData? tooltip = eItemType_ switch
        {
            ItemType.NormalItem => uTooltipPopup.MakeTooltipPopupData(Tooltip.NormalItemInfo, itemIndex_),
            ItemType.EquipItem => uTooltipPopup.MakeTooltipPopupData(Tooltip.EquipItemInfo, serial_),
            ItemType.Hero => uTooltipPopup.MakeTooltipPopupData(Tooltip.UnitInfo, serial_),
            ItemType.Monster => uTooltipPopup.MakeTooltipPopupData(Tooltip.LearningBookInfo, itemIndex_),
            _ => null,
        };
        if (tooltip is { } data) uTooltipPopup.OpenUI(data, false);
    }

    /// <summary>
    /// With the kind back at None, a touch opens no tooltip until the slot is filled again.
    /// </summary>
    protected override void OnDisabled()
    {
        (eItemType_, serial_, itemIndex_) = (ItemType.None, 0, 0);
        GlintManager.ClearGlint(ref showGlint_);
        GlintManager.ClearGlint(ref firstRewardGlint_);
    }

    private uItemCard Initialize(ItemType kind, int index, long serial = 0)
    {
        (eItemType_, itemIndex_, serial_) = (kind, index, serial);
        // One card serves the slot through repeated Init calls, so each of them has to overwrite
        // what an earlier reward left on it.
        if (ItemCard_ == null) ItemCard_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small)!;
        ItemCard_.onClick_ = OnClick;
        ShowOwned(false);
        return ItemCard_;
    }

    private void ShowOwned(bool show)
    {
        countDesc_.SceneObject.SetActive(show);
        countText_.SceneObject.SetActive(show);
    }

    /// <summary>
    /// The glint lies on the card's frame, so nothing is spawned before an Init method has made the
    /// card. It is handed back through effect, so that the field keeps it for OnDisabled to clear.
    /// </summary>
    private void Spawn(GlintManager.eEffectTag tag, int sortingOrder, ref ZORGlint? effect)
    {
        if (ItemCard_ == null) return;
        GlintManager.GetGlintOnSortingOrder(true, tag, sortingOrder, ItemCard_.GetFrameTransform, out effect, true);
        // Around the card, so that nothing sparkles over its number.
        if (effect != null) effect.Glint.LieOn(ItemCard_.SceneObject.Rect);
    }
}
