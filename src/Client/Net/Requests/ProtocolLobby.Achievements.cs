/*
 * Loads the player's achievement progress and completion marks into the Achievement singleton and
 * claims the rewards. AchievementRecordReq sends two requests in turn, progress first and marks
 * second, and hands each answer to its Take overload, which clears the old entries, fills in the
 * new ones and raises one of the two static flags. Claiming a single reward corrects the local
 * progress and mark by itself, while claiming several only pays out the rewards.
 */
using System.Collections;
using Halvex;
using Qel.Flags;
using Qel.Helpers;
using Qel.Shared;
using Achievement = Qel.Logics.Achievement;

public static partial class ProtocolLobby
{
    private const sbyte Claimed = 2, Repeated = 3; // AccumType

    /// <summary>Both lists of the last <see cref="AchievementRecordReq"/> have come.</summary>
    public static bool isAchievementListCallback_, isAchievementCompleteListCallback_;

    /// <summary>How far the player is, and then what is done and taken. Calls back only when the second has come.</summary>
    public static IEnumerator AchievementRecordReq(Coroutine task, Action? callback)
    {
        // Both flags drop before the first request, so lists of an earlier load can't pass for new
        // ones. A flag stays false when its answer is refused or missing.
        isAchievementListCallback_ = isAchievementCompleteListCallback_ = false;
        bool quietly = callback is null;
        var block = quietly ? Block.None : Block.Quiet;
        yield return Send<AchievementRecordResp>(task, new AchievementRecordReq(), block);
        if (Receive<AchievementRecordResp>(task, block, quietly: quietly) is not { } progress) yield break;
        // Refused progress doesn't end the load: the marks are still asked for, so the callback
        // can run while isAchievementListCallback_ is false. Only a missing answer stops here.
        if (progress.Result) Take(progress);
        else Explain(progress, ShownMessages.Count, quietly);

        yield return Send<AchievementInventoryResp>(task, new AchievementInventoryReq(), block);
        if (Receive<AchievementInventoryResp>(task, block, quietly: quietly) is not { } marks) yield break;
        if (!marks.Result)
        {
            Explain(marks, ShownMessages.Count, quietly);
            yield break;
        }
        Take(marks);
        callback?.Invoke();
        LoginProcessing.On(LoginProcessing.eProcess.achievement_record);
    }

    public static IEnumerator AchievementRewardReq(Coroutine task, int index, Action<AchievementRewardResp>? callback) =>
        Ask<AchievementRewardResp>(task, new AchievementRewardReq { AchievementId = index }, answer =>
        {
            ItemHelper.ProcessRewards(answer.Rewards, true);
            var row = AchievementTable.GetData(index);
            // Progress goes down by what the reward used up, so a DataValue2 of 10 is passed as
            // -10. This comes before UpdateState, which then sees the reduced progress.
            if (row.AccumType != Claimed)
                Achievement.instance.IncreaseAchievement(row.eAchievementContents, row.DataValue1, -row.DataValue2);
            // Type 3 is marked with false, just as when the marks are loaded, because such an
            // achievement can be earned again.
            Achievement.instance.SetAchievementComplete(index, row.AccumType != Repeated);
            Achievement.instance.UpdateState(index);
            callback?.Invoke(answer);
        });

    /// <summary>Leaves the marks alone: whoever takes everything asks for them anew.</summary>
    public static IEnumerator AchievementAllRewardReq(Coroutine task, List<int> indexList, Action<AchievementAllRewardResp>? callback) =>
        Ask<AchievementAllRewardResp>(task, new AchievementAllRewardReq { TargetList = indexList }, answer =>
        {
            ItemHelper.ProcessRewards(answer.Rewards, true);
            callback?.Invoke(answer);
        });

    private static void Take(AchievementRecordResp answer)
    {
        // Clearing first keeps progress that the server no longer lists from surviving; a null
        // list therefore leaves none.
        Achievement.instance.ClearAchievement();
        foreach (var record in answer.List ?? [])
            Achievement.instance.SetAchievement((AchievementContents)record.AchievementGroup, record.DataValue, record.Value);
        isAchievementListCallback_ = true;
    }

    private static void Take(AchievementInventoryResp answer)
    {
        Achievement.instance.ClearAchievementComplete();
        var marks = answer.List ?? [];
        marks.Sort(Achievement.SortAchievementCompleteListByIndex);
        foreach (var mark in marks)
        {
            // IsGet 1 with type 2 gives true, IsGet 1 with type 3 gives false, and IsGet 0 gives
            // false without a look into the table.
            bool taken = mark.IsGet == 1 && AchievementTable.GetData(mark.AchievementId).AccumType != Repeated;
            Achievement.instance.SetAchievementComplete(mark.AchievementId, taken);
        }
        // States are worked out once, after the last mark is set, and the flag rises only after
        // that.
        Achievement.instance.UpdateStateAll();
        isAchievementCompleteListCallback_ = true;
    }
}
