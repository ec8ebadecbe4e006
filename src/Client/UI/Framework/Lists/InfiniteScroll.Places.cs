using System.Numerics;
using Host;

public partial class InfiniteScroll<T>
{
    private readonly List<SceneObject> places = [];

    /// <summary>How large an empty place is that stands wherever the view has room for another entry; 0 for none.</summary>
    public float PlaceSize { get; set; }

    /// <summary>How much of a place there must be room for at the end of the view.</summary>
    private const float LeastSeen = 0.5f;

    /// <summary>Where a shelf has room for many more, its few entries are larger.</summary>
    private void Magnify(int entries)
    {
        if (PlaceSize <= 0 || IsHorizontal) return;
        float scale = Lists.MagnifiedFor(scrollGrid!, entries);
        if (MathF.Abs(scale - gridTransform.LocalScale.X) < 0.01f) return;
        Clear();
        Lists.Magnify(scrollGrid!, scale);
    }

    /// <summary>A few entries stand in a shelf with more room, instead of alone in a corner.</summary>
    private void ShowPlaces()
    {
        if (PlaceSize <= 0) return;
        float view = IsHorizontal ? scrollRect!.Rect.Width : scrollRect!.Rect.Height;
        float length = view / gridTransform.LocalScale.X, step = IsHorizontal ? itemSize.X : itemSize.Y;
        int rows = (int)((length - PlaceSize * LeastSeen) / step) + 1;
        int seen = limitItemCount == 0 ? 0 : Math.Max(gridScrollCount, rows) * groupItemCount;
        for (int i = 0; i < Math.Max(places.Count, seen - limitItemCount); i++)
        {
            if (i == places.Count) places.Add(MakePlace());
            int index = limitItemCount + i;
            places[i].SetActive(index < seen);
            places[i].Rect.AnchoredPosition = CalcItemPosition(index / groupItemCount, index % groupItemCount) + placeShift;
        }
    }

    private Vector2 placeShift;

    private SceneObject MakePlace()
    {
        var place = new SceneObject("place", gridTransform.SceneObject, ui: true);
        place.Transform.SetAsFirstSibling();
        var cell = scrollGrid!.CellSize;
        SetAnchor(place.Rect);
        // Cards that grow with their cell stand in its middle, others in that of its upper part.
        bool grows = typeof(T).IsAssignableTo(typeof(IFillsLines));
        float size = grows ? MathF.Min(cell.X, cell.Y) : PlaceSize, middle = grows ? cell.Y / 2 : PlaceSize / 2;
        (place.Rect.Pivot, place.Rect.SizeDelta) = (new(0.5f), new(size));
        placeShift = new((0.5f - itemPivot.X) * cell.X, (1 - itemPivot.Y) * cell.Y - middle);
        var ground = Theme.Paint(place, "panel/well");
        (ground.Color, ground.RaycastTarget) = (new Color(0.45f, 0.4f, 0.5f, 0.34f), false);
        return place;
    }
}
