using Host;

/// <summary>Says whether the tools of developers can be reached. They only look at things: none sends a command.</summary>
public class Cheat : QelSingleton<Cheat>
{
    static Cheat() => World.OnReset(static () => IsDeveloper = false);

    /// <summary>Set by the program's option <c>--developer</c>, and by nothing in the game.</summary>
    public static bool IsDeveloper { get; set; }
}
