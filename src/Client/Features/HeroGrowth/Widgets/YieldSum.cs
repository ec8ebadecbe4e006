using Host;
using static Kit;

/// <summary>What several heroes give together of one thing, and how sure that is.</summary>
public class YieldSum : QelUIScenelet, ILook
{
    private const int CertainText = 60199000, UpToText = 60199001, ChanceText = 60199002, LuckText = 60199003;
    private const float IconSize = 68, AmountSize = 36;

    [Ui] private Image icon_;
    [Ui] private QelText amount_, chance_;

    Box ILook.Look() =>
        Row(
                Picture(out icon_, size: IconSize),
                Column(Heading(out amount_).Sized(AmountSize), Label(out chance_).Sized(Letters.Small)).Flush().Left().Grow()
            )
            .On("card")
            .Pad(14, 4);

    /// <param name="least">What is certain.</param>
    /// <param name="chance">Of each hero, if it is the same for all.</param>
    public void Show(int item, int least, int most, float chance)
    {
        SceneObject.SetActive(most > 0);
        if (most == 0 || ItemTable.table_.FindData(item) is not { } row) return;
        QelIcon?.GetIcon(row.IconFolder, row.Icon, icon_);
        string all = Utill.GetNumericString(most);
        amount_.text =
            least == most ? $"+{all}"
            : least == 0 ? UpToText.With(all)
            : $"+{Utill.GetNumericString(least)}~{all}";
        chance_.text =
            least == most ? CertainText.zorSystemString()
            : chance > 0 ? ChanceText.With((int)(chance * 100))
            : LuckText.zorSystemString();
    }
}
