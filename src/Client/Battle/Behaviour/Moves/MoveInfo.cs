using System.Numerics;

namespace BattleSystem.Actions.Actor;

/// <summary>One step on the way to the next round.</summary>
public readonly record struct MoveInfo(int moveType, Vector3 destPos)
{
    public const int Walk = 0, Warp = 1;

    public MoveInfo(Vector3 destPos) : this(Walk, destPos) { }
}
