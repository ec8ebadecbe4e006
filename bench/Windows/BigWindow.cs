/*
 * Builds a scrolling list of 40 rows, each with a picture, two texts, a gauge and a button, which
 * makes 40 * 5 = 200 widgets; the out arguments hand the made widgets to the fields.
 */
using Host;
using static Kit;

namespace Qel.Bench.Windows;

/// <summary>A window of 200 widgets and their texts.</summary>
[Template("bench/big")]
public sealed class BigWindow : UIBase, ILook
{
    [Ui] private List<Row> rows_ = [];

    Box ILook.Look() => Page(Scroll(Several(out rows_, 40)));

    public sealed class Row : QelScenelet, ILook
    {
        [Ui] private Image icon_;
        [Ui] private QelText name_;
        [Ui] private QelText desc_;
        [Ui] private UIProgressbar exp_;
        [Ui] private Button buttonEnter_;

        Box ILook.Look() => Strip(
            Picture(out icon_, "star"), Label(out name_).Says("name"), Note(out desc_).Says("desc"), Gauge(out exp_), Button(null, "enter").As(out buttonEnter_));
    }
}
