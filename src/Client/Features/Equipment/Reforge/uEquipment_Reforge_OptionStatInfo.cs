/*
 * Draws one option of a piece as a row with its level bar, in two forms. The shared base writes
 * name, value and level through Show, which also hands the level to the bar by SetLevel.
 * uEquipment_Reforge_OptionStatInfo adds the value after another level and at the cap, for the
 * choice before a reforge; uEquipment_Reforge_Outcome adds what was gained, for the result. Look
 * has to build the widgets before Init or InitResult can fill them.
 */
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

    /// <summary>
    /// Each layout has to create optionName_, optionValue_, level_, expBar_ and maxObj_, because
    /// Show and SetLevel write to them.
    /// </summary>
    public abstract Box Look();

    protected Box NameLine()
    {
        // A long name shrinks down to the small letters and stays on one line, so the row keeps
        // its height.
        var name = Label(out optionName_);
        (optionName_.BestFit, optionName_.MinSize, optionName_.Wraps) = (true, (float)Letters.Small, false);
        return name;
    }

    protected bool Show(Piece piece, int option)
    {
        bool capped = SetLevel(option, piece.GetExtraStatusLevel(option), piece.Transcend);
        // At the cap both name and value are put into the capped wording; below it "{0}" passes
        // them on unchanged.
        string format = capped ? CappedText.zorSystemString() : "{0}";
        optionName_.text = string.Format(format, piece.OptionName(option));
        optionValue_.text = string.Format(format, piece.OptionValue(option, piece.GetExtraStatusValue(option)));
        // The level is written as it is, while the bar stops at full: level 11 under a cap of 10
        // would read 11/10.
        level_.text = $"{piece.GetExtraStatusLevel(option)}/{ItemConst.GetMaxOptionLevel(piece.Transcend, option)}";
        return capped;
    }
}

/// <summary>What it is worth now, after another level and at the last one. A touch says the latter in words.</summary>
public class uEquipment_Reforge_OptionStatInfo : uEquipment_Reforge_Option
{
    /// <summary>
    /// Fifteen steps need fourteen notches between them, which is how many Look creates.
    /// </summary>
    private const int HighestText = 60197800, MostSteps = 15;
    private const float Thick = 20, LevelWidth = 42, NotchWidth = 1.4f;
    private const float Line = 38, NameWidth = 134, NowWidth = 70, StepWidth = 18, NextWidth = 66, LimitWidth = 74;

    [Ui] private QelText nextValue_, limit_;
    [Ui] private SceneObject step_;
    [Ui] private Image[] notches_;

    private string highest_ = "";

    public override Box Look() =>
        Row(
                NameLine().KeepSize().Width(NameWidth),
                Gauge(out expBar_).Height(Thick).Over(Place(Several(out notches_, MostSteps - 1, Notch))).Grow(),
                Label(out level_).Sized(Letters.Small).KeepSize().Right().Width(LevelWidth),
                Label(out optionValue_).KeepSize().Right().Width(NowWidth),
                Row(Picture("next", StepWidth).As(out step_)).Width(StepWidth),
                Row(Value(out nextValue_).KeepSize().Tint(QelColor.UpDeltaColor).Hug(), Label("max").Tint(Theme.Gold).As(out maxObj_))
                    .Left()
                    .Width(NextWidth),
                Note(out limit_).KeepSize().Right().Width(LimitWidth)
            )
            .Gap(6)
            .Height(Line)
            .OnClick(OnTap);

    public void Init(Piece piece, int option)
    {
        bool capped = Show(piece, option);
        // At the cap there is no next level, so its value and arrow give way to the "max" mark
        // that SetLevel switches on.
        nextValue_.SceneObject.SetActive(!capped);
        step_.SetActive(!capped);
        int level = piece.GetExtraStatusLevel(option), last = ItemConst.GetMaxOptionLevel(piece.Transcend, option);
        // The value at any level for this option; levels below 1 are read as 1.
        string At(int reached) => piece.OptionValue(option, piece.GetExtraStatusValueForNextLevel(option, reached));
        // Level 4 of 5 shows the value at 5. At 5 of 5 the level stays 5, though the text is
        // hidden then.
        nextValue_.text = At(Math.Min(level + 1, last));
        foreach (var (i, notch) in notches_.Index())
        {
            // With a last level of 5, four notches show, at 0.2, 0.4, 0.6 and 0.8 of the bar; the
            // others are hidden because the end of the bar needs none.
            notch.SceneObject.SetActive(i + 1 < last);
            notch.Rect.AnchorMin = new((i + 1f) / last, 0);
            notch.Rect.AnchorMax = new((i + 1f) / last, 1);
        }
        limit_.text = capped ? "" : $"/ {At(last)}";
        // Filled at the cap too, where limit_ is blank, since the row can still be touched.
        highest_ = string.Format(HighestText.zorSystemString(), last, At(last));
    }

    /// <summary>Between two steps of the bar.</summary>
    private static Box Notch(out Image notch, int i)
    {
        const float Rim = 4;
        // Init places the notch by its anchors, and these offsets give it its size: 0.7 to either
        // side makes 1.4 wide, and it ends 4 short of the top and bottom. It takes no touches,
        // which are left to the row.
        var box = new Box("notch").As(out notch);
        (notch.Color, notch.RaycastTarget) = (Theme.Ink with { A = 0.7f }, false);
        (notch.Rect.OffsetMin, notch.Rect.OffsetMax) = (new(-NotchWidth / 2, Rim), new(NotchWidth / 2, -Rim));
        return box;
    }

    /// <summary>
    /// The title is the name as shown, so at the cap it carries the capped wording as well.
    /// </summary>
    private void OnTap() =>
        uTooltipPopup.OpenUI(
            uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.SimpleInfo, optionName_.text, highest_),
            false
        );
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
        // Kept out of the layout, or the row would give the light a column of its own.
        light.AddComponent<LayoutElement>().IgnoresLayout = true;
        // First among the children, so it is drawn behind the texts; it reaches 10 past the row at
        // the sides and 1 above and below.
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
            .Height(29);

    public void InitResult(Piece piece, int option, bool isReforged, int prevOptionLevel)
    {
        // Runs for each row, reforged or not, and writes the present level; the return value is
        // not needed here.
        Show(piece, option);
        (lit_.Enabled, optionName_.Color) = (isReforged, isReforged ? Theme.Gold : Theme.Cream);
        // prevOptionLevel belongs to the reforged option alone, so for the others no earlier value
        // is worked out and the gain stays blank.
        float before = isReforged ? piece.GetExtraStatusValue(option, prevOptionLevel) : 0;
        resultOptionGapValue_.text = isReforged ? $"({piece.OptionGain(option, before, piece.GetExtraStatusValue(option))})" : "";
    }
}
