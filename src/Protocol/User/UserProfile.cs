using Halvex;

namespace Qel.Shared;

/// <summary>A player's public face: what others and the client's own screens show of them.</summary>
[Record]
public partial class UserProfile : Cell
{
    public partial long Id { get; set; }
    public partial int Image { get; set; }
    public partial long HeroId { get; set; } // the hero that represents the player
    public partial string Nickname { get; set; }
    public partial int Level { get; set; }
    public partial int BattlePoint { get; set; }
    public partial DateTime LastLoginTime { get; set; }
    public partial DateTime LastLogoutTime { get; set; }
    public partial string Greetings { get; set; }
}
