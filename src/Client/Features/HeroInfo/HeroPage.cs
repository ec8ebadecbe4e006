using System.Runtime.CompilerServices;
using Host;
using static Kit;

/// <summary>A page about many heroes: the order's hall lies behind it, and one of them may stand there beside the sheet.</summary>
public static class HeroPage
{
    private const float SheetWidth = 836, Feet = -232;

    /// <summary>The hall itself, in its own light: what the page is about stands on the dais at the left, the rest is a sheet beside it.
    /// </summary>
    /// <param name="stage">Lies over the hall.</param>
    public static Box Beside(out PageBackdrop hall, Box stage, params ReadOnlySpan<Box?> sheet) =>
        Beside(out hall, SheetWidth, stage, sheet);

    public static Box Beside(out PageBackdrop hall, float sheetWidth, Box stage, params ReadOnlySpan<Box?> sheet) =>
        Beside(out hall, sheetWidth, Feet, stage, sheet);

    /// <param name="feet">How far above the middle of the screen the dais is.</param>
    public static Box Beside(out PageBackdrop hall, float sheetWidth, float feet, Box stage, params ReadOnlySpan<Box?> sheet)
    {
        // In the middle of what the sheet leaves free.
        hall = PageBackdrop.OfOrder(ground: new(-sheetWidth / 2 - 4, feet));
        return OpenPage(Row(stage.Grow(), Column(sheet).On("window").Pad(20, 16).Width(sheetWidth)));
    }

    /// <summary>The plate below whoever or whatever stands on the page.</summary>
    public static Box Plate(
        out QelText title,
        out QelText name,
        [CallerArgumentExpression(nameof(title))] string titleName = "",
        [CallerArgumentExpression(nameof(name))] string nameName = ""
    ) =>
        Row(
                Column(Label(out title, titleName).Sized(Letters.Small).Center(), Heading(out name, nameName).Center())
                    .Flush()
                    .On("tooltip")
                    .Pad(26, 10)
                    .Hug()
            )
            .Center();
}
