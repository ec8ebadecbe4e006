using Host;

/// <summary>Every layer, and what is open on them.</summary>
public class UILayerSystem
{
    public static readonly UILayerSystem instance = new();

    private readonly SortedDictionary<eUILayer, UILayer> layers = [];
    private readonly List<UIBase> tempItems = [];

    private UILayerSystem()
    {
        foreach (var layer in Enum.GetValues<eUILayer>()) layers[layer] = new(layer);
        World.OnReset(Clear);
    }

    public static UILayer? GetLayer(eUILayer layer) => instance.layers.GetValueOrDefault(layer);

    public static void Regist(ILayerEntity entity) => GetLayer(entity.Layer)?.Regist(entity);
    public static void UnRegist(ILayerEntity entity) => GetLayer(entity.Layer)?.UnRegist(entity);
    public static void MakeTop_InLayer(ILayerEntity entity) => GetLayer(entity.Layer)?.FindPushBack_InLayer(entity);

    /// <summary>The open windows, the newest first. The list is the same one each time: who closes windows while he walks it takes a
    /// copy.</summary>
    public static List<UIBase> GetLayerItems()
    {
        var items = instance.tempItems;
        if (items.Count > 0 && !UILayer.dirty) return items;
        items.Clear();
        items.AddRange(UILayer.Entities.OfType<UIBase>());
        items.Reverse();
        UILayer.dirty = false;
        return items;
    }

    /// <summary>The window that was opened last, whatever its layer.</summary>
    public static UIBase? GetTopItem() => UILayer.Entities.OfType<UIBase>().LastOrDefault();

    public static int GetTopSortOrder()
    {
        int top = 0;
        foreach (var entity in UILayer.Entities)
            if (entity is UIBase ui) top = Math.Max(top, ui.SortingOrder);
        return top;
    }

    /// <summary>The list of windows is made again when it is next asked for.</summary>
    public static void Clear() => instance.tempItems.Clear();
}
