/*
 * Lets officers run the guild: its settings, its ranks, its applicants and its invitations. A
 * lower class number stands higher, so Managed lets in managers and all above them, while the
 * master's own business asks for GuildType.Master. Whoever acts on another member goes through
 * Below, which yields only members of a lower standing than the officer. The changes themselves
 * are made by Guild's methods, which leave most checks of rank and limits to the handlers here.
 */
using Qel.Consts;

namespace Server.Features;

/// <summary>What master, vice masters and managers may do.</summary>
internal sealed class GuildOffices : Feature
{
    private const int Suggested = 10;

    protected override void Open()
    {
        On<GuildManagerReq, GuildManagerResp>(Manage);
        On<GuildPassMasterClassReq, GuildPassMasterClassResp>(HandOver);
        On<GuildWaitUserReq>((player, _) => new GuildWaitUserResp { GuildWaitUserList = Waiting(Managed(player).State.Applicants) });
        On<GuildWaitUserCheckReq, GuildWaitUserCheckResp>(Decide);
        On<GuildUserSuggestionReq>(Suggest);
        On<GuildInvitationReq, GuildInvitationResp>(Invite);
        // Needs no check that the invitation exists, since EndInvitation does nothing where there
        // is none.
        On<GuildCancelInvitationReq, GuildCancelInvitationResp>((player, request) => Managed(player).EndInvitation(Players[request.TargetUserId]));
        On<GuildInvitationUserListReq>((player, _) => new GuildInvitationUserListResp { WaitUserList = Waiting(Managed(player).Invitations()) });
    }

    /// <summary>
    /// True only for those who may decide on applicants; a plain member gets false even when some
    /// wait.
    /// </summary>
    public static bool HasApplicants(Player player) =>
        player.Guild is { } guild && guild.ClassOf(player) <= GuildType.Manager && guild.State.Applicants.Count > 0;

    private static Guild Managed(Player player) => player.RequireGuild(GuildType.Manager);

    /// <summary>
    /// Serves applicants and invited players alike, as both are kept by player with a time. The one
    /// who has waited longest comes first.
    /// </summary>
    private List<GuildWaitUserProfile> Waiting(Dictionary<long, DateTime> players) => [.. players.OrderBy(static waiting => waiting.Value).Select(waiting =>
    {
        var line = Guild.Portrait<GuildWaitUserProfile>(Players[waiting.Key]);
        line.RegDate = waiting.Value;
        return line;
    })];

    private void Manage(Player player, GuildManagerReq request)
    {
        var action = (sbyte)request.ActionCode;
        // Managers may write the notice and move or expel members. Everything else needs the
        // master, also an unknown action, which the switch then refuses.
        var guild = action is GuildType.ActionGuildNoti or GuildType.ActionUserUpdate or GuildType.ActionUserOut ? Managed(player) : player.RequireGuild(GuildType.Master);
        // Each case also asks for the part of the request it reads. If that is null, no case fits
        // and the default refuses.
        switch (action, request.Guild, request.User)
        {
            case (GuildType.ActionGuildLvPuvlic, { } wish, _):
                Guilds.SetOptions(guild, wish.IsPublic, wish.JoinLv);
                break;
            // The length pattern fails for null too, so a missing notice ends in the default just
            // like one that is too long.
            case (GuildType.ActionGuildNoti, { Notice.Length: <= GuildRules.LongestNotice } wish, _):
                guild.State.Notice = Realm.ChatSlang.Filter(wish.Notice);
                break;
            case (GuildType.ActionGuildImage, { } wish, _):
                // Spend checks the gold as well but with another code; asking here first decides
                // which one the client sees.
                Require(guild.State.Gold >= GuildConst.GuildChangeEmblemCost, ResultCode.InsufficientGameMoney);
                guild.Spend(GuildConst.GuildChangeEmblemCost);
                guild.State.Image = Guilds.Emblem(wish.Image);
                guild.Log(GuildLogType.GuildEmblemChange, player);
                break;
            case (GuildType.ActionGuildName, { } wish, _):
                // The guild's present name counts as taken, also in other letter case.
                Guilds.RequireFreeName(Realm, wish.Name);
                player.Pay(ItemCode.Dia, GuildConst.GuildRenameCost, Reason.Guild);
                guild.State.Name = wish.Name;
                break;
            case (GuildType.ActionUserUpdate, _, { } member):
                Move(guild, player, Below(guild, player, member.UserId), (sbyte)member.Class);
                break;
            case (GuildType.ActionUserOut, _, { } member):
                // Passing the officer makes this an expulsion: the member gets no waiting time,
                // and his donation counters are cleared.
                guild.Release(Below(guild, player, member.UserId), player);
                break;
            default: throw Refuse(ResultCode.InvalidParameter);
        }
    }

