/*
 * Shows the Break In Time menu as a lobby view, after loading the dungeon records, and on leaving
 * switches off the notice of a completed episode if it is still on.
 */
using System.Collections;
using Qel.Flags;
using Qel.Flags.Logic;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

public class BreakInTime : LobbyView
{
    public BreakInTime(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BreakInTimeView, eUIType.lobby_BreakInTime_Menu)
    {
        renderType = ZoneType.CombatLobby;
        HasBackground = true;
    }

    public override IEnumerator OnEnter(object? data)
    {
        yield return QelLogic.CoRequestLogicDatas(eDataType.DungeonRecords);
        // Placed between the request and Open, so that entry is settled before the menu appears.
        Dungeon.instance.SetEnterPossibleBreakInTime();
        Open();
    }

    public override void OnExit()
    {
        if (BreakInTimeEpisodeComplete.Instance.IsOn()) BreakInTimeEpisodeComplete.Instance.Off();
        base.OnExit();
    }
}
