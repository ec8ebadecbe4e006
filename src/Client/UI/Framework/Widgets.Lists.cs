using System.Numerics;
using System.Reflection;
using Host;

internal static partial class Widgets
{
    /// <summary>The class of the slots that a panel's list has: its own argument, or that of a recycling list in a field.</summary>
    private static Type? SlotOf(Part? panel)
    {
        if (panel is null) return null;
        if (ArgumentOf(panel.Type, typeof(uFrameListBase<>)) is { } slot) return slot;
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return panel
            .Type.GetFields(Any)
            .Select(static f => ArgumentOf(f.FieldType, typeof(InfiniteScroll<>)))
            .FirstOrDefault(static t => t is not null);
    }

    private static Type? ArgumentOf(Type type, Type generic)
    {
        for (Type? t = type; t is not null; t = t.BaseType)
            if (t.IsGenericType && t.GetGenericTypeDefinition() == generic) return t.GenericTypeArguments[0];
        return null;
    }

    private static void DressRecyclingList(Part p)
    {
        var list = Lists.Build(p, ArgumentOf(p.Type, typeof(InfiniteScroll<>)), typeof(ScrollRectEx), typeof(uGrid));
        ((ScrollRectEx)list.View).IsFilled = false;
        p.Type.GetField("scrollRect")!.SetValue(p.Value, list.View);
        p.Type.GetField("scrollGrid")!.SetValue(p.Value, list.Grid);
    }

    // The list itself says where its entries lie.
    private static void DressFreeList(Part p)
    {
        var list = Lists.Build(p, null, typeof(ScrollRectEx), typeof(uGrid));
        ((ScrollRectEx)list.View).IsFilled = false;
        HostObject.DestroyNow(list.Grid.GetComponent<SizeFitter>());
        HostObject.DestroyNow(list.Grid);
    }
}
