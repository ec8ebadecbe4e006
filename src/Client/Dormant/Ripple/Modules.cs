using DesignConfig;
using Host;

namespace Ripple;

// What is set on a button for each part of its ripple; times are seconds.

/// <summary>How the button itself moves.</summary>
public struct MainModule
{
    public MainPos positon_;
    public MainPivot mainPivot_;
    public RippleCurve mainPosX_, mainPosY_, mainSizeX_, mainSizeY_;

    /// <summary>The button's graphics fade by it; none leaves them alone.</summary>
    public Curve? alphaCurve_;
    public float deleyTime_;
    public float actionTime_;
}

/// <summary>A shape that grows out of the button.</summary>
public struct RippleModule
{
    public Sprite? shapeSprite_;
    public ImageType spriteType_;
    public eDepthType renderOnTop_;
    public eMaskType maskType_;
    public eActionType actionType_;
    public bool startPositionIsScreen_;
    public MainPos startPosition_;
    public MainPivot pivot_;
    public eFillType fillType_;

    /// <summary>Added to the size, as a share of it.</summary>
    public float overSize_;
    public RippleCurve rippleSizeX_, rippleSizeY_;
    public MinMaxGradient colorCurve_;
    public float deleyTime_;
    public float rippleTime_;

    /// <summary>Until everything of the ripple is over; worked out when it is switched on.</summary>
    public float maxRippleTime_;
}

/// <summary>How a shape appears and fades.</summary>
public struct AlphaModule
{
    public bool enabled_;
    public int maxAlpha_;
    public Curve? alphaCurve_;
    public float rippleHideTime_;
    public Curve? alphaHideCurve_;
}

/// <summary>Holds back what a click does until the ripple has been seen.</summary>
public struct DelayClickModule
{
    public eActionType actionType_;
    public float clickTime_;

    /// <summary>What the click does is never done.</summary>
    public bool notClick_;
}
