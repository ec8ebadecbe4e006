/*
 * Starts the guild's requests to the lobby server, each as a coroutine over a method of
 * ProtocolLobby. The methods return at once, so the guild's data is still the old one when they
 * come back, and code that needs the new one belongs in the callback. Some callbacks receive their
 * result as an argument; those without one only tell that the request is done. Few checks are made
 * here: the name in RequestGuildDoubleCheck and the office in RequestGuildJoinWaitingList.
 * Milestones are counted from 0 by the caller and from 1 in the request, so index 0 is sent as 1.
 */
using Qel.Shared;
using static Halvex.Coroutine;

namespace Qel.Logics;

// Callbacks are called on success; a refusal is told by the request itself.
public partial class Guild
{
    private const int BannedName = 4119;

    /// <summary>
    /// The result is true in every case and says only that the request was started, not that an
    /// answer has come.
    /// </summary>
    public static bool RefreshMyGuildInfo()
    {
        instance.RequestMyGuildInfo(null);
        return true;
    }

    /// <summary>The guild has changed while the player was doing something else.</summary>
    public static void Follow() => Start(static task => ProtocolLobby.RequestMyGuildInfo(task, null, blocks: false));

    /// <param name="callback">Learns whether the player is in a guild.</param>
    public void RequestMyGuildInfo(Action<bool>? callback) => Start(task => ProtocolLobby.RequestMyGuildInfo(task, callback));
    /// <summary>
    /// The method and its arguments go to Start separately, and Start supplies the task. A method
    /// passed this way can't leave out an optional argument, which is why RequestMyGuildInfo uses a
    /// lambda instead.
    /// </summary>
    public void RequestGuildInfo(int guildId, byte flag, Action<GuildInfoResp>? callback) =>
        Start(ProtocolLobby.RequestGuildInfo, guildId, flag, callback);
    public void RequestGuildSuggestion(Action<List<Objects.Guild>>? callback) => Start(ProtocolLobby.RequestGuildSuggestion, callback);
    /// <summary>
    /// The callback carries no list, unlike the suggestion and ranking requests around it;
    /// GuildList holds what a search found.
    /// </summary>
    public void RequestFindGuildList(string name, Action? callback) => Start(ProtocolLobby.RequestFindGuildList, name, callback);
    public void RequestGuildRankList(Action<List<Objects.Guild>>? callBack) => Start(ProtocolLobby.RequestGuildRankList, callBack);
    public void RequestGuildLog(Action<List<GuildLog>?>? callback) => Start(ProtocolLobby.RequestGuildLog, callback);

    public void RequestCreateGuild(GuildRecord guildRecord) => Start(ProtocolLobby.RequestCreateGuild, guildRecord);
    public void RequestGuildJoin(Objects.Guild guildRecord) => Start(ProtocolLobby.RequestJoinGuild, guildRecord);
    public void RequestJoinGuildApply(GuildBrief guild, Action? callback) => Start(ProtocolLobby.RequestJoinGuildApply, guild, callback);
    public void RequestJoinGuildCancel(int guildId, byte waitType, Action? callback) =>
        Start(ProtocolLobby.RequestJoinGuildCancel, guildId, waitType, callback);
    /// <summary>
    /// The callers choose with blocks, which is handed on unchanged; Follow passes false for a
    /// refresh in the background.
    /// </summary>
    public void RequestGuildWaitUserGuildList(Action<bool>? callBack, bool blocks = true) =>
        Start(ProtocolLobby.RequestGuildWaitUserGuildList, callBack, blocks);
    public void RequestGuildOut(Action? callback) => Start(ProtocolLobby.RequestGuildOut, callback);

    /// <summary>
    /// The callback is left uncalled when the length is wrong or the name is banned, so a caller
    /// must not wait for it to undo something.
    /// </summary>
    public void RequestGuildDoubleCheck(string name, Action<bool>? callBack)
    {
        if (!Utill.CheckInputString(name, GuildRules.ShortestName, GuildRules.LongestName)) return;
        // Comparing with false lets a name through when NameSlang is null: the call then gives
        // null, and null != false is true. Only a definite false brings up the dialog.
        if (SlangManager.NameSlang?.IsNotSlang(name) != false) Start(ProtocolLobby.RequestGuildDoubleCheck, name, callBack);
        else Dialog.Note(BannedName);
    }

