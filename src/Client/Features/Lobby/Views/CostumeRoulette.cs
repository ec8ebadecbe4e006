/*
 * Shows the costume roulette over a background; OnEntered is overridden to do nothing, so the base
 * class's step after entering is skipped.
 */
using System.Collections;
using Rendering;

namespace Qel.View.Action;

public class CostumeRoulette : LobbyView
{
    public CostumeRoulette(ViewSystem viewSystem) : base(viewSystem, eMainViewType.CostumeRouletteView, eUIType.lobby_Costume_Roulette)
    {
        renderType = ZoneType.Lobby;
        HasBackground = true;
    }

    public override IEnumerator OnEntered(object? data) { yield break; }
}
