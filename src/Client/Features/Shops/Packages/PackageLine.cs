/*
 * Lays the strip of uCheckContents_Package out as one row, 64 high; filling, buying and closing
 * stay with the base class.
 */
using Host;
using static Kit;

/// <summary>A package in one low line, for windows that are about something else.</summary>
public class PackageLine : uCheckContents_Package
{
    private const float Low = 64;

    /// <summary>
    /// No width reaches this, so OnFrame never turns wide: the goods and the gap stay hidden and
    /// Low stays the height.
    /// </summary>
    protected override float RoomForGoods => float.MaxValue;

    protected override Box Arrange(Box banner)
    {
        var words = Row(
                GoodsName().Sized(Letters.Large).Grow(),
                Goods(),
                Between(),
                Way(Button(OnPurchase).Neutral().Padded(8), 146, 42),
                IconButton("close", OnClose).Size(42)
            )
            .Gap(7)
            .Left();
        words.Element.GetComponent<LayoutGroup>()!.Padding = new(18, 14, 6, 6);
        return Layers(banner, words).Height(Low);
    }
}
