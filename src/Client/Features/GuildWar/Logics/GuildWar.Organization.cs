/*
 * Prepares a guild war: signing up, passing on the command, placing leaders and registering for an
 * opponent. Each public method starts a request, and the client's flags and lists change only from
 * its answer. Changes mostly go through Switch, which turns the outcome into an ErrorType and lets
 * a follow-up step finish before success is reported. After a change of leaders, ReloadPlacement
 * fetches parties and join records again and rebuilds MyMembersList, on which HolderOf and the
 * counts depend.
 */
using System.Collections;
using Halvex;
using Qel.Shared;

namespace Qel.Logics;

// Before the battle: who takes part, who commands, who leads which castle, and whether the guild looks for an opponent.
public partial class GuildWar
{
    /// <summary>
    /// Passed to callbacks as an int. Switch itself gives only Success, NotEnoughEntry,
    /// NotSetupLeaders or Max; ToggleAttend adds NotForTime.
    /// </summary>
    public enum ErrorType { Success, NotEnoughEntry, NotSetupLeaders, NotSetupParty, NotForTime, Max }

    public const int TooFewText = Texts.TooFewForWar;

    private const int NoCastleText = 11482, SoldierText = 11317, ReserveText = 11446;

    /// <summary>
    /// The ready list serves the time of signing up, the join lists the time after it. All are
    /// replaced by answers, with an empty list where the server sends none.
    /// </summary>
    private List<GuildWarMemberJoinInfo> myReadyMemberList = [], myJoinMemberList = [], oppGuildJoinMemberList = [];

    /// <summary>The members who have said that they take part, the strongest first.</summary>
    public static List<GuildWarMemberJoinInfo> MyReadyList => instance.myReadyMemberList;
    public static int MyGuildReadyCount => MyReadyList.Count;
    /// <summary>
    /// Counts members who have both a join record and a party, as Collect drops the rest. It is
    /// right only after CollectOurMembers.
    /// </summary>
    public static int MyGuildJoinCount => MyMembersList.Count;

    /// <summary>A castle still waits for one of its leaders.</summary>
    public static bool LacksLeaders =>
        WarRules.Castles.Any(static castle => WarRules.LeaderPosts(castle).Exists(post => HolderOf(castle, post.AutoDispose) is null));

    /// <summary>
    /// The guild's master commands as long as no pairing info names somebody else; 0 means that
    /// neither is known.
    /// </summary>
    private static long CommanderId => instance.paringInfo?.AuthorityUserId ?? MyGuild?.MasterUserId ?? 0;

    public static GuildWarMemberJoinInfo? FindReadyMember(long uid) => MyReadyList.Find(member => member.UserId == uid);
    /// <summary>
    /// Null means that the post is free. This searches the collected members, so a new placement
    /// shows only after ReloadPlacement.
    /// </summary>
    public static MemberInfo? HolderOf(CastleType castle, int position) =>
        MyMembersList.Find(member => member.Castle == castle && member.position == position);

    public static bool IsAuthorityUser(long uid) => uid == CommanderId;
    /// <summary>
    /// Takes the commander's name from the member list. If he is not in it, the master's name is
    /// used, and after that an empty text.
    /// </summary>
    public static string GetAuthorityUserName() =>
        MyGuild?.UserList?.Find(static member => IsAuthorityUser(member.UserId))?.Name ?? MyGuild?.MasterName ?? "";

    /// <summary>
    /// Stores the answer as it is now, so it must be called again after the commander changes.
    /// </summary>
    public void SetAuthority() => hasAuthority_ = IsAuthorityUser(User.MyId);

    public bool CheckEnoughEntry()
    {
        // The number that counts depends on the phase: those who signed up while that is possible,
        // those who joined afterwards. Exactly LeastMembers is enough. In any state but the two
        // pairing ones the question makes no sense and is logged.
        if (warState_ is MemberPairing or LeaderPairing)
            return (AttendAble ? MyGuildReadyCount : MyGuildJoinCount) >= WarRules.LeastMembers;
        QelDebug.LogError($"Check current GuildWar status (Status: {warState_})");
        return false;
    }

    /// <summary>
    /// Takes the first row with this group id, and None if there is no such row.
    /// </summary>
    public static CastleType GetCastleTypeByGroupID(int groupID) =>
        GuildWarBuildTable.table_.Values.FirstOrDefault(row => row.GroupID == groupID)?.eCastleType ?? CastleType.None;

