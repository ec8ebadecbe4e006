using System.Numerics;
using Host;

/// <summary>Where the stages of a chapter lie on its map; every chapter winds in its own way.</summary>
internal readonly struct ChapterRoad(int world, int chapter)
{
    /// <summary>Of the picture, which reaches beyond the page on every side.</summary>
    public static readonly Vector2 LandSize = new(1760, 752);

    public static readonly Vector2 PageSize = new(1280, 720);

    /// <summary>As shares of the page, from its lower left corner.</summary>
    public Vector2 Stop(int page) => new(Across(page) / 100f, 1 - Down(page) / 100f);

    public Sprite Picture(string land) =>
        new($"land/{land}/{string.Join('/', Enumerable.Range(0, GlobalVariable.maxChapterCount_).Select(Place))}");

    private static int Across(int page) => 8 + page * 84 / (GlobalVariable.maxChapterCount_ - 1);

    private int Down(int page) =>
        57 + (int)MathF.Round(11 * MathF.Sin(page * (1.05f + (world + chapter) % 3 * .3f) + chapter * 1.9f + world));

    private string Place(int page) => $"{Across(page)},{Down(page)}";
}
