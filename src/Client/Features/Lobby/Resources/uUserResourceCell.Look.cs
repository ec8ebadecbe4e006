using Host;
using static Kit;

public partial class uUserResourceCell : ILook
{
    private const float Height = 58;

    Box ILook.Look()
    {
        var look = Strip(Picture(out icon_, size: 46),
            Column(Note(out itemName_), Value(out count_).Sized(Letters.Heading)).Flush().Left().Grow()).Pad(10, 2).Height(Height);
        return Tipped(look);
    }

    /// <summary>A touch tells more about it.</summary>
    private protected static Box Tipped(Box look) => look.As(out uUserResourceTipEvent tip).OnClick(tip.OnClick);
}

/// <summary>The cell of a resource that is spent all day: large, and in a heap.</summary>
public class uUserResourceHeap : uUserResourceCell, ILook
{
    private const float Stage = 116, HeapSize = 112, KettleSize = 92;

    private protected override void ShowPicture(ItemTable item, Image picture)
    {
        this.ShowHeap(item.Index, (int)Math.Min(Qel.Helpers.ItemHelper.GetBalance(Type)?.Amount ?? 0, int.MaxValue), picture);
        // Flames rise out of it.
        if (Type == eResrouceType.Energy) picture.Rect.Hold(Alignment.LowerCenter, 0, 8, KettleSize, KettleSize);
    }

    Box ILook.Look() => Tipped(Plate(
        Layers(Place(ShopLooks.Rays(230, 0.5f), ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 4, 96, 20),
                Picture(out icon_).At(Alignment.LowerCenter, 0, 4, HeapSize, HeapSize))).On("well").As(out RectMask _).Height(Stage),
        Value(out count_).Sized(Letters.Title).Center(),
        Note(out itemName_).Center()).Gap(2));
}
