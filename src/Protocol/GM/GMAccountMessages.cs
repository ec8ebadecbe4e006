/*
 * Defines the two bases of the game masters' commands and those commands that act on an account,
 * its heroes and its achievements. Commands derive from GMRequest and answers from GMResponse, so
 * a single type test tells them from ordinary messages. An answer has the id after its request,
 * but parity shifts on the way: 9912 is answered by 9913, while 9916 and 9917 are both requests
 * and 9917 is answered by 9918.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Base of the game masters' commands.</summary>
[Message(9900)] public partial class GMRequest : Request;

/// <summary>Base of the answers to game masters' commands.</summary>
[Message(9901)] public partial class GMResponse : Response;

[Message(9902)] public partial class GMTutorialChangeReq : GMRequest
{
    public partial int TutorialType { get; set; } // a TutorialType
}

[Message(9903)] public partial class GMTutorialChangeResp : GMResponse;

[Message(9910)] public partial class GMUserLevelUpReq : GMRequest
{
    public partial int Level { get; set; }
}

[Message(9911)] public partial class GMUserLevelUpResp : GMResponse
{
    public partial int Level { get; set; }
    /// <summary>
    /// Sent with the level so that the client can replace both values at once and keep them in
    /// agreement.
    /// </summary>
    public partial long Exp { get; set; }
}

[Message(9912)] public partial class GMHeroLevelUpReq : GMRequest
{
    public partial long HeroId { get; set; }
    public partial int Level { get; set; }
}

[Message(9913)] public partial class GMHeroLevelUpResp : GMResponse
{
    /// <summary>
    /// Names the hero again, so the answer can be applied without looking up the request.
    /// </summary>
    public partial long HeroId { get; set; }
    public partial int Level { get; set; }
    public partial long Exp { get; set; }
}

[Message(9916)] public partial class GMAchievementClearReq : GMRequest;

[Message(9917)] public partial class GMHeroRankUpReq : GMRequest
{
    public partial long HeroId { get; set; }
    public partial int Rank { get; set; }
}

[Message(9918)] public partial class GMHeroRankUpResp : GMResponse
{
    public partial long HeroId { get; set; }
    public partial int Rank { get; set; }
}

[Message(9919)] public partial class GMHeroAddReq : GMRequest
{
    public partial int UnitId { get; set; } // a unit code
    /// <summary>
    /// Upgrade and Enchant are sbytes, so 127 is the highest value that either can ask for.
    /// </summary>
    public partial sbyte Upgrade { get; set; }
    public partial sbyte Enchant { get; set; }
}

[Message(9920)] public partial class GMHeroAddResp : GMResponse
{
    /// <summary>
    /// The whole record, because the client cannot know the new hero's id beforehand. It may be
    /// null.
    /// </summary>
    public partial Hero? Hero { get; set; }
}

[Message(9931)] public partial class GMSpiritAddReq : GMRequest
{
    public partial int UnitId { get; set; } // a unit code
}

[Message(9932)] public partial class GMSpiritAddResp : GMResponse
{
    public partial Rewards? Rewards { get; set; }
}

[Message(9947)] public partial class GMAchievementReq : GMRequest
{
    /// <summary>
    /// A short, while AchievementRecord.AchievementGroup is an int, so a group above 32767 cannot
    /// be named here.
    /// </summary>
    public partial short AchievementGroup { get; set; }
    public partial int DataValue2 { get; set; }
}

[Message(9948)] public partial class GMAchievementResp : GMResponse;
[Message(9953)] public partial class GMUserTypeChangeReq : GMRequest;

[Message(9954)] public partial class GMUserTypeChangeResp : GMResponse
{
    /// <summary>
    /// The request has no fields, so this is where the client learns which type it has now.
    /// </summary>
    public partial sbyte UserType { get; set; } // a UserType
}

[Message(9957)] public partial class GMHeroPurgeReq : GMRequest;

[Message(9958)] public partial class GMHeroPurgeResp : GMResponse
{
    /// <summary>
    /// The request names no heroes, so this list is what tells the client which ones are concerned.
    /// It may be null.
    /// </summary>
    public partial List<long>? HeroLists { get; set; } // hero ids
}

/// <summary>A free command.</summary>
[Message(9963)] public partial class GMCheatStringReq : GMRequest
{
    /// <summary>
    /// Marked Secret, unlike the other text fields of the game masters' commands; keep the mark
    /// when renaming or moving the property.
    /// </summary>
    [Secret] public partial string Cheat { get; set; }
}

[Message(9964)] public partial class GMCheatStringResp : GMResponse;
