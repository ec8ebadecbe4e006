using System.Collections;
using Host;
using Qel;
using Qel.Scene;
using Rendering;

namespace BattleSystem;

// What a battle waits for, and what happens when that never comes.
public partial class StageBattleGame
{
    public const int NotLoadedText = 50_001_000;

    /// <summary>Real seconds, without those in which the battle stands still.</summary>
    private const float Patience = 60;

    /// <summary>The battle couldn't go on, and the player was told so.</summary>
    public bool IsAbandoned { get; private set; }

    /// <summary>For the tasks of the battle's steps. When it takes too long, the battle is abandoned and the task ends here.</summary>
    public IEnumerator WaitFor(string what, Func<bool> happened)
    {
        for (float waited = 0; !happened(); waited += BattleInfo.BattlePause || QelTime.TimeScale == 0 ? 0 : Clock.UnscaledDelta)
        {
            if (waited >= Patience)
            {
                QelDebug.LogError($"{what} didn't come within {Patience} s.");
                Abandon(NotLoadedText);
            }
            yield return null;
        }
    }

    /// <summary>Pays for the battle. When the server refuses, the battle is abandoned and the task ends here.</summary>
    public IEnumerator UseEntryTicket()
    {
        if (BattleTestScene.instance != null) yield break;
        bool paid = false;
        string? refusal = null;
        ClientCoroutine.Start(task => ProtocolLobby.RequestEntryTicketUse(task, () => paid = true, reason => refusal = reason));
        while (!paid && refusal is null) yield return null;
        if (refusal is not null) Abandon(refusal);
    }

    /// <summary>Ends all steps of the battle, also the one that calls this, says why and leads back to the lobby.</summary>
    public void Abandon(int text) => Abandon(text.zorSystemString());

    private void Abandon(string reason)
    {
        IsAbandoned = true;
        StopAllTasks();
        Machine.ImmediatelyForceAction(Actions.Game.IDs.Idle);
        StartTask(Excuse(reason));
    }

    private static IEnumerator Excuse(string reason)
    {
        while (SceneManager.instance is { transaction: true }) yield return null;
        SceneManager.HideScreenShot(ScreenFadeUpdator.FadeType.Short);
        uPopupCommon.OpenUI(PopupType.DefaultMulti, reason, static _ => uBattleEnd.OnGotoLobbyScene(false));
    }
}
