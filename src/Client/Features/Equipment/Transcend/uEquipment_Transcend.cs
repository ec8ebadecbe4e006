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

    private const float PlateSize = 124, PlateHeight = 28, PlateWidth = 226, PieceSize = 148, NextSize = 248, Room = 214;
    private const float TierLight = 0.75f;

    /// <summary>Around the piece as it will be.</summary>
    private static readonly Color violet = Color.Hex("B070FF");

    [Ui] private uItemCard curEquipSlot_, nextEquipSlot_;
    [Ui] private Image piece_, next_, tier_;
    [Ui] private QelText curUpgradeText_, nextUpgradeText_;
    [Ui] private uEquipment_Transcend_OptionInfo optionInfo_;

    protected override UnitGrowthTable? CostRow => Target is { } piece ? EquipGrowthRules.TranscendRow(piece.Facts) : null;

    Box ILook.Look() =>
        Screen(
            Column(
                Layers(
                        Row(
                                Step(out piece_, PieceSize, out curEquipSlot_, out curUpgradeText_, LightOfTier()),
                                Column(Picture("next", 60), new Box("foot").Height(124)).Flush().Center().Hug(),
                                Step(
                                    out next_,
                                    NextSize,
                                    out nextEquipSlot_,
                                    out nextUpgradeText_,
                                    Glow(1.5f, 0.95f),
                                    Glow(1, 0.7f, "rays")
                                )
                            )
                            .Aligned(Alignment.LowerCenter)
                            .Pad(8, 8)
                    )
                    .Grow(),
                Widget(out optionInfo_),
                GoButton(OnTranscend, "OnTranscend")
            ),
            underList: AllMaterials("hint"),
            smithFrom: 0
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

    /// <summary>The piece at a step, what its card says then, and its upgrade, of how many.</summary>
    private static Box Step(
        out Image piece,
        float size,
        out uItemCard card,
        out QelText upgrade,
        Box? light = null,
        Box? rays = null,
        [CallerArgumentExpression(nameof(piece))] string name = "",
        [CallerArgumentExpression(nameof(card))] string cardName = "",
        [CallerArgumentExpression(nameof(upgrade))] string upgradeName = ""
    )
    {
        var plate = Widget(out card, cardName);
        card.LeaveOutPicture();
        return Column(
                Place(light, rays, Picture(out piece, name: name).At(Alignment.LowerCenter, 0, (Room - size) / 4, size, size))
                    .Width(PlateWidth)
                    .Height(Room),
                Place(plate.At(Alignment.LowerCenter, 0, 0, PlateSize, PlateSize)).Width(PlateWidth).Height(PlateHeight),
                Row(Tag(Value(out upgrade, upgradeName), Letters.Body).Pad(16, 2)).Center()
            )
            .Tight()
            .Center()
            .Hug();
    }

    /// <summary>Behind the piece as it is.</summary>
    private Box LightOfTier()
    {
        const float Size = PieceSize * 1.5f;
        var light = new Box("tier").As(out tier_);
        (tier_.Sprite, tier_.Additive, tier_.RaycastTarget) = ("particle/glow", 1, false);
        return light.At(Alignment.LowerCenter, 0, (Room - PieceSize) / 4 + (PieceSize - Size) / 2, Size, Size);
    }

    /// <param name="share">Of the piece's size.</param>
    private static Box Glow(float share, float strength, string particle = "glow")
    {
        var box = new Box(particle).As(out Image light);
        light.Sprite = "particle/" + particle;
        light.Color = violet with { A = strength };
        light.Additive = 1;
        light.RaycastTarget = false;
        return box.At(Alignment.MiddleCenter, 0, 0, NextSize * share, NextSize * share);
    }

    private void Init()
    {
        if (Target is not { } piece) return;
        int next = Math.Min(piece.Transcend + 1, ItemConst.MaxTranscend);
        foreach (var shown in (ReadOnlySpan<Image>)[piece_, next_])
            if (piece.ItemTable is { } item) Looks.Show(shown, IconAtlases.Treasure(item));
        tier_.Color = Qel.Helpers.HeroHelper.GetHeroTierColor(piece.ItemTier) with { A = TierLight };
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
