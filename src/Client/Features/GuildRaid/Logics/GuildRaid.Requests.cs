using System.Collections;
using Qel.Helpers;
using Qel.Shared;
using static ProtocolLobby;
using static Qel.Logics.GuildRaid.GuildRaidStatus;
using Coroutine = Halvex.Coroutine;

namespace Qel.Logics;

public partial class GuildRaid
{
    internal const int TooPoorText = Texts.GuildTooPoor, NotNowText = Texts.NoGuildRaidNow;

    public static void OnRequestGuildRaidStatus(Action? callback)
    {
        if (instance.IsAvailable) Coroutine.Start(instance.RequestGuildRaidStatus, callback);
    }

    public static void OnRequestActiveGuildRaid(Action? callback)
    {
        if (!instance.IsAvailable) return;
        if (Guild.instance.IsMaster) Coroutine.Start(instance.RequestActiveGuildRaid, callback);
        else callback?.Invoke();
    }

    public static void OnRequestGuildRaidPartyList(Action? callback)
    {
        if (instance.IsValidGuildRaidContents(false, callback)) Coroutine.Start(instance.RequestGuildRaidPartyList, callback);
    }

    /// <summary>For a screen that follows the raid: it blocks nothing.</summary>
    public static void RequestPartiesQuietly(Action callback) =>
        Coroutine.Start(task =>
            Ask<GuildRaidPartyListResp>(
                task,
                new GuildRaidPartyListReq(),
                instance.TakeParties,
                after: callback,
                block: Block.None,
                quietly: true
            )
        );

    public static void OnRequestContributionList(Action? callback)
    {
        if (instance.IsValidGuildRaidContents(false, callback)) Coroutine.Start(instance.RequestContributionList, callback);
    }

    /// <param name="callback">Gets a refusal too, and nothing where no answer comes.</param>
    public static void OnRequestGuildRaidReward(Action<GuildRaidRewardResp?>? callback)
    {
        if (instance.IsAvailable) Coroutine.Start(instance.RequestGuildRaidReward, callback);
    }

    internal void TakeStatus(GuildRaidStatusResp answer)
    {
        bool runs = answer.Status != GuildRaidStatusType.None;
        SelectTabNum(runs ? Math.Max(1, GetTabNumOfDungeonIndex(answer.DungeonId)) : 1);
        SelectDifficulty(runs ? (Dungeon.Difficulty)(answer.Difficulty - 1) : Dungeon.Difficulty.Easy);
        GuildRaidStartTime = answer.StartTime;
        GuildRaidEndTime = answer.EndTime;
        MyBattleCount = answer.ContribCount;
        MyContributionScore = answer.CotribScore;
        (IsWin, IsRewardable, CurrentDamageStack) = (answer.IsWin, answer.IsRewardable, answer.BossHp);
        if (runs) CalcBossMonsterHp();
        ReachDestDamage = runs && CurrentDamageStack >= MaxHP;
        TakeStatus((GuildRaidStatus)answer.Status);
        QelNotify.UserInforefresh.TempInstance.BroadCast();
    }

    internal void TakeParties(GuildRaidPartyListResp answer)
    {
        ClearRecordList();
        RecordUserList.AddRange(answer.ContribParties ?? []);
        RecordScoreList.AddRange(answer.GameEndParties ?? []);
        GuildRaidBattleCount = RecordScoreList.Count(static score => !score.IsGameEnd);
        MyContributionScore = answer.CotribScore;
    }

    private void TakeStatus(GuildRaidStatus status)
    {
        // Every look at the guild's home reads the status, which mustn't cost the player an invitation to a common raid.
        if (status != GuildRaid_Progress && status != eGuildRaidStatus) Chat.instance.SetInviteInfoAllComplete();
        SetGuildRaidStatus(status);
    }

    private IEnumerator RequestGuildRaidStatus(Coroutine task, Action? callback) =>
        Ask<GuildRaidStatusResp>(task, new GuildRaidStatusReq(), TakeStatus, after: callback, missing: callback, quietly: callback is null);

    private IEnumerator RequestActiveGuildRaid(Coroutine task, Action? callback) =>
        Ask<GuildRaidReadyResp>(task, new GuildRaidReadyReq { DungeonId = Boss.Dungeon.Index }, answer =>
        {
            (GuildRaidStartTime, GuildRaidEndTime) = (answer.StartTime, answer.StartTime + GuildRaidRules.BattleTime);
            (CurrentDamageStack, MyBattleCount, MyContributionScore) = (0, 0, 0);
            TakeStatus(GuildRaid_Prepare);
        }, TellWhyNotOpened, callback);

    private static void TellWhyNotOpened(GuildRaidReadyResp refusal)
    {
        switch (refusal.ResultCode)
        {
            case ResultCode.InsufficientGuildItemWealth or ResultCode.InsufficientGuildGold: Refuse(TooPoorText); break;
            case ResultCode.GuildRaidAlready or ResultCode.GuildRaidNotAuthority:
                Refuse(NotNowText);
                OnRequestGuildRaidStatus(null);
                break;
        }
    }

    private IEnumerator RequestGuildRaidPartyList(Coroutine task, Action? callback) =>
        Ask<GuildRaidPartyListResp>(task, new GuildRaidPartyListReq(), TakeParties, after: callback);

    private IEnumerator RequestContributionList(Coroutine task, Action? callback)
    {
        ContributionList.Clear();
        return Ask<GuildRaidContributorListResp>(task, new GuildRaidContributorListReq(), TakeContributors, after: callback);
    }

    private void TakeContributors(GuildRaidContributorListResp answer)
    {
        ContributionList.Clear();
        ContributionList.AddRange((answer.ContribUsers ?? []).OrderBy(static member => member.Rank));
    }

    private IEnumerator RequestGuildRaidReward(Coroutine task, Action<GuildRaidRewardResp?>? callback) =>
        Ask<GuildRaidRewardResp>(task, new GuildRaidRewardReq(), answer =>
        {
            IsRewardable = false;
            ItemHelper.ProcessReward(answer.ContribRewardId, answer.ContribRewardCount);
            ItemHelper.ProcessReward(answer.WinLoseRewardId, answer.WinLoseRewardCount);
            callback?.Invoke(answer);
        }, refusal =>
        {
            if (refusal.ResultCode == ResultCode.NotFoundGuildRaidReward) IsRewardable = false;
            callback?.Invoke(refusal);
        }, missing: () => callback?.Invoke(null));
}
