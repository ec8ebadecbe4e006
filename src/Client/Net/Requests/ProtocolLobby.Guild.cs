/*
 * Sends the requests around the player's own guild and around finding, founding and joining one,
 * and writes the answers into the state held by GuildLogic.instance. The requests are coroutines
 * built on AskGuild, which wraps Ask, opens the guard GuildLogic.DoubleChekBlock when a request
 * ends and sends former members out of the guild's screens. An accepted join goes through
 * FollowJoin, which either starts RequestCheckGuildInfo to welcome the player or says that the
 * application is waiting. FollowGuild then attaches the guild's chat and war data, which has to
 * happen after RespMyGuildInfo has taken in the guild. The private helpers at the end also serve
 * the other guild requests of this class.
 */
using System.Collections;
using Halvex;
using Host;
using Qel.Consts;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Lobby;
using GuildLogic = Qel.Logics.Guild;
using GuildWar = Qel.Logics.GuildWar;
using Notification = Qel.Logics.Notification;
using User = Qel.Logics.User;

/// <summary>The own guild, and the ways into one.</summary>
public static partial class ProtocolLobby
{
    /// <summary>
    /// Text id for the notice shown when a join request is refused with GuildNoWaitUser.
    /// </summary>
    private const int TakesNobodyIn = 60188005;

    /// <param name="blocks">Not for what the player hasn't asked for.</param>
    public static IEnumerator RequestMyGuildInfo(Coroutine task, Action<bool>? callback, bool blocks = true) =>
        AskGuild<GuildIGetInfoResp>(task, new GuildIGetInfoReq(), answer =>
        {
            // The old id must be read before RespMyGuildInfo takes in the answer, or there would
            // be nothing to compare with. No guild counts as 0 on both sides.
            int before = GuildLogic.instance.MyGuildRecord?.GuildId ?? 0, now = answer.Guild?.GuildId ?? 0;
            GuildLogic.instance.RespMyGuildInfo(answer);
            // From 0 to 42 the guild is followed; a repeated fetch with 42 and 42 does not
            // subscribe to the chat a second time.
            if (now > 0 && now != before) FollowGuild();
            Notification.BroadNotificationUpdate(eNotificationType.Guild_MissionComplete);
            callback?.Invoke(true);
        }, answer =>
        {
            // GuildNoUser arrives here because member is false; otherwise AskGuild would hand it
            // to LeavesGuild and skip this handler. After any other refusal the stored guild stays
            // as it is and the callback is not called.
            if (answer.ResultCode != ResultCode.GuildNoUser) return;
            int before = GuildLogic.instance.MyGuildRecord?.GuildId ?? 0;
            GuildLogic.instance.RespMyGuildInfo(answer);
            // Only a player who had a guild until now has a chat room to leave.
            if (before > 0) Coroutine.Start(RequestChattingUnsubscribe, ChannelType.GuildChattingRoom);
            callback?.Invoke(false);
        }, member: false, keepsGuard: _ => !blocks, quietly: callback is null, block: blocks ? Block.Spinner : Block.None);

    /// <summary>
    /// Hands the answer to the callback and stores nothing here. With member false, a refusal does
    /// not throw the player out of the guild's screens.
    /// </summary>
    public static IEnumerator RequestGuildInfo(Coroutine task, int guildId, byte flag, Action<GuildInfoResp>? callback) =>
        AskGuild<GuildInfoResp>(
            task,
            new GuildInfoReq { GuildId = guildId, Flags = flag },
            answer => callback?.Invoke(answer),
            member: false
        );

    /// <summary>
    /// The callback is not called here but passed to RespGuildSuggestion together with the answer.
    /// </summary>
    public static IEnumerator RequestGuildSuggestion(Coroutine task, Action<List<Qel.Objects.Guild>>? callback) =>
        AskGuild<GuildSuggestionResp>(
            task,
            new GuildSuggestionReq(),
            answer => GuildLogic.instance.RespGuildSuggestion(answer, callback),
            member: false
        );

    public static IEnumerator RequestGuildJoinWaitingList(Coroutine task, int guildID, Action? callBack) =>
        AskGuild<GuildWaitUserResp>(task, new GuildWaitUserReq { GuildId = guildID }, answer =>
        {
            // The applicants go into the same GuildUserList that invitations and searches fill, so
            // they replace whatever was listed there.
            ListUsers(answer.GuildWaitUserList?.Select(GuildLogic.ConvertUserRecord));
            // Counted from the list just filled, so the two agree; RequestGuildAcceptJoin later
            // lowers this number by one for each applicant it settles.
            GuildLogic.instance.guildSubcribeMemberCount_ = GuildLogic.instance.GuildUserList.Count;
            callBack?.Invoke();
        }, member: false);

    public static IEnumerator RequestFindGuildList(Coroutine task, string name, Action? callback) =>
        AskGuild<GuildFindResp>(task, new GuildFindReq { Name = name }, answer =>
        {
            // A null from the conversion becomes an empty list, so GuildList can be walked without
            // a check.
            GuildLogic.instance.GuildList = Qel.Objects.Guild.ConvertGuildList(answer.GuildList) ?? [];
            callback?.Invoke();
        }, member: false);

