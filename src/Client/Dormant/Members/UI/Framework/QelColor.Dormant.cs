/*
 * Holds shared UI colours as static values without setters, built once when the class is
 * initialised and read from there afterwards.
 */
using Host;

public static partial class QelColor
{
    public static Color normalTextColor { get; } = Color.White;
    public static Color disableNormalTextColor { get; } = Utill.MakeColor(193, 198, 207, 100);
    public static Color disableTextColor { get; } = Utill.MakeColor(150, 150, 150, 255);
    public static Color goldTextColor { get; } = Utill.MakeColor(239, 189, 88, 255);
    public static Color enoughGoldTextColor { get; } = Utill.MakeColor(214, 169, 79, 255);
    public static Color enoughTextColor { get; } = Utill.MakeColor(38, 13, 13, 255);
    public static Color disableNotEnoughTextColor { get; } = Utill.MakeColor(255, 112, 109, 100);
    /// <summary>
    /// The same four numbers as enoughGoldTextColor, but a value of its own, so changing one leaves
    /// the other as it was.
    /// </summary>
    public static Color selectTextColor { get; } = Utill.MakeColor(214, 169, 79, 255);
    public static Color deselectTextColor { get; } = Utill.MakeColor(200, 200, 200, 255);
    /// <summary>
    /// Components here are shares from 0 to 1, not the larger whole numbers handed to MakeColor.
    /// </summary>
    public static Color battleCharRimColor { get; } = new(0.5f, 0.5f, 0.5f);
    public static Color battleCharShadowColor { get; } = new(0, 0, 0, 0.5f);
    /// <summary>
    /// Black like battleCharShadowColor, but with alpha 0 instead of 0.5.
    /// </summary>
    public static Color battleCharNoneShadowColor { get; } = new(0, 0, 0, 0);
    public static Color InActiveButtonImageColor { get; } = Utill.MakeColor(255, 255, 255, 108);
    public static Color BlockNoticeTextColor { get; } = Utill.MakeColor(235, 84, 88, 255);

    public static readonly Color White_ = Color.White;
}
