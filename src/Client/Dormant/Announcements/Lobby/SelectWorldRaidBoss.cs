/*
 * Carries a dungeon index, which stands at -1 until set.
 */
using QelMessenger;

namespace QelNotify.Lobby;

public class SelectWorldRaidBoss : Messenger<SelectWorldRaidBoss>
{
    public int selectDungeonIndex = -1;

    protected override void OnReset() => selectDungeonIndex = -1;
}
