using Halvex;

namespace Qel.Shared;

[Message(1700)] public partial class TreasurePurchaseReq : Request
{
    public partial int TreasureId { get; set; } // a summon row
    public partial bool Free { get; set; }
}

[Message(1701)] public partial class TreasurePurchaseResp : Response
{
    public partial bool Free { get; set; }
    public partial int CostType { get; set; } // the item code of what was paid
    public partial int Cost { get; set; }
    public partial sbyte TreasureType { get; set; } // a TreasureType
    public partial Rewards? Rewards { get; set; }
    public partial int CostType2 { get; set; } // a second payment for the same draw
    public partial int Cost2 { get; set; }
}

[Message(1702)] public partial class TreasureListReq : Request;

[Message(1703)] public partial class TreasureListResp : Response
{
    public partial List<Treasure>? List { get; set; }
}

/// <summary>Draws without paying: the result waits until it is accepted or refused.</summary>
[Message(1704)] public partial class TreasureUnlimitDrawReq : Request
{
    public partial int TreasureId { get; set; }
}

[Message(1705)] public partial class TreasureUnlimitDrawResp : Response
{
    public partial sbyte TreasureType { get; set; } // a TreasureType
    public partial List<UnitReward>? HeroLists { get; set; }
    public partial List<EquipItem>? EquipLists { get; set; }
}

[Message(1706)] public partial class TreasureUnlimitAcceptReq : Request
{
    public partial bool AcceptOrNot { get; set; }
}

[Message(1707)] public partial class TreasureUnlimitAcceptResp : Response
{
    public partial int CostType { get; set; } // the item code of what was paid
    public partial int Cost { get; set; }
    public partial sbyte TreasureType { get; set; } // a TreasureType
    public partial List<UnitReward>? HeroLists { get; set; }
    public partial List<EquipItem>? EquipLists { get; set; }
}
