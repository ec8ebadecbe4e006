namespace Server;

/// <summary>Everybody who has an account.</summary>
public sealed class PlayerList(Realm realm)
{
    private const long FirstId = 1001;

    /// <summary>In the order of their ids.</summary>
    public List<Player> All => realm.Store.Keys<Account>().ConvertAll(Of);

    public List<Player> Online => realm.Store.Keys<Presence>().ConvertAll(Of);

    /// <summary>The players whom the server has made up, the weakest first.</summary>
    public List<Player> Samples => realm.Store.Keys<Sample>().ConvertAll(Of);

    /// <summary>Refuses the request if there is no such player.</summary>
    public Player this[long id] => Find(id) ?? throw Refuse(ResultCode.NotFoundKey);

    public Player? Find(long id) => realm.Store.Has<Account>(id) ? Of(id) : null;

    /// <summary>Capitals make no difference.</summary>
    public Player? Named(string nickname) => All.Find(player => string.Equals(player.Profile.Nickname, nickname, StringComparison.OrdinalIgnoreCase));

    /// <summary>A new player with what everybody has on the first day.</summary>
    public Player Add()
    {
        var player = Of(realm.NextId("player", FirstId));
        NewPlayer.Equip(player);
        player.Report(new Joined());
        return player;
    }

    private Player Of(long id) => new(realm, id);
}
