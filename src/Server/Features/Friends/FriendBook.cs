namespace Server.Features;

[Saved("friends")]
internal sealed class FriendBook
{
    public List<long> Friends { get; set; } = [];

    /// <summary>Players who wait for this one's answer.</summary>
    public List<long> Requests { get; set; } = [];

    /// <summary>Players whose answer this one waits for.</summary>
    public List<long> Asked { get; set; } = [];

    /// <summary>Sample players have sent their requests.</summary>
    public bool IsWelcomed { get; set; }
}

/// <summary>What counts until the daily reset. It outlasts a friendship, so that parting and meeting again brings no second gift.</summary>
[Saved("friends today")]
internal sealed class FriendDay
{
    public DateTime Start { get; set; }
    public List<long> GivenTo { get; set; } = [];
    public List<long> TakenFrom { get; set; } = [];
    public short Shown { get; set; }
    public short Removed { get; set; }

    public static FriendDay Of(Player player)
    {
        var start = player.Realm.Now.GetNextDailyResetTime(-1).AddDays(-1);
        return player.Own<FriendDay>() is var day && day.Start == start ? day : player.Realm.Store.Put(player.Id, new FriendDay { Start = start });
    }
}
