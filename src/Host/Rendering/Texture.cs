using System.Globalization;

namespace Host;

/// <summary>A picture by the name under which the drawing side knows it.</summary>
public sealed class Texture(string name, int width = 0, int height = 0) : HostObject
{
    private Sprite? whole;

    public override string Name { get; set; } = name;
    public int Width => width;
    public int Height => height;

    /// <summary>The whole picture as an image of the interface.</summary>
    public Sprite ToSprite() => whole?.Name == Name ? whole : whole = new(Name, new(width, height));

    /// <summary>From a text of the name, the width and the height; the file's own name when it is empty.</summary>
    internal static Texture Read(string file, string text)
    {
        string[] words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        return new Texture(words.ElementAtOrDefault(0) ?? file, Number(1), Number(2));

        int Number(int at) => int.TryParse(words.ElementAtOrDefault(at), CultureInfo.InvariantCulture, out int value) ? value : 0;
    }
}
