using Host;
using Qel.Consts;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>One option with its value and its bar, and at the other side of the piece what another level makes of it.</summary>
public class uEquipment_Reforge_OptionStatInfo : ReforgeBar, ILook
{
    /// <summary>Around what stands on a plate.</summary>
    internal const float Rim = 12;

    private const int CappedText = Texts.AtItsLimit;
    private const float Bar = 16;

    [Ui] private QelText optionName_, optionValue_, resultOptionGapValue_, level_, nextValue_, nextGain_, limit_;
    [Ui] private SceneObject next_, gap_;

    Box ILook.Look()
    {
        var name = Label(out optionName_).Grow();
        (optionName_.BestFit, optionName_.MinSize, optionName_.Wraps) = (true, (float)Letters.Small, false);
        return Row(
                Column(
                        Row(
                            name,
                            Value(out resultOptionGapValue_).Tint(QelColor.UpDeltaColor).Sized(Letters.Large),
                            Value(out optionValue_).Right()
                        ).Tight(),
                        Row(
                                Gauge(out expBar_).Height(Bar).Grow(),
                                Label(out level_).Sized(Letters.Small).Right().Width(40),
                                Label("max").Sized(Letters.Small).Tint(Theme.Gold).As(out maxObj_)
                            )
                            .Tight()
                    )
                    .Flush()
                    .Grow(),
                new Box("gap").Width(uEquipment_Reforge_EquipProperties.PieceWidth).As(out gap_),
                Column(
                        Row(Value(out nextValue_).Right().Width(78), Label(out nextGain_).Tint(QelColor.UpDeltaColor).Right().Grow()),
                        Row(Note("max").Grow(), Note(out limit_).Right()).Height(Bar)
                    )
                    .Flush()
                    .Grow()
                    .As(out next_)
            )
            .Gap(Rim * 2);
    }

    /// <summary>Below the cap it also tells what another level adds, and what the option will be worth at the last.</summary>
    public void Init(Piece piece, int option)
    {
        bool capped = Show(piece, option);
        int level = piece.GetExtraStatusLevel(option) + (capped ? 0 : 1);
        float next = piece.GetExtraStatusValueForNextLevel(option, level);
        nextValue_.text = piece.OptionValue(option, next);
        nextValue_.Color = capped ? Theme.Muted : QelColor.UpDeltaColor;
        nextGain_.text = capped ? "" : piece.OptionGain(option, next - piece.GetExtraStatusValue(option));
        int last = ItemConst.GetMaxOptionLevel(piece.Transcend, option);
        limit_.text = piece.OptionValue(option, piece.GetExtraStatusValueForNextLevel(option, last));
    }

    public void InitResult(Piece piece, int option, bool isReforged, int prevOptionLevel)
    {
        Show(piece, option);
        next_.SetActive(false);
        gap_.SetActive(false);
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