    public static IEnumerator RequestGuildRankList(Coroutine task, Action<List<Qel.Objects.Guild>>? callBack) =>
        AskGuild<GuildRankingResp>(task, new GuildRankingReq { Page = 1 }, answer =>
        {
            // The ranking has to be taken in first, because the callback gets GuildRankingList and
            // not the answer. Only page 1 is requested.
            GuildLogic.instance.RespGuildRanking(answer);
            callBack?.Invoke(GuildLogic.instance.GuildRankingList!);
        }, member: false);

    public static IEnumerator RequestCreateGuild(Coroutine task, GuildRecord record) =>
        AskGuild<GuildCreateResp>(
            task,
            new GuildCreateReq
            {
                Name = record.Name,
                JoinLv = record.JoinLv,
                Image = record.Image,
                IsPublic = record.IsPublic,
            },
            static _ =>
            {
                // The founding cost is taken from the local gold only once the server has granted
                // the guild, so a refusal costs nothing here.
                User.instance.ChangeResource(eResrouceType.Gold, -GuildConst.GuildFoundationCost, true);
                User.instance.InitGuildDonation();
                // The answer to the founding is not read, so the new guild is fetched before its
                // main screen is shown.
                GuildLogic.instance.RequestMyGuildInfo(static _ => uGuild.ShowContents(uGuild.GuildContentsType.Main));
            },
            ShowOwnGuild,
            member: false,
            keepsGuard: LeavesGuardToCheck
        );

    /// <summary>Joins a guild at once or, where its leaders decide, applies.</summary>
    public static IEnumerator RequestJoinGuild(Coroutine task, Qel.Objects.Guild guild)
    {
        var info = guild.Info!;
        // A direct join and an application share this request. Its guard stays closed after
        // GuildConditions, because ShowOwnGuild then starts a fetch that opens it.
        return AskGuild<GuildJoinResp>(
            task,
            new GuildJoinReq { GuildId = info.GuildId },
            answer => FollowJoin(answer, info.Name, GuildEvent.OnRefreshUI),
            answer =>
            {
                // GuildWaitInsert counts as a refusal but means that the application was filed, so
                // it shows the same text as FollowJoin does for an answer without a guild.
                if (answer.ResultCode == ResultCode.GuildWaitInsert) Tell(string.Format(4245.zorSystemString(), info.Name.AsPlain()));
                else if (answer.ResultCode == ResultCode.GuildNoWaitUser) Tell(TakesNobodyIn.zorSystemString(), GuildEvent.OnRefreshUI);
                else ShowOwnGuild(answer);
            },
            member: false,
            keepsGuard: LeavesGuardToCheck
        );
    }

    /// <summary>Accepts an invitation.</summary>
    public static IEnumerator RequestJoinGuildApply(Coroutine task, GuildBrief guild, Action? callBack) =>
        AskGuild<GuildJoinResp>(task, new GuildJoinReq { GuildId = guild.GuildId }, answer =>
        {
            // Runs on success whether or not the answer holds a guild, and before any message of
            // FollowJoin.
            callBack?.Invoke();
            FollowJoin(answer, guild.Name);
        }, answer =>
        {
            // Here the callback waits until the message is closed, while after other refusals it
            // is not called.
            if (answer.ResultCode == ResultCode.CntMax) Tell(4187.zorSystemString(), callBack);
            else if (!GuildLogic.instance.PossibleJoin(answer.LeaveWaitTime)) Dialog.Note(4188);
        }, member: false);

    /// <summary>
    /// If the refusal is GuildConditions, the player is in a guild by now, and ShowOwnGuild brings
    /// it up instead of calling back.
    /// </summary>
    public static IEnumerator RequestJoinGuildCancel(Coroutine task, int guildID, byte waitType, Action? callBack) =>
        AskGuild<GuildCancelJoinResp>(task, new GuildCancelJoinReq { GuildId = guildID, WaitType = waitType }, _ => callBack?.Invoke(),
            ShowOwnGuild, member: false);

    /// <summary>Without a guild in the answer its leaders decide; that may also become of an invitation that was withdrawn.</summary>
    private static void FollowJoin(GuildJoinResp answer, string name, Action? told = null)
    {
        // Done for an immediate join and for a waiting application alike.
        User.instance.InitGuildDonation();
        if (answer.Guild is not null) Coroutine.Start(RequestCheckGuildInfo);
        else Tell(string.Format(4245.zorSystemString(), name.AsPlain()), told);
    }

