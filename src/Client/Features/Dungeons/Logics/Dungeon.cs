using Host;
using Qel.Flags.Logic;
using Qel.Shared;

namespace Qel.Logics;

[Pending("dungeons and chapters")]
public class Dungeon : BaseLogic<Dungeon>
{
    /// <summary>A stage with the chapter and difficulty that it belongs to.</summary>
    public class SelectDungeonData(int dungeonIndex)
    {
        public int DungeonIndex { get; set; } = dungeonIndex;
        public int ChapterIndex { get; set; } = Common.GetChapterTableIndex(dungeonIndex);
        public int Difficulty { get; set; } = Common.GetDungeonGrade(dungeonIndex);
    }

    public DungeonType battleDungeonType_;
    public int battleDungeonIndex_;
    public long bossKillHeroId_ = -1;
    public int heroDungeonIndex_;
    public DateTime curHeroDungeonEndTime_;
    public int nextHeroDungeonIndex_;
    public DateTime nextHeroDungeonStartTime_;

    /// <summary>The kind of the battle that is entered or played.</summary>
    public DungeonType BattleDungeonType => battleDungeonType_;
    public int BattleDungeonIndex => battleDungeonIndex_;
    public int HeroDungeonIndex => heroDungeonIndex_;
    public int LastSelectedNormalDungeonIndex { get; set; }
    public int RevivalCount { get; set; }

    public void InitDungeonType()
    {
        battleDungeonType_ = DungeonType.Normal;
        battleDungeonIndex_ = 0;
    }

    public void SetHeroDungeonIndex(int heroDungeonIndex, DateTime curEndTime, int nextHeroDungeonIndex, DateTime nextStartTime)
    {
        heroDungeonIndex_ = heroDungeonIndex;
        curHeroDungeonEndTime_ = curEndTime;
        nextHeroDungeonIndex_ = nextHeroDungeonIndex;
        nextHeroDungeonStartTime_ = nextStartTime;
    }

    [Pending("dungeons and chapters")]
    public static void RequestDungeonRecords()
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.DungeonRecords);
    }

    [Pending("dungeons and chapters")]
    public static void RequestChapterRecords()
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.ChapterRecords);
    }

    [Pending("dungeons and chapters")]
    public DungeonRecord? GetDungeonRecord(int dungeonIndex)
    {
        Pending.Note();
        return null;
    }

    [Pending("dungeons and chapters")]
    public void SetDungeonReady(DungeonTable dungeonTable, bool isScenario) => Pending.Note();

    [Pending("dungeons and chapters")]
    public void SetDungeonReady(int dungeonIndex, bool isScenario) => Pending.Note();

    [Pending("dungeons and chapters")]
    public void ReadyHeroDungeon() => Pending.Note();

    [Pending("dungeons and chapters")]
    public static int GetNextInfinity()
    {
        Pending.Note();
        return -1;
    }

    [Pending("dungeons and chapters")]
    public static DungeonTable GetNextDungeon(DungeonTable dungeonTable)
    {
        Pending.Note();
        return dungeonTable;
    }

    [Pending("dungeons and chapters")]
    public static bool CheckDungeonEntrance(int dungeonIndex, bool showNotify)
    {
        Pending.Note();
        return default;
    }

    [Pending("dungeons and chapters")]
    public static int GetLastDungeonIndex(int world)
    {
        Pending.Note();
        return default;
    }

    [Pending("dungeons and chapters")]
    public void SetEnterPossibleBreakInTime() => Pending.Note();

    [Pending("dungeons and chapters")]
    public int GetDungeonPartyIndex()
    {
        Pending.Note();
        return default;
    }

    [Pending("dungeons and chapters")]
    public int GetRevivalCost(DungeonType dungeonType)
    {
        Pending.Note();
        return -1;
    }

    [Pending("dungeons and chapters")]
    public void SetChapterCompletion(int chapterIndex, byte completion) => Pending.Note();

    [Pending("dungeons and chapters")]
    public void ClearDungeon(int dungeonIndex, int star) => Pending.Note();

    [Pending("dungeons and chapters")]
    public void SetWeeklyDungeonInfo(List<int>? openList, DateTime changeTime) => Pending.Note();
}
