/*
 * Carries a player into, through and out of a guild. Membership is written twice, as a seat in the
 * guild's State and as GuildId in the player's Membership, and an application likewise as an entry
 * in Applicants and as AppliedTo, so a change has to touch both sides. Found and Admit lead to
 * Enrol, which clears what is pending before it adds the seat. Release takes the seat away and
 * then appoints a new master or lets Dissolve clear up.
 */
using Qel.Consts;

namespace Server.Features;

// Who comes, who goes, and who stands where.
internal sealed partial record Guild
{
    public static Guild Found(Player master, string name, int image)
    {
        var guild = new Guild(master.Realm, (int)master.Realm.NextId("guild"));
        // Stored before Enrol runs, which reaches it through State. JoinLv starts at 1, the lowest
        // that SetOptions accepts.
        master.Realm.Store.Put(guild.Id, new GuildState { Name = name, Image = image, JoinLv = 1, Founded = master.Realm.Now });
        guild.Log(GuildLogType.GuildCreation, master);
        guild.Enrol(master, GuildType.Master);
        return guild;
    }

    public static void ForgetDonations(Player player) => player.User.GuildDonateGold = player.User.GuildDonateItem = 0;

    /// <summary>A player has one application at most.</summary>
    public static void WithdrawApplication(Player player)
    {
        var own = player.Own<Membership>();
        // If that guild is gone there is no list to leave, and only the player's side is cleared.
        Find(player.Realm, own.AppliedTo)?.State.Applicants.Remove(player.Id);
        own.AppliedTo = 0;
    }

    public void Apply(Player player)
    {
        // Has to come first: once AppliedTo is overwritten, the entry at the former guild could no
        // longer be found.
        WithdrawApplication(player);
        (player.Own<Membership>().AppliedTo, State.Applicants[player.Id]) = (Id, Realm.Now);
    }

    /// <summary>The open invitations, by player.</summary>
    public Dictionary<long, DateTime> Invitations()
    {
        var invited = State.Invited;
        // An invitation ends at the very moment its mail expires. The caller gets the guild's own
        // dictionary, not a copy.
        foreach (var (player, _) in invited.Where(sent => sent.Value.AddDays(GuildConst.GuildInviteMailTime) <= Realm.Now).ToList()) invited.Remove(player);
        return invited;
    }

    public void Invite(Player player)
    {
        State.Invited[player.Id] = Realm.Now;
        var mail = player.SendMail(MailType.GuildInvite);
        (mail.Guild, mail.ExpireTime) = (Brief(), Realm.Now.AddDays(GuildConst.GuildInviteMailTime));
    }

    public void EndInvitation(Player player)
    {
        State.Invited.Remove(player.Id);
        // Invitations from other guilds stay in his mailbox.
        player.Own<Mailbox>().Mails.RemoveAll(mail => mail.Type == (int)MailType.GuildInvite && mail.Guild?.GuildId == Id);
    }

    public void Admit(Player player)
    {
        // Both checks stand before Enrol, which makes none of its own.
        Require(player.Guild is null, ResultCode.GuildConditions);
        Require(!IsFull, ResultCode.CntMax);
        Enrol(player, GuildType.Member);
        Log(GuildLogType.GuildJoin, player);
        Say(MessageType.GuildJoin, player);
    }

    /// <summary>Admits an applicant, who learns of it by mail.</summary>
    public void Accept(Player applicant)
    {
        Admit(applicant);
        if (!applicant.IsSample) applicant.SendMail(MailType.GuildJoin).Message = Name;
    }

    /// <summary>Without a master the next in class takes over, and without members the guild ends.</summary>
    /// <param name="expeller">None where he goes of his own will, and then has to wait before he joins another.</param>
    public void Release(Player player, Player? expeller = null)
    {
        // Reported while nothing has changed yet, so a listener who refuses leaves him his seat.
        player.Report(new LeavingGuild(this));
        // Read before the seat goes, since ClassOf refuses who has none.
        bool wasMaster = ClassOf(player) == GuildType.Master;
        State.Members.RemoveAll(member => member.Id == player.Id);
        player.Own<Membership>().GuildId = 0;
        if (expeller is null) player.Own<Membership>().WaitsUntil = Realm.Now.AddMinutes(GuildConst.GuildLeaveWaitTime);
        else
        {
            ForgetDonations(player);
            if (player.IsOnline)
                player.Push(new GuildOutNoti { GuildId = Id, GuildName = Name, ManagerUserId = expeller.Id, ManagerName = expeller.Profile.Nickname });
            else if (!player.IsSample) player.SendMail(MailType.GuildOut).Message = Name;
        }
        Log(expeller is null ? GuildLogType.GuildLeave : GuildLogType.GuildMemberOut, player);
        Say(expeller is null ? MessageType.GuildLeave : MessageType.GuildKick, player);
        // MinBy takes the first among equals, so of two vice masters the one who joined earlier
        // follows.
        if (State.Members.Count == 0) Dissolve(player);
        else if (wasMaster) Appoint(new(Realm, State.Members.MinBy(static member => member.Class)!.Id), GuildType.Master);
    }

    /// <summary>
    /// The player must have a seat here; limits on the number of holders are the caller's business.
    /// </summary>
    public void Appoint(Player player, sbyte newClass)
    {
        Seat(player.Id)!.Class = newClass;
        player.Report(new ChangedClass(this, newClass));
        Log(GuildLogType.GuildMemberClass, player, newClass);
        Say(newClass == GuildType.Master ? MessageType.GuildChangeMaster : MessageType.GuildChangePosition, player, newClass);
    }

    private void Enrol(Player player, sbyte seatClass)
    {
        WithdrawApplication(player);
        EndInvitation(player);
        ForgetDonations(player);
        State.Members.Add(new() { Id = player.Id, Class = seatClass, Joined = Realm.Now });
        player.Own<Membership>().GuildId = Id;
        // Comes last, so that listeners already find this guild through player.Guild.
        player.Report(new JoinedGuild(this));
    }

    private void Dissolve(Player last)
    {
        // Must run while the state is stored, because WithdrawApplication looks the guild up again
        // through Find.
        foreach (long id in State.Applicants.Keys.ToList()) WithdrawApplication(new(Realm, id));
        foreach (long id in State.Invited.Keys.ToList()) EndInvitation(new(Realm, id));
        last.Report(new GuildDissolved(Id));
        Realm.Store.Remove<GuildState>(Id);
        Realm.Store.Remove<GuildJournal>(Id);
    }
}
