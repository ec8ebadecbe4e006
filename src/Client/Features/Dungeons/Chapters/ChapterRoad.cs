using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>Where the stages of a chapter lie on its map; every chapter winds in its own way.</summary>
internal readonly struct ChapterRoad(int world, int chapter)
{
    /// <summary>The size of the picture, which reaches beyond the page on every side.</summary>
    public static readonly Vector2 LandSize = new(1706, 960);

    public static readonly Vector2 PageSize = new(1280, 720);

    /// <summary>For each stop, how far to the right and how far down it lies.</summary>
    private static readonly (int Across, int Down)[][] courses =
    [
        [(8, 64), (17, 69), (27, 70), (36, 64), (44, 57), (53, 57), (62, 61), (71, 57), (80, 49), (89, 43)],
        [(8, 70), (18, 67), (27, 61), (36, 60), (45, 65), (54, 66), (63, 60), (71, 52), (80, 48), (89, 43)],
        [(8, 61), (16, 66), (26, 70), (36, 69), (45, 62), (53, 55), (62, 53), (71, 56), (80, 51), (89, 43)],
    ];

    /// <summary>The size of what can be touched of a stage's stone, which is a little wider.</summary>
    public static readonly Vector2 Mark = new(86, 100);

    /// <summary>As shares of the page, from its lower left corner.</summary>
    public Vector2 Stop(int page) => new(At(page).Across / 100f, 1 - At(page).Down / 100f);

    public Sprite Picture(string land) => PictureKinds.Map.Of($"{land}/{Course}");

    private string Course => string.Join('+', Enumerable.Range(0, GlobalVariable.maxChapterCount_).Select(Place));

    /// <summary>A stage of the story where it lies on its map, with some of those who wait there, as a wide picture.</summary>
    public static Sprite Spot(DungeonTable stage, params IEnumerable<int> units)
    {
        var chapter = ChapterTable.GetData(Common.GetChapterTableIndex(stage.Index));
        var road = new ChapterRoad(Common.GetWorld(chapter.Index), chapter.ChapterOrder);
        string land = DungeonTable.GetData(DungeonRules.StagesOf(chapter.Index).First()).DungeonResources;
        string models = string.Concat(units.Select(static unit => "+" + IconAtlases.ModelOf($"{UnitTable.GetData(unit).Skin}")));
        return PictureKinds.MapStop.Of($"{land}/{road.Course}/{Common.GetDungeonStage(stage.Index) - 1}{models}");
    }

    /// <summary>How large something looks at that height of the page: smaller in the distance.</summary>
    public static float SizeAt(float up) => 1.04f - 0.5f * MathF.Max(0, up - 0.26f);

    /// <summary>Chapters that lie behind each other take different courses.</summary>
    private (int Across, int Down) At(int page) => courses[(world + chapter) % courses.Length][page];

    private string Place(int page) => $"{At(page).Across},{At(page).Down}";
}
