using Halvex;

namespace Qel.Shared;

/// <summary>Who a hero is and how far it has grown: enough for a card.</summary>
[Record]
public partial class HeroBrief : Cell
{
    public partial long HeroId { get; set; }
    public partial int Unit { get; set; } // a UnitTable key; 0 stands for no hero
    public partial int Level { get; set; } // within the current evolve step
    public partial int Upgrade { get; set; }
    public partial int Evolve { get; set; }
    public partial int Rank { get; set; }
}

/// <summary>A hero as others need it, for display or for a battle against it.</summary>
[Record]
public partial class HeroProfile : HeroBrief
{
    public partial List<EquipItem>? Gears { get; set; } // by slot; an empty entry or a short list leaves slots empty
    public partial Skills? Skills { get; set; }
    public partial byte BattleHeroIdx { get; set; }
    public partial int Skin { get; set; } // a costume's item code; 0 or less is the unit's own skin
}

/// <summary>One of the player's own heroes.</summary>
[Record]
public partial class Hero : HeroProfile
{
    public partial long Exp { get; set; }
    public partial bool Lock { get; set; }
    public partial Placement? Placement { get; set; }
    public partial HeroRewardFlags? RewardFlags { get; set; }
    public partial DateTime RegTime { get; set; }
    public partial int Overpower { get; set; }
    public partial bool Seal { get; set; }
    public partial short EnchantBonus { get; set; } // built up by failed rank-ups, cleared by a successful one
    public partial short CubeEnchantBonus { get; set; }
    public partial List<Skill>? Potentiality { get; set; } // all that were learned; those in use stand in Skills
    public partial short LimitBeyondBonus { get; set; }
}

[Record]
public partial class HeroRewardFlags : Cell
{
    public partial bool RankReward1 { get; set; }
    public partial bool RankReward2 { get; set; }
    public partial bool RankReward3 { get; set; }
    public partial bool RankReward4 { get; set; }
    public partial bool RankReward5 { get; set; }
    public partial bool RankReward6 { get; set; }
    public partial bool RankReward7 { get; set; }
}

/// <summary>A hero that a friend shows off by mail.</summary>
[Record]
public partial class HeroShow : Cell
{
    public partial string UserName { get; set; }
    public partial int Unit { get; set; }
    public partial int Evolve { get; set; }
}

/// <summary>A hero with what it did in a battle.</summary>
[Record]
public partial class HeroLog : HeroProfile
{
    public partial long UserId { get; set; }
    public partial long Attack { get; set; }
    public partial long Damage { get; set; }
    public partial long Healing { get; set; }
}

[Record]
public partial class HeroStatus : Cell
{
    public partial long HeroId { get; set; }
    public partial float Value { get; set; }
}
