using System.Runtime.CompilerServices;
using Host;
using Qel.Consts;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>One option of a piece, with the bar of its level.</summary>
public abstract class uEquipment_Reforge_Option : ReforgeBar, ILook
{
    protected const float ValueWidth = 80;

    private const int CappedText = Texts.AtItsLimit;
    protected const float Bar = 14;

    [Ui] protected QelText optionName_, optionValue_, level_;

    public abstract Box Look();

    protected Box NameLine()
    {
        var name = Label(out optionName_);
        (optionName_.BestFit, optionName_.MinSize, optionName_.Wraps) = (true, (float)Letters.Small, false);
        return name;
    }

    protected bool Show(Piece piece, int option)
    {
        bool capped = SetLevel(option, piece.GetExtraStatusLevel(option), piece.Transcend);
        string format = capped ? CappedText.zorSystemString() : "{0}";
        optionName_.text = string.Format(format, piece.OptionName(option));
        optionValue_.text = string.Format(format, piece.OptionValue(option, piece.GetExtraStatusValue(option)));
        level_.text = $"{piece.GetExtraStatusLevel(option)}/{ItemConst.GetMaxOptionLevel(piece.Transcend, option)}";
        return capped;
    }
}

/// <summary>What it is worth now, after another level, and at the last.</summary>
public class uEquipment_Reforge_OptionStatInfo : uEquipment_Reforge_Option
{
    /// <summary>Of a value, and of the next with what it adds.</summary>
    internal const float Narrow = 62, Wide = 122, Apart = 8;

    private const float Line = 35, NameWidth = 128, LevelWidth = 42, Thin = 10;

    [Ui] private QelText nextValue_, nextGain_, limit_;

    public override Box Look() =>
        Row(
                NameLine().Alike().Width(NameWidth),
                Gauge(out expBar_).Height(Thin).Grow(),
                Number(out level_).Tint(Theme.Muted).Width(LevelWidth),
                Number(out optionValue_).Width(Narrow),
                Row(
                        Space(),
                        Number(out nextGain_).Tint(QelColor.UpDeltaColor).Hug(),
                        Number(out nextValue_).Hug(),
                        Label("max").Tint(Theme.Gold).As(out maxObj_)
                    )
                    .Tight()
                    .Width(Wide),
                Number(out limit_).Tint(Theme.Muted).Width(Narrow)
            )
            .Gap(Apart)
            .Height(Line);

    private static Box Number(out QelText text, [CallerArgumentExpression(nameof(text))] string name = "") =>
        Label(out text, name).Alike().Right();

    /// <summary>Below the cap it also tells what another level adds, and what the option will be worth at the last.</summary>
    public void Init(Piece piece, int option)
    {
        bool capped = Show(piece, option);
        int level = piece.GetExtraStatusLevel(option) + (capped ? 0 : 1);
        float next = piece.GetExtraStatusValueForNextLevel(option, level);
        nextValue_.SceneObject.SetActive(!capped);
        nextGain_.SceneObject.SetActive(!capped);
        nextValue_.text = piece.OptionValue(option, next);
        nextGain_.text = piece.OptionGain(option, piece.GetExtraStatusValue(option), next);
        int last = ItemConst.GetMaxOptionLevel(piece.Transcend, option);
        limit_.text = piece.OptionValue(option, piece.GetExtraStatusValueForNextLevel(option, last));
    }
}

/// <summary>An option as it is, in one line, with what a reforge has added.</summary>
public class uEquipment_Reforge_Outcome : uEquipment_Reforge_Option
{
    [Ui] private QelText resultOptionGapValue_;
    [Ui] private Image lit_;

    public override Box Look()
    {
        var line = Line();
        var light = new SceneObject("light", line.Element, ui: true);
        light.AddComponent<LayoutElement>().IgnoresLayout = true;
        light.Transform.SiblingIndex = 0;
        light.Fill(line.Element, -10, -1, -10, -1);
        lit_ = Looks.Panel(light, "selected");
        return line;
    }

    private Box Line() =>
        Row(
                NameLine().Grow(),
                Value(out resultOptionGapValue_).Tint(QelColor.UpDeltaColor),
                Label("uEquipment_Reforge_OptionStatInfo.max").Sized(Letters.Small).Tint(Theme.Gold).As(out maxObj_),
                Label(out level_).Sized(Letters.Small).Right().Width(44),
                Gauge(out expBar_).Height(Bar).Width(96),
                Value(out optionValue_).Right().Width(ValueWidth)
            )
            .Height(30);

    public void InitResult(Piece piece, int option, bool isReforged, int prevOptionLevel)
    {
        Show(piece, option);
        (lit_.Enabled, optionName_.Color) = (isReforged, isReforged ? Theme.Gold : Theme.Cream);
        float before = isReforged ? piece.GetExtraStatusValue(option, prevOptionLevel) : 0;
        resultOptionGapValue_.text = isReforged ? $"({piece.OptionGain(option, before, piece.GetExtraStatusValue(option))})" : "";
    }
}
