using System.Runtime.CompilerServices;
using Host;
using Qel.Events.Item;
using Qel.Helpers;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>A screen on which a piece takes up others. It lies on the anvil before the open hearth, a board below says all that the work is
/// about, and at the right are the pieces to choose from.</summary>
public abstract class EquipGrowthScreen : UIBase
{
    protected const long None = -1;
    protected const float GoHeight = 56;
    private const float SmithFrom = 900;

    /// <summary>How far from the upper edge of a usual screen the anvil would be without a board, and how far its front edge is above
    /// that.</summary>
    private const float Anvil = 640, AboveBoard = 46;

    private const float PlateSize = 124, PlateWidth = 196, PlateHeight = 28;

    [Ui] protected uEquipment_MaterialEquipInventory materialEquipInventory_;
    [Ui] protected ForgedPiece anvil_;
    [Ui] protected PriceTag costText_;
    [Ui] protected Button button_;

    /// <summary>The piece that grows, and who wears it; 0 in the bag.</summary>
    protected long heroId_, serial_;

    protected virtual float ListWidth => 396;

    protected virtual float BoardHeight => 256;

    /// <summary>The width of the board's right column, with what the work takes and the button.</summary>
    protected virtual float NeedsWidth => 296;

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

    /// <param name="facts">What the piece is, and what becomes of it.</param>
    /// <param name="needs">What that takes, and the button, in a column of their own.</param>
    /// <param name="overPiece">A sign on what lies on the anvil, with a place there.</param>
    protected Box Screen(Box facts, Box[]? needs = null, Box? overList = null, Box? overPiece = null)
    {
        ForgeScene.Around(PageEdge, BesideSheet(ListWidth), Anvil - BoardHeight, SmithFrom);
        var hearth = Layers(
            Place(Widget(out anvil_).At(Alignment.LowerCenter, 0, AboveBoard, ForgedPiece.Width, ForgedPiece.Height), overPiece)
        );
        return SheetPage(
            ListWidth,
            Column(
                hearth.Grow(),
                Board(facts.Grow(), needs is null ? null : Column(needs).Gap(8).Width(NeedsWidth)).Height(BoardHeight)
            ),
            Column(overList, Widget(out materialEquipInventory_).Grow())
        );
    }

    /// <summary>The plate of a card alone, for a piece that lies on the anvil.</summary>
    protected static Box PlateOf(out uItemCard card, [CallerArgumentExpression(nameof(card))] string name = "")
    {
        var plate = Widget(out card, name).At(Alignment.LowerCenter, 0, 0, PlateSize, PlateSize);
        card.LeaveOutPicture();
        return Layers(Place(plate)).Width(PlateWidth).Height(PlateHeight);
    }

    /// <summary>A name with such a plate.</summary>
    protected static Box Head(out QelText words, out uItemCard card,
        [CallerArgumentExpression(nameof(words))] string name = "", [CallerArgumentExpression(nameof(card))] string cardName = "") =>
        Row(Heading(out words, name).Sized(Letters.Large).Grow(), PlateOf(out card, cardName)).Tight();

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

    /// <summary>Lays a piece on the anvil, in the light of its tier.</summary>
    protected void LayOnAnvil(Piece piece)
    {
        if (piece.ItemTable is { } item) anvil_.Show(item);
        anvil_.Shine(HeroHelper.GetHeroTierColor(piece.ItemTier));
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
