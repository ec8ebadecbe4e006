using Host;
using static Kit;

/// <summary>What a box can hold.</summary>
public abstract class BoxContentsList : uFrameListBase<uRaidRewardSlot>, ILook
{
    private List<(int Item, int Count)> rewards = [];

    public int ItemTableIndex
    {
        get;
        set => rewards = Contents(field = value);
    } = -1;

    Box ILook.Look() => ListOf(out scrollRectEx_);

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        scroll_.Clear();
        scroll_.SetScrollSize(rewards.Count, false);
        scroll_.SetScrollPosition(0);
    }

    protected override void OnMakeSlotComplete() => Refresh();

    protected override void OnCallback_ScrollItemSetup(int index, uRaidRewardSlot item)
    {
        if (index < rewards.Count) item.Init(rewards[index].Item, rewards[index].Count);
    }

    protected virtual List<(int Item, int Count)> Contents(int box) =>
        Qel.Helpers.ItemHelper.GetRandomBoxItemInfoListInItemTable(ItemTable.GetData(box))
            ?.ConvertAll(static entry => (entry.ItemTable?.Index ?? 0, entry.Count))
        ?? [];
}

/// <summary>All that a box of the world raid can hold.</summary>
public class uWorldRaidRewardList : BoxContentsList;
