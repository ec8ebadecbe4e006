using System.Collections;
using System.Runtime.CompilerServices;
using Host;
using Qel.Consts;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A fully upgraded piece takes up its twin, and its caps rise.</summary>
[Template("uis/kor/lobby/equipment_transcend")]
public partial class uEquipment_Transcend : FedPieceScreen, ILook
{
    public class Param
    {
        public long heroId, serial;
    }

    private const int TitleText = 11193, Help = 1050, UnripeText = 11190, FullyTranscendedText = 11194;
    private const float SignWidth = 28;

    /// <summary>Around the piece as it will be.</summary>
    private static readonly Color violet = Color.Hex("A050FF");

    [Ui] private uItemCard curEquipSlot_, nextEquipSlot_;
    [Ui] private QelText name_, curUpgradeText_, nextUpgradeText_;
    [Ui] private uEquipment_Transcend_OptionInfo optionInfo_;

    protected override float NeedsWidth => 368;

    protected override UnitGrowthTable? CostRow => Target is { } piece ? EquipGrowthRules.TranscendRow(piece.Facts) : null;

    Box ILook.Look() =>
        Screen(
            Column(
                    Row(Heading(out name_).Sized(Letters.Large).Grow(), Note("uEquipment_TranscendResult.cap").Right()),
                    Step(out curEquipSlot_, out curUpgradeText_, Space()),
                    Step(out nextEquipSlot_, out nextUpgradeText_, Picture("next", 24)),
                    Widget(out optionInfo_)
                )
                .Gap(6),
            [Space(), AllMaterials("hint"), GoButton(OnTranscend, "OnTranscend")]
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

    protected override void RefreshEquips() => materialEquipInventory_.RefreshEquipsForTranscend(heroId_, serial_);

    protected override void OnSelectMaterialEquipSlot(long serial, bool byHand)
    {
        if (Bag.GetEquipItem(serial) is not { } material) return;
        if (!EquipGrowthRules.IsRipeTranscendMaterial(material.Facts)) Dialog.Note(UnripeText);
        else if (serial == materialSerial_) SetMaterial(None);
        else EquipPrompts.TakeUnlocked(material, () => SetMaterial(serial));
    }

    /// <summary>What the card of the piece says at a step, and its upgrade, of how many.</summary>
    private static Box Step(
        out uItemCard card,
        out QelText upgrade,
        Box sign,
        [CallerArgumentExpression(nameof(card))] string name = "",
        [CallerArgumentExpression(nameof(upgrade))] string upgradeName = ""
    ) => Row(sign.Width(SignWidth), PlateOf(out card, name), Value(out upgrade, upgradeName).Right().Grow()).Tight();

    private void Init()
    {
        if (Target is not { } piece) return;
        int next = Math.Min(piece.Transcend + 1, ItemConst.MaxTranscend);
        LayOnAnvil(piece);
        anvil_.Shine(violet, 1);
        name_.text = piece.NameText;
        PieceTexts.ShowAtStep(curEquipSlot_, piece, piece.Transcend);
        PieceTexts.ShowAtStep(nextEquipSlot_, piece, next);
        (curUpgradeText_.text, nextUpgradeText_.text) = (piece.UpgradeOfCap(piece.Transcend), piece.UpgradeOfCap(next));
        nextUpgradeText_.Color = QelColor.UpDeltaColor;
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
