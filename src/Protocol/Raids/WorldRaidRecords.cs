/*
 * Holds world raid decks as they are saved, as a battle log shows them and as an opponent's
 * profile presents them. A saved deck lists bare hero ids, while a logged one carries HeroBrief
 * and SpiritBrief entries.
 */
using Halvex;

namespace Qel.Shared;

[Record] public partial class WorldRaidPartySaveInfo : Cell
{
    public partial byte IndexNum { get; set; }
    /// <summary>
    /// The place in the list is the slot: 0, 5 leaves the first slot empty, and dropping the 0
    /// would move hero 5 into it.
    /// </summary>
    public partial List<long>? Heroes { get; set; } // one for each slot, 0 where it is empty
    public partial long SpiritId { get; set; }
    public partial byte Mastery { get; set; }
}

/// <summary>A deck in a battle log.</summary>
[Record] public partial class WorldRaidDeckInfo : Cell
{
    public partial byte PartyIdx { get; set; }
    public partial int BattlePower { get; set; }
    public partial List<HeroBrief>? PartyList { get; set; }
    public partial SpiritBrief? SpiritInfo { get; set; }
}

[Record] public partial class WorldRaidGameLog : Cell
{
    public partial long LogIdx { get; set; }
    public partial long UserId { get; set; }
    public partial DateTime GameEndTime { get; set; }
    public partial int PlayTime { get; set; } // in seconds
    public partial int DunegonId { get; set; }
    public partial sbyte Difficulty { get; set; }
    public partial long MyScore { get; set; }
    public partial long MyScoreDelta { get; set; }
    /// <summary>
    /// PartyIdx in each entry tells which deck it is.
    /// </summary>
    public partial List<WorldRaidDeckInfo>? DeckInfoList { get; set; }
}

[Record] public partial class WorldRaidBattleProfile : BaseBattleProfile
{
    public partial List<GrandArenaDeckInfo>? DeckList { get; set; }
}
