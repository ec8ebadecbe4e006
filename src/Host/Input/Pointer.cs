using System.Numerics;

namespace Host;

public enum PointerPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>One finger or the mouse; the position is in pixels from the lower left corner.</summary>
public readonly record struct Pointer(int Id, Vector2 Position, Vector2 Delta, PointerPhase Phase)
{
    public const int Mouse = 0;
}
