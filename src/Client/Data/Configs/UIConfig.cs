/*
 * Gives static access to interface styles kept in the shared config, and looks up the scale of
 * icons.
 */
namespace DesignConfig;

/// <summary>Styles of the interface.</summary>
public sealed class UIConfig : ConfigAsset<UIConfig>
{
    /// <summary>
    /// UIIconInfo starts with the same 0.6, written separately, so change both together.
    /// </summary>
    const float DefaultScale = 0.6f;

    public bool isShowTouchArea_;
    public Curve? halfPinpong_;
    /// <summary>
    /// The 8 only reserves room; the list is empty until JSON adds icons.
    /// </summary>
    public List<UIIconInfo> UIIconInfos_ = new(8);
    public UIDamageColor UIDamageColor_ = new();
    public UIMailTimeColor UIMailTimeColor_ = new();

    public static Curve? HalfPinPong => Config.halfPinpong_;
    public static UIDamageColor DamageColor => Config.UIDamageColor_;
    public static UIMailTimeColor MailTimeColor => Config.UIMailTimeColor_;

    public static bool IsShowTouchArea
    {
        get => Config.isShowTouchArea_;
        // Changes only the loaded config, so the choice is gone after a world reset.
        set => Config.isShowTouchArea_ = value;
    }

    /// <summary>
    /// Folder and name must both match exactly, and the first match counts; an icon that isn't
    /// listed gets 0.6.
    /// </summary>
    public static float GetScale(string folder, string iconName) =>
        Config.UIIconInfos_.Find(icon => icon.folder_ == folder && icon.iconName_ == iconName)?.iconScale_ ?? DefaultScale;
}
