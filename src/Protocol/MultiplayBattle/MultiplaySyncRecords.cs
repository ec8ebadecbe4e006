using Halvex;

namespace Qel.Shared;

/// <summary>One battle event as members pass it on, in every shared battle.</summary>
[Record] public partial class DeathMatchSyncInfo : Cell
{
    public partial sbyte Type { get; set; } // the low byte of the battle event's id: read it as unsigned
    public partial int OwnerGuid { get; set; } // the actor
    public partial int TargetGuid { get; set; }
    public partial int IntParam1 { get; set; }
    public partial int IntParam2 { get; set; }
    public partial int IntParam3 { get; set; }
    public partial int IntParam4 { get; set; }
    public partial float FloatParam1 { get; set; } // mostly a position
    public partial float FloatParam2 { get; set; }
    public partial float FloatParam3 { get; set; }
    public partial bool BoolParam1 { get; set; }
    public partial bool BoolParam2 { get; set; }
}

/// <summary>A hero at one moment of a battle.</summary>
[Record] public partial class MultiplaySnapShot : Cell
{
    public partial long UserId { get; set; }
    public partial long HeroId { get; set; }
    public partial byte BattleObjIdx { get; set; }
    public partial int ElapseTime { get; set; }
    public partial int Hp { get; set; }
    public partial float PosX { get; set; }
    public partial float PosY { get; set; }
    public partial float PosZ { get; set; }
}
