using Host;
using Qel.Consts;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>All about one piece of the bag, and the ways to wear and raise it.</summary>
[Template("uis/kor/lobby/equipitemdetail_new")]
public class uEquipItemDetailInfo : QelScenelet, ILook
{
    private const int LevelText = 978;
    private const float LockEffectScale = 0.6f, ButtonWidth = 128, CardSize = 136;

    [Ui] private uItemCard iconSlot_;
    [Ui] private QelText itemNameMain_, itemSubTypeText_, baseStatusType_, baseStatusValue_, itemGetPlace_, itemExp_, itemLevel_;
    [Ui] private uHeroDetails_Equipment_EquipPossible itemEquipPossible_;
    [Ui] private uHeroDetails_Equipment_Properties itemProperties_;
    [Ui] private uHeroDetails_Equipment_SkillInfo itemSkillInfo_;
    [Ui] private ScrollRectEx about_;
    [Ui] private Toggle toggleLock_;
    [Ui] private Transform transLockFx_;
    [Ui] private UIProgressbar itemExpGauge_;
    [Ui] private SceneObject itemGetPlaceObj_, baseStatus_, growth_, equipButtonGrid_, upgradeBtn_, transcendBtn_, mythCombineBtn_;
    [Ui] private SceneObject sealFrameButton_, cancelButton_;

    private long heroId_, serial_ = -1;
    private ZORGlint? lockEffect_;

    private static Qel.Logics.Item Bag => Qel.Logics.Item.instance;

    private static uInventory? Inventory => UIManager.GetUI<uInventory>(eUIType.lobby_Inventory) is { IsOpen: true } open ? open : null;

    Box ILook.Look() => Column(
        Row(Widget(out iconSlot_).Size(CardSize), Column(
            Value(out itemNameMain_).Tint(Theme.Gold),
            Row(
                Note(out itemSubTypeText_).Grow(),
                Tick(out toggleLock_)
                    .OnChange(OnClick_Lock)
                    .Over(new Box("fx").Size(36).As(out transLockFx_), Alignment.MiddleLeft)
            ),
            Widget(out itemEquipPossible_)).Tight()),
        Scroll(out about_,
            Panel(
                Row(Label(out baseStatusType_).Grow(), Value(out baseStatusValue_)),
                Row(Label(out itemLevel_), Gauge(out itemExpGauge_), Label(out itemExp_).Sized(Letters.Small))
                    .As(out growth_)).Tight().As(out baseStatus_),
            Widget(out itemProperties_), Widget(out itemSkillInfo_),
            Panel(Note("place"), Paragraph(out itemGetPlace_)).Tight().As(out itemGetPlaceObj_)),
        Row(
                Button(OnUpgrade, Texts.Upgrade).Width(ButtonWidth).As(out upgradeBtn_),
                Button(OnTranscend).Width(ButtonWidth).As(out transcendBtn_).Hidden(),
                Button(OnCombine_Myth).Width(ButtonWidth).As(out mythCombineBtn_).Hidden(),
                Button(OnReforge).Width(ButtonWidth),
                Button(OnEquipProcess).Main().Width(ButtonWidth)
            )
            .Tight()
            .Center()
            .As(out equipButtonGrid_),
        Row(Button(OnUnPack).Main().Grow()).As(out sealFrameButton_).Hidden(),
        Row(Button(OnCancel).Neutral().Grow()).As(out cancelButton_).Hidden());

    public void InitInventory(long serial, long heroId) => Show(serial, heroId, isSealed: false);

    public void InitSealItem(long serial) => Show(serial, 0, isSealed: true);

    public void OnUpgrade() => EquipmentWindows.OpenLevelUp(heroId_, serial_);

    public void OnTranscend() => EquipmentWindows.OpenTranscend(heroId_, serial_);

    public void OnReforge() => EquipmentWindows.OpenReforge(heroId_, serial_);

    public void OnCombine_Myth()
    {
        if (Bag.GetEquipItem(serial_) is { } piece) EquipPrompts.TakeUnlocked(piece, () =>
        {
            if (Inventory != null) EquipmentWindows.OpenCombine(CombineType.M_EquipUpgrade, serial_);
        });
    }

    public void OnUnPack() => ItemHelper.CheckEquipItemUnSeal(serial_, () => Bag.RequestEquipItemUnSeal(serial_, null));

