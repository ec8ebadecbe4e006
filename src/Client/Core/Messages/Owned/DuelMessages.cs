using QelMessenger;

namespace Qel.Events.Duel;

/// <summary>An opponent for the three rounds of the arena is there.</summary>
public class ArenaFoeFound : Messenger<ArenaFoeFound>;

/// <summary>The opponent of a competition has left before it began.</summary>
public class RivalLeft : Messenger<RivalLeft>;