    /// <summary>Welcomes the player in the new guild.</summary>
    public static IEnumerator RequestCheckGuildInfo(Coroutine task) =>
        AskGuild<GuildIGetInfoResp>(task, new GuildIGetInfoReq(), static answer =>
            uPopupCommon.OpenUI(PopupType.Default, string.Format(4195.zorSystemString(), answer.Guild?.Name.AsPlain()), confirmed =>
            {
                // The answer is stored only when the player confirms; until then it lives in this
                // closure and MyGuildRecord is unchanged.
                if (!confirmed) return;
                GuildLogic.instance.RespMyGuildInfo(answer);
                // Checked after storing, since FollowGuild uses the id of the player's guild for
                // the war's parties.
                if (GuildLogic.instance.MyGuildRecord is { GuildId: > 0 }) FollowGuild();
                uGuild.ShowContents(uGuild.GuildContentsType.Main);
            }), member: false);

    /// <summary>
    /// As <see cref="Ask"/>, with what guild requests have in common: the guard of their buttons opens when they end, and a
    /// member who is none any more leaves the guild's screens.
    /// </summary>
    private static IEnumerator AskGuild<T>(
        Coroutine task,
        Request request,
        Action<T> done,
        Action<T>? refused = null,
        bool member = true,
        Action? after = null,
        Predicate<Response>? keepsGuard = null,
        string timeOutLog = TimeOutLog,
        bool quietly = false,
        Block block = Block.Spinner
    )
        where T : Response, new()
    {
        // With an answer the order is done or refused, then after, then the guard. Without one
        // only FreeGuild runs, so neither refused nor after may hold work that must happen in
        // every case.
        return Ask<T>(task, request, answer =>
        {
            done(answer);
            End(answer);
        }, answer =>
        {
            // LeavesGuild acts as well as tests, so it is called only for requests that need
            // membership. When it returns true, refused is skipped because the player is already
            // on the way to town.
            if (!member || !LeavesGuild(answer)) refused?.Invoke(answer);
            End(answer);
        }, missing: FreeGuild, block: block, timeOutLog: timeOutLog, quietly: quietly);

        void End(T answer)
        {
            after?.Invoke();
            // Without keepsGuard the comparison is null != true, so the guard opens; only an
            // explicit true keeps it closed.
            if (keepsGuard?.Invoke(answer) != true) FreeGuild();
        }
    }

    /// <summary>For lists of players, which are fetched without the guard: it may be another request's.</summary>
    private static IEnumerator AskGuildList<T>(Coroutine task, Request request, Action<T> done) where T : Response, new() =>
        Ask(task, request, done, static refusal => LeavesGuild(refusal));

    /// <summary>
    /// The guard is one static flag, so clearing it frees the buttons for whichever request was
    /// holding it.
    /// </summary>
    private static void FreeGuild() => GuildLogic.DoubleChekBlock = false;

    /// <summary>
    /// Returns true only after it has shown the note and switched to the town, so call it once per
    /// answer.
    /// </summary>
    private static bool LeavesGuild(Response answer)
    {
        if (answer.ResultCode is not (ResultCode.GuildNoUser or ResultCode.NotFoundKey)) return false;
        Dialog.Note(1105006);
        SceneManager.instance!.ChangeView(eMainViewType.TownView);
        return true;
    }

    /// <summary>After a log-in and after joining: the guild's chat, and how its war stands.</summary>
    private static void FollowGuild()
    {
        Coroutine.Start(RequsetChattingSubscribe, ChannelType.GuildChattingRoom, 0L);
        // The chat is joined in any case, but the war's data is asked for only while that content
        // is open.
        if (!GuildWar.IsGuildWarContentOpen) return;
        GuildWar.RefreshInitialize(null);
        GuildWar.GetReadyMembers(null);
        GuildWar.GetDefencePartyList(null, User.MyId, GuildWar.MyGuildId);
        GuildWar.GetAttackPartyList(null);
    }

    /// <summary>When the server says that the player is in a guild already, that guild is fetched and shown.</summary>
    private static void ShowOwnGuild(Response refusal)
    {
        // Other refusals are ignored here, so callers can pass theirs on without sorting them
        // first.
        if (refusal.ResultCode != ResultCode.GuildConditions) return;
        GuildLogic.instance.RequestMyGuildInfo(static member =>
        {
            // A fetch that finds no guild after all leaves the current screen alone.
            if (member) uGuild.ShowContents(uGuild.GuildContentsType.Main);
        });
    }

    /// <summary>After this refusal the player's own guild is fetched, and the guard opens with that answer.</summary>
    private static bool LeavesGuardToCheck(Response answer) => answer is { Result: false, ResultCode: ResultCode.GuildConditions };

    /// <summary>The screens hold on to the list, so it stays the same one.</summary>
    private static void ListUsers(IEnumerable<GuildUserRecord>? users)
    {
        // The list is cleared before users is walked, and Select runs only then, so users must not
        // be drawn from GuildUserList itself. Null leaves the list empty.
        GuildLogic.instance.GuildUserList.Clear();
        GuildLogic.instance.GuildUserList.AddRange(users ?? []);
    }

    /// <summary>
    /// The closed action runs whichever way the popup is answered, as the result is dropped.
    /// </summary>
    private static void Tell(string text, Action? closed = null) => uPopupCommon.OpenUI(PopupType.Default, text, _ => closed?.Invoke());
}
