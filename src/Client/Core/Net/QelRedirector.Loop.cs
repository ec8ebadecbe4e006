/*
 * Brings the parts in redirects back after a lost connection. CoLoop runs until the game quits:
 * while the network is gone it waits in WaitForNetwork, then reconnects the parts one after
 * another. WaitForNetwork and OnAnswer, the popup's callback, work together through waitAccum.
 */
using System.Collections;
using Host;
using Qel;

public static partial class QelRedirector
{
    private const int WaitsBeforeQuestion = 3;

    /// <summary>
    /// Also the gate for the popup: below 1, WaitForNetwork stands still until OnAnswer raises it.
    /// </summary>
    private static int waitAccum; // waits until the player is asked

    public static IEnumerator CoLoop()
    {
        while (true)
        {
            // Gives up the frame on each pass; without it the loop would never return while there
            // is nothing to reconnect.
            yield return null;
            if (World.Quitting) yield break;
            if (!NetworkAvailable) yield return WaitForNetwork();
            foreach (var part in redirects)
            {
                // A part whose attempt ends without a connection isn't dropped: it still has
                // Redirected false, so the next pass tries it again.
                if (!part.RedirectPlay || part.Redirected) continue;
                // A runner of its own: when one part breaks, the others still come back.
                var connecting = CoroutineSystem.Play(part.OnRedirectConnect());
                while (connecting.isPlaying) yield return null;
            }
        }
    }

    private static IEnumerator WaitForNetwork()
    {
        Say("red", "Process start");
        UIBlocking.On(false);

        Say("orange", "Disconnect all");
        foreach (var part in redirects)
            if (part is { RedirectPlay: true, Redirected: true }) part.OnRedirectDisconnect();

        Say("orange", "Wait network reconnect");
        waitAccum = WaitsBeforeQuestion;
        while (!NetworkAvailable)
        {
            Dialog.Note(2029.zorLoginString());
            yield return new WaitSeconds(5);
            // Counts 3 to 2 to 1 to 0 with five seconds before each step, so the question comes
            // after about 15 seconds. Once it is open, the loop waits for the answer even if the
            // network returns.
            if (--waitAccum > 0) continue;
            uPopupCommon.OpenUI(
                PopupType.ConfirmMulti,
                2036.zorLoginString(),
                confirm: 2049.zorLoginString(),
                cancle: 2050.zorLoginString(),
                callback: OnAnswer
            );
            while (waitAccum < 1) yield return null;
        }

        Say("orange", "Check all redirect play");
        // Holds the UI blocked until the parts disconnected above report it, because CoLoop passes
        // over a part that still counts as connected.
        foreach (var part in redirects)
        {
            Say("orange", $"Check all redirect play (Redirect: {part.GetType().Name})");
            while (part is { RedirectPlay: true, Redirected: true }) yield return null;
        }
        Say("red", "Process end");
        UIBlocking.Off();
    }

    private static void OnAnswer(bool retry)
    {
        if (!retry)
        {
            Utill.Exit();
            // Leaves waitAccum at 0, so the waiting loop doesn't go on while the game closes.
            return;
        }
        waitAccum = WaitsBeforeQuestion;
        // A live battle has gone on without the player.
        if (!InLiveBattle) return;
        // Closes the gate again within the same call, so WaitForNetwork stays put during the
        // restart instead of starting another round.
        waitAccum = 0;
        Utill.Restart();
    }

    private static bool InLiveBattle
    {
        get
        {
            var scenes = Qel.Scene.SceneManager.instance;
            return scenes != null && scenes.current == eScene.battle
                && scenes.currentScene!.currentView is eMainViewType.BattleRaidView or eMainViewType.BattleDeathMatchView;
        }
    }

    private static void Say(string color, string step) =>
        QelDebug.Log($"<color=lightblue>QelRedirector</color> <color={color}>NetworkAvailable False</color> - {step}");
}
