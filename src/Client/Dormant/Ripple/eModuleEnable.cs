namespace Ripple;

/// <summary>Which parts of a ripple are in use.</summary>
[Flags]
public enum eModuleEnable
{
    Help = 1, Target = 2, EnableAction = 4, Event = 8, Main = 16, Ripple = 32, SubRipple = 64, Click = 128, Time = 256,
}

/// <summary>What a size is measured by. The fixed ones are there at once, the others are grown to.</summary>
public enum eRippleSizeType
{
    ButtonSize, FixButtonSize, ButtonRatioSize, FixButtonRatioSize, CustomSize, FixCustomSize, ScreenSize, FixScreenSize, ScreenRatioSize,
    FixScreenRatioSize,
}

/// <summary>Behind the button's other parts, in front of them, or above all windows.</summary>
public enum eDepthType { Buttom, Top, CanvasTop }

/// <summary>How width and height go together while a shape grows: the button's shape or a square one, or from one to the other.</summary>
public enum eFillType { KeepButton, LerpButton, KeepSprite, LerpSprite }

/// <summary>Whether a new run may begin before the last one has ended.</summary>
public enum eActionType { Once, overlap }

public enum eMaskType { UseButtonMask, NoMask }
