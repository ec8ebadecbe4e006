using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>Things with a sign that says what they are for: "candle_gold_coin". A ticket always has one; its colour tells which, unless the name does.</summary>
internal static class Marked
{
    private static readonly Dictionary<string, string> doors = new()
    {
        ["sky"] = "key", ["silver"] = "boots", ["white"] = "crown", ["pink"] = "heart", ["violet"] = "book", ["green"] = "flag", ["blue"] = "cup",
        ["orange"] = "shield", ["red"] = "helmet", ["gold"] = "sword", ["copper"] = "claw", ["teal"] = "compass",
    };

    /// <param name="find">Gives the drawing of a thing by its name.</param>
    /// <returns>False, and nothing is drawn, for a name without a sign.</returns>
    public static bool Draw(Canvas canvas, string name, Func<string, Action<Canvas, string>?> find)
    {
        string[] words = name.Split('_');
        if (words.Length is < 2 or > 3 || find(words[0]) is not { } thing || Icons.TintIn([words[1]]) is null) return false;
        bool ticket = words[0] == "ticket";
        string? sign = words.Length == 3 ? words[2] : ticket ? doors.GetValueOrDefault(words[1]) : null;
        if (sign == null || find(sign) is not { } mark) return false;
        if (ticket)
        {
            thing(canvas.Part(0, 0, 1.12f), words[1]);
            Currencies.Seal(canvas);
            mark(canvas.Part(0, 0, .36f), "");
        }
        else
        {
            // As a sign the mark must be read, beside a large thing it only lies at its foot.
            float large = canvas.Volume, size = 1 - .36f * large, x = 18 - 3 * large, y = 12 + 7 * large;
            thing(canvas.Part(-5 + 4 * large, -1, .95f), words[1]);
            canvas.Solid(Circle(x, y, 13 * size), Dark, 3, 1.8f);
            mark(canvas.Part(x, y, .36f * size), "");
        }
        return true;
    }
}
