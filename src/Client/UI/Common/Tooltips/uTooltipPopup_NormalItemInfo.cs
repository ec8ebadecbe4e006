using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>An item that isn't worn, with ways to the places where it is found.</summary>
[Template("uis/kor/common/common_info_popup_item")]
public partial class uTooltipPopup_NormalItemInfo : QelUIScenelet, ILook
{
    private const int Links = 3, GivenSapphires = 9965, RewardsText = Texts.PackageHolds;

    [Ui] private UIRect panel_;
    [Ui] private Transform iconTrans_;
    [Ui] private QelText itemName_;
    [Ui] private QelText itemDesc_;
    [Ui] private SceneObject[] slotObject_;
    [Ui] private SceneObject slotarea_;
    [Ui] private QelText[] slotText_;
    [Ui] private Image[] slotIcon_;
    [Set] private SceneObject? arrowDown;
    [Set] private SceneObject? arrowUp;

    private List<TownContentsTable> slotcontents_ = [];
    private uItemCard? itemSlot_;
    private bool isOpen_;
    private int itemIndex_ = -1;

    public void Init(int itemIndex)
    {
        if (ItemTable.table_.FindData(itemIndex) is not { } item) return;
        itemIndex_ = itemIndex;
        if (itemSlot_ == null)
        {
            itemSlot_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small);
            if (itemSlot_ != null) itemSlot_.LowerFreeTag();
        }
        if (itemSlot_ != null)
        {
            itemSlot_.SetItemReset();
            itemSlot_.SetItemIcon(itemIndex);
            itemSlot_.SetItemCount("");
            itemSlot_.SetStars(uItemCardFunc.StarsOf(item));
            itemSlot_.SetItemTier(item);
            itemSlot_.SetFreeTag(itemIndex == GivenSapphires);
            itemSlot_.onClick_ = OnClick;
        }
        itemName_.text = item.ItemName.zorLevelString();
        itemDesc_.text = item.ItemDesc.zorLevelString();
        ShowLinks(item);
        uTooltipPopup.CalcTooltipPosition(panel_);
    }

    private void ShowLinks(ItemTable item)
    {
        slotcontents_ = ItemWays.Of(item);
        for (int i = 0; i < Links; i++)
        {
            slotObject_[i].SetActive(false);
            if (i >= slotcontents_.Count) continue;
            slotText_[i].text = slotcontents_[i].ContentsName.zorLevelString();
            QelIcon?.GetIcon(slotcontents_[i].IconFolder, slotcontents_[i].Icon, slotIcon_[i]);
        }
        slotarea_.SetActive(Qel.Scene.SceneManager.instance is not { current: eScene.battle } && slotcontents_.Count > 0);
        isOpen_ = false;
        ShowArrows();
    }

    public void OnClick_Open()
    {
        if (arrowDown == null || arrowUp == null) return;
        isOpen_ = !isOpen_;
        ShowArrows();
        for (int i = 0; i < Links; i++) slotObject_[i].SetActive(isOpen_ && i < slotcontents_.Count);
        // The panel has another height now.
        uTooltipPopup.KeepOnScreen(panel_);
    }

    /// <summary>The player may be there already; then the tooltip just gives way.</summary>
    public void OnQuickBtnClick(int slot)
    {
        var (place, item) = (slotcontents_[slot], ItemTable.GetData(itemIndex_));
        OnClose();
        ItemWays.Go(place, item);
    }

    /// <summary>In the world raid a parcel can be looked into.</summary>
    public void OnClick()
    {
        var item = ItemTable.GetData(itemIndex_);
        var scenes = Qel.Scene.SceneManager.instance;
        if (
            item.eItemType != ItemType.Consume
            || item.eSubType != ItemSubType.Package
            || scenes == null
            || scenes.currentScene == null
            || scenes.currentScene.currentView != eMainViewType.WorldRaidView
        )
            return;
        UIManager.OpenUI(
            eUIType.lobby_RaidRewardPopup,
            new uRaidRewardPopup.Param
            {
                dungeonType = DungeonType.WorldRaid,
                itemTableIndex = itemIndex_,
                titleString = item.ItemName.zorLevelString(),
                descStringIndex = RewardsText,
            }
        );
        OnClose();
    }

    public void OnClose() => uTooltipPopup.CloseAround(this);

    protected override void OnDestroyed() => itemSlot_ = null;

    private void ShowArrows()
    {
        if (arrowDown != null) arrowDown.SetActive(isOpen_);
        if (arrowUp != null) arrowUp.SetActive(!isOpen_);
    }

    Box ILook.Look()
    {
        (slotText_, slotIcon_) = (new QelText[Links], new Image[Links]);
        return Place(Tip(440,
            Row(Card(out iconTrans_, 108), Column(Heading(out itemName_), Paragraph(out itemDesc_)).Tight().Left().Grow()).Gap(16),
            Column([
                    Offer(Picture("map", 30), OnClick_Open)
                        .Add(Picture("up", 20).As(out arrowDown))
                        .Add(Picture("down", 20).As(out arrowUp))
                        .Height(46),
                    .. Several(out slotObject_, Links, Link),
                ])
                .As(out slotarea_))
            .As(out panel_).Over(Corner(OnClose).Size(42), Alignment.UpperRight, inset: -10));
    }

    private Box Link(out SceneObject link, int i) =>
        Strip(Picture(out slotIcon_[i], size: 32), Label(out slotText_[i]).Grow(), Picture("next", 20))
            .Height(46)
            .OnClick(OnQuickBtnClick, i)
            .As(out link);
}
