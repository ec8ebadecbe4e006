using Host;

namespace Qel.Objects;

/// <summary>The decks for the grand arena, some of whose heroes may be hidden.</summary>
[Pending("the decks of the grand arena")]
public class ArenaTeam : GroupParty
{
    public List<long> HiddenHeroes { get; } = [];
    public List<long> PaidHiddenHeroes { get; } = [];

    [Pending("the decks of the grand arena")]
    public void PostSaveParty() => Pending.Note();
}
