namespace Halvex;

/// <summary>What one peer may cost a server. A session that goes beyond one of these is ended.</summary>
/// <param name="OpeningTime">For TLS, and again for the link's own handshake.</param>
/// <param name="OpeningFrame">The longest frame before the handshake is over, in bytes.</param>
/// <param name="Frame">The longest one afterwards.</param>
/// <param name="Unsent">How many bytes may wait behind what is being sent, for a peer that doesn't read.</param>
public sealed record SessionLimits(TimeSpan OpeningTime, int OpeningFrame, int Frame, int Unsent);
