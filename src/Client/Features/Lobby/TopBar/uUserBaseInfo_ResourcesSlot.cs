/*
 * Holds what one slot stands for and the texts the strip writes to. Its Design fills the fields;
 * the strip then finds the slot by InfoType or ResourcesType. While enabled, the slot also follows
 * the colour that a screen sends to the bar.
 */
using Host;
using QelMessenger;
using QelNotify.Lobby;
using eInfoType = uUserBaseInfo.eInfoType;

/// <summary>One currency or ticket of the bar.</summary>
public partial class uUserBaseInfo_ResourcesSlot : Component
{
    [Set] private eInfoType infoType_;
    [Set] private eResrouceType resourcesType_;
    [Set] private QelText amount_ = null!;
    [Set] private uCountAnimation countAni_ = null!;
    [Set] private Color objectsDefaultColor_ = Theme.Cream;

    public eInfoType InfoType => infoType_;
    public eResrouceType ResourcesType => resourcesType_;
    public QelText Amount => amount_;
    public uCountAnimation CountAni => countAni_;

    /// <summary>
    /// Only the amount is tinted; icon and change text keep their colours.
    /// </summary>
    public void SetObjectsColor(Color color) => amount_.Color = color;
    public void SetDefaultColor() => SetObjectsColor(objectsDefaultColor_);

    protected override void OnEnabled() => ContentsObjectsColor.Regist(OnSetObjectsColor);
    protected override void OnDisabled() => ContentsObjectsColor.UnRegist(OnSetObjectsColor);

    private void OnSetObjectsColor(IMessenger message)
    {
        if (message is not ContentsObjectsColor wanted) return;
        // The default flag wins: the colour sent along with it is ignored.
        if (wanted.isDefaultColor_) SetDefaultColor(); else SetObjectsColor(wanted.color);
    }
}
