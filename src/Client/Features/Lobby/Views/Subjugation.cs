/*
 * Shares the raid's window: OnEnter passes DungeonType.Subjugation where the raid passes
 * DungeonType.Raid, and reports the placement after the wait for the window.
 */
using System.Collections;
using Qel.Logics;
using Qel.Shared;
using Rendering;

namespace Qel.View.Action;

public class Subjugation : LobbyView
{
    public Subjugation(ViewSystem viewSystem) : base(viewSystem, eMainViewType.SubjugationView, eUIType.lobby_Raid)
    {
        renderType = ZoneType.Lobby;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEnter(object? data)
    {
        yield return OpenAndWait(DungeonType.Subjugation);
        Promotion.PlacementShow("EnterSubjugation");
    }
}