    /// <summary>The inventory goes on with the choice of a hero.</summary>
    public void OnEquipProcess()
    {
        SetButtons(cancelButton_);
        if (Inventory is { } inventory) inventory.SetSelectMode(uInventory.eMode.EquipHeroSelect);
        (Inventory_EquipProcess.TempInstance.isProcess, Inventory_EquipProcess.TempInstance.serial) = (true, serial_);
        Inventory_EquipProcess.TempInstance.BroadCast();
        Inventory_ShowInfo.TempInstance.isItemInfoShow = false;
        Inventory_ShowInfo.TempInstance.BroadCast();
    }

    public void OnCancel()
    {
        if (Inventory is { } inventory) inventory.Init();
    }

    public void OnClick_Lock(bool isOn)
    {
        if (Bag.GetEquipItem(serial_) is not { } piece || piece.Lock == isOn) return;
        GlintManager.ClearGlint(ref lockEffect_);
        if (isOn)
            GlintManager.GetGlintOnSortingOrder(
                true,
                GlintManager.eEffectTag.HeroInfo_Lock,
                UILayer.CalcSortingOrder(eUILayer.layer4) - 1,
                transLockFx_,
                out lockEffect_,
                true
            );
        if (lockEffect_ != null) lockEffect_.transform.LocalScale = new(LockEffectScale);
        Bag.RequestLockEquipItem(0, serial_, isOn, ShowLock);
    }

    protected override void OnEnabled() => Listen<ItemEvent>(OnLockRefresh);

    protected override void OnDisabled()
    {
        ListenNoMore();
        GlintManager.ClearGlint(ref lockEffect_);
    }

    private void OnLockRefresh(ItemEvent message)
    {
        if (message.ItemEventType != ItemEventType.LockEquipItem || message.EquipItem != serial_) return;
        ShowLock();
        Dialog.Note(message.IsLock ? Texts.Locked : Texts.Unlocked);
    }

    private void ShowLock()
    {
        if (toggleLock_ != null) toggleLock_.SetSilently(Bag.GetEquipItem(serial_) is { Lock: true });
    }

    private void Show(long serial, long heroId, bool isSealed)
    {
        if (serial != serial_) about_.VerticalPosition = 1;
        (serial_, heroId_) = (serial, heroId);
        if (Bag.GetEquipItem(serial) is not { ItemTable: { } item } piece) return;
        bool isMaterial = ItemHelper.IsEquipMaterialItem(item);
        uItemCardFunc.InitEquipItem(iconSlot_, piece);
        (itemNameMain_.text, itemSubTypeText_.text) = (piece.NameText, piece.SlotText);
        ShowLock();
        itemGetPlaceObj_.SetActive(ItemHelper.GetLocation(item, out string place));
        itemGetPlace_.text = place;
        itemEquipPossible_.Init(piece);
        itemProperties_.Show(piece);
        itemSkillInfo_.Show(piece, heroId);
        baseStatus_.SetActive(!isMaterial);
        growth_.SetActive(!isSealed);
        SetButtons(isMaterial ? null : isSealed ? sealFrameButton_ : equipButtonGrid_);
        if (!isMaterial) ShowGrowth(piece);
    }

    private void ShowGrowth(Piece piece)
    {
        (baseStatusType_.text, baseStatusValue_.text) = piece.MainStatTexts;
        itemLevel_.text = string.Format(LevelText.zorSystemString(), piece.Upgrade, ItemConst.GetEquipmentMaxUpgrade(piece.Transcend));
        var (have, need) = piece.ExpOfGrade;
        (itemExpGauge_.Value, itemExp_.text) = ((float)have / need, $"{100f * have / need:F1}%");
        bool ready = piece.IsValidTranscend() && piece.IsMaxUpgrade(), myth = piece.IsValidMythCombine();
        upgradeBtn_.SetActive(!ready);
        transcendBtn_.SetActive(ready && !myth);
        mythCombineBtn_.SetActive(myth);
    }

    private void SetButtons(SceneObject? shown)
    {
        foreach (var buttons in (SceneObject[])[equipButtonGrid_, sealFrameButton_, cancelButton_]) buttons.SetActive(buttons == shown);
    }
}