    /// <summary>Not "no user": that would tell the asker that he himself is out.</summary>
    private Player Below(Guild guild, Player officer, long member) =>
        guild.Seat(member)?.Class > guild.ClassOf(officer) ? Players[member] : throw Refuse(ResultCode.IllegalCondition);

    private static void Move(Guild guild, Player officer, Player member, sbyte newClass)
    {
        // The new class must stand below the officer's own, so a vice master cannot make another
        // vice master. Member is the lowest there is, and a move to the same class is refused.
        Require(newClass > guild.ClassOf(officer) && newClass <= GuildType.Member && newClass != guild.ClassOf(member), ResultCode.IllegalCondition);
        // The member himself is not among them, since his class was just found to differ from the
        // new one.
        int holders = guild.State.Members.Count(other => other.Class == newClass);
        Require(newClass != GuildType.ViceMaster || holders < GuildConst.GuildViceMasterNum, ResultCode.GuildViceMasterNum);
        Require(newClass != GuildType.Manager || holders < GuildConst.GuildManagerNum, ResultCode.GuildManagerNum);
        guild.Appoint(member, newClass);
    }

    /// <summary>The two change places, so no class gets too many.</summary>
    private void HandOver(Player player, GuildPassMasterClassReq request)
    {
        var guild = player.RequireGuild(GuildType.Master);
        // Below also refuses the master himself, as his class is not lower than his own.
        var heir = Below(guild, player, request.TargetUserId);
        // The order matters: the heir's class has to be read before he becomes master. After this
        // line no seat is the master's until the next one has run, and a read of Master in between
        // would throw.
        guild.Appoint(player, guild.ClassOf(heir));
        guild.Appoint(heir, GuildType.Master);
    }

    private void Decide(Player player, GuildWaitUserCheckReq request)
    {
        var guild = Managed(player);
        bool waits = guild.State.Applicants.ContainsKey(request.WaitUserId);
        // Turning down someone who no longer waits passes and does nothing; only accepting him is
        // refused.
        Require(waits || !request.IsOk, ResultCode.GuildNoWaitUser);
        // Admit may still refuse, if the guild is full for instance; otherwise Enrol takes the
        // application off the list.
        if (request.IsOk) guild.Accept(Players[request.WaitUserId]);
        else if (waits) Guild.WithdrawApplication(Players[request.WaitUserId]);
    }

    private GuildUserSuggestionResp Suggest(Player player, GuildUserSuggestionReq request)
    {
        var guild = Managed(player);
        // Filtered only as far as Take asks, so the search ends once enough players are found.
        var free = Chance.Shuffled(Players.All).Where(other =>
            other.Guild is null && !guild.Invitations().ContainsKey(other.Id) && !guild.State.Applicants.ContainsKey(other.Id) && other.Profile.Nickname != "");
        return new() { UserProfileList = [.. free.Take(Suggested).Select(Guild.Portrait<GuildUserSuggestionProfile>)] };
    }

    private void Invite(Player player, GuildInvitationReq request)
    {
        var guild = Managed(player);
        // An unknown player and one who has a guild get the same refusal.
        var guest = Players.Find(request.TargetUserId) is { Guild: null } free ? free : throw Refuse(ResultCode.GuildConditions);
        // Invitations drops what has expired, so a player whose invitation has run out can be
        // invited again and takes no place on the list.
        Require(!guild.Invitations().ContainsKey(guest.Id), ResultCode.GuildAlreadyInvited);
        Require(!guild.IsFull && guild.Invitations().Count < GuildConst.GuildInviteListMax, ResultCode.CntMax);
        guild.Invite(guest);
    }
}
