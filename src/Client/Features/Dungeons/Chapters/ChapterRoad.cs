using System.Numerics;
using Host;

/// <summary>Where the stages of a chapter lie on its map; every chapter winds in its own way.</summary>
internal readonly struct ChapterRoad(int world, int chapter)
{
    /// <summary>Of the picture, which is wider than the map that the stages lie on.</summary>
    public static readonly Vector2 Size = new(1760, 392);

    /// <summary>As shares of the map, from its lower left corner.</summary>
    public Vector2 Stop(int page) => new(Across(page) / 100f, 1 - Down(page) / 100f);

    public Sprite Picture(string land) =>
        new($"land/{land}/{string.Join('/', Enumerable.Range(0, GlobalVariable.maxChapterCount_).Select(Place))}");

    private static int Across(int page) => 7 + page * 86 / (GlobalVariable.maxChapterCount_ - 1);

    private int Down(int page) =>
        59 + (int)MathF.Round(19 * MathF.Sin(page * (1.05f + (world + chapter) % 3 * .3f) + chapter * 1.9f + world));

    private string Place(int page) => $"{Across(page)},{Down(page)}";
}
