/*
 * Opens the mastery window while the view is entered. Before the view is left, SaveParties lets a
 * shown window save; with none shown, done is called at once, so it is reached on both paths.
 */
using System.Collections;
using Rendering;

namespace Qel.View.Action;

public class Mastery : LobbyView
{
    public Mastery(ViewSystem viewSystem)
        : base(viewSystem, eMainViewType.MasteryView, eUIType.lobby_Mastery) => renderType = ZoneType.CombatLobby;

    public override IEnumerator OnEnter(object? data) => OpenAndWait(data);
    public override IEnumerator OnEntered(object? data) { yield break; }

    public override IEnumerator OnExitReady() => SaveParties(done =>
    {
        if (UIManager.GetUI<uMastery>(Window) is { IsShow: true } window) window.Save(done);
        else done();
    });
}
