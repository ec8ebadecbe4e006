/*
 * Shows what a reforge has made of a piece: the gain in large letters, the main value and the
 * options with the raised one marked. OnOpenUI takes the ids, the option and its former level from
 * the parameter, and SetItemInfo fills the widgets from the piece. The piece must already carry
 * its new levels, because the gain is the difference between the former level and the present one.
 */
using System.Collections;
using Host;
using Qel.Shared;
using static Kit;
using Piece = Qel.Objects.EquipItem;

[Template("uis/kor/lobby/equipment_reforge_result"), Window(eUIType.lobby_EquipReforgeResult)]
public class uEquipment_ReforgeResult : EquipResultWindow, ILook
{
    private const float GainLetters = 40;

    private static readonly Color light = Color.Hex("5CE6DC");

    [Ui] private BladeRunes runes_;
    [Ui] private QelText gain_, baseStatTypeName_, baseStatValue_;
    [Ui] private uHeroDetails_Equipment_EquipPossible equipPossible_;
    [Ui] private uEquipment_Reforge_Outcomes equipProperties_;
    [Ui] private uEquipment_Reforge_PrivateItemInfo privateItemInfo_;

    /// <summary>The reforged option, and its level before.</summary>
    private int optionIndex_, optionLevel_;

    public uEquipment_ReforgeResult() => waitTime_ = 1.2f;

    Box ILook.Look() => Sheet("title", light, 1,
        Column(
                PieceResult.Banner(out gain_, GainLetters, 84),
                Row(Widget(out equipPossible_).Grow(), Label(out baseStatTypeName_).Tint(PieceResult.Faint), Value(out baseStatValue_)),
                Widget(out equipProperties_),
                Widget(out privateItemInfo_)
            )
            .Gap(8));

    public override object Parameter() => new Equipment_ReforgeResultInfo(0, EquipSamples.Piece(4), 1, 5, null);

    /// <summary>
    /// Without a fitting parameter the option is -1, which matches no row, so nothing is marked as
    /// reforged.
    /// </summary>
    public override IEnumerator OnOpenUI(object? param)
    {
        (heroId_, serial_, optionIndex_, optionLevel_, callback_) = param as Equipment_ReforgeResultInfo ?? new(0, 0, -1, 0, null);
        yield break;
    }

    /// <summary>
    /// Reports the back button as dealt with and closes nothing here.
    /// </summary>
    public override eUIBackProcess OnProcessBackButton() => eUIBackProcess.done;

    /// <summary>
    /// SetItemInfo draws the signs on these runes, so they have to be laid first.
    /// </summary>
    protected override void AddEffect(SceneObject piece) => runes_ = BladeRunes.On(piece);

    /// <summary>What a piece has gained; of a keepsake the skill and its level.</summary>
    private string Gain(Piece piece)
    {
        // A keepsake shows no difference but the skill and the level it has reached, read from
        // slot 0. A missing skill row leaves the name empty.
        if (piece.EquipSlotType == ItemSubType.Private)
        {
            string skill = SkillTable.table_.FindData(piece.EquipItemTable!.SkillIndex)?.SkillName.zorLevelString() ?? "";
            return $"{skill} {string.Format(Texts.Level.zorSystemString(), piece.GetExtraStatusLevel(0))}";
        }
        // The same option valued twice: at the level before, say 5, and at the level the piece has
        // now, say 6. OptionGain then subtracts the two as the player reads them.
        var (before, now) = (piece.GetExtraStatusValue(optionIndex_, optionLevel_), piece.GetExtraStatusValue(optionIndex_));
        return $"{piece.OptionName(optionIndex_)} {piece.OptionGain(optionIndex_, before, now)}";
    }

    protected override void SetItemInfo(Piece piece)
    {
        runes_.ShowSigns(piece.ItemTable);
        (baseStatTypeName_.text, baseStatValue_.text) = piece.MainStatTexts;
        equipPossible_.Init(piece);
        equipProperties_.ShowResult(piece, optionIndex_, optionLevel_);
        privateItemInfo_.Show(piece);
        gain_.text = Gain(piece);
    }
}
