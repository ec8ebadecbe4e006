/*
 * Tracks the furthest story stage in each world and finds the neighbours of a stage. ClearDungeon
 * is the way in after a win: it writes the record and, for the story, decides whether the win
 * moves the player forward. If so, it stores the progress, announces what has opened and picks the
 * stage to offer next. The recommendations, GetNextDungeon and the last selection build on that
 * progress, which is kept in Progress and not in this class.
 */
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <summary>How far the player has come in each world, and which stage comes before and after another.</summary>
public partial class Dungeon
{
    /// <summary>
    /// The last digit of a break-in-time index is its stage, so a digit below 5 has a follower in
    /// the same episode.
    /// </summary>
    private const int StagesInEpisode = 5;

    /// <summary>
    /// Read as [world - 1][grade - 1]. The second and third rows count up from their first value,
    /// so those four enum members have to stay next to each other and in order of grade.
    /// </summary>
    private static readonly AchievementContents[][] starCollections =
    [
        [
            AchievementContents.C_CollectStar_Normal,
            AchievementContents.C_CollectStar_Hard,
            AchievementContents.C_CollectStar_VeryHard,
            AchievementContents.C_CollectStar_VeryVeryHard,
        ],
        [.. Enumerable.Range(0, 4).Select(static grade => AchievementContents.C_CollectStar_S2Normal + grade)],
        [.. Enumerable.Range(0, 4).Select(static grade => AchievementContents.C_CollectStar_S3Normal + grade)],
    ];

    private int lastSelectedNormalDungeonIndex_;

    // Below 1 before the first win in that world.
    public int ProgressDungeonIndex_World1 => Progress.ProgressDungeonIndex_World1;
    public int ProgressDungeonIndex_World2 => Progress.ProgressDungeonIndex_World2;

    /// <summary>What to offer after a win.</summary>
    public int NextPlayNormalDungeonIndex { get; set; }

    /// <summary>
    /// The first read stores the recommendation, so later progress doesn't move it. It changes when
    /// a value is set, as SetDungeonReady does for story stages.
    /// </summary>
    public int LastSelectedNormalDungeonIndex
    {
        get =>
            lastSelectedNormalDungeonIndex_ < 1
                ? lastSelectedNormalDungeonIndex_ = RecommendNormalDungeonIndex
                : lastSelectedNormalDungeonIndex_;
        set => lastSelectedNormalDungeonIndex_ = value;
    }

    /// <summary>
    /// The offer after the last win goes first, then the stage after the furthest one, and for a
    /// new player the first stage of world 1.
    /// </summary>
    public int RecommendNormalDungeonIndex => NextPlayNormalDungeonIndex > 0 ? NextPlayNormalDungeonIndex
        : GetLastProgressDungeonIndex() is > 0 and var last ? GetNextDungeon(DungeonTable.GetData(last)).Index
        : DungeonRules.FirstStage(1);

    public static int GetLastDungeonIndex(int world) => DungeonRules.LastStage(world);

    /// <summary>
    /// Stays within the world: before the first win it is the first stage, and at the end the last
    /// one, even when the next is asked for.
    /// </summary>
    public static int GetProgressDungeonIndex(int world, bool next) => ProgressIn(world) switch
    {
        < 1 => DungeonRules.FirstStage(world),
        var reached when reached >= GetLastDungeonIndex(world) => GetLastDungeonIndex(world),
        var reached => next ? Common.GetNextDungeonIndex(reached) : reached,
    };

    /// <summary>
    /// The highest world with any progress wins, even if an earlier one is unfinished.
    /// </summary>
    public static int GetLastProgressDungeonIndex() =>
        ProgressIn(3) > 0 ? ProgressIn(3)
        : ProgressIn(2) > 0 ? ProgressIn(2)
        : ProgressIn(1);

    /// <summary>The stage of that chapter which lies nearest to the player's next one.</summary>
    public static int GetRecommendNormalDungeon_ByChapter(int world, int grade, int chapter) =>
        NearestToNext(world, grade, chapter, chapter);

