using Halvex;

namespace Qel.Shared;

/// <summary>A whole deck; the world raid uses it too.</summary>
[Record] public partial class GrandArenaDeckInfo : Cell
{
    public partial byte PartyIdx { get; set; }
    public partial int BattlePower { get; set; }
    public partial List<HeroProfile>? PartyList { get; set; } // one for each slot, with hero id 0 where it is empty
    public partial SpiritProfile? SpiritInfo { get; set; }
    public partial MasterySkillAndBattleArray? MSkillBtArray { get; set; }
    public partial byte Mastery { get; set; }
}

[Record] public partial class GrandAreanaPartySaveInfo : Cell
{
    public partial byte IndexNum { get; set; } // 0 to 2
    public partial List<long>? Heroes { get; set; } // one for each slot, 0 where it is empty
    public partial long SpiritId { get; set; }
    public partial byte Mastery { get; set; }
}

/// <summary>A deck as other players see it.</summary>
[Record] public partial class GrandArenaPartyInfo : Cell
{
    public partial byte PartyIdx { get; set; }
    public partial int BattlePower { get; set; }
    public partial HeroBrief? Hero1 { get; set; }
    public partial HeroBrief? Hero2 { get; set; }
    public partial HeroBrief? Hero3 { get; set; }
    public partial HeroBrief? Hero4 { get; set; }
    public partial HeroBrief? Hero5 { get; set; }
    public partial SpiritBrief? Spirit { get; set; }
    public partial string HeroPositions { get; set; }
}

/// <summary>A match of its owner (My) against another player (T).</summary>
[Record] public partial class GrandArenaGameLog : Cell
{
    public partial long UserId { get; set; }
    public partial DateTime GameTime { get; set; }
    public partial byte IsWinner { get; set; } // 1: won, as in the rounds
    public partial long TUserId { get; set; }
    public partial string TName { get; set; }
    public partial int TImage { get; set; }
    public partial int TLevel { get; set; }
    public partial int TBattlePower { get; set; }
    public partial long MyScore { get; set; }
    public partial int MyScoreDelta { get; set; }
    public partial byte Round1 { get; set; }
    public partial byte Round2 { get; set; }
    public partial byte Round3 { get; set; }
}
