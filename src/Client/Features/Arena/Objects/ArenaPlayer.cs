using Host;

namespace Qel.Objects;

/// <summary>An opponent in the grand arena, with a party for each round.</summary>
[Pending("opponents in the grand arena")]
public class ArenaPlayer
{
    public long Id { get; set; }
    public int Image { get; set; }
    public int Level { get; set; }
    public string Nickname { get; set; } = "";
    public List<ArenaParty> Parties { get; } = [];

    public ArenaParty? GetParty(int roundIndex) => Parties.ElementAtOrDefault(roundIndex);
}

[Pending("opponents in the grand arena")]
public class ArenaParty
{
    public int battlePower;

    /// <summary>By slot.</summary>
    public List<Hero?> Heroes { get; } = [];
}
