/*
 * Turns its element into a button that opens a tooltip with the data set last. SetTooltipEvent can
 * be called again for new data, while the button is set up once.
 */
using Host;

/// <summary>Lets a touch of its element open a tooltip.</summary>
public class TooltipButtonEvent : Component
{
    private Button? button_;
    private TooltipPopupData tooltipPopupData_;

    public void SetTooltipEvent(TooltipPopupData data)
    {
        tooltipPopupData_ = data;
        if (button_ != null) return;
        button_ = SceneObject.GetOrAddComponent<Button>();
        button_.Look = StateLook.None;
        // Drops the handlers of a button that was already there.
        button_.OnClick.Clear();
        button_.OnClick.Add(OnClick);
    }

    public void OnClick() => uTooltipPopup.OpenUI(tooltipPopupData_, false);

    protected override void OnDestroyed()
    {
        tooltipPopupData_.Reset();
        if (button_ != null) button_.OnClick.Clear();
        button_ = null;
    }
}
