using System.Collections;
using Host;
using Qel.Consts;
using static Kit;

/// <summary>A panel that lists entries of one kind; it may have heads by which they are sorted.</summary>
public abstract class uGuildListBase<TSlot, TEntry> : uFrameListBase<TSlot> where TSlot : Component, new()
{
    [Set] private SceneObject? objNotiListEmpty_;

    /// <summary>The arrow of each head, seen on the chosen one.</summary>
    [Set] private List<Image> sortToggles_ = [];

    private int sortedBy = -1;
    private bool descends;

    protected List<TEntry> Entries { get; private set; } = [];

    public override void Show()
    {
        base.Show();
        Entries = [];
        ForgetOrder();
        if (objNotiListEmpty_ != null) objNotiListEmpty_.SetActive(false);
    }

    /// <summary>The first press on a head puts the best or the first letter on top, the next turns the list round.</summary>
    public void SortData(int type)
    {
        (descends, sortedBy) = (sortedBy == type ? !descends : !StartsWithLeast(type), type);
        ShowArrows();
        List([.. Sorting(type, descends)]);
    }

    protected Box Lines() => ListOf<TSlot>(out scrollRectEx_, out grid_);

    protected Box Lines(Words whenEmpty) => Lines().OrEmpty(out objNotiListEmpty_, whenEmpty, "flag");

    /// <summary>Heads are numbered in the order in which they are made.</summary>
    protected Box Head(Words words, Action sort)
    {
        var head = Row(Note(words), Picture(out var arrow, "down", 16).Hidden())
            .Tight()
            .Left()
            .Height(40)
            .As(out Image touched)
            .As(out Button _)
            .OnClick(sort);
        (head.Element.Name, touched.Color) = (sort.Method.Name, Color.Clear);
        sortToggles_.Add(arrow);
        return head;
    }

    protected void List(List<TEntry>? entries, bool keepsPlace = false)
    {
        int place = keepsPlace ? scroll_.ScrollPos : 0;
        Entries = entries ?? [];
        scroll_.Clear();
        scroll_.SetScrollSize(Entries.Count, false);
        scroll_.SetScrollPosition(place);
        if (objNotiListEmpty_ != null) objNotiListEmpty_.SetActive(Entries.Count == 0);
    }

    /// <summary>The entries have changed; the order that the player has chosen stays.</summary>
    protected void Relist(List<TEntry> entries)
    {
        Entries = entries;
        List(sortedBy < 0 ? entries : [.. Sorting(sortedBy, descends)], keepsPlace: true);
    }

    protected void ForgetOrder()
    {
        sortedBy = -1;
        ShowArrows();
    }

    protected virtual bool StartsWithLeast(int type) => false;

    protected virtual IEnumerable<TEntry> Sorting(int type, bool descending) => Entries;

    protected static IOrderedEnumerable<TEntry> By<TKey>(IEnumerable<TEntry> entries, Func<TEntry, TKey> key, bool descending) =>
        descending ? entries.OrderByDescending(key) : entries.OrderBy(key);

    protected abstract void Fill(TSlot slot, TEntry entry, int index);

    protected override void OnCallback_ScrollItemSetup(int index, TSlot item)
    {
        if (index < Entries.Count) Fill(item, Entries[index], index);
    }

    private void ShowArrows()
    {
        foreach (var (column, arrow) in sortToggles_.Index())
        {
            arrow.SceneObject.SetActive(column == sortedBy);
            arrow.Transform.LocalScale = new(1, descends ? 1 : -1, 1);
        }
    }
}

/// <summary>On a button that asks for new suggestions: it rests for a while after each use.</summary>
public class GuildRefreshPause : Component
{
    private StepTask? pause;

    public bool IsRunning => pause is not null;

    public void Begin()
    {
        if (pause is not null) StopTask(pause);
        pause = StartTask(CoRefreshBtn());
    }

    protected override void OnDisabled() => End();

    private IEnumerator CoRefreshBtn()
    {
        GetComponent<Button>()!.Interactable = false;
        yield return new WaitSeconds(GuildConst.ListRefreshCooltime);
        End();
    }

    private void End() => (pause, GetComponent<Button>()!.Interactable) = (null, true);
}
