/*
 * Works out the size and colour of a ripple at a time that runs from 0 to 1. RippleCurve picks the
 * full size by its mode, as a length in Evaluate or as a multiple of the button in EvaluateScale,
 * and both pass it through Grown. MinMaxGradient picks the colour by its own mode.
 */
using DesignConfig;
using Host;

namespace Ripple;

/// <summary>A length that may grow from nothing to its full size.</summary>
public struct RippleCurve
{
    /// <summary>
    /// Floor for sizes that grow, so that they don't reach zero; fixed sizes skip it.
    /// </summary>
    private const float Least = 0.001f;

    public eRippleSizeType mode_;
    public float rippleSizeCustom_;
    public float rippleSizeButtonRatio_;
    public float rippleSizeScreenRatio_;
    public Curve? sizeCurve_;

    /// <summary>
    /// Relies on the order of eRippleSizeType, where each growing type is even and its fixed twin
    /// the odd number after it. New types must keep to these pairs.
    /// </summary>
    private readonly bool IsFixed => (int)mode_ % 2 == 1;

    /// <summary>
    /// The switch binds tighter than the product, so overSize enlarges every mode. ButtonSize with
    /// a button of 200, overSize 0.5, t 0.5 and no curve gives 300 in full and 150 now.
    /// </summary>
    public readonly float Evaluate(float t, float btnSize, float screenSize, float overSize) => Grown(t, (1 + overSize) * mode_ switch
    {
        eRippleSizeType.ButtonSize or eRippleSizeType.FixButtonSize => MathF.Abs(btnSize),
        eRippleSizeType.ButtonRatioSize or eRippleSizeType.FixButtonRatioSize => MathF.Abs(btnSize) * rippleSizeButtonRatio_,
        eRippleSizeType.CustomSize or eRippleSizeType.FixCustomSize => rippleSizeCustom_,
        eRippleSizeType.ScreenSize or eRippleSizeType.FixScreenSize => screenSize,
        _ => screenSize * rippleSizeScreenRatio_,
    });

    /// <summary>The ripple's size as a multiple of the button.</summary>
    public readonly float EvaluateScale(float t, float btnSize, float screenSize) => Grown(t, mode_ switch
    {
        eRippleSizeType.ButtonSize or eRippleSizeType.FixButtonSize => 1,
        eRippleSizeType.ButtonRatioSize or eRippleSizeType.FixButtonRatioSize => rippleSizeButtonRatio_,
        eRippleSizeType.CustomSize or eRippleSizeType.FixCustomSize => rippleSizeCustom_,
        eRippleSizeType.ScreenSize or eRippleSizeType.FixScreenSize => screenSize / btnSize,
        _ => rippleSizeScreenRatio_ * screenSize / btnSize,
    });

    /// <summary>
    /// Without a curve the size grows evenly with t. The clamp keeps a curve from overshooting the
    /// full size.
    /// </summary>
    private readonly float Grown(float t, float full) =>
        IsFixed ? full : MathF.Max(full * Math.Clamp(sizeCurve_?.Evaluate(t) ?? t, 0, 1), Least);
}

/// <summary>A colour, or one that changes.</summary>
public struct MinMaxGradient
{
    public enum Mode { Color, Gradient, TwoColors, TwoGradients, RandomColor }

    public Mode mode_;
    public Gradient? gradientMin_;
    public Gradient? gradientMax_;
    public Color colorMin_;
    public Color colorMax_;

    /// <summary>
    /// mode_ stays at 0, which is Color, the mode that returns colorMax_ alone.
    /// </summary>
    public MinMaxGradient(Color color) => colorMax_ = color;

    public readonly Color Evaluate(float time) => Evaluate(time, 1);

    /// <summary>
    /// RandomColor uses lerpFactor, not time, as the place in the gradient, so its colour holds
    /// still while the factor does.
    /// </summary>
    public readonly Color Evaluate(float time, float lerpFactor) => mode_ switch
    {
        Mode.Color => colorMax_,
        Mode.TwoColors => Color.Lerp(colorMin_, colorMax_, lerpFactor),
        Mode.TwoGradients => Color.Lerp(At(gradientMin_, time), At(gradientMax_, time), lerpFactor),
        Mode.RandomColor => At(gradientMax_, lerpFactor),
        _ => At(gradientMax_, time),
    };

    private static Color At(Gradient? gradient, float time) => gradient?.Evaluate(time) ?? Color.White;
}
