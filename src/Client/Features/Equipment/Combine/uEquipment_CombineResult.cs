/*
 * Presents the piece that came out of a combine, with its stars, tier, main stat and options. Look
 * lays out the sheet, OnOpenUI keeps the serial and type from the parameter, and OnShowUI looks
 * the piece up in the bag and fills the widgets. Stones show only the upper part, as the details
 * are toggled off for them.
 */
using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The piece that two others became.</summary>
[Template("uis/kor/lobby/result_combine_equipment"), Window(eUIType.lobby_EquipItemCombineResult)]
public partial class uEquipment_CombineResult : UIBase, ILook
{
    private const int NoSkillText = 1050021, NoOptionsText = 1050022;

    private static readonly Color light = Color.Hex("FFD27A");

    [Ui] private uEquipment_GrowthEquipSlot itemSlot_;
    [Ui] private GreatStars stars_;
    [Ui] private QelText itemName_, subType_, tier_, baseStatType_, baseStatValue_, emptyText_;
    [Ui] private uHeroDetails_Equipment_EquipPossible equipPossible_;
    [Ui] private uEquipment_Reforge_Outcomes equipProperties_;
    [Ui] private uEquipment_Reforge_PrivateItemInfo privateSkillInfo_;
    [Ui] private ToggleBG equipCombineToggleBg_;

    [Ui] private Image left_, right_;

    private const float HalfSize = 212, HalfAside = 90, HalfTurn = 30, Pale = 0.55f;

    private long serial_ = -1;
    private CombineType combineType_;

    public uEquipment_CombineResult() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => PieceResult.Sheet(Texts.Combined, OnClose, light,
        Place(Half(out left_, -1), Half(out right_, 1), PieceResult.AtMiddle(PieceResult.Treasure(out itemSlot_, light))),
        PieceResult.Header(out subType_, out itemName_, Row(Heading(out tier_)).On("amount").Pad(16, 4).Hug()),
        Widget(out stars_),
        Either(out equipCombineToggleBg_, Column(
            Row(Widget(out equipPossible_).Grow(), Label(out baseStatType_).Tint(PieceResult.Faint), Value(out baseStatValue_)),
            Widget(out equipProperties_), Widget(out privateSkillInfo_), Note(out emptyText_).Center()).Gap(8), null));

    /// <summary>What has gone into the piece fades beside it.</summary>
    private static Box Half(out Image half, int side, [CallerArgumentExpression(nameof(half))] string name = "")
    {
        // The box takes the last word of the caller's argument as its name, so "out left_" gives
        // "left_". With side -1 the half stands 90 to the left and is turned by 30 degrees, with
        // side 1 it mirrors that.
        var box = new Box(name.Split(' ')[^1]).As(out half, name).At(Alignment.MiddleCenter, side * HalfAside, 20, HalfSize, HalfSize);
        half.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, -side * HalfTurn * Angles.Degree);
        return box;
    }

    /// <summary>
    /// A missing or different parameter becomes serial 0 with CombineType.None, so the fields never
    /// keep values from an earlier opening.
    /// </summary>
    public override IEnumerator OnOpenUI(object? param)
    {
        (serial_, combineType_) = param as Equip_CombineResultInfo ?? new(0, CombineType.None);
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Without a piece for the serial the sheet stays as Look laid it out.
        if (Qel.Logics.Item.instance.GetEquipItem(serial_) is not { } piece) return;
        (itemName_.text, subType_.text) = (piece.NameText, piece.SlotText);
        itemSlot_.Init(0, serial_);
        foreach (var half in (ReadOnlySpan<Image>)[left_, right_])
        {
            // Both halves show the picture of the new piece itself, tinted and half transparent,
            // and let touches through.
            if (piece.ItemTable is { } item) Looks.Show(half, IconAtlases.Treasure(item));
            (half.Color, half.RaycastTarget) = (light with { A = 0.6f }, false);
        }
        // ModeOf brings the request types of stones back to their mode, so that a stone's new star
        // counts too.
        bool hasNewStar = EquipCombineRules.ModeOf(combineType_) == CombineType.EquipEvolve;
        // The last argument is the index of the star just won, counted from 0: a piece with Evolve
        // 4 passes 3. It is -1 if only the tier rose.
        stars_.Show(piece, piece.Transcend, hasNewStar ? piece.Evolve - 1 : -1);
        tier_.text = Qel.Helpers.ItemHelper.GetItemTierText(piece.ItemTier);
        // Moves the tier's colour 55 percent of the way to white and makes it fully opaque.
        tier_.Color = Color.Lerp(Qel.Helpers.HeroHelper.GetHeroTierColor(piece.ItemTier), Color.White, Pale) with { A = 1 };
        equipCombineToggleBg_.OnToggle(!piece.Facts.IsStone);
        // What follows fills the part that was just toggled off for stones.
        if (piece.Facts.IsStone) return;
        (baseStatType_.text, baseStatValue_.text) = piece.MainStatTexts;
        equipPossible_.Init(piece);
        equipProperties_.ShowResult(piece, -1, -1);
        privateSkillInfo_.Show(piece);
        // The note appears only for a piece without reforge options, and its words depend on
        // whether it sits in the Private slot.
        emptyText_.SceneObject.SetActive(EquipGrowthRules.ReforgeOptionCount(piece.Facts) == 0);
        emptyText_.text = (piece.EquipSlotType == ItemSubType.Private ? NoSkillText : NoOptionsText).zorSystemString();
    }

    /// <summary>
    /// Reports the back button as handled but leaves the sheet open; it is closed through OnClose.
    /// </summary>
    public override eUIBackProcess OnProcessBackButton() => eUIBackProcess.done;

    public void OnClose() => UIManager.CloseUI(this);
}
