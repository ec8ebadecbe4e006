/*
 * Loads a player's heroes and their status values, and handles locking, changing skins and
 * collecting mileage rewards. Each request has an even number and its response the next odd one.
 * HeroLevelUp stands apart as a PlayerNotification, which no request in this group asks for.
 */
using Halvex;

namespace Qel.Shared;

[Message(204)] public partial class HeroListReq : Request;

[Message(205)]
public partial class HeroListResp : Response
{
    public partial List<Hero>? Heroes { get; set; }
}

[Message(254)]
public partial class HeroStatusReq : Request
{
    public partial int Num { get; set; }
}

[Message(255)]
public partial class HeroStatusResp : Response
{
    public partial int Num { get; set; }
    public partial List<HeroStatus>? Values { get; set; }
}

[Message(280)]
public partial class HeroLockReq : Request
{
    public partial long HeroId { get; set; }
    public partial bool Lock { get; set; }
}

[Message(281)]
public partial class HeroLockResp : Response
{
    /// <summary>
    /// Leaves out the Lock value, so the caller has to remember from its request whether it locked
    /// or unlocked the hero.
    /// </summary>
    public partial long HeroId { get; set; }
}

[Message(286)]
public partial class HeroSkinReq : Request
{
    public partial long HeroId { get; set; }
    public partial int Skin { get; set; } // a costume's item code; 0 goes back to the unit's own skin
}

[Message(287)]
public partial class HeroSkinResp : Response
{
    public partial long HeroId { get; set; }
    public partial int Skin { get; set; }
}

[Message(354)]
public partial class HeroMileageRewardReq : Request
{
    public partial sbyte TargetReward { get; set; }
}

[Message(355)] public partial class HeroMileageRewardResp : Response;

[Message(400)]
public partial class HeroLevelUp : PlayerNotification
{
    public partial long HeroId { get; set; }
    public partial int HeroUnit { get; set; }
    /// <summary>
    /// Starts over with each evolve step, so a lower number than before need not mean a loss.
    /// </summary>
    public partial int Level { get; set; }
    public partial long Exp { get; set; }
}
