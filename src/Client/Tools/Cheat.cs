using Host;

/// <summary>Holds the tools of game masters.</summary>
[Pending("the tools of game masters")]
public class Cheat : QelSingleton<Cheat>;
