/*
 * Prepares the log-in: finds the gateway, starts the account, patches the scripts, enters the
 * account and then hands over to LoginView. CoPlay does this strictly in order, waiting for each
 * step, and broadcasts a text that says what is going on.
 */
using System.Collections;
using Qel.Logics;
using QelNotify.Login;
using Rendering;

namespace Qel.View.Action;

/// <summary>The second view of the login scene: asks where the servers are, and brings tables and texts up to date.</summary>
public class ScriptPatch : ViewAction
{
    private const int ConnectingText = 4043, LoggingInText = 4042;

    public ScriptPatch(ViewSystem viewSystem) : base(viewSystem, eMainViewType.ScriptPatchView) =>
        fadeType = ScreenFadeUpdator.FadeType.None;

    public override IEnumerator OnEnter(object? data) { yield break; }
    public override IEnumerator OnEntered(object? data) { yield break; }

    /// <summary>
    /// The guard passes what goes wrong in CoPlay to PatchErrors.Show.
    /// </summary>
    public override void OnComplete() => CoroutineSystem.Play(Steps.Guard(CoPlay(), Patch.PatchErrors.Show));

    private IEnumerator CoPlay()
    {
        // Asked before anything touches the network. ShowObstacle has already told the player and
        // ends the game, so no other view follows.
        if (StartNotices.ShowObstacle()) yield break;
        while (!QelRedirector.NetworkAvailable) yield return null;
        NotifyProcessDescription.Broad(ConnectingText);
        QelDebug.Log("<color=lime>Call GetGatewayService()</color>");
        yield return NetDevice.GetGatewayService();
        yield return Account.instance.Start();
        QelDebug.Log("Account Start Done; start Co Enter---");
        yield return Patch.PatchSystem.CoScriptPatch();
        NotifyProcessDescription.Broad(LoggingInText);
        yield return Account.instance.CoEnter();
        // Clears the description, so the log-in text doesn't stay on into the next view.
        NotifyProcessDescription.Broad("");
        ChangeView(eMainViewType.LoginView);
    }

    public override void OnLateUpdate() { }
    public override void OnExit() { }
    public override void OnDestroy() { }
}
