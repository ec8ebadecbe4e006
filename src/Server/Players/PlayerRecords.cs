namespace Server;

// A player is several records, so that a request reads and writes only those that it needs.

[Saved("account")]
internal sealed class Account
{
    public User User { get; set; } = new();
}

[Saved("heroes")]
internal sealed class HeroCollection
{
    public List<Hero> Heroes { get; set; } = [];
}

[Saved("spirits")]
internal sealed class SpiritCollection
{
    public List<Spirit> Spirits { get; set; } = [];
}

[Saved("parties")]
internal sealed class PartySets
{
    public List<HeroParty> Parties { get; set; } = [];
    public List<PartyContentsIndex> Contents { get; set; } = [];
}

[Saved("stacks")]
internal sealed class Stacks
{
    public List<Item> Items { get; set; } = [];
}

[Saved("equipment")]
internal sealed class Armoury
{
    public List<EquipItem> Pieces { get; set; } = [];
}

/// <summary>Exists while the player is logged in.</summary>
[Saved("presence", OnDisk = false)]
internal sealed class Presence
{
    public DateTime Since { get; set; }
}