    public static string CastleName(byte castle) =>
        WarRules.Castle((CastleType)castle)?.CastleName.zorLevelString() ?? NoCastleText.zorSystemString();
    public static string CastleDesc(byte castle) => WarRules.Castle((CastleType)castle)?.CastleDesc.zorLevelString() ?? "";

    /// <summary>
    /// The post's own name wins; isSoldier matters only for somebody whose castle and position
    /// match no post.
    /// </summary>
    public static string MemberRankToString(byte castle, int position, bool isSoldier) =>
        (WarRules.Post((CastleType)castle, position)?.MilitaryName ?? (isSoldier ? SoldierText : ReserveText)).zorSystemString();

    /// <param name="callback">Gets an <see cref="ErrorType"/>, like those of the other switches; the last for what has no name
    /// there.</param>
    public static void ToggleAttend(Action<int>? callback)
    {
        // Outside the time for signing up nothing is sent, and the callback gets NotForTime at
        // once.
        if (AttendAble) Start(task => ReqAttendGuildWar(task, callback));
        else callback?.Invoke((int)ErrorType.NotForTime);
    }

    public static void GetReadyMembers(Action<bool>? callback) => Start(task => ReqReadyMemberList(task, MyGuildId, callback));
    /// <summary>
    /// Replaces the join records only. MyMembersList stays as it was until CollectOurMembers runs.
    /// </summary>
    public static void GetMyGuildAttendMembers(Action<bool>? callback) => Start(task => ReqGetAttendMemberList(task, MyGuildId, callback));
    public static void ChangeAuthority(long userId, Action<bool>? callback) => Start(task => ReqChangeAuthority(task, userId, callback));

    /// <summary>Castle and position 0 take the member off his post.</summary>
    public static void ChangeLeader(long userId, CastleType castle, byte position, Action<int>? callback) =>
        Start(task => ReqBatchLeader(task, new(userId, (byte)castle, position), callback));

    public static void SetAutoLeader(CastleType castle, bool isAutoMatching, Action<bool>? callback) =>
        Start(task => ReqAutoBatchLeader(task, castle, isAutoMatching, callback));

    /// <summary>
    /// Passes true for matching, so a grant also marks the guild as registered for an opponent.
    /// </summary>
    public static void SetAutoLeaderAndMatching(Action<bool>? callback) => SetAutoLeader(CastleType.Acropolis, true, callback);
    public static void ToggleRegistMatching(Action<int>? callback) => Start(task => ReqRegistMatching(task, callback));
    public static void ToggleAutoRegistMatching(Action<int>? callback) => Start(task => ReqAutoRegistMatching(task, callback));

    private static IEnumerator ReqAttendGuildWar(Coroutine task, Action<int>? callback)
    {
        // Fixed before sending, because the reload after the grant writes isAttend_ as well and a
        // later negation could turn the wrong way.
        bool target = !IsAttend;
        return Switch<GuildWarMemberJoinResp>(task, new GuildWarMemberJoinReq { IsReady = target }, callback, done => GetReadyMembers(_ =>
        {
            // Written after the reload, so that the granted value has the last word over the one
            // derived from the list.
            instance.isAttend_ = target;
            done();
        }));
    }

    private static IEnumerator ReqReadyMemberList(Coroutine task, int guildId, Action<bool>? callback) =>
        Ask<GuildWarMemberReadyListResp>(task, new GuildWarMemberReadyListReq { TargetGuildId = guildId }, static answer =>
        {
            instance.myReadyMemberList = [.. (answer.ReadyList ?? []).OrderByDescending(static member => member.BattlePower)];
            // Has to follow the line above, since FindReadyMember searches the list just stored.
            instance.isAttend_ = FindReadyMember(User.MyId) is not null;
        }, callback, spinner: false);

    private static IEnumerator ReqGetAttendMemberList(Coroutine task, long guildId, Action<bool>? callback) =>
        Ask<GuildWarJoinMemberListResp>(task, new GuildWarJoinMemberListReq { TargetGuildId = guildId }, answer =>
        {
            var members = answer.JoinMemberList ?? [];
            // For the player's own guild the registration is dropped when fewer than LeastMembers
            // have joined. It is not switched on here: enough members leave a false flag false.
            if (guildId != MyGuildId) instance.oppGuildJoinMemberList = members;
            else (instance.myJoinMemberList, instance.isRegistMatch_) = (members, IsRegistMatch && members.Count >= WarRules.LeastMembers);
        }, callback);

