/*
 * Builds, fills and takes down a scrolling line of pooled elements whose scale and margin depend
 * on their position. Setup leads from None through Pending to SetupComplete; SetScrollSize waits
 * for that, sets the length and leads to TotalCountComplete, which Refresh and an immediate
 * SetFocus wait for. Clear goes back to SetupComplete and Release to None. Unless asyncType_ is
 * Sync, the steps run as tasks over several frames, which is why SetupAll can ask for the size
 * right after Setup.
 */
using System.Collections;
using System.Numerics;
using Host;

public partial class DynamicScaleScroll
{
    private const string NotSetUp = "eTransaction.complete", NotCounted = "eTransaction.TotalCountComplete";

    /// <summary>Makes the elements from a template, which becomes the first of them.</summary>
    public void Setup(SceneObject? elementSource, Action<int, SceneObject> onSetupItemAction, AsyncType asyncType, Action? setupComplate)
    {
        // Until Release, a further call builds nothing, ignores its template and item action, and
        // only invokes the callback.
        if (scrollState_ == eScrollTransaction.None)
        {
            scrollState_ = eScrollTransaction.Pending;
            if (asyncType != AsyncType.None) asyncType_ = asyncType;
            if (elementSource != null) elementSource_ = elementSource.Rect;
            BaseSetup();
            Run(CoSetup(GetPoolCount(), onSetupItemAction, setupComplate));
        }
        else setupComplate?.Invoke();
    }

    public void SetupAll(
        int totalElementCount,
        int centerElement,
        SceneObject? elementSource,
        Action<int, SceneObject> onSetupItemAction,
        AsyncType asyncType
    )
    {
        Setup(elementSource, onSetupItemAction, asyncType, null);
        SetScrollSize(totalElementCount, centerElement);
    }

    /// <param name="centerElement">The element that the line aims at; -1 keeps it.</param>
    public void SetScrollSize(int totalElementCount, int centerElement) => Run(CoWhen(eScrollTransaction.SetupComplete, NotSetUp, () =>
    {
        if (centerElement != -1) centerElement_ = centerElement;
        totalElementCount_ = totalElementCount;
        SetContentSize();
        scrollState_ = eScrollTransaction.TotalCountComplete;
        SetCenterPos();
    }));

    public void ResetAll(int totalElementCount)
    {
        // Takes the state back to SetupComplete; otherwise SetScrollSize would wait in vain and
        // log.
        Clear();
        SetScrollSize(totalElementCount, -1);
    }

    public void Clear()
    {
        if (scrollState_ != eScrollTransaction.TotalCountComplete) return;
        foreach (var element in elementList_)
        {
            element.index_ = -1;
            element.element_.SceneObject.SetActive(false);
        }
        scrollState_ = eScrollTransaction.SetupComplete;
    }

    public void SetScrollPosition(int scrollPos)
    {
        // Going forward moves the content left or up. With a padding of 10 and a Step of 50,
        // position 3 gives -160 across or 160 down the line. The position isn't checked against
        // the number of entries.
        float way = elementPaddingBegin_ + Step * scrollPos;
        Content!.AnchoredPosition = Along(Horizontal ? -way : way);
        OnScrollValueChange(Position);
    }

    /// <summary>Fills the elements again.</summary>
    public void Refresh() => Run(CoWhen(eScrollTransaction.TotalCountComplete, NotCounted, () =>
    {
        OnScrollValueChange(Position);
        for (int i = 0; i < Bound; i++)
        {
            // Each element keeps the entry it holds, whereas SetContentSize begins again at entry
            // 0.
            Fill(elementList_[i], elementList_[i].index_);
            elementList_[i].element_.SceneObject.SetActive(true);
        }
    }));

    /// <summary>Aims at the element that shows an entry.</summary>
    public void SetFocus(int selectElement, bool isImmediately)
    {
        // An entry that no pooled element holds is ignored. Otherwise the focus is the element's
        // place plus the content's: 300 in a content at -200 gives 100.
        if (elementList_.Find(e => e.index_ == selectElement) is not { } found) return;
        (focusPos_, lerpSpeed_) = (found.element_.AnchoredPosition + Content!.AnchoredPosition, focusLerpSpeed_);
        if (isImmediately)
            Run(CoWhen(eScrollTransaction.TotalCountComplete, NotCounted, () => aimTransform_!.AnchoredPosition = focusPos_));
    }

    public void ForEachElement<T>(Action<T> action) where T : Component
    {
        foreach (var element in elementList_)
            if (element.element_.GetComponent<T>() is { } found) action(found);
    }

    public void Release()
    {
        OnValueChanged.Remove(OnScrollValueChange);
        onSetupItemEvent_ = null;
        // The template was only borrowed as the first element and must outlive the pool.
        foreach (var element in elementList_)
            if (element.element_ != elementSource_) Destroy(element.element_.SceneObject);
        elementList_.Clear();
        scrollState_ = eScrollTransaction.None;
        // Taken out of Content before that is destroyed, or the template would go with it.
        if (elementSource_ != null) this.AddChildObject(elementSource_.SceneObject);
        if (aimTransform_ != null) Destroy(aimTransform_.SceneObject);
        if (Content != null) Destroy(Content.SceneObject);
        aimTransform_ = Content = null;
    }

