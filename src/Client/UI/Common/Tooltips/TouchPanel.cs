using System.Numerics;
using Host;
using static Kit;

/// <summary>Base of the panels that stand beside the finger. They are placed once, after they were filled.</summary>
public abstract class TouchPanel : QelUIScenelet
{
    [Ui] protected UIRect selfRectTrans_;

    protected bool isShow_;

    public Vector3 OffSet { get; private set; }

    protected abstract float FingerSize { get; }
    protected abstract float EdgeDistance { get; }

    protected override void OnLateFrame()
    {
        if (!isShow_ || !selfRectTrans_.SceneObject.ActiveInHierarchy) return;
        isShow_ = false;
        var side = PutBeside();
        OffSet = new(side.Offset, 0);
        OnPlaced(side.IsRight);
    }

    private protected virtual BesideTouch.Side PutBeside() => BesideTouch.Place(selfRectTrans_, FingerSize, EdgeDistance, 20);

    protected const float SignSize = 92;

    /// <summary>The look of a panel with a few words, which closes at a touch.</summary>
    protected Box TitleAndText(Box sign, out QelText title, out QelText text, Action close) => Place(
        Tip(
            SignSize + 400,
            Row(
                Row(sign).Center().On("well").Size(SignSize),
                Column(Heading(out title), Paragraph(out text).Sized(Letters.Large)).Tight().Left().Grow()
            ).Gap(18))
            .OnClick(close)
            .As(out selfRectTrans_)
    );

    protected virtual void OnPlaced(bool isRight) { }
}
