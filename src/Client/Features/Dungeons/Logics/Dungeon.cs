using Halvex;
using Qel.Flags.Logic;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>The player's results in stages and chapters, the way through the story, and which battle is being entered.</summary>
public partial class Dungeon : BaseLogic<Dungeon>
{
    public const int ChapterNumStart = 1, ChapterNumEnd = 9;

    public enum Difficulty { Easy, Normal, Hard, VeryHard, Hell, Abyss1, Abyss2, Abyss3, Abyss4, Abyss5, Max }

    private readonly Dictionary<int, DungeonRecord> dungeonRecords_ = [];
    private readonly Dictionary<int, ChapterRecord> chapterRecords_ = [];

    public IEnumerable<DungeonRecord> DungeonRecords => dungeonRecords_.Values;

    private static Repositories.User Progress => QelLogic.Repository<Repositories.User>() ?? new();

    public override void OnCreate() => DungeonDifficulty.Regist(OnDungeonDifficulty);

    public override void OnInit() => Infinity_MaxZone_ = GetInfinityMaxZone();

    public override void OnCleanUp()
    {
        dungeonRecords_.Clear();
        chapterRecords_.Clear();
        IsScenario = false;
        LastSelectedNormalDungeonIndex = NextPlayNormalDungeonIndex = 0;
        bossKillHeroId_ = 0;
    }

    public override void OnDestroy() => DungeonDifficulty.UnRegist(OnDungeonDifficulty);

    public static void RequestDungeonRecords() =>
        Coroutine.Start(static task =>
            ProtocolLobby.RequestRecords<DungeonRecordsResp>(
                task,
                new DungeonRecordsReq(),
                eDataType.DungeonRecords,
                instance.SetDungeonRecords
            )
        );

    public static void RequestChapterRecords() =>
        Coroutine.Start(static task =>
            ProtocolLobby.RequestRecords<ChapterRecordsResp>(
                task,
                new ChapterRecordsReq(),
                eDataType.ChapterRecords,
                instance.SetChapterRecords
            )
        );

    public DungeonRecord? GetDungeonRecord(int dungeonIndex) => dungeonRecords_.GetValueOrDefault(dungeonIndex);

    public bool IsCleared(int dungeonIndex) => GetDungeonRecord(dungeonIndex) is { Clearance: > 0 };

    public void AddDungeonRecord(DungeonRecord? newRecord)
    {
        if (newRecord is not null) dungeonRecords_.TryAdd(newRecord.DungeonId, newRecord);
    }

    public void SetDungeonRecords(DungeonRecordsResp resp)
    {
        dungeonRecords_.Clear();
        resp.Records?.ForEach(AddDungeonRecord);
    }

    public ChapterRecord? GetChapterRecord(int chapterIndex) => chapterRecords_.GetValueOrDefault(chapterIndex);

    public void SetChapterRecords(ChapterRecordsResp resp)
    {
        chapterRecords_.Clear();
        foreach (var record in resp.Records ?? []) chapterRecords_[record.ChapterId] = record;
    }

    public void UpdateChapterRecord(int chapterIdx, int stars) => FindOrAddChapter(chapterIdx).Stars = stars;

    public void AddChapterRecord(int chapterIdx, int stars) => FindOrAddChapter(chapterIdx).Stars += stars;

    public void SetChapterCompletion(int chapterIndex, byte completion) => GetChapterRecord(chapterIndex)?.Completion = completion;

    /// <summary>Has the server count again when a chapter has fewer stars than its stages.</summary>
    public static void CheckChapterRecord(int chapterIndex)
    {
        if (
            instance.GetChapterRecord(chapterIndex) is { } record
            && record.Stars < DungeonRules.CountStars(chapterIndex, instance.GetDungeonRecord)
        )
            new ChapterRecordRefreshReq { UserId = User.MyId, ChapterId = chapterIndex }.Post();
    }

    public static int GetChapterTableIndex(int dungeonIndex) => Common.GetChapterTableIndex(dungeonIndex);

    public ChapterTable? GetChapterTable(int world, int chapter, int grade) =>
        chapter is >= ChapterNumStart and <= ChapterNumEnd
            ? ChapterTable.table_.FindData(Common.GetChapterTableIndex(world, grade, chapter))
            : null;

    private ChapterRecord FindOrAddChapter(int chapterIndex) =>
        GetChapterRecord(chapterIndex) ?? (chapterRecords_[chapterIndex] = new() { ChapterId = chapterIndex });
}
