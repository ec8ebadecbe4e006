using Host;
using Qel.Events.Raid;
using Qel.Shared;

/// <summary>Hears, from the game's start on, how it stands with the room of a shared battle.</summary>
public sealed class RaidNews : Component
{
    private const int LostText = 60040003, LeaveText = 60040004, WaitText = 60040005;

    protected override void OnCreated()
    {
        Listen<ReadinessRefused>(static news =>
            UIManager.CloseUI(news.content == DungeonType.Raid ? eUIType.lobby_RaidList : eUIType.lobby_Raid)
        );
        Listen<RoomSilence>(OnSilence);
    }

    /// <summary>While the link is made anew, the player may leave at once; when it is back, the question closes by itself.</summary>
    private static void OnSilence(RoomSilence news)
    {
        UIBlocking.HasWayOut = news.isSilent;
        if (!news.isSilent)
        {
            uPopupCommon.ClosePopupUI();
            return;
        }
        // The loading screen would hide the question.
        QelNotify.SceneLoading.OnCleanUp();
        var answered = news.answered;
        uPopupCommon.OpenUI(PopupType.Confirm, LostText, leaves =>
        {
            UIBlocking.HasWayOut = false;
            answered?.Invoke(leaves);
        }, confirm: LeaveText, cancle: WaitText);
    }
}
