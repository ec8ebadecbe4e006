/*
 * Messages for occupation: decals, chapters, positions, health and the mode itself.
 */
using System.Numerics;
using QelMessenger;

namespace QelNotify;

public class OccupyChangeDecal : Messenger<OccupyChangeDecal>
{
    public int userID;
}

public class OccupyChapterEnter : Messenger<OccupyChapterEnter>
{
    public DungeonTable? dungeonTable;
}

public class OccupyChapterPosition : Messenger<OccupyChapterPosition>
{
    /// <summary>
    /// 10 is only the starting capacity; the list grows beyond it when more are added.
    /// </summary>
    public List<Vector3> positions = new(10);
}

public class OccupyHPRefresh : Messenger<OccupyHPRefresh>;

public class OccupyMode : Messenger<OccupyMode>
{
    public bool isOn;
    public bool isImmediate;
}
