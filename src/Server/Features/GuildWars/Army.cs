using Qel.Shared;

namespace Server.Features;

/// <summary>The way to one guild's part in the war. Here: who takes part, and where he stands.</summary>
internal sealed partial record Army(Guild Guild)
{
    public WarState State => Guild.Own<WarState>();
    public List<WarEntrant> Entrants => State.Entrants;
    public Army? Opponent => Guild.Find(Realm, State.Opponent) is { } other ? new(other) : null;

    public Player Commander => State.Commander > 0 ? new(Realm, State.Commander) : Guild.Master;

    private Realm Realm => Guild.Realm;
    private bool HasEnough => Entrants.Count >= WarRules.LeastMembers;

    /// <summary>Nobody has to be asked before it goes to war.</summary>
    private bool ActsAlone => Commander.IsSample || State.AlwaysRegisters;

    public static Army Of(Player player) => new(player.RequireGuild());

    public static HeroParty? DefenceOf(Player player) => player.IsSample ? player.PartyFor(PartyType.GuildWar) : player.Own<GuildWarPlayer>().Defence;

    public static List<HeroProfile> DefendersOf(Player player) => [.. (DefenceOf(player)?.Heroes ?? []).Select(id => player.Hero(id)?.ToProfile() ?? new())];

    public WarEntrant? Entrant(long id) => Entrants.Find(entrant => entrant.Id == id);

    /// <summary>The army itself or its opponent, by a guild's id; nobody sees into other wars.</summary>
    public Army Side(long guildId) => guildId == Guild.Id ? this : Opponent is { } other && other.Guild.Id == guildId ? other : throw Refuse(ResultCode.NotFoundKey);

    /// <summary>Enters a player into the war, or brings the power of one who has entered up to date.</summary>
    public void Enter(Player player)
    {
        var defence = DefenceOf(player) ?? throw Refuse(ResultCode.IllegalCondition);
        if (Entrant(player.Id) is not { } entrant)
        {
            Require(Entrants.Count < WarRules.MostMembers, ResultCode.CntMax);
            Entrants.Add(entrant = new() { Id = player.Id });
        }
        entrant.Power = player.PowerOf(defence);
        State.Entrants = [.. Entrants.OrderByDescending(static one => one.Power)];
    }

    /// <summary>Sample members enter only when somebody wants this war, since an entrant can't be expelled.</summary>
    public void Gather()
    {
        var samples = Guild.Members.FindAll(static member => member.IsSample);
        if (!ActsAlone && Entrants.TrueForAll(entrant => samples.Exists(sample => sample.Id == entrant.Id))) Entrants.Clear();
        else
            foreach (var sample in samples.Where(sample => Entrant(sample.Id) is null && Entrants.Count < WarRules.MostMembers)) Enter(sample);
    }

    /// <summary>A guild of sample players sends a match for each entrant of the other, first for the real ones.</summary>
    public void Mirror(Army other)
    {
        foreach (var theirs in other.Entrants.OrderBy(entrant => Realm.Players[entrant.Id].IsSample))
            if (Guild.Members.Where(member => Entrant(member.Id) is null).MinBy(member => Math.Abs(member.Power - theirs.Power)) is { } match) Enter(match);
    }

    /// <summary>Who held the post takes the newcomer's old one, or none.</summary>
    public void Place(WarEntrant entrant, CastleType castle, int position)
    {
        Require(castle == CastleType.None ? position == 0 : WarRules.LeaderPosts(castle).Exists(post => post.AutoDispose == position));
        if (castle != CastleType.None) Holder(castle, position)?.Take(entrant.Castle, entrant.Position);
        entrant.Take(castle, position);
    }

    /// <summary>The strongest of those without a post take the leaders' that are free.</summary>
    public void PlaceLeaders(params IEnumerable<CastleType> castles)
    {
        Require(HasEnough, ResultCode.IllegalConditionGuildWarEnterMinUse);
        Fill(FreeLeaderPosts(castles));
    }

    public void Register()
    {
        Require(HasEnough, ResultCode.IllegalConditionGuildWarEnterMinUse);
        Require(!FreeLeaderPosts(WarRules.Castles).Any(), ResultCode.IllegalConditionSelectDataCount);
        State.IsRegistered = true;
    }

    public void RegisterIfItActsAlone()
    {
        if (!ActsAlone || !HasEnough) return;
        PlaceLeaders(WarRules.Castles);
        Register();
    }

    /// <summary>The battle begins: all others become soldiers, one for each castle in turn.</summary>
    public void Deploy()
    {
        PlaceLeaders(WarRules.Castles);
        Fill(from castle in WarRules.Castles from post in WarRules.Posts(castle) orderby post.AutoDispose select (castle, (int)post.AutoDispose));
        Entrants.RemoveAll(static entrant => entrant.Castle == CastleType.None);
    }

    public void Disband() => (State.Entrants, State.IsRegistered, State.Opponent, State.Record, State.Attacks) = ([], false, 0, new(), []);

    public List<GuildWarMemberJoinInfo> Roll() => [.. Entrants.Select((entrant, place) => new GuildWarMemberJoinInfo
    {
        UserId = entrant.Id, MemberRanking = (byte)(place + 1), BattlePower = entrant.Power, MemberClass = (byte)Guild.Seat(entrant.Id)!.Class,
        CastleType = (byte)entrant.Castle, CastlePosition = entrant.Position, InsigniaType = (byte)(entrant.Post()?.InsigniaType ?? 0),
        InsigniaCount = entrant.Insignia, AttackCount = entrant.AttacksLeft,
    })];

    /// <param name="situation">A <see cref="GuildWarSituationType"/>.</param>
    public void Say(byte situation, CastleType castle = CastleType.None, string first = "", string second = "", int outcome = 0) =>
        Guild.Say(MessageType.GuildWarSituation, text: $"{situation},{(int)castle},{first},{second},{outcome}");

    private WarEntrant? Holder(CastleType castle, int position) => Entrants.Find(entrant => entrant.Castle == castle && entrant.Position == position);

    private IEnumerable<(CastleType Castle, int Position)> FreeLeaderPosts(IEnumerable<CastleType> castles) =>
        from castle in castles from post in WarRules.LeaderPosts(castle) where Holder(castle, post.AutoDispose) is null select (castle, (int)post.AutoDispose);

    private void Fill(IEnumerable<(CastleType Castle, int Position)> posts)
    {
        foreach (var (castle, position) in posts.Where(post => Holder(post.Castle, post.Position) is null))
            Entrants.Find(static entrant => entrant.Castle == CastleType.None)?.Take(castle, position);
    }
}
