using System.Collections;

namespace Qel.View.Action;

/// <summary>The way to everything that is fought together or alone against the game.</summary>
public class LobbyChallenge(ViewSystem viewSystem) : LobbyHub(viewSystem, eMainViewType.LobbyChallengeView, eUIType.lobby_Challenge, "EnterPVE")
{
    public override IEnumerator OnEnter(object? data)
    {
        var window = QelAsync.Pop();
        UIManager.OpenUI(eUIType.lobby_Challenge, window);
        while (!window.isDone) yield return null;
        window.PushSelf();
    }
}
