/*
 * Sets up progress with a clear recorded for the Dungeon05 of episode 101, then redraws the menu
 * from it.
 */
using Qel.Logics;

public partial class uBreakInTime_Menu : ISample
{
    void ISample.Fill()
    {
        Dungeon.instance.SetClearBreakInTime(201, 1010203, false);
        Dungeon.instance.AddDungeonRecord(new() { DungeonId = BreakInTimeTable.GetData(101).Dungeon05, Clearance = 1 });
        SetScroll(isRefresh: true);
    }
}
