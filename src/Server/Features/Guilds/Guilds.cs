/*
 * Serves players who look for a guild, found one, join or leave, and answers what they ask about
 * guilds. Handlers for those without a guild start with RequireNoGuild, those for members with
 * RequireGuild. Join is the main path: it checks the waiting time and the guild's conditions, then
 * leads either to Guild.Apply, where an officer decides later, or straight to Guild.Admit.
 * RequireFreeName, Emblem and SetOptions hold the rules for a guild's settings and serve
 * GuildOffices too.
 */
using Qel.Consts;

namespace Server.Features;

/// <summary>Finding, founding, joining and leaving a guild, and what anybody may read about one.</summary>
internal sealed class Guilds : Feature
{
    private const int Suggested = 20, RankingPage = 100;

    protected override void Open()
    {
        On<GuildIGetInfoReq>(static (player, _) => OwnGuild(player, player.RequireGuild()));
        On<GuildInfoReq>(Describe);
        On<GuildRankingReq>(Rank);
        On<GuildLogReq>(static (player, _) => new GuildLogResp { GuildLogList = player.RequireGuild().Own<GuildJournal>().Lines });
        On<GuildSuggestionReq>(Suggest);
        // An empty name is ruled out because Contains would find it in every guild.
        On<GuildFindReq>((_, request) => new GuildFindResp
        {
            GuildList = Briefs(Guild.All(Realm).Where(guild => request.Name != "" && guild.Name.Contains(request.Name, StringComparison.OrdinalIgnoreCase))),
        });
        // The check is the whole work: if it does not refuse, the name can be had.
        On<GuildNameCheckReq, GuildNameCheckResp>((_, request) => RequireFreeName(Realm, request.Name));
        On<GuildCreateReq>(Found);
        On<GuildJoinReq>(Join);
        On<GuildWaitUserGuildReq>(Application);
        On<GuildCancelJoinReq, GuildCancelJoinResp>(TakeBack);
        On<GuildOutReq, GuildOutResp>(static (player, _) => player.RequireGuild().Release(player));
    }

    /// <summary>
    /// A name passes if its length and form are right, the slang filter leaves it unchanged and no
    /// guild bears it in any letter case.
    /// </summary>
    public static void RequireFreeName(Realm realm, string name) => Require(
        name.Length is >= GuildRules.ShortestName and <= GuildRules.LongestName && UserSuppliedNames.IsValidGuildName(name)
        && realm.ChatSlang.Filter(name) == name && !Guild.All(realm).Exists(guild => guild.Name.Equals(name, StringComparison.OrdinalIgnoreCase)),
        ResultCode.GuildName);

    /// <summary>
    /// Four bytes are packed into the number, the lowest first: background, a colour, symbol, a
    /// colour. So 0x01020304 means background 4, symbol 2 and the colours 3 and 1.
    /// </summary>
    public static int Emblem(int image)
    {
        byte[] parts = [(byte)image, (byte)(image >> 8), (byte)(image >> 16), (byte)(image >> 24)];
        // The parts are indexes from 0, so each must be less than the count. Testing the larger
        // colour covers both.
        Require(parts[0] < GuildRules.EmblemParts(EmblemType.Background).Count() && parts[2] < GuildRules.EmblemParts(EmblemType.Symbol).Count()
            && Math.Max(parts[1], parts[3]) < GuildRules.EmblemColors);
        return image;
    }

    /// <summary>
    /// Both values are checked before either is written, so a refusal leaves the old pair.
    /// </summary>
    public static void SetOptions(Guild guild, byte admission, byte joinLevel)
    {
        Require(admission <= GuildAdmission.Closed && joinLevel >= 1 && joinLevel <= GuildConst.GuildJoinMaxLevel);
        (guild.State.Admission, guild.State.JoinLv) = (admission, joinLevel);
    }

    private static GuildIGetInfoResp OwnGuild(Player player, Guild guild) => new() { Guild = guild.Record(), UserDetail = guild.DetailOf(player), Rank = guild.Rank };

    /// <summary>
    /// Takes the first guilds before it describes them, so a brief is built only for those that are
    /// sent.
    /// </summary>
    private static List<GuildBrief> Briefs(IEnumerable<Guild> guilds) => [.. guilds.Take(Suggested).Select(static guild => guild.Brief())];

    private static void RequireNoGuild(Player player) => Require(player.Guild is null, ResultCode.GuildConditions);

    private Guild Existing(int id) => Guild.Find(Realm, id) ?? throw Refuse(ResultCode.NotFoundKey);

    private GuildInfoResp Describe(Player player, GuildInfoReq request)
    {
        var (guild, answer) = (Existing(request.GuildId), new GuildInfoResp());
        // The flags are bits and can be combined; what was not asked for keeps its default in the
        // answer.
        if ((request.Flags & GuildInfoFlag.GuildBrief) != 0) answer.Guild = guild.Brief();
        if ((request.Flags & GuildInfoFlag.GuildUser) != 0) answer.UserList = guild.Roll<GuildUserBase>();
        if ((request.Flags & GuildInfoFlag.GuildRank) != 0) answer.Rank = guild.Rank;
        return answer;
    }

