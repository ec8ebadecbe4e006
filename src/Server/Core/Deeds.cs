namespace Server;

/// <summary>
/// Something that a player did, for whatever counts it: achievements, events, missions. The feature in which it happens declares it and
/// calls <see cref="Player.Report"/>; listeners run at once, in the same transaction.
/// </summary>
public abstract record Deed;

/// <summary>The player was just made; features give what they start with.</summary>
public sealed record Joined : Deed;

public sealed record LoggedIn : Deed;

public sealed record LoggedOut : Deed;

/// <summary>A request was granted. Enough for whatever only counts how often something is done.</summary>
public sealed record Answered(Halvex.Event Request, Halvex.Event? Answer) : Deed;
