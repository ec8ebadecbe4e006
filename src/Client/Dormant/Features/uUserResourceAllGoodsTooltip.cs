using Host;

/// <summary>A list of goods that the next touch closes, as its button does.</summary>
public class uUserResourceAllGoodsTooltip : ClosedByTouch
{
    [Set] private Button? button_;

    public override void OnTapEvent()
    {
        if (button_ != null) button_.OnClick.Invoke();
    }
}
