using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the maze")]
public class Maze : BaseLogic<Maze>
{
    /// <summary>What waits where the player stands.</summary>
    [Pending("the maze")]
    public SpotType CurrentSpotType
    {
        get
        {
            Pending.Note();
            return default;
        }
    }
}
