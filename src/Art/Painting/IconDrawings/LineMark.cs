using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>What strengthens one line of a party, as "front_gold_sword": the thing, and below it the three lines with that one lit.</summary>
internal static class LineMark
{
    /// <summary>From left to right, as the party's field shows them.</summary>
    private static readonly string[] lines = ["back", "middle", "front"];

    /// <param name="drawing">Draws the thing that the rest of the name says.</param>
    /// <returns>False, and nothing is drawn, for a name without a line.</returns>
    public static bool Draw(Canvas canvas, string name, Action<Canvas, string> drawing)
    {
        string[] words = name.Split('_', 2);
        int lit = Array.IndexOf(lines, words[0]);
        if (lit < 0 || words.Length < 2) return false;
        drawing(canvas.Part(0, -6, .8f), words[1].Replace('_', '-'));
        for (int i = 0; i < lines.Length; i++)
            canvas.Solid(Box((i - 1) * 18, 25, i == lit ? 8 : 6, i == lit ? 5.5f : 3.5f, 2.5f), i == lit ? Gold : Steel * .55f, 2, 2);
        return true;
    }
}
