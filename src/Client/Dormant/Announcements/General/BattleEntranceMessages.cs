/*
 * Messages around entering a battle: starting it, editing the team, entering a dungeon and showing
 * the chapter map. Where a callback is carried, the receiver gets it along with the message.
 */
using QelMessenger;

namespace QelNotify;

public class BattleEntranceGameStart : Messenger<BattleEntranceGameStart>
{
    public Action? callback;
}

public class BattleEntranceTeamEdit : Messenger<BattleEntranceTeamEdit>
{
    public BattleEntryEnum.SlotType slotType;
    public BattleEntryEnum.TeamEditType editType;
    public long targetId_;
    public long destObjId_;
    public int unitId_;
}

public class BattleEntranceTeamEditMode : Messenger<BattleEntranceTeamEditMode>
{
    public bool isEdit;
    public bool isSave = true;

    /// <summary>
    /// Saving is the default, so a sender must ask explicitly to leave without it.
    /// </summary>
    protected override void OnReset() => isSave = true;
}

public class EnterDungeon : Messenger<EnterDungeon>
{
    public DungeonTable? dungeonTable;
    public Action? callback;

    /// <summary>
    /// Drops both references, so the message doesn't keep the table or the callback's target alive.
    /// </summary>
    protected override void OnReset()
    {
        dungeonTable = null;
        callback = null;
    }
}

public class ShowChapterMapUI : Messenger<ShowChapterMapUI>
{
    public bool isShow;
    public int chapterindex;
}
