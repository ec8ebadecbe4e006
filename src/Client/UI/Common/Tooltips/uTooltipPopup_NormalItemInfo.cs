using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>An item that isn't worn, with ways to the places where it is found.</summary>
[Template("uis/kor/common/common_info_popup_item", Frame.Bare, Width = 440, Height = 200)]
public class uTooltipPopup_NormalItemInfo : QelUIScenelet, IDesigned, ISample
{
    private const int Links = 3, NotOpenText = 20000152, GivenSapphires = 9965, RewardsText = 11262;

    [Ui] private Transform iconTrans_;
    [Ui] private QelText itemName_;
    [Ui] private QelText itemDesc_;
    [Ui(Links)] private SceneObject[] slotObject_ = [];
    [Set] private SceneObject slotarea_ = null!;
    [Ui(Links)] private QelText[] slotText_ = [];
    [Set] private SceneObject? arrowDown;
    [Set] private SceneObject? arrowUp;

    private readonly TownContentsTable?[] slotcontents_ = new TownContentsTable?[Links];
    private uItemCard? itemSlot_;
    private bool isOpen_;
    private int itemIndex_ = -1;

    public void Init(int itemIndex)
    {
        if (ItemTable.table_.FindData(itemIndex) is not { } item) return;
        itemIndex_ = itemIndex;
        if (itemSlot_ == null) itemSlot_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small);
        if (itemSlot_ != null)
        {
            itemSlot_.SetItemReset();
            itemSlot_.SetItemIcon(itemIndex);
            itemSlot_.SetItemCount("");
            itemSlot_.SetStars(item.ItemStar);
            itemSlot_.SetItemTier(item);
            itemSlot_.SetFreeTag(itemIndex == GivenSapphires);
            itemSlot_.onClick_ = OnClick;
        }
        itemName_.text = item.ItemName.zorLevelString();
        itemDesc_.text = item.ItemDesc.zorLevelString();
        ShowLinks(item);
        uTooltipPopup.CalcTooltipPosition(Transform);
    }

    private void ShowLinks(ItemTable item)
    {
        for (int i = 0; i < Links; i++)
        {
            slotObject_[i].SetActive(false);
            slotcontents_[i] = TownContentsTable.table_.FindData(item.GetLocationLink[i]);
            if (slotcontents_[i] is { } content) slotText_[i].text = content.ContentsName.zorLevelString();
        }
        slotarea_.SetActive(Qel.Scene.SceneManager.instance is not { current: eScene.battle } && Array.Exists(slotcontents_, static c => c is not null));
        isOpen_ = false;
        ShowArrows();
    }

    [Click]
    public void OnClick_Open()
    {
        if (arrowDown == null || arrowUp == null) return;
        isOpen_ = !isOpen_;
        ShowArrows();
        for (int i = 0; i < Links; i++) slotObject_[i].SetActive(isOpen_ && slotcontents_[i] is not null);
        // The panel has another height now.
        uTooltipPopup.KeepOnScreen(Transform);
    }

    [Click(nameof(slotObject_))]
    public void OnQuickBtnClick(int slot)
    {
        if (slotcontents_[slot] is not { } content) return;
        if (!content.OpenFlag)
        {
            uPopupSimple.ShowSimplePopup(NotOpenText);
            return;
        }
        if (content.eTownContents == TownContents.None) return;
        Notification.instance.SetOpenTownContentsNoti(content.eTownContents, false);
        ContentHelper.OpenContens(content.eTownContents, null);
    }

    /// <summary>In the world raid a parcel can be looked into.</summary>
    public void OnClick()
    {
        var item = ItemTable.GetData(itemIndex_);
        var scenes = Qel.Scene.SceneManager.instance;
        if (item.eItemType != ItemType.Consume || item.eSubType != ItemSubType.Package || scenes == null || scenes.currentScene == null || scenes.currentScene.currentView != eMainViewType.WorldRaidView) return;
        UIManager.OpenUI(eUIType.lobby_RaidRewardPopup, new uRaidRewardPopup.Param
        {
            dungeonType = DungeonType.WorldRaid, itemTableIndex = itemIndex_, titleString = item.ItemName.zorLevelString(), descStringIndex = RewardsText,
        });
        OnClose();
    }

    [Click]
    public void OnClose() => uTooltipPopup.CloseAround(this);

    protected override void OnDestroyed() => itemSlot_ = null;

    private void ShowArrows()
    {
        if (arrowDown != null) arrowDown.SetActive(isOpen_);
        if (arrowUp != null) arrowUp.SetActive(!isOpen_);
    }

    void IDesigned.Design()
    {
        TooltipLooks.Tip(SceneObject, 440);
        var head = TooltipLooks.Row(new SceneObject("head", SceneObject, ui: true), SceneObject, 84);
        iconTrans_.Put(head, Alignment.UpperLeft, 0, 0, 84, 84);
        TooltipLooks.Bare(iconTrans_);
        itemName_.Fill(head, 98, 0, 34, 0);
        TooltipLooks.Title(itemName_);
        TooltipLooks.Body(TooltipLooks.Row(itemDesc_, SceneObject));

        slotarea_ = new SceneObject(nameof(slotarea_), SceneObject, ui: true);
        TooltipLooks.Column(TooltipLooks.Row(slotarea_, SceneObject, 0), 6, default);
        var open = Looks.ButtonOf(SceneObject, nameof(OnClick_Open));
        TooltipLooks.Row(open, slotarea_, 42);
        Theme.Dress(open, ButtonTone.Neutral);
        arrowDown = Arrow(nameof(arrowDown), "up");
        arrowUp = Arrow(nameof(arrowUp), "down");
        for (int i = 0; i < Links; i++)
        {
            TooltipLooks.Row(slotObject_[i], slotarea_, 46);
            slotObject_[i].Clear();
            slotText_[i].Fill(slotObject_[i], 16, 2, 16, 6);
            Looks.Write(slotText_[i], TextRole.Button, 18);
            Theme.Dress(slotObject_[i].GetComponent<Button>()!, ButtonTone.Second);
        }
        var close = Looks.ButtonOf(SceneObject, nameof(OnClose));
        close.SceneObject.AddComponent<LayoutElement>().IgnoresLayout = true;
        close.Put(SceneObject, Alignment.UpperRight, 10, 10, 42, 42);

        SceneObject Arrow(string name, string icon) => Looks.Icon(open.SceneObject, name, Theme.Icon(icon)).Put(open.SceneObject, Alignment.MiddleRight, -14, 2, 20, 20).SceneObject;
    }

    void ISample.Fill()
    {
        Init(9996);
        OnClick_Open();
    }
}