    private static IEnumerator ReqChangeAuthority(Coroutine task, long userId, Action<bool>? callback) =>
        Ask<GuildWarLeaderPairingAuthorityChangeResp>(
            task,
            new GuildWarLeaderPairingAuthorityChangeReq { TargetUserId = userId },
            null,
            changed =>
            {
                // The commander is part of the war's state, so that is refreshed before success is
                // reported. The result of the refresh itself is not passed on.
                if (changed)
                    RefreshGuildWarState(_ => callback?.Invoke(true));
                else
                    callback?.Invoke(false);
            },
            spinner: false
        );

    private static IEnumerator ReqBatchLeader(Coroutine task, BatchInfo batch, Action<int>? callback) =>
        Switch<GuildWarLeaderPairingResp>(
            task,
            new GuildWarLeaderPairingReq
            {
                TargetUserId = batch.uID_,
                CastleType = batch.castleType_,
                CastlePosition = batch.position_,
            },
            callback,
            ReloadPlacement
        );

    private static IEnumerator ReqAutoBatchLeader(Coroutine task, CastleType castle, bool isAutoMatching, Action<bool>? callback) =>
        Switch<GuildWarLeaderPairingResp>(
            task,
            new GuildWarLeaderPairingReq
            {
                TargetUserId = User.MyId,
                CastleType = (byte)castle,
                IsAutoPairing = true,
                IsAutoMatching = isAutoMatching,
            },
            result =>
            {
                // Explained here because the callback gets only a bool and its receiver could not
                // tell this refusal from another.
                if (result == (int)ErrorType.NotEnoughEntry)
                    Dialog.Tell(TooFewText, title: "");
                callback?.Invoke(result == (int)ErrorType.Success);
            },
            done =>
            {
                // With isAutoMatching false an existing registration stays as it is; this can only
                // switch the flag on.
                instance.isRegistMatch_ |= isAutoMatching;
                ReloadPlacement(done);
            }
        );

    private static IEnumerator ReqRegistMatching(Coroutine task, Action<int>? callback)
    {
        // The same value goes into the request and, once granted, into the flag, so the two agree
        // even if the flag changes in between.
        bool target = !IsRegistMatch;
        return Switch<GuildWarmatchingJoinResp>(task, new GuildWarMatchingJoinReq { IsReady = target }, callback, done =>
        {
            instance.isRegistMatch_ = target;
            done();
        });
    }

    private static IEnumerator ReqAutoRegistMatching(Coroutine task, Action<int>? callback) =>
        Switch<GuildWarMatchingRegistResp>(task, new GuildWarMatchingRegistReq(), callback, static done =>
        {
            // The request carries no wanted state, so the client turns its own flag over, and only
            // after the grant.
            instance.isAutoRegistMatch = !IsAutoRegistMatch;
            done();
        });

    /// <summary>
    /// One after the other: parties, join records, then the rebuild that needs both. Failures are
    /// not looked at, so done is called in any case, and a list that did not come keeps its old
    /// content.
    /// </summary>
    private static void ReloadPlacement(Action done) => GetMyGuildDefenseParty(_ => GetMyGuildAttendMembers(_ =>
    {
        CollectOurMembers();
        done();
    }));

    /// <summary>A change of the organisation. Too few members and missing leaders are the caller's to explain; other refusals are an
    /// alert.</summary>
    /// <param name="follow">Does on the client what was granted, and says when it is done.</param>
    private static IEnumerator Switch<T>(Coroutine task, Request request, Action<int>? callback, Action<Action> follow)
        where T : Response, new()
    {
        // Holds for refusals without a name in ErrorType. The refusal handler at the end may
        // replace it, which works only if Ask runs that handler before it reports the result.
        int failure = (int)ErrorType.Max;
        return Ask<T>(task, request, null, granted =>
        {
            // Success waits for the follow-up step, so the caller already finds the new state. A
            // follow that does not call its argument leaves the caller without an answer.
            if (granted) follow(() => callback?.Invoke((int)ErrorType.Success));
            else callback?.Invoke(failure);
        }, refusal =>
        {
            // Two refusals get a value of their own: too few members becomes 1 and missing leaders
            // 2, while everything else stays at Max.
            if (refusal.ResultCode == ResultCode.IllegalConditionGuildWarEnterMinUse) failure = (int)ErrorType.NotEnoughEntry;
            else if (refusal.ResultCode == ResultCode.IllegalConditionSelectDataCount) failure = (int)ErrorType.NotSetupLeaders;
        });
    }

    private readonly record struct BatchInfo(long uID_, byte castleType_, byte position_);
}
