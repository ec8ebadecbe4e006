using Halvex;
using Qel.Consts;

namespace Server.Features;

/// <summary>The way to one guild's records. Like <see cref="Player"/> it holds nothing itself, so it may be kept.</summary>
internal sealed partial record Guild(Realm Realm, int Id)
{
    private const int LongestLog = 100;

    public GuildState State => Realm.Store.Get<GuildState>(Id);

    public string Name => State.Name;

    public List<Player> Members => State.Members.ConvertAll(member => new Player(Realm, member.Id));

    public Player Master => new(Realm, State.Members.First(static member => member.Class == GuildType.Master).Id);

    public bool IsFull => State.Members.Count >= GuildConst.GuildMemberMax;

    /// <summary>All its members are made up.</summary>
    public bool IsSample => Members.TrueForAll(static member => member.IsSample);

    public int Rank => Ranking(Realm).IndexOf(this) + 1;

    /// <summary>In the order of their ids.</summary>
    public static List<Guild> All(Realm realm) => realm.Store.Keys<GuildState>().ConvertAll(id => new Guild(realm, (int)id));

    public static List<Guild> Ranking(Realm realm) => [.. All(realm).OrderByDescending(static guild => guild.State.Point)];

    public static Guild? Find(Realm realm, long id) => realm.Store.Has<GuildState>(id) ? new(realm, (int)id) : null;

    /// <summary>The guild's record of a <see cref="SavedAttribute"/> class, a new one at first.</summary>
    public T Own<T>() where T : class, new() => Realm.Store.Get<T>(Id);

    public GuildMember? Seat(long player) => State.Members.Find(member => member.Id == player);

    /// <summary>A <see cref="GuildType"/>; refuses who is no member.</summary>
    public sbyte ClassOf(Player player) => (Seat(player.Id) ?? throw Refuse(ResultCode.GuildNoUser)).Class;

    /// <summary>What exceeds a cap is lost.</summary>
    public void Stock(long gold, long items) => (State.Gold, State.Items) =
        ((int)Math.Min(GuildConst.GuildGoldMax, State.Gold + gold), (int)Math.Min(GuildConst.GuildDonationMax, State.Items + items));

    public void Spend(int gold, int items = 0)
    {
        Require(State.Gold >= gold, ResultCode.InsufficientGuildGold);
        Require(State.Items >= items, ResultCode.InsufficientGuildItemWealth);
        Stock(-gold, -items);
    }

    /// <summary>Experience counts for the ranking too.</summary>
    public void GainExp(int exp)
    {
        var state = State;
        state.Point += exp;
        state.Exp += exp;
        while (GuildLevelTable.table_.FindData(state.Level) is { } row && state.Exp >= row.AccumGuildExp)
        {
            if (GuildLevelTable.table_.FindData(state.Level + 1) is null)
            {
                state.Exp = row.AccumGuildExp;
                return;
            }
            Log(GuildLogType.GuildLevelUp, value: ++state.Level);
        }
    }

    /// <param name="kind">A <see cref="GuildLogType"/>.</param>
    public void Log(sbyte kind, Player? about = null, int value = 0)
    {
        var lines = Own<GuildJournal>().Lines;
        lines.Insert(0, new() { RegTime = Realm.Now, LogType = kind, UserId = about?.Id ?? 0, UserName = about?.Profile.Nickname ?? "", LogValue = value });
        if (lines.Count > LongestLog) lines.RemoveAt(LongestLog);
    }

    /// <summary>A line in the guild's chat.</summary>
    /// <param name="kind">A <see cref="MessageType"/>.</param>
    public void Say(byte kind, Player? from = null, int value = 0, string text = "") => Push(() => new ChattingNoti
    {
        Result = true, ChannelType = ChannelType.GuildChattingRoom,
        ChatMessage = new()
        {
            FromUserId = from?.Id ?? 0, FromUserNick = from?.Profile.Nickname ?? "", MessageType = kind, Value = value, Text = text, DateTime = Realm.Now,
        },
    });

    /// <summary>To the members who are logged in; each gets a message of their own.</summary>
    public void Push(Func<Event> make)
    {
        foreach (var member in Members.Where(static member => member.IsOnline)) member.Push(make());
    }
}

internal static class GuildsOfPlayers
{
    extension(Player player)
    {
        public Guild? Guild => Features.Guild.Find(player.Realm, player.Own<Membership>().GuildId);

        /// <summary>Refuses who is in no guild, or stands below that <see cref="GuildType"/> in his.</summary>
        public Guild RequireGuild(sbyte lowestClass = GuildType.Member, int refusal = ResultCode.IllegalCondition)
        {
            var guild = player.Guild ?? throw Refuse(ResultCode.GuildNoUser);
            Require(guild.ClassOf(player) <= lowestClass, refusal);
            return guild;
        }
    }
}
