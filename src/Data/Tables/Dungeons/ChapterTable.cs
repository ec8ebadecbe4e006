/// <summary>A chapter of the story, or a zone of the infinity tower.</summary>
/// <remarks>
/// Keys: world, difficulty from 0 and two digits for the chapter, as in 1001; zones of the tower are 8000 + zone, with the icon folder "infinity".
/// </remarks>
[Table(10)]
public partial class ChapterTable
{
    /// <summary>
    /// Zone 3 of the tower has the key 8003, which the scheme for stories would read as world 8,
    /// difficulty 0, chapter 3. The key alone therefore doesn't tell a zone from a chapter of such
    /// a world; the icon folder does.
    /// </summary>
    public partial int Index { get; set; }
    [Default(8501)] public partial int ChapterName { get; set; }
    [Default(8601)] public partial int ChapterDesc { get; set; }
    public partial short ChapterType { get; set; }
    public partial int ChapterOrder { get; set; }
    /// <summary>
    /// The neighbours are stored in both directions, so a chapter put between two others needs a
    /// change in both of their rows. The default -1 can't be a key of either scheme.
    /// </summary>
    [Default(-1)] public partial int PreChapter { get; set; }
    [Default(-1)] public partial int NextChapter { get; set; }
    [Default("chapter")] public partial string IconFolder { get; set; }
    [Default("1001")] public partial string Icon { get; set; }
    [Default(1)] public partial short ChapterLevel { get; set; }
    /// <summary>
    /// The declared default is 9999 here but -1 for NeedClearChapter, so one test for a default
    /// value can't serve both columns.
    /// </summary>
    [Default(9999)] public partial int NeedClearDungeon { get; set; }
    [Default(-1)] public partial int NeedClearChapter { get; set; }
    [Default("chaptermap")] public partial string ChapterMap { get; set; }
    /// <summary>
    /// The first stage has no declared default, while the other nineteen have -1. Code that walks
    /// the stages has to pass over -1, which is no dungeon key.
    /// </summary>
    public partial int Dungeon01 { get; set; }
    [Default(-1)] public partial int Dungeon02 { get; set; }
    [Default(-1)] public partial int Dungeon03 { get; set; }
    [Default(-1)] public partial int Dungeon04 { get; set; }
    [Default(-1)] public partial int Dungeon05 { get; set; }
    [Default(-1)] public partial int Dungeon06 { get; set; }
    [Default(-1)] public partial int Dungeon07 { get; set; }
    [Default(-1)] public partial int Dungeon08 { get; set; }
    [Default(-1)] public partial int Dungeon09 { get; set; }
    [Default(-1)] public partial int Dungeon10 { get; set; }
    [Default(-1)] public partial int Dungeon11 { get; set; }
    [Default(-1)] public partial int Dungeon12 { get; set; }
    [Default(-1)] public partial int Dungeon13 { get; set; }
    [Default(-1)] public partial int Dungeon14 { get; set; }
    [Default(-1)] public partial int Dungeon15 { get; set; }
    [Default(-1)] public partial int Dungeon16 { get; set; }
    [Default(-1)] public partial int Dungeon17 { get; set; }
    [Default(-1)] public partial int Dungeon18 { get; set; }
    [Default(-1)] public partial int Dungeon19 { get; set; }
    [Default(-1)] public partial int Dungeon20 { get; set; }
    /// <summary>
    /// Three groups of clear count, item and number, joined by their suffix; all nine values
    /// default to -1.
    /// </summary>
    [Default(-1)] public partial int ClearCount01 { get; set; }
    [Default(-1)] public partial int RewardItem01 { get; set; }
    [Default(-1)] public partial int RewardItemNum01 { get; set; }
    [Default(-1)] public partial int ClearCount02 { get; set; }
    [Default(-1)] public partial int RewardItem02 { get; set; }
    [Default(-1)] public partial int RewardItemNum02 { get; set; }
    [Default(-1)] public partial int ClearCount03 { get; set; }
    [Default(-1)] public partial int RewardItem03 { get; set; }
    [Default(-1)] public partial int RewardItemNum03 { get; set; }

    /// <summary>
    /// 0 is Easy, a real difficulty, so it can't serve as a sign that the column is unset.
    /// </summary>
    public ChapterType eChapterType => (ChapterType)ChapterType;
}
