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
        [73, 72, 70, 68, 64, 58, 61, 64, 61, 57], // uphill
        [73, 71, 67, 61, 57, 56, 61, 65, 70, 73], // over a hill
        [57, 59, 64, 70, 73, 72, 73, 69, 62, 57], // through a valley
        [58, 57, 63, 71, 73, 66, 59, 57, 62, 67], // up and down
    ];

    /// <summary>A usual mark, and that of a boss.</summary>
    public static readonly Vector2 Mark = new(80, 92), BossMark = new(112, 134);

    /// <summary>How far below the middle of the road a mark stands on it.</summary>
    private const float Foot = 26;

    /// <summary>As shares of the page, from its lower left corner.</summary>
    public Vector2 Stop(int page) => new(Across(page) / 100f, 1 - Down(page) / 100f);

    public Sprite Picture(string land) =>
        new($"land/{land}/{string.Join('/', Enumerable.Range(0, GlobalVariable.maxChapterCount_).Select(Place))}");

    /// <summary>From a stop to the middle of its mark.</summary>
    public static Vector2 Lift(Vector2 mark) => new(0, mark.Y / 2 - Foot);

    private static int Across(int page) => 8 + page * 84 / (GlobalVariable.maxChapterCount_ - 1);

    /// <summary>Chapters that lie behind each other take different courses, and in the later ones these run the other way.</summary>
    private int Down(int page) => courses[(world * 3 + chapter) % courses.Length][chapter > 4 ? ^(page + 1) : page];

    private string Place(int page) => $"{Across(page)},{Down(page)}";
}
