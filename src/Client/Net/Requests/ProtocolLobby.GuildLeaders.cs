/*
 * Sends what a guild's leaders change or decide, along with the request to leave. Most changes
 * share GuildManagerReq, where ActionCode says which of its fields matter. Options, notice and
 * emblem are copied into MyGuildRecord after the server's consent, whereas changes to the members
 * fetch the whole guild again before calling back. The name check stands apart, as it runs before
 * there is a guild and handles the guard itself.
 */
using System.Collections;
using Halvex;
using Host;
using Qel.Shared;
using GuildLogic = Qel.Logics.Guild;
using Notification = Qel.Logics.Notification;

/// <summary>What a guild's master and managers do, and how a member leaves.</summary>
public static partial class ProtocolLobby
{
    // What a GuildManagerReq asks for.
    private const byte SetOption = 11, SetNotice = 12, SetEmblem = 13, SetClass = 20, KickOut = 21;

    public static IEnumerator RequestSetGuildOption(Coroutine task, byte isPublic, byte limitLevel) =>
        AskGuild<GuildManagerResp>(
            task,
            new GuildManagerReq
            {
                ActionCode = SetOption,
                Guild = new() { IsPublic = isPublic, JoinLv = limitLevel },
            },
            _ =>
            {
                // The values sent are written into the local record, as the answer is not read.
                // Without a record there is nothing to update.
                if (GuildLogic.instance.MyGuildRecord is { } own)
                    (own.IsPublic, own.JoinLv) = (isPublic, limitLevel);
                GuildLogic.RefreshMyGuildInfo();
            }
        );

    /// <summary>
    /// The new class is not set on the local record; the callback waits until the guild has been
    /// fetched with it.
    /// </summary>
    public static IEnumerator RequestChangeGuildUserClass(Coroutine task, GuildUserRecord user, byte changeClass, Action? callBack) =>
        AskGuild<GuildManagerResp>(task,
            new GuildManagerReq { ActionCode = SetClass, Guild = new(), User = new() { UserId = user.UserId, Class = changeClass } },
            _ => GuildLogic.instance.RequestMyGuildInfo(_ => callBack?.Invoke()), static answer =>
            {
                // The only refusal with wording of its own: the places for vice masters are taken.
                if (answer.ResultCode == ResultCode.GuildViceMasterNum)
                    Tell(string.Format(Texts.GuildRankTaken.zorSystemString(), Texts.ViceMaster.zorSystemString()));
            });

    /// <summary>
    /// The callback's bool is dropped, and nothing is refetched here, so refreshing the guild is up
    /// to the callback.
    /// </summary>
    public static IEnumerator RequestGuildPassMasterClass(Coroutine task, GuildUserRecord user, Func<bool>? callBack) =>
        AskGuild<GuildPassMasterClassResp>(task, new GuildPassMasterClassReq { TargetUserId = user.UserId }, _ => callBack?.Invoke());

    public static IEnumerator RequestEditGuildNotice(Coroutine task, string guildNotice) =>
        AskGuild<GuildManagerResp>(task, new GuildManagerReq { ActionCode = SetNotice, Guild = new() { Notice = guildNotice } }, _ =>
        {
            // Written before the refresh, so that the screens are redrawn with the new notice.
            if (GuildLogic.instance.MyGuildRecord is { } own) own.Notice = guildNotice;
            GuildLogic.RefreshMyGuildInfo();
        });

    /// <summary>Whether a name is free. With a callback more follows, so the buttons stay guarded.</summary>
    public static IEnumerator RequestGuildDoubleCheck(Coroutine task, string guildName, Action<bool>? callBack) =>
        Ask<GuildNameCheckResp>(task, new GuildNameCheckReq { Name = guildName }, _ =>
        {
            // Without a callback the check stands alone and the guard opens after it. With one, an
            // answer of either kind leaves the guard closed, so what the callback starts has to
            // open it; only a missing answer opens it here.
            if (callBack is null) Dialog.Note(4118);
            else callBack(true);
        }, _ => callBack?.Invoke(false), callBack is null ? FreeGuild : null, FreeGuild);

    public static IEnumerator RequestChangeGuildEmblem(Coroutine task, int guildEmblemImage) =>
        AskGuild<GuildManagerResp>(task, new GuildManagerReq { ActionCode = SetEmblem, Guild = new() { Image = guildEmblemImage } }, _ =>
        {
            // Same order as for the notice: first the record, then the refresh.
            if (GuildLogic.instance.MyGuildRecord is { } own) own.Image = guildEmblemImage;
            GuildLogic.RefreshMyGuildInfo();
        });

    public static IEnumerator RequestGuildOut(Coroutine task, Action? callBack) =>
        AskGuild<GuildOutResp>(task, new GuildOutReq(), answer =>
        {
            // The local guild is dropped before the screen for players without one is shown.
            GuildLogic.instance.RespGuildOut();
            uGuild.ShowContents(uGuild.GuildContentsType.Nomember);
            callBack?.Invoke();
        });

    public static IEnumerator RequestGuildKickOut(Coroutine task, GuildUserRecord memberRecord, Action? callBack) =>
        AskGuild<GuildManagerResp>(task, new GuildManagerReq { ActionCode = KickOut, User = new() { UserId = memberRecord.UserId } }, _ =>
        {
            // The message appears at once, while the callback waits for the member list that the
            // fetch brings.
            Tell(string.Format(Texts.Expelled.zorSystemString(), memberRecord.Name.AsPlain()));
            GuildLogic.instance.RequestMyGuildInfo(_ => callBack?.Invoke());
        }, timeOutLog: TimeOutLog + " RequestGuildKickOut");

    public static IEnumerator RequestGuildAcceptJoin(Coroutine task, GuildUserRecord memberRecord, bool isAccept, Action? callBack)
    {
        // Accepting and declining differ only in IsOk; both settle the applicant when the server
        // agrees.
        return AskGuild<GuildWaitUserCheckResp>(
            task,
            new GuildWaitUserCheckReq { WaitUserId = memberRecord.UserId, IsOk = isAccept },
            _ => Settle(),
            answer =>
            {
                // An accepted applicant who no longer waits is settled too, since the entry is
                // gone either way. When declining, the same code changes neither the count nor the
                // guild.
                if (isAccept && answer.ResultCode == ResultCode.GuildNoWaitUser)
                    Settle();
            },
            after: UpdateBadge
        );

        // Passed as after as well, so the badge is also updated when a refusal settles nothing.
        static void UpdateBadge() => Notification.BroadNotificationUpdate(eNotificationType.Guild_Subscribe);

        void Settle()
        {
            // Lowered before the badge update, so with 3 applicants the badge is worked out from
            // 2.
            GuildLogic.instance.guildSubcribeMemberCount_--;
            UpdateBadge();
            GuildLogic.instance.RequestMyGuildInfo(_ => callBack?.Invoke());
        }
    }
}
