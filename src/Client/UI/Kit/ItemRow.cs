using Host;
using Qel.Helpers;

/// <summary>A line of item cards: rewards, or materials with what the player has of them.</summary>
public class ItemRow : Component
{
    internal const float CountHeight = 22;

    [Set] private float cardSize;
    private readonly List<(SceneObject Cell, uItemCard Card, Text Count)> cells = [];

    internal float CardSize { set => cardSize = value; }

    /// <summary>How much larger the cards are than designed, as in the line of whoever is first.</summary>
    internal float Scale
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var (cell, _, _) in cells) Fit(cell);
        }
    } = 1;

    /// <summary>The player lacks some of the materials that were shown last.</summary>
    public bool IsShort { get; private set; }

    public void ShowRewards(params IEnumerable<(int Item, int Count)> rewards) => Show(rewards, needed: false);

    public void ShowMaterials(params IEnumerable<(int Item, int Count)> materials) => Show(materials, needed: true);

    internal static long Owned(int item) =>
        ItemHelper.GetResourceType(item) != default
            ? ItemHelper.GetResourceCount(item)
            : Qel.Logics.Item.instance.GetItem(item)?.Count ?? 0;

    private void Show(IEnumerable<(int Item, int Count)> items, bool needed)
    {
        int shown = 0;
        IsShort = false;
        foreach (var (item, count) in items)
        {
            if (shown == cells.Count) AddCell();
            var (cell, card, label) = cells[shown++];
            cell.SetActive(true);
            cell.GetComponent<LayoutElement>()!.MinHeight = cardSize * Scale + (needed ? CountHeight : 0);
            uItemCardFunc.InitItem(card, item, 0);
            if (!needed && count > 1) card.SetItemCount(Utill.GetShortString(count));
            // The card's ribbon is for what can be won.
            if (needed) card.SetEventReward(false);
            long owned = needed ? Owned(item) : count;
            IsShort |= owned < count;
            label.Content = needed ? $"{(owned > 9999 ? "9999+" : owned)}/{count}" : "";
            label.Color = owned < count ? QelColor.notEnoughTextColor : Theme.Cream;
        }
        foreach (var unused in cells.Skip(shown)) unused.Cell.SetActive(false);
    }

    private void AddCell()
    {
        var cell = new SceneObject("item", SceneObject, ui: true);
        cell.AddComponent<LayoutElement>();
        var place = new SceneObject("card", cell, ui: true);
        place.Put(cell, Alignment.UpperCenter, 0, 0, cardSize, cardSize);
        var label = Looks.Edge(Theme.Write(cell, "count", TextRole.Label));
        label.Alignment = Alignment.MiddleCenter;
        label.Put(cell, Alignment.LowerCenter, 0, 0, cardSize + 6, CountHeight);
        cells.Add((cell, uItemCard.CreateUI(place.Transform, uItemCard.Size.Small)!, label));
        Fit(cell);
    }

    private void Fit(SceneObject cell)
    {
        cell.GetComponent<LayoutElement>()!.MinWidth = cardSize * Scale;
        var place = cell.Transform.Find("card")!.SceneObject;
        // A larger one has a line of its own height around it.
        place.Put(cell, Scale > 1 ? Alignment.MiddleCenter : Alignment.UpperCenter, 0, 0, cardSize, cardSize);
        place.Transform.LocalScale = new(Scale);
    }
}
