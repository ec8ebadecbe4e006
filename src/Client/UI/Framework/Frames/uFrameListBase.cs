using System.Collections;
using Host;
using static Kit;

/// <summary>Base of the panels with a recycling list of slots of one class.</summary>
public partial class uFrameListBase<T> : uFrameBase, ILook where T : Component, new()
{
    public class Scroll : InfiniteScroll<T>;

    [Ui] public ScrollRectEx scrollRectEx_;
    [Set] public uGrid? grid_;
    [Set] public bool disabledGrid;

    protected readonly Scroll scroll_ = new();
    private StepTask? createTask_;

    Box ILook.Look() => ListOf(out scrollRectEx_);

    public bool IsMakeListCompleted => createTask_ is null;

    public override void Show()
    {
        base.Show();
        scroll_.Clear();
        scroll_.SetScrollSize(0, false);
        scroll_.SetScrollPosition(0);
    }

    protected override void OnCreated() => MakeList();

    /// <summary>Gives the list a slot to copy; unless overridden, one from the template of the slot's class.</summary>
    protected virtual void SetItem()
    {
        var made = UIManager.CreateUIObject<T>(grid_!.Transform);
        if (made == null) return;
        made.SceneObject.SetActive(false);
        scroll_.item = made;
    }

    /// <summary>Fills a slot with the entry of that number.</summary>
    protected virtual void OnCallback_ScrollItemSetup(int index, T item) { }

    protected virtual void OnMakeSlotComplete() { }

    private void MakeList()
    {
        Connect();
        var task = StartTask(MakeListSlot());
        if (task is { Done: false }) createTask_ = task;
    }

    private void Connect()
    {
        if (grid_ == null) grid_ = scrollRectEx_.Grid;
        (scroll_.scrollRect, scroll_.scrollGrid) = (scrollRectEx_, grid_);
    }

    private IEnumerator MakeListSlot()
    {
        IEnumerator? making = null;
        UIBlocking.On(true);
        try
        {
            grid_!.Enabled = true;
            SetItem();
            if (scroll_.item == null) yield break;
            making = scroll_.SetupAsync(scroll_.item, OnCallback_ScrollItemSetup);
            while (making.MoveNext()) yield return making.Current;
        }
        finally
        {
            EndMaking(making);
        }
    }

    private void EndMaking(IEnumerator? making)
    {
        bool made = making is not null && grid_ != null;
        // A panel that is hidden meanwhile gets no more frames, so the rest is made now.
        while (made && making!.MoveNext()) { }
        if (made && disabledGrid) grid_!.Enabled = false;
        UIBlocking.Off();
        createTask_ = null;
        if (made) OnMakeSlotComplete();
    }
}
