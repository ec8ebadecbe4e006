using System.Collections;
using Halvex;
using Qel.Flags.Logic;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using Achievement = Qel.Logics.Achievement;
using Item = Qel.Logics.Item;
using User = Qel.Logics.User;

/// <summary>Summons, and what their mileage brings.</summary>
public static partial class ProtocolLobby
{
    private const int LastMileageStep = 10;

    public static IEnumerator OnDrawingReady(Coroutine task, Action? callback) =>
        Ask<TreasureListResp>(task, new TreasureListReq(), static answer =>
        {
            ReceiveLogicData.SetReceived(eDataType.TreasureList);
            DrawingManager.instance!.AddTresureList(answer.List);
        }, static _ => ReceiveLogicData.SetReceived(eDataType.TreasureList), callback, missing: callback, block: Block.Quiet,
            quietly: callback is null);

    public static IEnumerator OnDrawing(Coroutine task, int treasureID, bool isFree, Action? callback)
    {
        yield return Send<TreasurePurchaseResp>(task, new TreasurePurchaseReq { TreasureId = treasureID, Free = isFree }, Block.Quiet);
        if (Receive<TreasurePurchaseResp>(task, Block.Quiet) is not { } answer) yield break;
        var row = TreasureTable.GetData(treasureID);
        if (answer.Result)
        {
            DrawingManager.instance!.CheckedTresureBuyCount(treasureID, answer.Free);
            Drawing_TreasureResp.OnReceive(treasureID, answer);
            CountDraw(row, answer.Free);
            if (answer.Free) OnFreeDraw(row);
        }
        else if (answer.ResultCode == ResultCode.ProcessedAlready && row.eTreasureType == TreasureType.FirstHero
            && Tutorial.instance.IsRunning(TutorialType.HeroGacha))
        {
            yield return task.WaitForCompletion(SkipGachaTutorial);
        }
        int told = ShownMessages.Count;
        callback?.Invoke();
        Explain(answer, told);
    }

    /// <summary>A draw that can be repeated until the player likes what came.</summary>
    public static IEnumerator OnUnlimitDrawing(Coroutine task, int treasureID, Action? callback) =>
        Ask<TreasureUnlimitDrawResp>(task, new TreasureUnlimitDrawReq { TreasureId = treasureID }, answer =>
        {
            int id = 0;
            foreach (var hero in answer.HeroLists ?? []) hero.Id = ++id;
            Drawing_TreasureResp.OnReceive(treasureID, answer);
        }, after: callback, block: Block.Quiet);

    public static IEnumerator OnUnlimitAccept(Coroutine task, int treasureID, bool accept, Action? callback)
    {
        if (accept)
        {
            TutorialEventNotify.TempInstance.notify_ = TutorialEventNotify.eNotify.GachaAccept;
            TutorialEventNotify.TempInstance.BroadCast();
        }
        return Ask<TreasureUnlimitAcceptResp>(task, new TreasureUnlimitAcceptReq { AcceptOrNot = accept }, answer =>
        {
            if (accept)
            {
                ItemHelper.ProcessHeroRewards(answer.HeroLists, true);
                foreach (var gear in answer.EquipLists ?? []) ItemHelper.ProcessReward(gear, true);
                var row = TreasureTable.GetData(treasureID);
                Item.instance.RemoveItem(row.CostType, row.NeedCost);
                CountDraw(row, free: false);
            }
            callback?.Invoke();
        }, block: Block.Quiet);
    }

    public static IEnumerator OnHeroMileageReward(Coroutine task, sbyte targetReward, Action? callback) =>
        Ask<HeroMileageRewardResp>(
            task,
            new HeroMileageRewardReq { TargetReward = targetReward },
            _ =>
            {
                var (user, draws) = (User.instance, DrawingManager.instance!);
                user.HeroMileageReward = targetReward;
                if (targetReward == (UILocalization.Localize == eLocalize.jpn ? draws.GetRewardMaxCount() : LastMileageStep))
                {
                    user.ChangeResource(eResrouceType.HeroMileage, -draws.GetTotalNeedMileage(), true);
                    user.HeroMileageReward = 0;
                }
                QelDebug.Log(
                    $"<color=yellow>HeroMileageReward</color> get success (CurrentRewardedStep: {targetReward}, CurrentMileage: {user.HeroMileage})"
                );
                callback?.Invoke();
            },
            block: Block.Quiet
        );

    private static void CountDraw(TreasureTable row, bool free)
    {
        var type = row.eTreasureType.BaseKind();
        if (type == TreasureType.FirstHero) return;
        if (Achievement.instance.GetCollectSummon(type) is not { } goal)
        {
            QelDebug.LogError($"AchievementTable is null! [ treasureType : {type} ]");
            return;
        }
        int count = free && type == TreasureType.FirstSummonHero10 ? goal.DataValue2 : row.CountedCards(free);
        if (count > 0) Achievement.instance.IncreaseAchievement(goal.eAchievementContents, goal.DataValue1, count);
    }

    private static void OnFreeDraw(TreasureTable row)
    {
        if (row is { FreeType: 1, eTreasureType: TreasureType.Hero } && RandomBoxTable.GetData(row.LinkIndex).Count == 1)
            PlayLog.Event("SummonHeroFree");
        var badge = DrawingManager.FreeBadgeOf(row.eTreasureType);
        if (badge != eNotificationType.None) Notification.BroadNotificationUpdate(badge);
    }

    /// <summary>The player has drawn that hero before, so the tutorial goes on behind it. Ends with the tutorial that follows.</summary>
    private static IEnumerator SkipGachaTutorial(Coroutine task)
    {
        QelDebug.LogError("Already completed hero gacha tutorial.");
        List<TutorialStep> done = [new() { TutorialType = (short)TutorialType.HeroGacha, Step = 1 }];
        bool stored = false;
        yield return task.WaitForCompletion(child => RequestTutorialStep(child, done, () => stored = true));
        if (!stored) yield break;
        bool ended = false;
        bool started = Tutorial.instance.CheckTutorial(() => ended = true);
        while (started && !ended) yield return task.WaitForSeconds(0.1);
    }
}
