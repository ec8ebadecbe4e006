using Host;
using Qel.Shared;
using static Kit;

/// <summary>An item with its name, in the list of what a box can hold.</summary>
[Template("uis/kor/lobby/item_tray_small_slot")]
public partial class uRaidRewardSlot : QelUIScenelet, ILook
{
    [Ui] private QelText itemName_;
    [Ui] private Transform pos_;

    private uItemCard? itemcard_;
    private int itemIndex_ = -1;

    public uItemCard ItemCard => itemcard_ != null ? itemcard_ : itemcard_ = uItemCard.CreateUI(pos_, uItemCard.Size.Small)!;

    Box ILook.Look() =>
        Column(Card(out pos_, 96), Label(out itemName_).Center().Grow())
            .Gap(6)
            .Center()
            .On("slip")
            .Pad(8, 12)
            .InLightTheme()
            .Width(128)
            .Height(170);

    public void Init(int itemIndex, int count = 0)
    {
        var item = ItemTable.GetData(itemIndex_ = itemIndex);
        EntryCard.ShowItem(ItemCard, item, count > 0 ? count : null);
        ItemCard.SetSeal(false);
        (ItemCard.onClick_, itemName_.text) = (OnClick, item.ItemName.zorLevelString());
    }

    public void OnClick() => Qel.Helpers.ItemHelper.OnItemTooltip(itemIndex_, false);
}

/// <summary>The card of a reward. A package has a button that shows what it holds.</summary>
[Template("uis/kor/lobby/item_guide_slot")]
public partial class uItemGuideSlot : Component, ILook
{
    private const int AboutText = Texts.PackageHolds;

    [Ui] private Transform itemTrans_;
    [Ui] private SceneObject guildIconObj_;

    private uBattleEntry_RewardSlot? rewardSlot_;
    private int itemIndex_;
    private bool activeGuideIcon_ = true;

    Box ILook.Look() => Column(
        Card(out itemTrans_, 64)
            .Over(Row(Picture("search", 18)).On("tooltip").Center().Size(28).OnClick(OnGuide).As(out guildIconObj_), Alignment.UpperRight)
    ).Flush().Top().Width(68);

    public static uRaidRewardPopup.Param GuideTo(int itemIndex, DungeonType content) =>
        new()
        {
            dungeonType = content,
            itemTableIndex = itemIndex,
            titleString = ItemTable.GetData(itemIndex).ItemName.zorLevelString(),
            descStringIndex = AboutText,
        };

    public void Init(int itemIndex, int count) => SetItemSlot(itemIndex).Init(itemIndex, count);

    public void Init(int itemIndex) => SetItemSlot(itemIndex).Init(itemIndex, isEventItem: false);

    public void SetActiveGuildIcon(bool isActive) => guildIconObj_.SetActive(activeGuideIcon_ = isActive);

    public void OnGuide()
    {
        if (ItemTable.table_.FindData(itemIndex_) is null) return;
        UIManager.OpenUI(eUIType.lobby_RaidRewardPopup, GuideTo(itemIndex_, Qel.Helpers.ContentHelper.CurrentView switch
        {
            eMainViewType.RaidView => DungeonType.Raid,
            eMainViewType.WorldRaidView => DungeonType.WorldRaid,
            _ => DungeonType.None,
        }));
    }

    private static bool IsPackage(ItemTable item) => item is { Index: > 0, eItemType: ItemType.Consume, eSubType: ItemSubType.Package };

    private uBattleEntry_RewardSlot SetItemSlot(int itemIndex)
    {
        guildIconObj_.SetActive(IsPackage(ItemTable.GetData(itemIndex_ = itemIndex)) && activeGuideIcon_);
        if (rewardSlot_ != null) return rewardSlot_;
        rewardSlot_ = EntryCard.Make<uBattleEntry_RewardSlot>(itemTrans_);
        // A button on the card, and before its picture.
        guildIconObj_.Transform.Parent!.SetParent(rewardSlot_.Transform, keepWorldPlace: false);
        return rewardSlot_;
    }
}
