using Host;

/// <summary>The named colours of the interface and of battles.</summary>
public static class QelColor
{
    public static readonly Color White_ = Color.White;

    public static Color White { get; } = Color.White;
    public static Color Black { get; } = Color.Black;
    public static Color Gray { get; } = Color.Grey;
    public static Color normalTextColor { get; } = Color.White;
    public static Color disableNormalTextColor { get; } = Utill.MakeColor(193, 198, 207, 100);
    public static Color disableTextColor { get; } = Utill.MakeColor(150, 150, 150, 255);
    public static Color goldTextColor { get; } = Utill.MakeColor(239, 189, 88, 255);
    public static Color enoughGoldTextColor { get; } = Utill.MakeColor(214, 169, 79, 255);
    public static Color enoughTextColor { get; } = Utill.MakeColor(38, 13, 13, 255);
    public static Color notEnoughTextColor { get; } = Utill.MakeColor(255, 112, 109, 255);
    public static Color disableNotEnoughTextColor { get; } = Utill.MakeColor(255, 112, 109, 100);
    public static Color selectTextColor { get; } = Utill.MakeColor(214, 169, 79, 255);
    public static Color deselectTextColor { get; } = Utill.MakeColor(200, 200, 200, 255);
    public static Color levelTextColor { get; } = Utill.MakeColor(137, 208, 86, 255);
    public static Color notEnoughLevelTextColor { get; } = Utill.MakeColor(235, 84, 88, 255);
    public static Color battleCharRimColor { get; } = new(0.5f, 0.5f, 0.5f);
    public static Color battleCharShadowColor { get; } = new(0, 0, 0, 0.5f);
    public static Color battleCharNoneShadowColor { get; } = new(0, 0, 0, 0);
    public static Color InActiveButtonImageColor { get; } = Utill.MakeColor(255, 255, 255, 108);
    public static Color BlockNoticeTextColor { get; } = Utill.MakeColor(235, 84, 88, 255);
    public static Color RenderTextureMaskColor { get; } = new(0, 0, 0, 0);
    public static Color UpDeltaColor { get; } = Utill.MakeColor(125, 224, 64, 255);
    public static Color DownDeltaColor { get; } = Utill.MakeColor(252, 71, 79, 255);
}
