using System.Globalization;
using Host;
using static Kit;

/// <summary>The plate of one level.</summary>
public class BadgeSlotItem : QelScenelet, ILook
{
    [Ui] public Image board;
    [Ui] public QelText desc;

    public void SetUp(int level, Sprite? boardImage, Color descColor)
    {
        (board.Sprite, desc.Color) = (boardImage, descColor);
        desc.text = level.ToString(CultureInfo.InvariantCulture);
    }

    Box ILook.Look() => Row(Value(out desc).Center().Grow()).On("neutral-off").As(out board).Pad(4, 2).Width(64).Height(52);
}
