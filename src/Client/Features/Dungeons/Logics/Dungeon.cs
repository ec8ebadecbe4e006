using Host;
using Qel.Flags.Logic;
using Qel.Shared;

namespace Qel.Logics;

[Pending("dungeons and chapters")]
public class Dungeon : BaseLogic<Dungeon>
{
    /// <summary>The kind of the battle that is entered or played.</summary>
    public DungeonType battleDungeonType_;
    public long bossKillHeroId_ = -1;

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
}
