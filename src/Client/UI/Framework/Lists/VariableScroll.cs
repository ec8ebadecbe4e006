using System.Numerics;
using Host;

/// <summary>
/// A list whose entries have sizes of their own, with slots only for those near the view. Made for
/// messages: it stays at the newest one unless the player has scrolled back, and then offers the way there.
/// </summary>
/// <remarks>
/// With new entries: <see cref="UpdateContentSize"/>, <see cref="UpdateVisibleRect"/>, <see cref="UpdatePosition"/>,
/// <see cref="ReuseSlots"/> (1), <see cref="FillVisibleRectWithSlots"/>, <see cref="RegistScrollEvent"/>.
/// </remarks>
public abstract partial class VariableScroll<T> : QelScenelet
{
    /// <summary>Distance to the end, in canvas units, at which it counts as reached, and as worth returning to with a new entry.</summary>
    private const float AtEnd = 93.5f, NearEnd = 280.5f;

    [Set] public Padding padding_;
    [Set] public Vector2 spacing_;
    [Set] public SceneObject? slotBase_;
    [Set] public Padding visibleRectPadding_;

    /// <summary>Always goes to the newest entry.</summary>
    [Set] public bool IsUpdateLasPos_ = true;
    [Set] public SceneObject? LastBtn_;
    [Set] public Transform? PreviewChat_;
    [Set] private bool isVertical_ = true;

    protected readonly List<T> dataList_ = [];
    protected readonly LinkedList<VariableSlot<T>> slots_ = [];
    protected Area visibleRect_;
    protected int dataCount_;

    private ScrollRectEx? scrollRect_;
    private Vector2 contentsAnchoredPosition_;
    private bool isOpen_ = true;

    public bool IsVertical
    {
        get => isVertical_;
        set
        {
            isVertical_ = value;
            (CachedScrollRect.Vertical, CachedScrollRect.Horizontal) = (value, !value);
        }
    }

    public ScrollRectEx CachedScrollRect
    {
        get
        {
            if (scrollRect_ != null) return scrollRect_;
            scrollRect_ = SceneObject.GetOrAddComponent<ScrollRectEx>();
            IsVertical = isVertical_;
            return scrollRect_;
        }
    }

    private UIRect Content => CachedScrollRect.Content!;

    protected abstract Vector2 SlotSizeDeltaAtIndex(int index);

    /// <summary>Makes the template of the slots and leaves it in <see cref="slotBase_"/>.</summary>
    protected abstract void SetBaseItem();

    protected virtual void SetPreviewChat(bool isActive) { }

    protected override void OnCreated()
    {
        IsVertical = isVertical_;
        SetBaseItem();
        if (slotBase_ != null) slotBase_.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        UnRegistScrollEvent();
        dataList_.Clear();
    }

    public void OnOpen() => isOpen_ = true;

    public void RegistScrollEvent()
    {
        UnRegistScrollEvent();
        CachedScrollRect.OnValueChanged.Add(OnScrollPosChanged);
    }

    public void UnRegistScrollEvent()
    {
        if (scrollRect_ != null) scrollRect_.OnValueChanged.Remove(OnScrollPosChanged);
    }

    public void UpdateContentSize()
    {
        dataCount_ = dataList_.Count;
        var size = Vector2.Zero;
        for (int i = 0; i < dataCount_; i++)
        {
            var slot = SlotSizeDeltaAtIndex(i);
            size = isVertical_ ? new(slot.X, size.Y + slot.Y) : new(size.X + slot.X, slot.Y);
            if (i > 0) size += isVertical_ ? spacing_ with { X = 0 } : spacing_ with { Y = 0 };
        }
        Content.Size = size + new Vector2(padding_.Along(0), padding_.Along(1));
    }

    /// <summary>The part of the content that must be covered: its upper left corner, and how far it reaches from there.</summary>
    public void UpdateVisibleRect()
    {
        var (at, view) = (Content.AnchoredPosition, CachedScrollRect.Viewport.Size);
        visibleRect_ = new(
            at.X + visibleRectPadding_.Left,
            visibleRectPadding_.Top - at.Y,
            view.X + visibleRectPadding_.Along(0),
            view.Y + visibleRectPadding_.Along(1)
        );
    }

    /// <summary>After new entries: to the end, or back to where the player was.</summary>
    public void UpdatePosition()
    {
        float end = Content.Height - (visibleRect_.Height - visibleRectPadding_.Along(1));
        if (isVertical_ && end > 0)
        {
            bool follows = isOpen_ || IsUpdateLasPos_ || end <= contentsAnchoredPosition_.Y + NearEnd;
            Content.AnchoredPosition = follows ? new(0, end) : contentsAnchoredPosition_;
            if (LastBtn_ != null) LastBtn_.SetActive(!follows);
            SetPreviewChat(!follows);
            if (follows) isOpen_ = false;
        }
        else if (!isVertical_) Content.AnchoredPosition = new(visibleRect_.Width - Content.Width, 0);
        UpdateContents();
    }

    public void SetLastPos()
    {
        float end = Content.Height - (visibleRect_.Height - visibleRectPadding_.Along(1));
        if (!isVertical_) Content.AnchoredPosition = new(visibleRect_.Width - Content.Width, 0);
        else if (end > 0) Content.AnchoredPosition = new(0, end);
        UpdateContents();
    }

    private void OnScrollPosChanged(Vector2 scrollPos)
    {
        UpdateVisibleRect();
        if (IsOutOfSight) UpdateContents();
        else
        {
            ReuseSlots(1);
            ReuseSlots(-1);
            FillVisibleRectWithSlots();
        }
        bool away = Content.Height - visibleRect_.Height > Content.AnchoredPosition.Y + AtEnd;
        if (LastBtn_ != null) LastBtn_.SetActive(away);
        if (PreviewChat_ != null && !away) PreviewChat_.SceneObject.SetActive(false);
    }
}
