using Host;
using Qel.Flags.Logic;
using Qel.Shared;

namespace Qel.Logics;

[Pending("dungeons and chapters")]
public class Dungeon : BaseLogic<Dungeon>
{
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
