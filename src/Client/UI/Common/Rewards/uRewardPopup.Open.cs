using Qel.Shared;

public partial class uRewardPopup
{
    /// <summary>Shows what the player has got. Calls back when he has closed it, or at once if it can't be opened.</summary>
    public static void Open(int title, Rewards? rewards, Action? closed = null, bool isAllowEmpty = false) =>
        UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
        {
            if (popup == null)
            {
                closed?.Invoke();
                return;
            }
            popup.SetTitle(title);
            popup.SetRewards(rewards, closed, isAllowEmpty);
            if (isAllowEmpty) popup.SetMaxDesc(false);
        });
}
