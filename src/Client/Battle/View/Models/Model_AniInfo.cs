using System.Globalization;
using System.Numerics;
using Host;

/// <summary>One movement of a model. In a template it stands as "type:seconds", with ":loop" if it repeats.</summary>
public sealed partial class Model_AniInfo(eAniPrefix aniType, float length, bool loops = false)
{
    public const int TimeIndex = 20;

    public readonly eAniPrefix aniType_ = aniType;
    public readonly string clipName_ = AniPrefix.GetString(aniType);
    public readonly float length_ = length;

    /// <summary>Where the model's hit point goes during the clip, if it moves.</summary>
    public Vector3[]? bipCurve_;

    public bool Loops => loops;

    public static Model_AniInfo Parse(string text) => text.Split(':') is [var type, var seconds, .. var rest]
        ? new(Enum.Parse<eAniPrefix>(type), float.Parse(seconds, CultureInfo.InvariantCulture), rest is ["loop"])
        : throw new FormatException($"'{text}' is no movement.");

    public Vector3 GetBip001Curve(Transform node, float time)
    {
        if (bipCurve_ is not { Length: > 0 } points) return node.Position;
        float along = time > 0 ? MathF.Min(time, length_) * TimeIndex : 0;
        int at = (int)along;
        return node.Position + node.Direction(at < points.Length - 1 ? Vector3.Lerp(points[at], points[at + 1], along - at) : points[^1]);
    }

    public override string ToString() => FormattableString.Invariant($"{aniType_}:{length_}{(loops ? ":loop" : "")}");
}

/// <summary>How long the change from one movement to another takes, where that differs from the usual.</summary>
public sealed class Model_AniBlendInfo
{
    [Set] public eAniPrefix preType_, transType_;
    [Set] public float blendTime_;
}
