using System.Collections.Frozen;
using System.Numerics;
using Art.Painting.IconDrawings;
using Art.Units;

namespace Art.Painting;

/// <summary>
/// Icons by folder and name. Some names stand for a certain drawing. Any other name gets one that suits the words in it or in its folder,
/// in colours of its own, and always the same.
/// </summary>
public static class Icons
{
    /// <summary>Drawings are made in a square of this many units, with some room for outline and shadow.</summary>
    private const float Units = 68.6f;

    /// <summary>In pixels: up to the first an icon is a sign, from the second on it is a thing that lies there.</summary>
    private const float Sign = 56, Thing = 140;

    private static readonly FrozenDictionary<string, IconDrawing> drawings =
        Signs.All.Concat(Things.All).Concat(Goods.All).Concat(Emblems.All).Concat(MoonPhases.All).ToFrozenDictionary(d => d.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>What an item can be of which nothing else is known.</summary>
    private static readonly IconDrawing[] items = [.. Goods.All, .. Things.All.Where(d => d.Name is "sword" or "shield" or "staff" or "potion" or "book" or "gem" or "scroll" or "chest")];

    private static readonly (string Word, Vector3 Colour)[] tints =
    [
        ("red", Paints.Red), ("orange", Paints.Orange), ("gold", Paints.Gold), ("green", Paints.Green), ("teal", Paints.Teal), ("blue", Paints.Blue), ("violet", Paints.Violet), ("pink", Paints.Pink),
        ("silver", Paints.Steel), ("white", Paints.Cream), ("sky", Colour.Hex("7BD1F0")), ("copper", Colour.Hex("C98345")),
    ];

    private static readonly (string Word, Action<Canvas, string> Draw)[] folders =
    [
        ("emblem", (c, name) => Crest.Draw(c, Noise.Seed(name))), ("insignia", (c, name) => Crest.Draw(c, Noise.Seed(name))), ("guild", (c, name) => Crest.Draw(c, Noise.Seed(name))),
        ("chapter", Postcard.Draw), ("dungeon", (c, name) => Vista.Draw(c, Noise.Seed(name))), ("map", (c, name) => Vista.Draw(c, Noise.Seed(name))), ("maze", (c, name) => Vista.Draw(c, Noise.Seed(name))),
        ("hero", (c, name) => Portrait.Draw(c, UnitSpec.From(name))), ("monster", (c, name) => Portrait.Draw(c, UnitSpec.From(name, UnitKind.Monster))), ("spirit", (c, name) => Portrait.Draw(c, UnitSpec.From(name, UnitKind.Spirit))),
    ];

    /// <summary>Names of the drawings themselves.</summary>
    public static IReadOnlyCollection<string> Names => drawings.Keys;

    /// <param name="size">Width and height in pixels.</param>
    public static ImageData Paint(string folder, string name, int size = 72)
    {
        var canvas = new Canvas(size * 2, size * 2, size * 2 / Units, Curve.Smooth(Sign, Thing, size));
        Draw(canvas, folder, name);
        return canvas.DropShadow(Math.Max(1, size / 12), .38f).Half().ToImage();
    }

    private static void Draw(Canvas canvas, string folder, string name)
    {
        if (TowerRoom.Draw(canvas, name) || MazePlan.Draw(canvas, name) || Wares.Draw(canvas, name, DrawingIn)) return;
        if (folder == "line" && LineMark.Draw(canvas, name, Sketch)) return;
        if (folder != "skill" && (Arms.Draw(canvas, name) || Marked.Draw(canvas, name, DrawingIn))) return;
        if (drawings.TryGetValue(name, out IconDrawing? drawing)) drawing.Draw(canvas, drawing.Tint);
        else if (folder == "condition" && name.Split('-') is [var sign, .., var kind] parts && drawings.TryGetValue(sign, out IconDrawing? inner))
            ConditionTile.Draw(canvas, kind, () => inner.Draw(canvas, TintIn(parts) ?? inner.Tint));
        else if (folder is "skill") SkillTile.Draw(canvas, name, Sketch);
        else if (folder.EndsWith("guildemblem", StringComparison.Ordinal)) BannerParts.Draw(canvas, name);
        else if (Array.Find(folders, f => folder.Contains(f.Word, StringComparison.OrdinalIgnoreCase)) is { Draw: { } draw }) draw(canvas, folder + "/" + name);
        else
        {
            int seed = Noise.Seed(folder + "/" + name);
            string[] words = name.Split(['_', '-', ' ', '.'], StringSplitOptions.RemoveEmptyEntries);
            drawing = NamedIn(words) ?? items[(int)(Noise.Hash(seed, 1) * items.Length)];
            drawing.Draw(canvas, TintIn(words) ?? (Noise.Hash(seed, 2) < .3f ? drawing.Tint : tints[(int)(Noise.Hash(seed, 3) * tints.Length)].Colour));
        }
    }

    /// <summary>One of the drawings by its name, in the colour that the other words may name: "potion-blue-good".</summary>
    private static void Sketch(Canvas canvas, string name)
    {
        string[] words = name.Split('-');
        IconDrawing drawing = NamedIn(words) ?? drawings["star"];
        drawing.Draw(canvas, TintIn(words) ?? drawing.Tint);
    }

    /// <summary>A drawing by its own name, for pictures that are made of several.</summary>
    private static Action<Canvas, string>? DrawingIn(string name) =>
        drawings.TryGetValue(name, out var drawing) ? (canvas, tint) => drawing.Draw(canvas, TintIn([tint]) ?? drawing.Tint) : null;

    internal static Vector3? TintIn(string[] words) => tints.Where(t => words.Contains(t.Word)).Select(t => (Vector3?)t.Colour).FirstOrDefault();

    /// <summary>The drawing that one of the words stands for, as in "old_key_3".</summary>
    private static IconDrawing? NamedIn(string[] words)
    {
        foreach (string word in words)
            if (drawings.TryGetValue(word.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9'), out IconDrawing? drawing)) return drawing;
        return null;
    }
}

/// <summary>A drawing in a square from -32 to 32, y downwards, light from the upper left.</summary>
/// <param name="Tint">The usual colour of its main part.</param>
internal sealed record IconDrawing(string Name, Vector3 Tint, Action<Canvas, Vector3> Draw);
