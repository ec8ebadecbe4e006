using System.Collections;

namespace Qel.View.Action;

/// <summary>The way to everything where players meet.</summary>
public class LobbyCompetition(ViewSystem viewSystem)
    : LobbyHub(viewSystem, eMainViewType.LobbyCompetitionView, eUIType.lobby_Competition, "EnterPVP")
{
    public override IEnumerator OnEnter(object? data)
    {
        Open();
        yield break;
    }
}
