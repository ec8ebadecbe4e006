/*
 * Covers invitations from the guild's side, the player's own pending application, and the search
 * for players to invite. Requests started by a button go through AskGuild and open the guard,
 * while player lists go through AskGuildList and leave it alone. Candidates end up in GuildLogic's
 * shared GuildUserList, from which inviting or cancelling removes the one concerned.
 */
using System.Collections;
using Halvex;
using Host;
using Qel.Shared;
using GuildLogic = Qel.Logics.Guild;

public static partial class ProtocolLobby
{
    public static IEnumerator RequestGuildInvitation(Coroutine task, GuildUserRecord user, Action? callBack) =>
        AskGuild<GuildInvitationResp>(task, new GuildInvitationReq { TargetUserId = user.UserId }, _ =>
        {
            Dialog.Note(string.Format(4247.zorSystemString(), user.Name.AsPlain()));
            // Removed by the same record that the screen passed in, and before the callback, which
            // can then redraw from the shortened list.
            GuildLogic.instance.GuildUserList.Remove(user);
            callBack?.Invoke();
        });

    public static IEnumerator RequestGuildInvitationCancel(Coroutine task, GuildUserRecord user, Action? callBack) =>
        AskGuild<GuildCancelInvitationResp>(task, new GuildCancelInvitationReq { TargetUserId = user.UserId }, _ =>
        {
            GuildLogic.instance.GuildUserList.Remove(user);
            callBack?.Invoke();
        });

    /// <summary>Tells whether the player has applied to a guild, and remembers to which.</summary>
    /// <param name="blocks">Not for what the player hasn't asked for.</param>
    public static IEnumerator RequestGuildWaitUserGuildList(Coroutine task, Action<bool>? callBack, bool blocks) =>
        AskGuild<GuildWaitUserGuildResp>(task, new GuildWaitUserGuildReq(), answer =>
        {
            // Only the first guild counts, even if several are sent. A null record afterwards
            // means that there is no application, and the callback gets false.
            GuildLogic.instance.JoinWaitingGuildRecord = Qel.Objects.Guild.ConvertGuild(answer.GuildList?.FirstOrDefault());
            callBack?.Invoke(GuildLogic.instance.JoinWaitingGuildRecord is not null);
        }, answer =>
        {
            // Acts only on GuildConditions, when the player has been taken in meanwhile. The
            // callback still gets false, since no application is known.
            ShowOwnGuild(answer);
            GuildLogic.instance.PossibleJoin(answer.LeaveWaitTime);
            callBack?.Invoke(false);
        }, member: false, keepsGuard: _ => !blocks, quietly: !blocks, block: blocks ? Block.Spinner : Block.None);

    /// <summary>Remembers whom the guild has invited, and tells how many they are.</summary>
    public static IEnumerator RequestGuildInvitationUserListCount(Coroutine task, Action<int>? callBack) =>
        AskGuildList<GuildInvitationUserListResp>(task, new GuildInvitationUserListReq(), answer =>
        {
            // Has to be stored first, because the count is read back from GuildLogic and not from
            // the answer.
            GuildLogic.instance.WaitingUserList = answer.WaitUserList;
            callBack?.Invoke(GuildLogic.instance.InvitedUserCount);
        });

    public static IEnumerator RequestGuildUserSuggestion(Coroutine task, Action? callBack) =>
        AskGuildList<GuildUserSuggestionResp>(
            task,
            new GuildUserSuggestionReq(),
            answer => ShowCandidates(answer.UserProfileList, callBack)
        );

    /// <summary>
    /// Shares ShowCandidates with the suggestions, so a search replaces the suggested players in
    /// the list.
    /// </summary>
    public static IEnumerator RequestUserFind(Coroutine task, string name, Action? callback) =>
        AskGuildList<UserFindResp>(task, new UserFindReq { Name = name }, answer => ShowCandidates(answer.PlayerProfiles, callback));

    private static void ShowCandidates(List<GuildUserSuggestionProfile>? players, Action? callback)
    {
        // A null answer list empties the screen's list, and the callback still runs.
        ListUsers(players?.Select(GuildLogic.ConvertUserRecord));
        callback?.Invoke();
    }
}
