using System.Collections;
using Halvex;
using Qel.Flags.Logic;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;

public static partial class ProtocolLobby
{
    /// <summary>All records of a kind. Those that don't come are asked for again the next time they are needed.</summary>
    internal static IEnumerator RequestRecords<T>(Coroutine task, Request request, eDataType kind, Action<T> take)
        where T : Response, new() =>
        Ask<T>(
            task,
            request,
            answer =>
            {
                take(answer);
                ReceiveLogicData.SetReceived(kind);
            },
            block: Block.None,
            quietly: true
        );

    public static IEnumerator ChapterCompletionRewardReq(Coroutine task, int chapterIdx, byte completionIdx, Action? respCallBack) =>
        Ask<ChapterCompletionRewardResp>(
            task,
            new ChapterCompletionRewardReq { ChapterId = chapterIdx, Completion = completionIdx },
            answer =>
            {
                ItemHelper.ProcessRewards(answer.Rewards, true);
                ShowRewards(Texts.RewardReceived, answer.Rewards);
                Dungeon.instance.SetChapterCompletion(chapterIdx, completionIdx);
            },
            // An earlier answer was lost; the next reward mustn't wait for it.
            refused: answer =>
            {
                if (answer.ResultCode == ResultCode.ProcessedAlready) Dungeon.instance.SetChapterCompletion(chapterIdx, completionIdx);
            },
            after: respCallBack,
            timeOutLog: TimeOutLogWithColon
        );

    public static IEnumerator OnWeeklyDungeon(Coroutine task, Action? callBack) =>
        Ask<WeeklyDungeonResp>(task, new WeeklyDungeonReq(), answer =>
        {
            Dungeon.instance.SetWeeklyDungeonInfo(answer.Chapters, answer.NextTime, answer.NextChapters);
            callBack?.Invoke();
        }, block: Block.Quiet);

    public static IEnumerator OnHeroDungeon(Coroutine task, Action<bool>? callBack) =>
        Ask<HeroDungeonResp>(task, new HeroDungeonReq(), answer =>
        {
            Dungeon.instance.SetHeroDungeonIndex(answer.Index, answer.EndTime, answer.NextIndex, answer.NextTime);
            SwitchOnNavigationPoint.TempInstance.pointType = eNavigationPoint.HeroDungeon;
            SwitchOnNavigationPoint.TempInstance.isPointOn = true;
            SwitchOnNavigationPoint.TempInstance.BroadCast();
            callBack?.Invoke(true);
        }, refused: _ => callBack?.Invoke(false), missing: () => callBack?.Invoke(false), block: Block.Quiet,
            quietly: callBack is null);

    /// <summary>Shows what has been received, under one of the game's titles.</summary>
    private static void ShowRewards(int title, Rewards? rewards) => UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
    {
        if (popup == null) return;
        popup.SetTitle(title);
        popup.SetRewards(rewards, null, false);
    });
}
