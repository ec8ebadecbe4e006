/*
 * Subscribes to three kinds of news when it is created and turns each into a window or a call to
 * the pub. Windows arrive through a callback and may be null; the maze and errand handlers then
 * still call the sender's own callback, so that its flow goes on.
 */
using Host;
using Qel.Events.Dungeon;
using Qel.Helpers;

/// <summary>Hears, from the game's start on, what the labyrinth and errands have brought, and shows it.</summary>
public sealed class DungeonNews : Component
{
    protected override void OnCreated()
    {
        Listen<MazeRewardsCame>(OnMazeRewards);
        Listen<ErrandDone>(OnErrandDone);
        Listen<ErrandFound>(static news =>
        {
            if (ContentHelper.CurrentView != eMainViewType.PubView) ContentHelper.OnPub(news.slot);
        });
    }

    private static void OnMazeRewards(MazeRewardsCame news)
    {
        var (rewards, closed) = (news.rewards, news.closed);
        UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
        {
            if (popup == null)
            {
                // Without a popup nobody else would call closed, and whoever waits for it would
                // wait on.
                closed?.Invoke();
                return;
            }
            popup.SetTitle(Texts.YouReceived);
            popup.SetRewards(rewards, closed, false);
        });
    }

    private static void OnErrandDone(ErrandDone news)
    {
        var (mission, rewards, shown) = (news.mission!, news.rewards, news.shown!);
        UIBlocking.On(true);
        UIManager.OpenUI<uQuest_Result>(eUIType.lobby_QuestResult, window =>
        {
            // Comes first, so that the block set before opening is lifted even when no window
            // came.
            UIBlocking.Off();
            if (window != null) window.Init(mission, rewards);
            shown();
        });
    }
}
