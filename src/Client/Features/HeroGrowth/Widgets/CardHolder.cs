using Host;
using static Kit;

/// <summary>A widget that is one card, as large as the place that it gets.</summary>
public abstract class CardHolder : QelUIScenelet, ILook
{
    [Ui] protected Transform iconTrans_;
    private uItemCard? card;

    public uItemCard itemSlot
    {
        get
        {
            if (card != null) return card;
            card = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small)!;
            card.onClick_ = OnClick;
            return card;
        }
    }

    public virtual Box Look() => Card(out iconTrans_, 92);

    public virtual void OnClick() { }

    protected override void OnDisabled()
    {
        ListenNoMore();
        base.OnDisabled();
    }
}
