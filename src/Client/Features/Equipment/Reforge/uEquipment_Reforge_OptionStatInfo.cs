using Host;
using Qel.Consts;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>One option with its value and its bar.</summary>
public class uEquipment_Reforge_OptionStatInfo : ReforgeBar, ILook
{
    private const int CappedText = Texts.AtItsLimit;

    [Ui] private QelText optionName_, optionValue_, resultOptionGapValue_, level_;

    Box ILook.Look() =>
        Row(
            Label(out optionName_).Grow(),
            Value(out resultOptionGapValue_).Tint(QelColor.UpDeltaColor).Sized(Letters.Large),
            Label(out optionValue_).Right(),
            Gauge(out expBar_).Width(120).Height(24),
            Label(out level_).Sized(Letters.Small).Center().Width(42),
            Row(Label("max").Sized(Letters.Small).Tint(Theme.Gold).As(out maxObj_)).Width(36)
        );

    /// <summary>Below the cap it also tells what another level adds, and what the option will be worth at the last.</summary>
    public void Init(Piece piece, int option)
    {
        if (Show(piece, option)) return;
        float next = piece.GetExtraStatusValueForNextLevel(option, piece.GetExtraStatusLevel(option) + 1);
        resultOptionGapValue_.text = piece.OptionGain(option, next - piece.GetExtraStatusValue(option));
        optionValue_.text +=
            "/"
            + piece.OptionValue(
                option,
                piece.GetExtraStatusValueForNextLevel(option, ItemConst.GetMaxOptionLevel(piece.Transcend, option))
            );
    }

    public void InitResult(Piece piece, int option, bool isReforged, int prevOptionLevel)
    {
        Show(piece, option);
        if (isReforged)
            resultOptionGapValue_.text =
                $"({piece.OptionGain(option, piece.GetExtraStatusValue(option) - piece.GetExtraStatusValue(option, prevOptionLevel))})";
    }

    private bool Show(Piece piece, int option)
    {
        bool capped = SetLevel(option, piece.GetExtraStatusLevel(option), piece.Transcend);
        string format = capped ? CappedText.zorSystemString() : "{0}";
        optionName_.text = string.Format(format, piece.OptionName(option));
        optionValue_.text = string.Format(format, piece.OptionValue(option, piece.GetExtraStatusValue(option)));
        (resultOptionGapValue_.text, level_.text) =
            ("", $"{piece.GetExtraStatusLevel(option)}/{ItemConst.GetMaxOptionLevel(piece.Transcend, option)}");
        return capped;
    }
}
