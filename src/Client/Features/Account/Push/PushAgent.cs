using Qel.Logics;

/// <summary>Plans the notices when the player turns away from the game, and takes the mark off its icon when he is back.</summary>
public class PushAgent : QelScenelet
{
    protected override void OnPaused(bool paused)
    {
        QelDebug.Log($"Called OnApplication Focus: {!paused}");
        if (PushNoti.instance is not { } notices) return;
        if (!paused) notices.ClearBadge();
        else if (AuthNetwork.LogonTime != DateTime.MinValue)
        {
            notices.SetAdventureWingFullLocalPush();
            notices.SetFreeGachaLocalPush();
        }
    }
}
