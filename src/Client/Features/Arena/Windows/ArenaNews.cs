using Host;
using Qel.Events.Duel;

/// <summary>Hears, from the game's start on, that an opponent was found, and shows the teams before the battle.</summary>
public sealed class ArenaNews : Component
{
    protected override void OnCreated() => Listen<ArenaFoeFound>(static _ =>
        UIManager.OpenUI<uArena_lobby_Matching>(eUIType.lobby_ArenaMatching, static board =>
        {
            if (board != null) board.Init(true, static () => ProtocolLobby.EnterBattle(eMainViewType.BattleGrandArenaView, false));
        })
    );
}
