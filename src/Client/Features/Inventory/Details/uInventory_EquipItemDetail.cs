using Host;
using Qel.Events.Item;
using static Kit;

/// <summary>Holds the detail of the chosen piece and keeps it true.</summary>
public class uInventory_EquipItemDetail : Component, ILook
{
    private const int UnsealedText = 4446;

    [Ui] private uEquipItemDetailInfo itemDetailInfo_;

    private long serial_ = -1;

    Box ILook.Look() => Panel(Widget(out itemDetailInfo_).Grow());

    public void Init(long serial)
    {
        serial_ = serial;
        var piece = Qel.Logics.Item.instance.GetEquipItem(serial);
        SceneObject.SetActive(piece is not null);
        if (piece is { Seal: true }) itemDetailInfo_.InitSealItem(serial);
        else if (piece is not null) itemDetailInfo_.InitInventory(serial, 0);
    }

    /// <param name="serial">-1 for the piece that is shown.</param>
    public void RefreshUI(long serial) => Init(serial == -1 ? serial_ : serial);
    public void Hide() => SceneObject.SetActive(false);

    protected override void OnEnabled() => Listen<ItemEvent>(OnItemEvent);
    protected override void OnDisabled() => ListenNoMore();

    private void OnItemEvent(ItemEvent message)
    {
        var type = message.ItemEventType;
        if (type == ItemEventType.UnSealEquipItem) Dialog.Note(UnsealedText);
        if (type == ItemEventType.DestroyEquipItem) Hide();
        else if (type is ItemEventType.UpgradeEquipItem or ItemEventType.TranscendEquipItem or ItemEventType.UpgradeExpUpEquipItem
            or ItemEventType.UnSealEquipItem or ItemEventType.RemoveEquipItem) RefreshUI(-1);
    }
}

/// <summary>The details of the chosen stack, until the last of it is gone.</summary>
public class uInventory_GenericItemDetail : Component, ILook
{
    [Ui] private uGenericItemDetailInfo itemDetailInfo_;

    private int itemIndex_ = -1;

    Box ILook.Look() => Widget(out itemDetailInfo_).Grow();

    public void Init(int itemIndex)
    {
        itemIndex_ = itemIndex;
        bool held = Qel.Logics.Item.instance.GetItem(itemIndex)?.Count >= 1;
        SceneObject.SetActive(held);
        if (held) RefreshUI();
    }

    public void RefreshUI() => itemDetailInfo_.Init(itemIndex_);
    public void Hide() => SceneObject.SetActive(false);

    protected override void OnEnabled() => Listen<ItemEvent>(OnItemEvent);
    protected override void OnDisabled() => ListenNoMore();

    private void OnItemEvent(ItemEvent message)
    {
        if (message.ItemEventType <= ItemEventType.UpdateItem && message.ItemIndex == itemIndex_) Init(itemIndex_);
    }
}
