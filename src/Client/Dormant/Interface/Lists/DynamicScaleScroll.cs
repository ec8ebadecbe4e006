using System.Numerics;
using Host;

/// <summary>
/// A line of elements, larger and closer together near a point that it aims at, as on a carousel. Only
/// those near the view exist; what leaves at one end comes in again at the other.
/// </summary>
public partial class DynamicScaleScroll : ScrollView
{
    /// <summary>Whether elements are made and filled at once or over several frames.</summary>
    public enum AsyncType { None, Async, Sync }

    public enum eScrollTransaction { None, Pending, SetupComplete, TotalCountComplete }

    public record struct DistanceInfo(float scale, float margin, float curve);

    public class ElementInfo
    {
        public int index_ = -1;
        public required UIRect element_;
        public DistanceInfo distanceInfo_;
    }

    private const float NearAim = 0.1f, CenterSpeed = 0.7f;

    [Set] public AsyncType asyncType_;
    [Set] public UIRect? elementSource_;
    [Set] public Vector2 elementSize_ = new(115, 150);
    [Set] public float elementPaddingBegin_ = 30;
    [Set] public float elementPaddingEnd_ = 60;

    // Far from the aim (Min) and at it (Max).
    [Set] public float elementMarginMin_ = -20;
    [Set] public float elementMarginMax_ = -2;
    [Set] public float elementScaleMin_ = 0.9f;
    [Set] public float elementScaleMax_ = 1.1f;

    /// <summary>How far elements stand aside when they are far from the aim, and all of them.</summary>
    [Set] public float elementCurve_ = -3;
    [Set] public float elementsOffset_ = 3;

    /// <summary>How slowly and how strongly the distance counts.</summary>
    [Set] public float distMul_ = 60;
    [Set] public float lerpRenge_ = 2;

    /// <summary>Nearer elements cover those behind them.</summary>
    [Set] public bool useDynamicDepth_;
    [Set] public float focusLerpSpeed_ = 0.7f;
    [Set] public float centerLerpSpeed_ = 0.9f;
    [Set] public int centerElement_ = 6;
    [Set] public float middleSpacing_;
    [Set] public int waitFrame_ = 240;
    [Set] public UIRect? aimTransform_;

    /// <summary>An element must show an entry.</summary>
    public event Action<int, SceneObject>? onSetupItemEvent_;

    private readonly List<ElementInfo> elementList_ = [];
    private eScrollTransaction scrollState_;
    private int totalElementCount_;
    private Vector2 focusPos_, centerPos_;
    private float lerpSpeed_ = 1, touchmovePos_;

    /// <summary>The entry of the first element.</summary>
    public int ScrollPos => elementList_.Count > 0 ? elementList_[0].index_ : -1;
    public float ElementSize => Along(elementSize_);
    public float AimTransformPos => Along(aimTransform_!.AnchoredPosition);
    public float ContentAnchoredPosition => Along(Content!.AnchoredPosition);

    /// <summary>From one element to the next, far from the aim.</summary>
    private float Step => ElementSize * elementScaleMin_ + 2 * elementMarginMin_;
    private float Scrolled => Horizontal ? -ContentAnchoredPosition : ContentAnchoredPosition;
    private int Bound => Math.Min(totalElementCount_, elementList_.Count);

    private float Along(Vector2 v) => Horizontal ? v.X : v.Y;
    private Vector2 Along(float length, float across = 0) => Horizontal ? new(length, across) : new(across, length);

    public DistanceInfo GetElementScaleAndMargin(float pos) => GetElementScaleAndMarginFromLerp(GetElementLerp(pos));

    private float GetElementLerp(float pos) => distMul_ < 0.1f ? 0
        : Math.Clamp(lerpRenge_ / (MathF.Abs(AimTransformPos - pos) / distMul_ + 1), 0, 1);

    private DistanceInfo GetElementScaleAndMarginFromLerp(float t) =>
        new(
            float.Lerp(elementScaleMin_, elementScaleMax_, t),
            float.Lerp(elementMarginMin_, elementMarginMax_, t),
            float.Lerp(elementCurve_, 0, t)
        );

    private bool ContainsScroll(float pos) => pos < Along(Rect.Size);

    /// <summary>Gives all elements their places; one that has left the view goes to the other end.</summary>
    private void OnScrollValueChange(Vector2 position)
    {
        if (scrollState_ != eScrollTransaction.TotalCountComplete) return;
        int first = (int)
            MathF.Max(-0.9f, MathF.Min((Scrolled - elementPaddingBegin_) / Step, totalElementCount_ - elementList_.Count + 0.9f));
        Recycle(first);
        float pos = elementPaddingBegin_ + Step * first,
            before = 0,
            half = Along(Rect.Size) / 2 - middleSpacing_ / 2 + Scrolled - elementSize_.X / 2;
        bool spaced = middleSpacing_ == 0, last = true;
        for (int i = 0; i < Bound; i++)
        {
            var element = elementList_[i];
            if (!spaced && half < pos) (pos, spaced) = (pos + middleSpacing_, true);
            float t = GetElementLerp(Along(element.element_.AnchoredPosition) + ContentAnchoredPosition);
            var (scale, margin, curve) = element.distanceInfo_ = GetElementScaleAndMarginFromLerp(t);
            pos += margin;
            element.element_.LocalScale = new(scale, scale, 1);
            element.element_.AnchoredPosition = Horizontal ? new(pos, elementsOffset_ + curve) : new(elementsOffset_ + curve, -pos);
            last &= before <= t;
            if (useDynamicDepth_ && last) element.element_.SetAsLastSibling();
            else if (useDynamicDepth_) element.element_.SetAsFirstSibling();
            before = t;
            pos += ElementSize * scale + margin;
        }
    }

    private void Recycle(int first)
    {
        if (elementList_.Count == 0) return;
        var (front, back) = (elementList_[0], elementList_[^1]);
        if (front.index_ >= 1 && front.index_ > first) BackOutFrontIn(front, back);
        else if (front.index_ < first && back.index_ < totalElementCount_ - 1) FrontOutBackIn(front, back);
    }

    private void BackOutFrontIn(ElementInfo front, ElementInfo back)
    {
        elementList_.RemoveAt(elementList_.Count - 1);
        elementList_.Insert(0, back);
        Fill(back, front.index_ - 1);
    }

    private void FrontOutBackIn(ElementInfo front, ElementInfo back)
    {
        elementList_.RemoveAt(0);
        elementList_.Add(front);
        Fill(front, back.index_ + 1);
    }

    private void Fill(ElementInfo element, int index)
    {
        element.index_ = index;
        onSetupItemEvent_?.Invoke(index, element.element_.SceneObject);
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        (focusPos_, lerpSpeed_) = (centerPos_, centerLerpSpeed_);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (scrollState_ != eScrollTransaction.TotalCountComplete || aimTransform_ == null) return;
        var away = aimTransform_.AnchoredPosition - focusPos_;
        if (away == default) return;
        bool isThere = away.LengthSquared() < NearAim;
        aimTransform_.AnchoredPosition = isThere ? focusPos_ : focusPos_ + away * Math.Clamp(lerpSpeed_, 0, 1);
        if (!isThere) OnScrollValueChange(Position);
    }
}