    /// <summary>The stage itself where nothing follows. The story never leads on into another world.</summary>
    public static DungeonTable GetNextDungeon(DungeonTable dungeonTable)
    {
        int index = dungeonTable.Index;
        // The arms are tried in order, so the tower changes zone only after the last stage of one.
        // For a finished episode the next row is computed: an index ending in 0305 gives 305 + 100
        // = 405, cut to 400, plus 1 = 401. If that row is missing or not open, the stage itself is
        // returned.
        return dungeonTable.eDungeonType switch
        {
            DungeonType.Infinity when index > 0 && Common.GetDungeonStage(index) < DungeonRules.StagesInChapter => DungeonTable.GetData(
                index + 1
            ),
            DungeonType.Infinity when index > 0 && ZoneOf(index) < instance.Infinity_MaxZone_ => DungeonTable.GetData(
                InfinityStage(ZoneOf(index) + 1, 1)
            ),
            DungeonType.BreakInTime when index % 10 < StagesInEpisode => DungeonTable.GetData(index + 1),
            DungeonType.BreakInTime when BreakInTimeTable.GetData((index % 10000 + 100) / 10 * 10 + 1) is { OpenFlag: true } episode =>
                DungeonTable.GetData(episode.Dungeon01),
            DungeonType.Normal
                when index > 0
                    && Common.GetNextDungeonIndex(index) is var next
                    && next > index
                    && Common.GetDungeonWorld(next) == Common.GetDungeonWorld(index) => DungeonTable.table_.FindData(next) ?? dungeonTable,
            _ => dungeonTable,
        };
    }

    /// <summary>
    /// Not quite the mirror of GetNextDungeon: the tower's very first stage gives itself, while a
    /// story stage with none before it in the table gives null, as do all other types.
    /// </summary>
    public static DungeonTable? GetPrevDungeon(DungeonTable dungeonTable) => (dungeonTable.eDungeonType, dungeonTable.Index) switch
    {
        (_, <= 0) => null,
        (DungeonType.Infinity, var index) when Common.GetDungeonStage(index) != 1 => DungeonTable.GetData(index - 1),
        (DungeonType.Infinity, var index) => ZoneOf(index) == 1
            ? dungeonTable
            : DungeonTable.GetData(InfinityStage(ZoneOf(index) - 1, DungeonRules.StagesInChapter)),
        (DungeonType.Normal, var index) => DungeonTable.table_.FindData(Common.GetPrevDungeonIndex(index)),
        _ => null,
    };

    /// <summary>A battle was won. Only the story has more to it than the record.</summary>
    public void ClearDungeon(int dungeonIndex, int star)
    {
        QelDebug.Log($"ClearDungeon() - dungeonIndex : {dungeonIndex}");
        // First, while the record still tells whether this is the first win.
        CashShop.instance?.CheckConditionDungeon(dungeonIndex);
        AddDungeonRecord(new() { DungeonId = dungeonIndex });
        // Indexes the record, so it has to have been added before. What AddWin returns goes to the
        // chapter's record below.
        int gained = dungeonRecords_[dungeonIndex].AddWin(star);
        // Relies on the battle type still being that of the battle just won; outside the story the
        // work ends here.
        if (DungeonTable.table_.FindData(dungeonIndex) is not { } row || BattleDungeonType != DungeonType.Normal) return;

        int world = Common.GetDungeonWorld(dungeonIndex);
        // A win leads on only from the edge of the progress. With A, B and C cleared in a row,
        // winning D leads on, but winning B again doesn't. The first stage has none before it in
        // its world, so its own progress is compared instead.
        bool leadsOn = dungeonIndex == DungeonRules.FirstStage(world)
            ? ProgressIn(world) <= dungeonIndex
            : Common.GetPrevDungeonIndex(dungeonIndex) == GetProgressDungeonIndex(world, false);
        if (leadsOn)
        {
            CheckOpenContents(dungeonIndex);
            // Stored before OpenNextDungeon broadcasts, so that a listener reading the progress
            // finds the new stage.
            SetProgressDungeonIndex(dungeonIndex, world);
            OpenNextDungeon(row);
        }
        // After a replay the same stage is offered again, and so is the last stage of a world,
        // since nothing follows it there.
        NextPlayNormalDungeonIndex = leadsOn ? GetNextDungeon(row).Index : dungeonIndex;
        AddChapterRecord(BattleChapterIndex, gained);
        // Takes the stars of this win in full, not the gain, so repeated wins keep filling the
        // collection.
        SetDifficultyRepeat(world, row.DungeonGrade, star);
    }

