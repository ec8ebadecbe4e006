/*
 * Carries a maze run: fetching or creating the maze, finding opponents, and fighting the battle at
 * a spot. MazeStartResp hands out a GameToken that the update, resume and end requests must send
 * back. The hero, enemy and monster lists keep the same element type from start through update to
 * end, so the state of a battle can be passed along in one form. Giving up sends no token and is
 * tied to the user alone.
 */
using Halvex;

namespace Qel.Shared;

[Message(2800)] public partial class MazeInfoReq : Request;

[Message(2801)] public partial class MazeInfoResp : Response
{
    /// <summary>
    /// The value may be null, so test it before use; MazeNewResp returns the same type for a new
    /// maze.
    /// </summary>
    public partial MazeBrief? Maze { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Message(2802)] public partial class MazeMatchReq : Request;

[Message(2803)] public partial class MazeMatchResp : Response
{
    public partial List<MazeDummyParty>? PartyList { get; set; }
}

[Message(2804)] public partial class MazeStartReq : Request
{
    /// <summary>
    /// The battle is chosen by its spot, and no party from MazeMatchResp is sent along.
    /// </summary>
    public partial int SpotId { get; set; }
    public partial List<long>? Party { get; set; } // may be left out: the party index decides
    public partial byte PartyIndex { get; set; }
}

[Message(2805)] public partial class MazeStartResp : Response
{
    public partial string GameToken { get; set; } // names the battle in all later requests about it
    public partial List<MazeHero>? HeroList { get; set; }
    public partial List<MazeHero>? EnemyHeroList { get; set; }
    public partial List<MazeHero>? MonsterList { get; set; }
}

[Message(2806)] public partial class MazeEndReq : Request
{
    public partial string GameToken { get; set; }
    /// <summary>
    /// This flag is what the end request has beyond an update; the token and the three lists are
    /// the same.
    /// </summary>
    public partial bool Complete { get; set; }
    public partial List<MazeHero>? HeroList { get; set; }
    public partial List<MazeHero>? EnemyHeroList { get; set; }
    public partial List<MazeHero>? MonsterList { get; set; }
}

[Message(2807)] public partial class MazeEndResp : Response
{
    public partial Rewards? Rewards { get; set; }
    /// <summary>
    /// The gold has a field of its own, so showing only Rewards would leave it out.
    /// </summary>
    public partial int BonusGold { get; set; }
    public partial MazeSpot? NewSpot { get; set; } // its box is the one found in this battle
}

[Message(2808)] public partial class MazeUpdateReq : Request
{
    public partial string GameToken { get; set; }
    public partial List<MazeHero>? HeroList { get; set; }
    public partial List<MazeHero>? EnemyHeroList { get; set; }
    public partial List<MazeHero>? MonsterList { get; set; }
}

[Message(2809)] public partial class MazeUpdateResp : Response;

[Message(2810)] public partial class MazeNewReq : Request
{
    public partial sbyte Difficulty { get; set; } // a GroupType
}

[Message(2811)] public partial class MazeNewResp : Response
{
    public partial MazeBrief? Maze { get; set; }
}

[Message(2812)] public partial class MazeResumeReq : Request
{
    public partial string GameToken { get; set; }
}

[Message(2813)] public partial class MazeResumeResp : Response;
[Message(2814)] public partial class MazeGiveUpReq : Request;

[Message(2815)] public partial class MazeGiveUpResp : Response
{
    public partial Rewards? Rewards { get; set; }
}
