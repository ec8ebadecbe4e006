/*
 * Handles donations, their daily reset, mission rewards, guild skills, attendance and the log.
 * Donating is the odd one out: it sends up to two requests in a row with Send and Receive, gathers
 * their results in local variables, and reports and frees the guard once at the end. The others go
 * through AskGuild and book their results when the server grants them.
 */
using System.Collections;
using Halvex;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using GuildLogic = Qel.Logics.Guild;
using User = Qel.Logics.User;

/// <summary>What members do for their guild and get from it.</summary>
public static partial class ProtocolLobby
{
    /// <summary>
    /// Id of the item that is donated; the same id goes into the request and is used to take the
    /// items from the player's stock.
    /// </summary>
    private const int DonationItem = 9976;

    /// <summary>Gives gold and then items. The coins for both are counted and shown together.</summary>
    public static IEnumerator RequestGuildDonation(Coroutine task, int goldAmount, int itemAmount, Action? callBack)
    {
        int coins = 0;
        // given means that at least one gift was accepted. goesOn turns false when an answer is
        // missing or the player has no guild any more, which ends the whole donation.
        bool given = false, goesOn = true;
        // Holds an ordinary refusal until the end; if both gifts are refused, the one for the
        // items replaces the one for the gold.
        Response? refusal = null;
        if (goldAmount > 0)
        {
            yield return Send<GuildDonateGoldResp>(task, new GuildDonateGoldReq { Amount = goldAmount });
            var answer = Receive<GuildDonateGoldResp>(task);
            if (Took(answer))
            {
                // Booked from the answer's Amount, not from the amount asked for, so the server's
                // figure counts.
                User.instance.ChangeResource(eResrouceType.GuildDonateGold, answer!.Amount, true);
                coins += GuildRules.CoinsForGold(answer.Amount);
                ItemHelper.ProcessPayment(ItemCode.Gold, answer.Amount);
            }
        }
        // Refused gold does not stop the items, because an ordinary refusal leaves goesOn true.
        if (goesOn && itemAmount > 0)
        {
            yield return Send<GuildDonateItemResp>(task, new GuildDonateItemReq { UseItem = DonationItem, Amount = itemAmount });
            var answer = Receive<GuildDonateItemResp>(task);
            if (Took(answer))
            {
                User.instance.ChangeResource(eResrouceType.GuildDonateItem, answer!.Amount, true);
                coins += GuildRules.CoinsForItems(answer.Amount);
                // The minus turns the reward into a deduction of the items given.
                ItemHelper.ProcessReward(DonationItem, -answer.Amount);
            }
        }
        // Read before the success note, so the number handed to Explain does not include it.
        int told = ShownMessages.Count;
        // What the gold has earned is the player's, whatever became of the items.
        if (given) User.instance.ChangeResource(eResrouceType.GuildCoin, coins, true);
        // If gold earned 30 coins and the items were refused, the note says 30 and Explain
        // follows. If the items got no answer, the 30 are still credited, but there is neither
        // note nor callback.
        if (given && goesOn)
        {
            Dialog.Note(string.Format(4276.zorSystemString(), coins));
            callBack?.Invoke();
            // Again once the guild's mission has counted it.
            GuildLogic.instance.RequestMyGuildInfo(_ => callBack?.Invoke());
        }
        if (refusal is not null) Explain(refusal, told);
        FreeGuild();

        bool Took(Response? answer)
        {
            // The assignment is also the return value: it marks the gift as given and returns
            // true.
            if (answer is { Result: true }) return given = true;
            // LeavesGuild has already shown its note and changed the view, so that refusal is not
            // kept for Explain.
            if (answer is null || LeavesGuild(answer)) goesOn = false;
            else refusal = answer;
            return false;
        }
    }

    /// <summary>Buys a new allowance for the day.</summary>
    public static IEnumerator RequestGuildDonationInit(Coroutine task, Action? callBack) =>
        AskGuild<GuildDonateResetResp>(task, new GuildDonateResetReq(), _ =>
        {
            var user = User.instance;
            // Adding the negated current value brings it to 0: 300 and -300. The item allowance
            // works the same way, and the price in Dia is then taken.
            user.ChangeResource(eResrouceType.GuildDonateGold, -user.GuildDonateGold, true);
            user.ChangeResource(eResrouceType.GuildDonateItem, -user.GuildDonateItem, true);
            user.ChangeResource(eResrouceType.Dia, -GuildConst.GuildDonateInitialize, true);
            Dialog.Note(4278);
            callBack?.Invoke();
        });

    /// <summary>
    /// The milestone is cast to an sbyte, so it has to lie within -128 to 127.
    /// </summary>
    public static IEnumerator RequestGuildMissionReward(Coroutine task, int milestone, Action? callBack) =>
        AskGuild<GuildMissionRewardResp>(task, new GuildMissionRewardReq { Milestone = (sbyte)milestone }, answer =>
            UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
            {
                if (popup != null)
                {
                    popup.SetTitle(4145);
                    popup.SetRewards(answer.Rewards, null, false);
                }
                // Outside the null check, so the rewards are booked even when the popup could not
                // be opened.
                ItemHelper.ProcessRewards(answer.Rewards, true);
                callBack?.Invoke();
            }));

    public static IEnumerator RequestGuildSkillLevelUp(Coroutine task, int skillIndex, int nextLevel, Action? callBack) =>
        AskGuild<GuildSkillLevelUpResp>(task, new GuildSkillLevelUpReq { SkillId = skillIndex, SkillLevel = nextLevel }, answer =>
        {
            GuildLogic.instance.RespGuildSkillLevelUp(answer);
            callBack?.Invoke();
        });

    /// <summary>
    /// The callback has to cope with null, as the rewards are passed on as they came and are not
    /// booked here.
    /// </summary>
    public static IEnumerator RequestGuildAttendanceCheck(Coroutine task, Action<Rewards?>? callback) =>
        AskGuild<GuildAttendanceCheckResp>(task, new GuildAttendanceCheckReq(), answer => callback?.Invoke(answer.Rewards));

    public static IEnumerator RequestGuildLog(Coroutine task, Action<List<GuildLog>?>? callback) =>
        AskGuild<GuildLogResp>(task, new GuildLogReq(), answer => callback?.Invoke(answer.GuildLogList));
}
