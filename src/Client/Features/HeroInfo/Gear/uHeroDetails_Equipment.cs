using Host;
using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using ItemLogic = Qel.Logics.Item;

/// <summary>The equipment tab: the bag, or one piece of it in its place; beside it a worn piece to compare with.</summary>
[Template("uis/kor/lobby/herodetailinfo_equipment_new")]
public class uHeroDetails_Equipment() : HeroTab(uHeroInfos.HeroEquips), ILook
{
    [Ui] private uHeroDetails_EquipmentInventory EquipmentInventory;
    [Ui] private uHeroDetails_EquipmentPopupToEquip EquipmentPopupToEquip;

    private uHeroDetails_EquipmentPopupMounted EquipmentPopupMounted => ((uHeroInfos)ParentUIBase!).MountedPopup;

    Box ILook.Look() => Layers(Widget(out EquipmentInventory).Grow(), Widget(out EquipmentPopupToEquip).Grow()).As(out window_);

    /// <param name="equipSerial">A piece of the bag that is opened at once.</param>
    public void Init(long heroID, long equipSerial)
    {
        Init(heroID);
        if (ItemLogic.instance.GetEquipItem(equipSerial) is not null) OpenPiece(equipSerial);
    }

    protected override void OnChosen(HeroInfoNotify message) => Init(message.HeroId, message.Serial);

    public override void SetWindow(bool isActive)
    {
        base.SetWindow(isActive);
        if (!isActive) EquipmentPopupMounted.Hide();
    }

    public override void Refresh()
    {
        EquipmentPopupMounted.Hide();
        EquipmentPopupToEquip.Hide();
        EquipmentInventory.Init(heroId_, initToggle: true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<HeroDetails_Equipment_InvenSlot>(OnNotify_InvenSlot);
        Listen<HeroDetails_Equipment_MountedSlot>(OnNotify_MountedSlot);
        Listen<HeroDetails_Equipment_ToEquipClose>(_ => ShowBag(EquipmentPopupMounted.ItemSubType));
        Listen<HeroDetails_Equipment_MountedClose>(OnNotify_MountedClose);
        Listen<HeroEvent>(OnEvent_HeroEquip);
        Listen<ItemEvent>(_ => Compare());
    }

    private void OpenPiece(long serial)
    {
        EquipmentInventory.Hide();
        EquipmentPopupToEquip.Init(heroId_, serial);
        Compare();
    }

    private void ShowBag(ItemSubType only)
    {
        EquipmentPopupToEquip.Hide();
        EquipmentInventory.Init(heroId_, initToggle: false);
        EquipmentInventory.Refresh_Filter(only);
    }

    private void Compare()
    {
        if (IsShow && EquipmentPopupToEquip.IsShow) EquipmentPopupToEquip.SetDiffOptionType(heroId_, EquipmentPopupMounted.Serial);
    }

    private void OnNotify_InvenSlot(HeroDetails_Equipment_InvenSlot message)
    {
        if (EquipmentPopupMounted.ItemSubType != message.itemSubType_) EquipmentPopupMounted.Hide();
        OpenPiece(message.serial_);
    }

    private void OnNotify_MountedSlot(HeroDetails_Equipment_MountedSlot message)
    {
        if (message.serial_ != NoPiece) EquipmentPopupMounted.Init(heroId_, message.serial_);
        if (EquipmentPopupToEquip.ItemSubType == message.itemSubType_) Compare();
        else ShowBag(message.itemSubType_);
    }

    private void OnNotify_MountedClose(HeroDetails_Equipment_MountedClose message)
    {
        if (EquipmentPopupToEquip.IsShow) Compare();
        else ShowBag(ItemSubType.None);
    }

    private void OnEvent_HeroEquip(HeroEvent message)
    {
        if (!IsShow || message.heroEventType is not (HeroEventType.EquipItemHero or HeroEventType.UnequipItemHero)) return;
        EquipmentPopupMounted.Hide();
        if (message.heroEventType == HeroEventType.UnequipItemHero && EquipmentPopupToEquip.IsShow) Compare();
        else ShowBag(ItemSubType.None);
    }
}