    /// <summary>
    /// Both options travel together, so a caller who changes one has to pass the present value of
    /// the other.
    /// </summary>
    public void RequestSetGuildOption(byte isPublic, byte limitLevel) => Start(ProtocolLobby.RequestSetGuildOption, isPublic, limitLevel);
    public void RequestEditGuildNotice(string guildNotice) => Start(ProtocolLobby.RequestEditGuildNotice, guildNotice);
    public void RequestChangeGuildEmblem(int emblemImage) => Start(ProtocolLobby.RequestChangeGuildEmblem, emblemImage);
    public void RequestGuildPassMasterClass(GuildUserRecord user, Func<bool>? callBack) =>
        Start(ProtocolLobby.RequestGuildPassMasterClass, user, callBack);
    public void RequestGuildKickOut(GuildUserRecord memberRecord, Action? callBack) =>
        Start(ProtocolLobby.RequestGuildKickOut, memberRecord, callBack);

    /// <summary>
    /// A smaller class number is a higher office, as the comparisons in IsManager and IsMaster
    /// show.
    /// </summary>
    public void RequestChangeGuildUserClass(GuildUserRecord user, byte changeClass, Action? callBack) =>
        Start(ProtocolLobby.RequestChangeGuildUserClass, user, changeClass, callBack);

    /// <summary>Below a manager nothing is asked and nobody is called.</summary>
    public void RequestGuildJoinWaitingList(Action? callBack, bool blocks = true)
    {
        // IsManager is true only if the player was found in the UserList of MyGuildRecord, so the
        // record can't be null here.
        if (IsManager) Start(ProtocolLobby.RequestGuildJoinWaitingList, MyGuildRecord!.GuildId, callBack, blocks);
    }

    /// <summary>
    /// Acceptance and refusal share this request; isAccept tells them apart.
    /// </summary>
    public void RequestGuildAcceptJoin(GuildUserRecord memberRecord, bool isAccept, Action? callBack) =>
        Start(ProtocolLobby.RequestGuildAcceptJoin, memberRecord, isAccept, callBack);

    /// <summary>
    /// Suggested players, found players and applicants share GuildUserList, so a screen should read
    /// the list for the request it made last.
    /// </summary>
    public void RequestGuildUserSuggestion(Action? callBack) => Start(ProtocolLobby.RequestGuildUserSuggestion, callBack);
    public void RequestUserFind(string name, Action? callBack) => Start(ProtocolLobby.RequestUserFind, name, callBack);
    public void RequestGuildInvitationUserListCount(Action<int>? callBack) =>
        Start(ProtocolLobby.RequestGuildInvitationUserListCount, callBack);
    public void RequestGuildInvitation(GuildUserRecord user, Action? callBack) =>
        Start(ProtocolLobby.RequestGuildInvitation, user, callBack);
    public void RequestGuildInvitationCancel(GuildUserRecord user, Action? callBack) =>
        Start(ProtocolLobby.RequestGuildInvitationCancel, user, callBack);

    public void RequestGuildAttendanceCheck(Action<Rewards?>? callback) => Start(ProtocolLobby.RequestGuildAttendanceCheck, callback);
    public void RequestGuildDonation(int goldAmount, int itemAmount, Action? callback) =>
        Start(ProtocolLobby.RequestGuildDonation, goldAmount, itemAmount, callback);
    public void RequestGuildDonationInit(Action? callback) => Start(ProtocolLobby.RequestGuildDonationInit, callback);

    /// <param name="mileStoneIndex">From 0.</param>
    public void RequestGuildMissionReward(int mileStoneIndex, Action? callback) =>
        Start(ProtocolLobby.RequestGuildMissionReward, mileStoneIndex + 1, callback);
    /// <summary>
    /// The caller works out nextLevel; RespGuildSkillLevelUp takes the new level and the cost from
    /// the answer instead of computing them.
    /// </summary>
    public void RequestGuildSkillLevelUp(int skillIndex, int nextLevel, Action? callBack) =>
        Start(ProtocolLobby.RequestGuildSkillLevelUp, skillIndex, nextLevel, callBack);
}
