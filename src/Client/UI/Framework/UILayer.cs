using Host;

/// <summary>Gives the windows and input blocks of one layer their sorting orders, in the order of their registration.</summary>
public class UILayer(eUILayer layer)
{
    private const int OrdersOfLayer = 1000, Step = 10;

    /// <summary>Whatever is registered, of all layers.</summary>
    public static readonly List<ILayerEntity> Entities = [];

    /// <summary>Something was registered or taken out since the list of windows was made.</summary>
    public static bool dirty;

    static UILayer() => World.OnReset(static () =>
    {
        Entities.Clear();
        dirty = true;
    });

    public eUILayer Layer => layer;
    public int Order { get; } = CalcSortingOrder(layer);

    public static int CalcSortingOrder(eUILayer layer) => (int)layer * OrdersOfLayer + OrdersOfLayer;

    public void Regist(ILayerEntity entity)
    {
        if (entity.Layer != layer) return;
        Entities.Add(entity);
        ReCalcSortingOrder();
        dirty = true;
    }

    public void UnRegist(ILayerEntity entity)
    {
        if (entity.Layer != layer) return;
        Entities.Remove(entity);
        ReCalcSortingOrder();
        dirty = true;
    }

    public void ReCalcSortingOrder()
    {
        int order = Order;
        // A window that hears of its new order may open or close others.
        foreach (var entity in Entities.ToArray())
        {
            if (entity.Layer != layer) continue;
            entity.SortingOrder = order;
            order += Step;
        }
    }

    /// <summary>The entity becomes the last of its layer; its order follows with the next registration.</summary>
    public void FindPushBack_InLayer(ILayerEntity entity)
    {
        if (!Entities.Remove(entity)) return;
        Entities.Insert(Entities.FindLastIndex(other => other.Layer == layer) + 1, entity);
    }
}