    /// <summary>
    /// Any world other than 2 and 3 reads the progress of world 1.
    /// </summary>
    private static int ProgressIn(int world) =>
        world switch
        {
            2 => Progress.ProgressDungeonIndex_World2,
            3 => Progress.ProgressDungeonIndex_World3,
            _ => Progress.ProgressDungeonIndex_World1,
        };

    /// <summary>
    /// Clamps the player's next stage into the range of chapters. If it lies in chapter 5, chapter
    /// 3 gives its last stage and chapter 7 its first. firstChapter must not be above lastChapter,
    /// or Clamp throws.
    /// </summary>
    private static int NearestToNext(int world, int grade, int firstChapter, int lastChapter) =>
        Math.Clamp(
            GetProgressDungeonIndex(world, next: true),
            Common.GetDungeonIndex(world, grade, firstChapter, 1),
            Common.GetDungeonIndex(world, grade, lastChapter, DungeonRules.StagesInChapter)
        );

    private static void SetProgressDungeonIndex(int dungeonIndex, int world)
    {
        if (world == 1) Progress.ProgressDungeonIndex_World1 = dungeonIndex;
        else if (world == 2) Progress.ProgressDungeonIndex_World2 = dungeonIndex;
        else if (world == 3) Progress.ProgressDungeonIndex_World3 = dungeonIndex;
    }

    private static void CheckOpenContents(int dungeonIndex)
    {
        // Only contents with an alarm are announced, and of several that need this stage just the
        // first.
        if (TownContentsTable.table_.Values.FirstOrDefault(row => row.ContentsAlarm > 0 && row.NeedDungeon == dungeonIndex) is { } opened)
            Flags.Events.OpenTownContent.OnOpenContents(opened.Index);
    }

    private static void OpenNextDungeon(DungeonTable dungeonTable)
    {
        int next = Common.GetNextDungeonIndex(dungeonTable.Index);
        // The instance is shared, so its field has to be set before the broadcast that hands it
        // out.
        SwitchOnOpenDungeon.TempInstance.openDungeon = next;
        SwitchOnOpenDungeon.TempInstance.BroadCast();
        // A new chapter is announced only if its number is higher, so going on within the same
        // chapter ends here.
        if (Common.GetDungeonChapter(next) <= Common.GetDungeonChapter(dungeonTable.Index)) return;
        SwitchOnOpenChapter.TempInstance.chapterIndex = Common.GetDungeonChapter(next);
        SwitchOnOpenChapter.TempInstance.BroadCast();
    }

    private static void SetDifficultyRepeat(int world, int dungeonGrade, int starCount)
    {
        // Grades 1 to 4 pick slots 0 to 3, and any other grade slot 0. A world outside 1 to 3
        // counts for the normal stars of world 1.
        var kind = world is < 1 or > 3
            ? AchievementContents.C_CollectStar_Normal
            : starCollections[world - 1][dungeonGrade is >= 1 and <= 4 ? dungeonGrade - 1 : 0];
        var rows = Achievement.instance.GetAchievementList(AchievementType.CollectStar).Values.Select(static state => state.table);
        // Without a matching achievement the stars aren't counted. An entry may have no table,
        // hence the null check.
        if (rows.FirstOrDefault(row => row?.eAchievementContents == kind) is { } counted)
            Achievement.instance.IncreaseAchievement(kind, counted.DataValue1, starCount);
    }
}
