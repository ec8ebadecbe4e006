using Halvex;

namespace Server;

/// <summary>
/// The way to one player's records. It holds nothing itself, so it may be kept; what it hands out belongs to the current transaction.
/// Here stands what nearly every feature needs. A feature keeps the rest in a class of its own, through <see cref="Own{T}"/>.
/// </summary>
public sealed record Player(Realm Realm, long Id)
{
    /// <summary>Above every item code, since screens tell stacks from pieces by this number.</summary>
    private const long FirstSerial = 100_000_001;

    public User User => Own<Account>().User;

    public UserProfile Profile => User.Profile ??= new UserProfile();

    public List<Hero> Heroes => Own<HeroCollection>().Heroes;

    public List<Spirit> Spirits => Own<SpiritCollection>().Spirits;

    public List<HeroParty> Parties => Own<PartySets>().Parties;

    public List<PartyContentsIndex> ContentsParties => Own<PartySets>().Contents;

    /// <summary>Stacks, costumes among them.</summary>
    public List<Item> Items => Own<Stacks>().Items;

    /// <summary>What nobody wears.</summary>
    public List<EquipItem> Equipment => Own<Armoury>().Pieces;

    public bool IsSample => Realm.Store.Has<Sample>(Id);

    public bool IsOnline => Realm.Store.Has<Presence>(Id);

    /// <summary>When he was last online. A made-up player comes by once a day, always at the same hour.</summary>
    public DateTime LastSeen => Profile.LastLogoutTime is var left && IsSample ? left.AddDays(Math.Floor((Realm.Now - left).TotalDays)) : left;

    /// <summary>The player's record of a <see cref="SavedAttribute"/> class, a new one at first.</summary>
    public T Own<T>() where T : class, new() => Realm.Store.Get<T>(Id);

    /// <summary>
    /// A row about this player for everybody's lists, worked out only when his records or his place have changed: a hundred of them take
    /// long.
    /// </summary>
    internal T Listed<T>(object place, Func<T> describe) where T : class => Realm.Store.Kept(Id, place, describe);

    public Hero? Hero(long id) => Heroes.Find(hero => hero.HeroId == id);

    /// <summary>For a hero, a spirit or a piece of equipment: unique over all players, and it fits 32 bits.</summary>
    public long NextSerial() => checked((int)Realm.NextId("serial", FirstSerial));

    /// <summary>Leaves when the transaction is saved, ahead of the answer. A player who isn't there misses it.</summary>
    public void Push(Event push)
    {
        if (push is PlayerNotification { HasUserId: false } about) about.UserId = Id;
        Realm.Push(Id, push);
    }

    /// <summary>For what makes sense to the client only once it has the answer.</summary>
    public void PushBehindAnswer(PlayerNotification push)
    {
        push.UserId = Id;
        Realm.SendBehindAnswer(() => Realm.Deliver?.Invoke(Id, push));
    }

    /// <summary>On his link to that room or party, if he has one; behind the answer.</summary>
    public void PushInRoom(int partyId, Event push)
    {
        if (push is MultiplayBroad broadcast) broadcast.PartyId = partyId;
        if (push is MultiplayNotification personal) personal.UserId = Id;
        Realm.SendBehindAnswer(() => Realm.DeliverInRoom?.Invoke(Id, partyId, push));
    }

    public void Report(Deed deed) => Realm.Listeners?.Invoke(this, deed);

    public override string ToString() => $"player {Id}";
}
