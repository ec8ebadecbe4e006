using System.Numerics;

namespace Art.Painting;

/// <summary>Grounds and frames of cards, from the first tier to the seventh and then for awakened ones.</summary>
internal static class CardFrames
{
    private const int Body = 100, Margin = 6, Corner = 13, Line = 7;

    private static readonly string[] colours = ["8B93B5", "5FC27A", "4FA3F0", "B074F2", "FFB731", "F2655C", "FFE08A", "4FD9D0"];

    public static IEnumerable<(string Name, Func<float, NineSlice> Paint)> All()
    {
        for (int i = 0; i < colours.Length; i++)
        {
            Vector3 colour = Colour.Hex(colours[i]);
            yield return ($"tier{i + 1}", scale => Ground(colour, scale));
            yield return ($"tier{i + 1}-frame", scale => Frame(colour, scale));
            yield return ($"tier{i + 1}-light", scale => CardPieces.Light(scale, colour));
        }
    }

    private static NineSlice Ground(Vector3 colour, float scale)
    {
        Canvas canvas = Panels.Scaled(Body + 2 * Margin, scale);
        Shape well = Shapes.Box(0, 0, 49, 49, Corner);
        canvas.Gradient(well, Vector3.Lerp(colour, Palette.PanelBottom, .35f) * .95f, colour * new Vector3(.36f, .30f, .46f), -49, 49).InnerGlow(well, Palette.Ink, 9, .45f);
        return Slice(canvas, scale);
    }

    private static NineSlice Frame(Vector3 colour, float scale)
    {
        Canvas canvas = Panels.Scaled(Body + 2 * Margin, scale);
        Shape window = Shapes.Box(0, 0, 50 - Line, 50 - Line, Corner - Line + 1), line = Shapes.Box(0, 0, 50, 50, Corner).Without(window);
        canvas.Fill(line.Grow(2), Palette.Ink).Gradient(line, Colour.Lighter(colour, .45f), colour * new Vector3(.72f, .62f, .78f), -50, 50).InnerGlow(line, Vector3.One, 1.6f, .6f);
        return Slice(canvas, scale);
    }

    private static NineSlice Slice(Canvas canvas, float scale) => new(canvas.ToImage(), (int)((Margin + 18) * scale), (int)(Margin * scale));
}
