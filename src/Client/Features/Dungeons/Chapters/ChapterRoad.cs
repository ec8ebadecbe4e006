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

    /// <summary>The part of the page that its bars leave free.</summary>
    private static readonly Area free = Area.Corners(24, 136, PageSize.X - 24, 548);

    /// <summary>As shares of the page, from its lower left corner.</summary>
    public Vector2 Stop(int page) => new(Across(page) / 100f, 1 - Down(page) / 100f);

    public Sprite Picture(string land) =>
        new($"land/{land}/{string.Join('/', Enumerable.Range(0, GlobalVariable.maxChapterCount_).Select(Place))}");

    /// <summary>From a stop to the middle of its mark.</summary>
    public static Vector2 Lift(Vector2 mark) => new(0, mark.Y / 2 - Foot);

    /// <summary>From the middle of a selected mark to that of its plate: as near as it hangs there without covering another mark.</summary>
    public Vector2 WayToPlate(int page, Vector2 plate)
    {
        const float Step = 20, MostAside = 120, MostAway = 80, Gap = 4, Larger = 1.15f;
        var stop = MiddleOf(page);
        float near = (MarkOf(page).Y * Larger + plate.Y) / 2 + Gap;
        var (way, least) = (new Vector2(0, near), float.MaxValue);
        for (float aside = -MostAside; aside <= MostAside; aside += Step)
            for (float away = 0; away <= MostAway; away += Step / 2)
                foreach (int side in (ReadOnlySpan<int>)[1, -1])
                {
                    float x = Math.Clamp(stop.X + aside, free.X + plate.X / 2, free.Right - plate.X / 2), y = stop.Y + side * (near + away);
                    if (y - plate.Y / 2 < free.Y || y + plate.Y / 2 > free.Top) continue;
                    float cost = Covered(page, new(x - plate.X / 2, y - plate.Y / 2, plate.X, plate.Y)) + 3 * away + MathF.Abs(x - stop.X);
                    if (cost < least) (way, least) = (new Vector2(x, y) - stop, cost);
                }
        return way;
    }

    /// <summary>How much of the other marks.</summary>
    private float Covered(int page, Area plate)
    {
        float covered = 0;
        for (int other = 0; other < GlobalVariable.maxChapterCount_; other++)
        {
            if (other == page) continue;
            var (size, corner) = (MarkOf(other), MiddleOf(other) - MarkOf(other) / 2);
            var shared = plate.Shared(new(corner.X, corner.Y, size.X, size.Y));
            covered += shared.Width * shared.Height;
        }
        return covered;
    }

    private Vector2 MiddleOf(int page) => Stop(page) * PageSize + Lift(MarkOf(page));

    /// <summary>At the last stage a boss may wait.</summary>
    private static Vector2 MarkOf(int page) => page == GlobalVariable.maxChapterCount_ - 1 ? BossMark : Mark;

    private static int Across(int page) => 8 + page * 84 / (GlobalVariable.maxChapterCount_ - 1);

    /// <summary>Chapters that lie behind each other take different courses, and in the later ones these run the other way.</summary>
    private int Down(int page) => courses[(world * 3 + chapter) % courses.Length][chapter > 4 ? ^(page + 1) : page];

    private string Place(int page) => $"{Across(page)},{Down(page)}";
}
