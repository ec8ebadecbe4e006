/*
 * Holds the party data that messages such as HeroPartyListResp carry; a preset is told from others
 * by Type and Index, as it has no id of its own.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>A stored party preset.</summary>
[Record]
public partial class HeroParty : Cell
{
    public partial byte Type { get; set; } // a PartyType
    public partial byte Index { get; set; }
    /// <summary>
    /// The place in the list is the slot: 7, 0, 9 puts hero 9 in the third slot, and dropping the 0
    /// would move it to the second.
    /// </summary>
    public partial List<long>? Heroes { get; set; } // by formation slot, 0 where it is free
    public partial string Name { get; set; }
    public partial byte BattleArray { get; set; }
    public partial long SpiritId { get; set; }
    public partial byte Mastery { get; set; }
}

[Record]
public partial class HeroPlacement : Placement
{
    public partial long HeroId { get; set; }
}

[Record]
public partial class CommonParty : Cell
{
    public partial long SpiritId { get; set; }
}
