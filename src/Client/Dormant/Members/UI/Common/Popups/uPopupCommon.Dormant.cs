/*
 * Opens parts of the common popup to other code, so that it can adjust labels and layout or reach
 * the confirm button.
 */
using Host;

public partial class uPopupCommon
{
    public static Button? GetConfirmButton()
    {
        var window = UIManager.GetUI<uPopupCommon>(eUIType.common_CommonPopup);
        // Null when the popup isn't found.
        return window == null ? null : window.ConfirmButton;
    }

    public UIRect FrameRectTransform { get => frameRectTransform_; set => frameRectTransform_ = value; }
    public QelText CancleLabel => cancleLabel_;
    /// <summary>
    /// Found through the cancel button, whose parent must be a UIRect or the cast throws.
    /// </summary>
    public UIRect ButtonsRectTransform => (UIRect)buttonList_[CancleIndex].Transform.Parent!;

    public QelText ConfirmLabel => confirmLabel_;
}
