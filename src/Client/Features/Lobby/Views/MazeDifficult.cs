/*
 * Offers the choice of the maze's difficulty over a background with a push-down fade, and reports
 * its placement before the base's entering steps.
 */
using System.Collections;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

/// <summary>How hard the next run through the maze shall be.</summary>
public class MazeDifficult : LobbyView
{
    public MazeDifficult(ViewSystem viewSystem) : base(viewSystem, eMainViewType.MazeDifficulView, eUIType.lobby_MazeDifficulty)
    {
        renderType = ZoneType.CombatLobby;
        fadeType = ScreenFadeUpdator.FadeType.PushDown;
        HasBackground = true;
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterPVE");
        return base.OnEntered(data);
    }

    /// <summary>
    /// Replaces the base's exit instead of adding to it, since base.OnExit is not called.
    /// </summary>
    public override void OnExit() => UIManager.CloseMainUIAll(false);
}