    private GuildRankingResp Rank(Player player, GuildRankingReq request)
    {
        // The upper bound keeps the product below from overflowing: the last page allowed is
        // 21474835, which skips 2147483400 guilds and still fits an int.
        Require(request.Page is >= 1 and < int.MaxValue / RankingPage);
        // The places are numbered before pages are skipped, so page 2 starts at index 100, which
        // is rank 101. A page past the end comes out empty.
        var page = Guild.Ranking(Realm).Index().Skip((request.Page - 1) * RankingPage).Take(RankingPage).ToList();
        return new() { Guilds = page.ConvertAll(static line => line.Item.Brief()), RankList = page.ConvertAll(static line => line.Index + 1) };
    }

    /// <summary>Guilds that would take the player come first.</summary>
    private GuildSuggestionResp Suggest(Player player, GuildSuggestionReq request)
    {
        RequireNoGuild(player);
        // False sorts before true, so guilds he cannot join go to the end. The sort is stable and
        // keeps the ranking order within both groups.
        return new()
        {
            GuildList = Briefs(Guild.Ranking(Realm)
                .OrderBy(guild => guild.IsFull || guild.State.Admission == GuildAdmission.Closed || guild.State.JoinLv > player.Profile.Level)),
        };
    }

    private GuildCreateResp Found(Player player, GuildCreateReq request)
    {
        RequireNoGuild(player);
        RequireFreeName(Realm, request.Name);
        player.Pay(ItemCode.Gold, GuildConst.GuildFoundationCost, Reason.Guild);
        var guild = Guild.Found(player, request.Name, Emblem(request.Image));
        SetOptions(guild, request.IsPublic, request.JoinLv);
        return new() { Guild = guild.Record() };
    }

    /// <summary>An invitation opens any door but that of a full guild.</summary>
    private GuildJoinResp Join(Player player, GuildJoinReq request)
    {
        RequireNoGuild(player);
        var until = player.Own<Membership>().WaitsUntil;
        // The refusal carries the time, so the client can show how long he has to wait. That
        // moment itself still counts as waiting.
        if (until >= Now) throw Refuse(ResultCode.IllegalCondition, new GuildJoinResp { LeaveWaitTime = until });
        var guild = Existing(request.GuildId);
        // Admit checks this again, but Apply does not, so without this line a full guild would
        // take applications.
        Require(!guild.IsFull, ResultCode.CntMax);
        // An invitation that still holds skips admission, level and application alike.
        if (!guild.Invitations().ContainsKey(player.Id))
        {
            Require(guild.State.Admission != GuildAdmission.Closed, ResultCode.GuildNoWaitUser);
            Require(player.Profile.Level >= guild.State.JoinLv, ResultCode.GuildInsufficientLevel);
            if (guild.State.Admission == GuildAdmission.ByApplication)
            {
                // Only a second application to the same guild is refused; one to another guild
                // replaces the first, as Apply withdraws it.
                Require(!guild.State.Applicants.ContainsKey(player.Id), ResultCode.GuildWaitInsert);
                guild.Apply(player);
                Guild.ForgetDonations(player);
                // No guild in the answer: he has applied but is not a member yet.
                return new();
            }
        }
        // Enrol, called from there, also clears the invitation and any application elsewhere.
        guild.Admit(player);
        return new() { Guild = guild.Record() };
    }

    private GuildWaitUserGuildResp Application(Player player, GuildWaitUserGuildReq request)
    {
        RequireNoGuild(player);
        var own = player.Own<Membership>();
        if (own.WaitsUntil >= Now) throw Refuse(ResultCode.IllegalCondition, new GuildWaitUserGuildResp { LeaveWaitTime = own.WaitsUntil });
        // The list has one guild at most, and none if he has not applied or the guild no longer
        // exists.
        return new() { GuildList = Guild.Find(Realm, own.AppliedTo) is { } guild ? [guild.Brief()] : [] };
    }

    private void TakeBack(Player player, GuildCancelJoinReq request)
    {
        Require(request.WaitType is GuildRules.OwnApplication or GuildRules.Invitation);
        // An invitation can be declined even by someone who has joined a guild since, and one from
        // a vanished guild is passed over.
        if (request.WaitType == GuildRules.Invitation) Guild.Find(Realm, request.GuildId)?.EndInvitation(player);
        else
        {
            RequireNoGuild(player);
            // Compared first, so a late request about one guild does not withdraw his newer
            // application to another.
            if (player.Own<Membership>().AppliedTo == request.GuildId) Guild.WithdrawApplication(player);
        }
    }
}
