using System.Collections;
using Host;
using Qel.Consts;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A fully upgraded piece takes up its twin, and its caps rise.</summary>
[Template("uis/kor/lobby/equipment_transcend"), Window(eUIType.lobby_EquipItemTranscend, UILoadInfo.ParamFlag.main)]
public partial class uEquipment_Transcend : FedPieceScreen, ILook
{
    public class Param
    {
        public long heroId, serial;
    }

    private const int TitleText = 11193, Help = 1050, UnripeText = 11190, FullyTranscendedText = 11194;
    private const float MaterialSize = 88, CountHeight = 32;

    /// <summary>The light around the piece as it will be.</summary>
    private static readonly Color violet = Color.Hex("A050FF");

    [Ui] private uItemCard curEquipSlot_;
    [Ui] private GreatStarsOfWork nextStars_;
    [Ui] private QelText name_, curUpgradeText_, nextUpgradeText_, materialCount_;
    [Ui] private uEquipment_Transcend_OptionInfo optionInfo_;

    protected override float NeedsWidth => 324;

    protected override UnitGrowthTable? CostRow => Target is { } piece ? EquipGrowthRules.TranscendRow(piece.Facts) : null;

    Box ILook.Look() =>
        Screen(
            Column(
                    Head(out name_, out curEquipSlot_),
                    Widget(out nextStars_),
                    Row(
                            Label("uEquipment_TranscendResult.cap").Grow(),
                            Value(out curUpgradeText_).Sized(Letters.Heading),
                            Picture("next", 24),
                            Value(out nextUpgradeText_).Sized(Letters.Title).Tint(QelColor.UpDeltaColor)
                        )
                        .On("inset")
                        .Pad(12, 0)
                        .Height(44),
                    Widget(out optionInfo_)
                )
                .Gap(5),
            [Choice("hint"), Space(), Materials(), GoButton(OnTranscend, "OnTranscend")]
        );

    public override IEnumerator OnOpenUI(object? param)
    {
        (heroId_, serial_) = param is Param given ? (given.heroId, given.serial) : (0, 0);
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<EquipItemTranscendResult>(OnEquipItemTranscendResult);
        Init();
    }

    public override void SetBaseUI() => SetFrame(TitleText, Help);

    public void OnTranscend()
    {
        if (IsReady && Bag.GetEquipItem(materialSerial_) is { } material && EquipGrowthRules.IsRipeTranscendMaterial(material.Facts))
            Bag.RequestEquipItemTranscend(Target!, materialSerial_);
    }

    protected override void SetMaterial(long serial)
    {
        base.SetMaterial(serial);
        materialCount_.text = GrowthCards.OutOf(serial >= 1 ? 1 : 0, 1);
        materialCount_.Color = serial >= 1 ? QelColor.UpDeltaColor : Theme.Cream;
    }

    protected override void RefreshEquips() => materialEquipInventory_.RefreshEquipsForTranscend(heroId_, serial_);

    protected override void OnSelectMaterialEquipSlot(long serial, bool byHand)
    {
        if (Bag.GetEquipItem(serial) is not { } material) return;
        if (!EquipGrowthRules.IsRipeTranscendMaterial(material.Facts)) Dialog.Note(UnripeText);
        else if (serial == materialSerial_) SetMaterial(None);
        else EquipPrompts.TakeUnlocked(material, () => SetMaterial(serial));
    }

    /// <summary>The piece beside the stacks, all alike, with their numbers below them.</summary>
    private Box Materials()
    {
        var piece = Column(
            Socket(out materialEquipSlot_, MaterialSize, "material"),
            Label(out materialCount_).Sized(Letters.Small).Center().Height(CountHeight)
        );
        var stacks = StackMaterials();
        foreach (var slot in materialSlots_) slot.Enlarge(MaterialSize);
        var plus = Column(Picture("plus", 30), new Box("foot").Height(CountHeight)).Flush().Center().Hug();
        return Row(piece.Flush().Center().Hug(), plus, stacks).Center();
    }

    private void Init()
    {
        if (Target is not { } piece) return;
        int next = Math.Min(piece.Transcend + 1, ItemConst.MaxTranscend);
        LayOnAnvil(piece);
        anvil_.Shine(violet, 1);
        name_.text = piece.NameText;
        PieceTexts.ShowAtStep(curEquipSlot_, piece, piece.Transcend);
        nextStars_.Show(piece, next, next - 1);
        (curUpgradeText_.text, nextUpgradeText_.text) = (piece.UpgradeLimit(piece.Transcend), piece.UpgradeLimit(next));
        optionInfo_.Init(heroId_, serial_);
        SetMaterial(None);
        RefreshEquips();
    }

    private void OnEquipItemTranscendResult(EquipItemTranscendResult message)
    {
        UIManager.OpenUI(eUIType.lobby_EquipItemTranscendResult,
            new uEquipment_TranscendResult.Param { heroId = message.heroId, serial = message.serial, callback = CheckMaxTranscend });
        Init();
    }

    /// <summary>The screen stays only if the piece can take the next step at once.</summary>
    private void CheckMaxTranscend()
    {
        if (Target is not { } piece) return;
        if (piece.IsMaxTranscend()) uPopupCommon.OpenUI(PopupType.Default, FullyTranscendedText, _ => OnClose());
        else if (!piece.IsMaxUpgrade()) OnClose();
    }
}
