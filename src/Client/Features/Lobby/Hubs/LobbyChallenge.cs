namespace Qel.View.Action;

/// <summary>The way to everything that is fought together or alone against the game.</summary>
public class LobbyChallenge(ViewSystem viewSystem)
    : LobbyHub(viewSystem, eMainViewType.LobbyChallengeView, eUIType.lobby_Challenge, "EnterPVE");
