/*
 * Wraps a value together with a way to ask its kind, so that values of different types can be
 * handled through one interface.
 */
using Host;

public enum eZORValueType { IntType, FloatType, BoolType, StringType, ColorType, Max }

public interface ZORValueBase
{
    eZORValueType GetZORValueType();
}

/// <summary>A value that knows what kind it is.</summary>
public struct ZORValue<T>(T value) : ZORValueBase
{
    private T value_ = value;

    public readonly T GetValue() => value_;
    public void SetValue(T value) => value_ = value;

    /// <summary>
    /// Judges the value held and not T: 3f gives FloatType, but a null string matches no type and
    /// gives Max.
    /// </summary>
    public readonly eZORValueType GetZORValueType() => value_ switch
    {
        int => eZORValueType.IntType,
        float => eZORValueType.FloatType,
        bool => eZORValueType.BoolType,
        string => eZORValueType.StringType,
        Color => eZORValueType.ColorType,
        _ => eZORValueType.Max,
    };
}