    /// <summary>Pulling the line far enough to the side brings it back to its middle.</summary>
    public void OpenUrMind(float value)
    {
        // Adds up until OpenUrMindOff; on a screen 1000 high the sum must fall below -300.
        touchmovePos_ += value;
        if (touchmovePos_ < -0.3f * Screen.Height) focusPos_ = centerPos_;
    }

    public void OpenUrMindOff() => touchmovePos_ = 0;

    private void Run(IEnumerator steps)
    {
        if (asyncType_ != AsyncType.Sync) StartTask(steps);
        else while (steps.MoveNext()) { }
    }

    private IEnumerator CoWhen(eScrollTransaction state, string missing, Action act)
    {
        if (asyncType_ != AsyncType.Sync)
        {
            yield return null;
            // With a waitFrame_ of 3 this waits at most 5 frames, the one above included. If the
            // state still isn't reached, the action is dropped with a log line.
            for (int i = 0; i <= waitFrame_ && scrollState_ != state; i++) yield return null;
        }
        if (scrollState_ == state) act();
        else QelDebug.Log($"{missing} 상태가 아닙니다. [{scrollState_}]");
    }

    private IEnumerator CoSetup(int count, Action<int, SceneObject> onSetupItemAction, Action? setupComplate)
    {
        var timer = QelDataPool<QelLimitTimer>.Pop();
        for (int i = 0; i < count; i++)
        {
            if (asyncType_ != AsyncType.Sync && timer.IsLimit(0.01f)) yield return null;
            // The template itself serves as element 0, and the others are copies of it.
            var element = i == 0 ? elementSource_! : elementSource_!.SceneObject.Copy(Content!.SceneObject).Rect;
            element.SizeDelta = elementSize_;
            Content!.AddChildObject(element.SceneObject);
            element.SceneObject.SetActive(false);
            elementList_.Add(new() { element_ = element });
        }
        timer.PushSelf();
        onSetupItemEvent_ += onSetupItemAction;
        // Removing first keeps the handler from being registered twice.
        OnValueChanged.Remove(OnScrollValueChange);
        OnValueChanged.Add(OnScrollValueChange);
        // Set before the callback, so that a SetScrollSize called from there finds the state it
        // needs.
        scrollState_ = eScrollTransaction.SetupComplete;
        setupComplate?.Invoke();
    }

    private void BaseSetup()
    {
        if (Content == null) Content = new SceneObject("content_", SceneObject, ui: true).Rect;
        if (aimTransform_ == null) aimTransform_ = new SceneObject("aimTransform_", SceneObject, ui: true).Rect;
        // One shared corner for all three lets places in the content be added to the content's own
        // and compared with the aim.
        foreach (var rect in (UIRect[])[Content, elementSource_!, aimTransform_]) rect.Pivot = rect.AnchorMin = rect.AnchorMax = new(0, 1);
        Content.AnchoredPosition = Vector2.One;
        aimTransform_.AnchoredPosition = focusPos_ = centerPos_ = default;
    }

    /// <summary>One more than begin inside the view.</summary>
    private int GetPoolCount()
    {
        // If positions 0, 100 and 200 are in view and 300 isn't, the pool has 4 elements.
        int count = 1;
        for (float pos = elementPaddingBegin_; ContainsScroll(pos); count++) pos += LengthAt(pos);
        return count;
    }

    private float LengthAt(float pos)
    {
        var (scale, margin, _) = GetElementScaleAndMargin(pos);
        // However the values are set, a line must get on.
        return MathF.Max(1, 2 * margin + scale * ElementSize);
    }

    private void SetContentSize()
    {
        float pos = elementPaddingBegin_;
        // Places in view count with their scaled length, the rest with the plain Step.
        for (int i = 0; i <= totalElementCount_; i++) pos += ContainsScroll(pos) ? LengthAt(pos) : Step;
        Content!.SizeDelta = Along(pos + elementPaddingEnd_, Horizontal ? elementSize_.Y : elementSize_.X);
        for (int i = 0; i < Bound; i++)
        {
            Fill(elementList_[i], i);
            elementList_[i].element_.SceneObject.SetActive(true);
        }
    }

    private void SetCenterPos()
    {
        OnScrollValueChange(Position);
        if (elementList_.Count == 0) return;
        // Counts elements of the pool, not entries: 20 in a pool of 8 means the last one.
        var center = elementList_[Math.Clamp(centerElement_, 0, elementList_.Count - 1)].element_;
        // This is the place that OpenUrMind later brings the focus back to.
        centerPos_ = center.AnchoredPosition + Content!.AnchoredPosition - Along(elementPaddingBegin_);
        (focusPos_, lerpSpeed_) = (centerPos_, CenterSpeed);
    }
}
