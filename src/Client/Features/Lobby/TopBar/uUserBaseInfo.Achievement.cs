/*
 * Finds the account-level achievement to offer beside the player and claims its reward.
 * ShowAchievement leaves the row and its completion in two fields of the bar; ReceiveReward works
 * from them when the gift is pressed, and has them looked up again once the server has answered.
 */
using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;

// The next account level that brings a reward.
public partial class uUserBaseInfo
{
    private void ShowAchievement()
    {
        achievementTable_ = null;
        levelUpDot_.SetActive(false);
        foreach (var state in Achievement.instance.GetAchievementList(AchievementType.UserLevel).Values)
        {
            // Other kinds of achievement are passed over, and the first level row found ends the
            // search. If there is none, the row stays null and ReceiveReward does nothing.
            if (state.table is not { eAchievementContents: AchievementContents.A_AccountLvUp_Reach } row) continue;
            (achievementTable_, isAchievementComplete) = (row, state.complete);
            levelUpAchievementText.text = row.DataValue2.ToString();
            levelUpDot_.SetActive(isAchievementComplete);
            return;
        }
    }

    public void ReceiveReward()
    {
        const int Reach = 3221, Title = 4064;
        if (achievementTable_ is not { } row) return;
        if (!isAchievementComplete) Dialog.Note(string.Format(Reach.zorSystemString(), row.DataValue2));
        else if (Qel.Logics.User.instance.CheckResourceMax(row.RewardIndex, row.RewardNum))
            Dialog.Note(
                string.Format(Texts.CannotCarryMore.zorSystemString(), ItemTable.GetData(row.RewardIndex).ItemName.zorLevelString())
            );
        else
            ClientCoroutine.Start(ProtocolLobby.AchievementRewardReq, row.Index, (AchievementRewardResp _) =>
            {
                uPopupCommon.OpenUI<uAchievementContents>(PopupType.ContentsTitle, Title, contents => contents.Init(row.Index));
                // Row, number and dot still describe the reward just taken until this runs.
                ShowAchievement();
            });
    }
}
