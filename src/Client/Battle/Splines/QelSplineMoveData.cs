using Host;

public enum SplineLookatType { LookatType_None, LookatType_Target, LookatType_Move }

/// <summary>How fast a projectile flies and how it turns.</summary>
public sealed class QelSplineMoveData
{
    [Set] public float speed_;
    [Set] public SplineLookatType lookatType_;

    /// <summary>Radians a second by which a homing flight bends.</summary>
    [Set] public float guideSpeed_ = 3;

    /// <summary>Degrees in a thirtieth of a second.</summary>
    [Set] public float lookAtMaxDeltaPerFrame_ = 20;

    /// <summary>The path keeps its bends even over a short way.</summary>
    public bool NotShortlyLine { get; set; }
}
