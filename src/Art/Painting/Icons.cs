using System.Collections.Frozen;
using System.Numerics;
using Art.Painting.IconDrawings;

namespace Art.Painting;

/// <summary>
/// Icons by folder and name. Some names stand for a certain drawing; every other one gets a drawing and colours of its own that always stay the same.
/// </summary>
public static class Icons
{
    /// <summary>Drawings are made in a square of this many units, with some room for outline and shadow.</summary>
    private const float Units = 68.6f;

    private static readonly FrozenDictionary<string, IconDrawing> drawings =
        Signs.All.Concat(Things.All).Concat(Emblems.All).ToFrozenDictionary(d => d.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>Names of the drawings themselves.</summary>
    public static IReadOnlyCollection<string> Names => drawings.Keys;

    /// <param name="size">Width and height in pixels.</param>
    public static ImageData Paint(string folder, string name, int size = 72)
    {
        var canvas = new Canvas(size * 2, size * 2, size * 2 / Units);
        if (!drawings.TryGetValue(name, out IconDrawing? drawing)) drawing = drawings.Values[Noise.Seed(folder + "/" + name) % drawings.Count];
        drawing.Draw(canvas, drawing.Tint);
        return canvas.DropShadow(Math.Max(1, size / 12), .38f).Half().ToImage();
    }
}

/// <summary>A drawing in a square from -32 to 32, y downwards, light from the upper left.</summary>
/// <param name="Tint">The usual colour of its main part.</param>
internal sealed record IconDrawing(string Name, Vector3 Tint, Action<Canvas, Vector3> Draw);
