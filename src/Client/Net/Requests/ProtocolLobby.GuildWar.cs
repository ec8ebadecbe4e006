/*
 * Carries the guild war's requests and hands their answers to GuildWar, which holds the war's
 * state. AskAboutWar is the general way in, with handlers supplied by the caller, while the other
 * methods are fixed requests built directly on Ask. None of them touches the guard of the guild's
 * buttons.
 */
using System.Collections;
using Halvex;
using Qel.Logics;
using Qel.Shared;

public static partial class ProtocolLobby
{
    /// <summary>For the requests that the war's logic words itself. <paramref name="then"/> comes last, also when there is no
    /// answer.</summary>
    internal static IEnumerator AskAboutWar<T>(
        Coroutine task,
        Request request,
        Action<T>? done,
        Action<T>? refused,
        Action<bool>? then,
        bool spinner,
        bool quietly
    )
        where T : Response, new()
    {
        // Becomes true only when the server agrees, and before done runs. End is passed both for
        // an answer and for a missing one, so then gets false after a refusal or silence.
        bool granted = false;
        return Ask<T>(task, request, answer =>
        {
            granted = true;
            done?.Invoke(answer);
        }, refused, End, End, spinner ? Block.Spinner : Block.Quiet, timeOutLog: "[[GuildWar]] Sever Response timeout, Expected {0}",
            quietly: quietly);

        void End() => then?.Invoke(granted);
    }

    /// <summary>Asks nothing: the field's screen has all it needs.</summary>
    public static IEnumerator RequestGuildWarFieldInfo(Coroutine task, Action<bool>? callBack)
    {
        QelDebug.Log("[[protocolLobby]] Request GuildWar field info----Done");
        // This is no iterator, so the callback runs during the call itself, before the returned
        // coroutine is stepped.
        callBack?.Invoke(true);
        return Nothing();
    }

    /// <summary>Chooses whom to attack. Calls back only when it has failed.</summary>
    public static IEnumerator GuildWarPvpOpponentSelect(Coroutine task, Action<bool>? callback) =>
        Ask<GuildWarPvpOpponentSelectResp>(task, new GuildWarPvpOpponentSelectReq
        {
            PartyIndex = (byte)Party.instance.GetPartyIndex(DungeonType.GuildWar),
            TargetGuildId = GuildWar.OppGuildId,
            TargetUserId = GuildWar.MatchEnemyInfo?.UserId ?? 0,
        }, GuildWar.ResponseGuildWarPvpOpponentSelect, _ => callback?.Invoke(false), missing: () => callback?.Invoke(false));

    public static IEnumerator RequestGuildWarRewardInfo(Coroutine task, bool isRequestGet, Action<bool>? afterCallback)
    {
        // Take serves consent and refusal alike, so GuildWar sees both. Only a missing answer
        // bypasses it and reports false directly.
        return Ask<GuildWarRewardInfoResp>(task, new GuildWarRewardInfoReq(), Take, Take,
            missing: () => afterCallback?.Invoke(false), quietly: afterCallback is null);

        void Take(GuildWarRewardInfoResp answer)
        {
            // GuildWar takes in the answer first, so the callback finds its state up to date.
            GuildWar.instance.ResponseGuildWarRewardInfo(answer, isRequestGet);
            afterCallback?.Invoke(answer.Result);
        }
    }

    public static IEnumerator RequestGuildWarReward(Coroutine task, short rewardType, long rewardId, Action<bool>? afterCallback)
    {
        // Only the reward's id is sent; rewardType stays on the client for GuildWar. The callback
        // is called for answers of either kind, but not when none comes.
        return Ask<GuildWarRewardResp>(task, new GuildWarRewardReq { RewardId = rewardId }, Take, Take);

        void Take(GuildWarRewardResp answer)
        {
            GuildWar.instance.ResponseGuildWarReward(answer, rewardType);
            afterCallback?.Invoke(answer.Result);
        }
    }
}
