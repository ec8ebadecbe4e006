using System.Numerics;
using Host;

/// <summary>Where the stages of a chapter lie on its map; every chapter winds in its own way.</summary>
internal readonly struct ChapterRoad(int world, int chapter)
{
    /// <summary>Of the picture, which reaches beyond the page on every side.</summary>
    public static readonly Vector2 LandSize = new(1760, 752);

    public static readonly Vector2 PageSize = new(1280, 720);

    /// <summary>For each stop, how far down it lies.</summary>
    private static readonly int[][] courses =
    [
        [68, 66, 63, 61, 55, 47, 50, 54, 50, 46], // uphill
        [67, 65, 60, 53, 47, 46, 52, 57, 63, 67], // over a hill
        [47, 49, 55, 63, 67, 66, 68, 62, 53, 47], // through a valley
        [48, 47, 55, 66, 68, 60, 50, 47, 55, 66], // up and down
    ];

    /// <summary>As shares of the page, from its lower left corner.</summary>
    public Vector2 Stop(int page) => new(Across(page) / 100f, 1 - Down(page) / 100f);

    public Sprite Picture(string land) =>
        new($"land/{land}/{string.Join('/', Enumerable.Range(0, GlobalVariable.maxChapterCount_).Select(Place))}");

    private static int Across(int page) => 8 + page * 84 / (GlobalVariable.maxChapterCount_ - 1);

    /// <summary>Chapters that lie behind each other take different courses, and in the later ones these run the other way.</summary>
    private int Down(int page) => courses[(world * 3 + chapter) % courses.Length][chapter > 4 ? ^(page + 1) : page];

    private string Place(int page) => $"{Across(page)},{Down(page)}";
}
