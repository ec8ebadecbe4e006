using Host;
using Qel.Consts;
using Qel.Shared;
using QelNotify;
using static HeroScreens;
using static Kit;
using ItemLogic = Qel.Logics.Item;
using Piece = Qel.Objects.EquipItem;

public class uHeroDetails_EquipmentPopupToEquip : EquipmentPopup, ILook
{
    private const int WearText = 1001, SwapText = 1903;
    private const int LockedText = 3815, UpgradeFirstText = 11163, MaterialCombineText = 1300423, LastPieceText = 11138;
    private const int TranscendedText = 60192402;

    [Ui] private QelText textMountChange_;
    [Ui] private ToggleBG btnMountToggleBg_;
    [Ui] private SceneObject buttonMount_, buttonUnSeal_, buttonMythCombine_;

    protected override long Wearer => 0;

    Box ILook.Look() => Sheet(Button(OnClick_MythCombine, "HeroInfo.mythic").Grow().As(out buttonMythCombine_),
        Button(OnClick_Mount, "HeroInfo.unseal").Main().Grow().As(out buttonUnSeal_),
        Button(OnClick_Mount, out textMountChange_, WearText).Main().Grow().As(out buttonMount_).Dimmable(out btnMountToggleBg_));

    protected override void Show(Piece piece)
    {
        var hero = HeroOf(heroId_);
        if (hero is not null) iconSlot_.SetLimitDesc(ItemLogic.instance.GetLimitType(piece, hero));
        textMountChange_.SetSystemString(hero?.GetEquipItem(piece.EquipSlotType) is null ? WearText : SwapText);
        buttonMount_.SetActive(!piece.Seal);
        buttonUnSeal_.SetActive(piece.Seal);
        buttonMythCombine_.SetActive(piece.IsValidMythCombine());
        SetButtonState(piece);
    }

    private void SetButtonState(Piece piece)
    {
        bool isMaterial = ItemHelper.IsEquipMaterialItem(piece.ItemTable);
        foreach (var look in (ReadOnlySpan<ToggleBG>)[btnUpgradeToggleBg_, btnReforgeToggleBg_, btnMountToggleBg_])
            look.OnToggle(!isMaterial);
        btnCombineToggleBg_.OnToggle(CombineRefusal(piece) == 0);
    }

    private static bool IsTopStone(Piece piece) =>
        ItemHelper.IsReforgeStone(piece.ItemTable) && ItemHelper.IsMaxGradeReforgeStoneOfEvolve(piece.Evolve, piece.ItemTier);

    /// <summary>Stones can't be upgraded, so they needn't be.</summary>
    private static int CombineRefusal(Piece piece) => ItemHelper.IsEquipUpgradeMaterialItem(piece.ItemTable) ? MaterialCombineText
        : piece.Evolve >= ItemConst.MaxEvolve && !EquipCombineRules.HasHigherTier(piece.Facts) ? LastPieceText
        : piece.Transcend > 0 ? TranscendedText
        : ItemHelper.IsReforgeStone(piece.ItemTable) || piece.IsMaxUpgrade() ? 0 : UpgradeFirstText;

    /// <summary>Marks what is better and worse than in a worn piece of the same slot.</summary>
    public void SetDiffOptionType(long heroId, long mountedSerial)
    {
        Refresh();
        baseStatDiff_.text = "";
        if (
            Shown is not { } piece
            || HeroOf(heroId)?.GetEquipItem(mountedSerial) is not { } worn
            || worn.EquipSlotType != piece.EquipSlotType
        )
            return;
        itemProperties_.SetSameOption(false, piece.EquipItemTable!.eOptionType == worn.EquipItemTable!.eOptionType);
        itemProperties_.SetOptionValueCheck(worn);
        var type = piece.GetBaseStatusType();
        float gain = ItemHelper.GetValueTypeOfStatusResult(piece.GetBaseStatusValue(), type)
            - (worn.GetBaseStatusType() == type ? ItemHelper.GetValueTypeOfStatusResult(worn.GetBaseStatusValue(), type) : 0);
        if (gain == 0) return;
        baseStatDiff_.text = (gain > 0 ? "+" : "-") + ItemHelper.GetValueTypeOfStatus(MathF.Abs(gain), type, false);
        baseStatDiff_.SetColor(gain > 0 ? QelColor.UpDeltaColor : QelColor.DownDeltaColor);
    }

    protected override void Unsealed(Action then)
    {
        if (Shown is not { } piece) return;
        long serial = Serial;
        if (piece.Seal)
            Dialog.Ask(Texts.UnsealToSellQuestion, () => ItemLogic.instance.RequestEquipItemUnSeal(serial, then), confirm: Texts.BreakSeal);
        else
            then();
    }

    public void OnClick_Mount()
    {
        if (Shown is not { } piece || HeroOf(heroId_) is not { } hero) return;
        if (hero.Seal) Toast(SealedText);
        else if (ItemLogic.instance.GetWearRefusal(piece, hero) is { } refusal) Dialog.Note(refusal);
        else Unsealed(() => ItemLogic.instance.RequestEquipItem(heroId_, Serial, true, null));
    }

    public override void OnClick_Combine()
    {
        if (Shown is not { } piece) return;
        int refusal = piece.Lock ? LockedText : CombineRefusal(piece);
        if (refusal != 0) Toast(refusal, ItemConst.MaxEvolve, ItemHelper.GetItemTierText(piece.ItemTier));
        else if (IsTopStone(piece)) Dialog.Ask(Texts.TopStoneQuestion, Combine);
        else Combine();

        void Combine() => EquipmentWindows.OpenCombine(EquipCombineRules.FirstMode(piece.Facts), piece.Serial);
    }

    public void OnClick_MythCombine()
    {
        long serial = Serial;
        if (Shown?.Lock == true)
            Dialog.Ask(Texts.LockedPieceQuestion, () => ItemLogic.instance.RequestMaterialEquipUnLock(serial, Combine));
        else Combine();

        void Combine() => EquipmentWindows.OpenCombine(CombineType.M_EquipUpgrade, serial);
    }

    public override void OnClick_Close()
    {
        HeroDetails_Equipment_ToEquipClose.TempInstance.serial_ = Shown is null ? NoPiece : Serial;
        HeroDetails_Equipment_ToEquipClose.TempInstance.BroadCast();
    }
}
