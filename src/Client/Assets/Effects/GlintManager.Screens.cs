using Host;
using Pool;

// Effects between the elements of a window. The wrapper is empty when nothing could be shown.
public partial class GlintManager
{
    private const string ScreenLayer = "UI";

    public static void GetGlintOnTheUI(eEffectTag tag, UIBase? ui, Transform? onTransform, out ZORGlint? outGlint, bool show) =>
        GetGlintOnTheUI(GetEffectTag(tag), ui, onTransform, out outGlint, show);

    public static void GetGlintOnTheUI(string path, UIBase? ui, Transform? onTransform, out ZORGlint? outGlint, bool show) =>
        outGlint =
            ui == null || onTransform == null
                ? null
                : Sort(PoolAgent.Spawn(PoolItem.Type.UI, path, false), onTransform, ui.SortingOrder, show);

    public static void GetGlintOnTheUI(
        eEffectTag tag,
        UIBase? ui,
        int addSortingOrder,
        Transform? onTransform,
        out ZORGlint? outGlint,
        bool show
    ) =>
        outGlint =
            ui == null || onTransform == null
                ? null
                : Sort(PoolAgent.Spawn(PoolItem.Type.UI, GetEffectTag(tag), false), onTransform, ui.SortingOrder + addSortingOrder, show);

    /// <param name="reuse">The node shows the same effect only once.</param>
    public static void GetGlintOnSortingOrder(
        bool show,
        eEffectTag tag,
        int sortingOrder,
        Transform? onTransform,
        out ZORGlint? outGlint,
        bool reuse
    )
    {
        outGlint = null;
        if (onTransform == null) return;
        string path = GetEffectTag(tag);
        if (reuse) ReturnSame(onTransform, PoolAgent.ConvertToName(path), hidden: false);
        outGlint = Sort(PoolAgent.Spawn(PoolItem.Type.UI, path, false), onTransform, sortingOrder, show);
        LayBehind(outGlint, tag, onTransform);
    }

    /// <summary>What shines on and on lies behind pictures and numbers.</summary>
    public static void LayBehind(ZORGlint? glint, eEffectTag tag, Transform on)
    {
        if (glint == null) return;
        // A mere picture has nothing on it but the effect: that lies on what the picture stands on.
        var ground = on.ChildCount > 1 ? on : on.Parent;
        glint.Glint.LieOn(behind.Contains(tag) ? ground as UIRect : null);
    }

    /// <summary>Shows an effect that may be built in, at a place in the order of drawing.</summary>
    /// <param name="reuse">Takes back one that hangs there hidden.</param>
    public static void GetGlintOnSortingOrderFromResources(
        bool show,
        eEffectTag tag,
        int sortingOrder,
        Transform? onTransform,
        out ZORGlint? outGlint,
        bool reuse
    )
    {
        outGlint = null;
        if (onTransform == null) return;
        var param = effectTags_[tag];
        if (reuse) ReturnSame(onTransform, PoolAgent.ConvertToName(param.path), hidden: true);
        var spawned = param.isBundle
            ? PoolAgent.Spawn(PoolItem.Type.UI, param.path, false)
            : PoolAgent.SpawnFromResources(PoolItem.Type.UI, param.path, false);
        if (spawned != null) spawned.GetOrAddComponent<Glint>().useQelTime_ = param.useQelTime;
        outGlint = Sort(spawned, onTransform, sortingOrder, show);
    }

    /// <summary>Gives the effect back.</summary>
    public static void ClearGlint(ref ZORGlint? glint)
    {
        if (glint != null) PoolAgent.Despawn(glint.transform, false);
        glint = null;
    }

    private static ZORGlint? Sort(Transform? spawned, Transform onTransform, int order, bool show)
    {
        if (spawned == null) return null;
        var wrapper = spawned.GetOrAddComponent<ZORGlint>();
        wrapper.transform.SetParent(onTransform, keepWorldPlace: false);
        wrapper.transform.LocalScale = System.Numerics.Vector3.One;
        wrapper.Glint.ChanageSortingOrder(ScreenLayer, order);
        wrapper.Glint.LieOn(null);
        wrapper.Glint.DeActive(false);
        if (show) wrapper.Glint.Active();
        return wrapper;
    }
}
