using Halvex;

namespace Qel.Shared;

/// <summary>What every ranking knows of a player.</summary>
[Record] public partial class BaseBattleProfile : Cell
{
    public partial int Ranking { get; set; } // counted from 1, 0 for none
    public partial long UserId { get; set; } // negative for one played by the computer
    public partial string NickName { get; set; } // a text's number for one played by the computer
    public partial int Image { get; set; } // a unit skin
    public partial int Level { get; set; }
    public partial long SeasonScore { get; set; }
}

[Record] public partial class GrandArenaRankingInfo : BaseBattleProfile
{
    public partial List<GrandArenaPartyInfo>? PartyList { get; set; }
    public partial List<long>? HiddenHeroes { get; set; } // heroes whose cards stay covered
    public partial List<long>? HiddenHeroesPaid { get; set; }
}

/// <summary>An opponent with everything that the battle needs.</summary>
[Record] public partial class GrandArenaBattleProfile : BaseBattleProfile
{
    public partial List<GrandArenaDeckInfo>? DeckList { get; set; }
    public partial List<long>? HiddenHeroes { get; set; }
    public partial List<long>? HiddenHeroesPaid { get; set; }
    public partial DateTime HiddenExpired { get; set; }
}
