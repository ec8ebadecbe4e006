using Host;
using Qel.Events.Item;
using Qel.Helpers;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>A screen on which a piece takes up others: the work at the left, the pieces to choose from at the right.</summary>
public abstract class EquipGrowthScreen : UIBase
{
    protected const long None = -1;
    protected const float GoHeight = 56;
    private const float ListWidth = 512, SmithFrom = 900;

    /// <summary>How far from the upper edge of a usual screen the piece lies on the anvil.</summary>
    private const float Anvil = 376;

    [Ui] protected uEquipment_MaterialEquipInventory materialEquipInventory_;
    [Ui] protected PriceTag costText_;
    [Ui] protected Button button_;

    /// <summary>The piece that grows, and who wears it; 0 in the bag.</summary>
    protected long heroId_, serial_;

    protected static Qel.Logics.Item Bag => Qel.Logics.Item.instance;

    protected Piece? Target => ItemHelper.FindEquipItem(heroId_, serial_);

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<EquipmentNotify>(OnEquipmentNotify);
        Listen<ItemEvent>(OnItemEvent);
        Listen<UserInforefresh>(OnUserInfoRefresh);
        Bag.ClearMaterialHeroList();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        Bag.ClearMaterialHeroList();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public virtual void OnClose()
    {
        UIManager.CloseUI(this);
        PlayHeroDetailsAni.TempInstance.BroadCast();
    }

    /// <param name="left">What lies at the left of the anvil, and at its right before the list.</param>
    /// <param name="smithFrom">How much room there must be for the smith; 0 where papers would hide him.</param>
    protected Box Screen(
        Box work,
        Box? overList = null,
        Box? underList = null,
        float listWidth = ListWidth,
        float left = 0,
        float right = 0,
        float anvil = Anvil,
        float smithFrom = SmithFrom
    )
    {
        ForgeScene.Around(PageEdge + left, BesideSheet(listWidth) + right, anvil, smithFrom);
        return SheetPage(listWidth, work.InDaylight(), Column(overList, Widget(out materialEquipInventory_).Grow(), underList));
    }

    protected Box GoButton(Action go, Words words) => CostButton(out costText_, go, words).As(out button_).Height(GoHeight);

    protected void SetFrame(int title, int help) =>
        uContentTopFrame.SetContent(title.zorSystemString(), SortingOrder, true, OnClose, help, icon: Theme.Icon("hammer"));

    /// <summary>A piece of the list was touched, or found by the auto-fill.</summary>
    protected abstract void OnSelectMaterialEquipSlot(long serial, bool byHand);

    protected virtual void OnUnregistMaterialAll() { }

    /// <summary>Shows the price, and whether the button can be pressed.</summary>
    protected abstract void SetCost();

    protected abstract void RefreshEquips();

    protected static void Choose(long serial)
    {
        Bag.AddMaterialHeroList(serial);
        EquipmentNotify.OnRegistMaterialSlot(serial);
    }

    protected static void Release(long serial)
    {
        Bag.DeleteMaterialHeroList(serial);
        EquipmentNotify.OnUnregistMaterialSlot(serial);
    }

    protected static Piece? FindMaterial(long serial)
    {
        var piece = Bag.GetEquipItem(serial);
        if (piece is null) QelDebug.LogError($"Cannot find EquipItem in repsitory (except hero's item) (serial:{serial})");
        return piece;
    }

    /// <summary>The place of a chosen piece; it stays as an empty socket.</summary>
    protected static Box Socket(out uEquipment_MaterialEquipSlot slot, float size, string name)
    {
        var socket = Card(out SceneObject _, size, name);
        Widget(out slot).Hidden().Element.Fill(socket.Element);
        return socket;
    }

    private void OnEquipmentNotify(EquipmentNotify message)
    {
        if (message is { Notify: EquipmentNotify.eNotify.SelectMaterialSlot, Serial: > 0 })
            OnSelectMaterialEquipSlot(message.Serial, message.IsShowSimplePopup);
        else if (message.Notify == EquipmentNotify.eNotify.UnregistMaterialAll)
            OnUnregistMaterialAll();
    }

    private void OnItemEvent(ItemEvent message)
    {
        var type = message.ItemEventType;
        if (type == ItemEventType.AddEquipItem) RefreshEquips();
        if (type is ItemEventType.AddItem or ItemEventType.UpdateItem or ItemEventType.AddEquipItem) SetCost();
    }

    private void OnUserInfoRefresh(UserInforefresh message)
    {
        if (message.type == eResrouceType.Gold) SetCost();
    }
}
