/*
 * Turns the events told by the world raid's logic into windows, so that the logic needn't know
 * these windows. The listeners are set when the component is created; ShowSeasonClosed is also
 * called directly by the ranking window.
 */
using Host;
using Qel.Events.WorldRaid;
using Qel.Logics;

/// <summary>Hears, from the game's start on, how the world raid goes, and opens its windows.</summary>
public sealed class WorldRaidNews : Component
{
    private const int ClosedText = 11263;

    protected override void OnCreated()
    {
        Listen<SeasonClosed>(static _ => ShowSeasonClosed());
        Listen<SeasonRewardCame>(static news =>
        {
            if (news.reward is not { } reward) return;
            UIManager.OpenUI<uPVPRewardPopup>(eUIType.lobby_PVPRewardPopup, popup =>
            {
                if (popup != null) popup.Init_WorldRaid(reward.Rank, reward.Score, reward.TotalContribCount);
            });
        });
        Listen<BossFought>(static news =>
        {
            var (players, rewards) = (news.players, news.rewards);
            UIManager.OpenUI<uBattleResult_WorldRaid>(eUIType.battle_Result_WorldRaid, window =>
            {
                if (window != null) window.Init(players, rewards);
                // Runs even if no window came, so the rewards don't stay behind in the shared
                // Battle instance.
                Battle.instance.ClearRewards();
            });
        });
    }

    /// <summary>
    /// The popup's result isn't looked at: whatever it is, the callback leads to the challenge
    /// view.
    /// </summary>
    public static void ShowSeasonClosed() => uPopupCommon.OpenUI(
        PopupType.Default,
        ClosedText,
        static _ => Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView)
    );
}
