using Host;

namespace Qel.Bench.Windows;

/// <summary>A window of 200 widgets and their texts.</summary>
[Template("bench/big", Frame.Screen)]
public sealed class BigWindow : UIBase
{
    [Ui(40)] private List<Row> rows_ = [];

    [Template("bench/row", Frame.Row)]
    public sealed class Row : QelScenelet
    {
        [Ui] private Image icon_;
        [Ui] private QelText name_;
        [Ui] private QelText desc_;
        [Ui] private UIProgressbar exp_;
        [Ui] private Button buttonEnter_;
    }
}
