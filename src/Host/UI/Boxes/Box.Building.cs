using System.Reflection;

namespace Host;

public sealed partial class Box
{
    private static readonly Stack<Building> buildings = new();

    private sealed record Building(Part Part, object Owner, Func<Type, string, bool, Part> Make)
    {
        public SceneObject Root => Part.Body;
    }

    /// <summary>The class whose look is being built.</summary>
    public static Type Owner => Current.Owner.GetType();

    private static Building Current => buildings.TryPeek(out var top) ? top : throw new InvalidOperationException("Boxes are made only in ILook.Look.");

    /// <summary>An element as <see cref="WidgetKinds"/> or its own class builds it.</summary>
    public static Box Widget<T>(out T widget, string name) => Widget(out widget, name, asTab: false);

    /// <summary>A toggle of any kind in the look of a tab.</summary>
    public static Box Tab<T>(out T tab, string name) => Widget(out tab, name, asTab: true);

    private static Box Widget<T>(out T widget, string name, bool asTab)
    {
        var made = Current.Make(typeof(T), name, asTab);
        widget = (T)made.Value!;
        if (made.Look is { } look) return look;
        bool isList = made.Kind == PartKind.List;
        var box = new Box(made) { Least = isList ? new(0, 80) : made.Size, FillsHeight = isList, NeedsRoom = isList };
        box.FillsWidth = made.Size.X == 0 || made.Kind is PartKind.Gauge or PartKind.Input;
        box.FillsHeight |= made.Size.Y == 0 && made.Kind == PartKind.Panel;
        if (made.Kind == PartKind.Picture) box.exact = made.Size;
        return box;
    }

    /// <summary>Something that lies behind all boxes of the class, over the whole screen.</summary>
    public static SceneObject Backdrop(string name)
    {
        Current.Part.HasBackdrop = true;
        var back = new SceneObject(name, Current.Root, ui: true);
        back.Rect.Fill();
        back.AddComponent<LayoutElement>().IgnoresLayout = true;
        back.Transform.SetAsFirstSibling();
        return back;
    }

    internal static void Build(Part part, ILook owner, Func<Type, string, bool, Part> make)
    {
        var fields = TemplateBuilder.Fields(owner.GetType()).Where(static f => !f.FieldType.IsValueType).ToDictionary(f => f, f => f.GetValue(owner));
        buildings.Push(new(part, owner, make));
        try
        {
            var look = owner.Look();
            part.Look = look.Around(part);
            // A window fills the screen, and its look lies in the middle of it.
            if (!part.FillsScreen) part.Size = look.Release();
            else if (part.Outer is not null && part.Body != part.Object) part.Object.AddComponent<StackLayout>().FillsAll = true;
            if (!look.HasPlaces) part.Body.AddComponent<StackLayout>().ChildAlignment = Alignment.MiddleCenter;
            look.PutInto(part.Body, along: null);
            if (look.HasPlaces) look.Element.Rect.Fill();
        }
        finally { buildings.Pop(); }
        foreach (var (field, before) in fields) Check(field, before, field.GetValue(owner));
    }

    private static void Check(FieldInfo field, object? before, object? now)
    {
        string name = $"{field.DeclaringType!.Name}.{field.Name}";
        if (now is null && field.IsDefined(typeof(UiAttribute))) Log.Error($"{name} is marked [Ui], but the look doesn't fill it.");
        if (!ReferenceEquals(now, before) && !field.IsDefined(typeof(SetAttribute))) Log.Error($"{name} is filled by the look, so it needs [Ui].");
    }

    /// <summary>Gives every element its size already in the template, hidden ones too: lists and cards go by it before they are seen.</summary>
    internal static void Settle(Part part)
    {
        foreach (bool shown in part.Hidden.Count > 0 ? (bool[])[true, false] : [false])
        {
            foreach (var element in part.Hidden) element.SetActive(shown);
            Layouts.Bake(part.Object.Rect);
            if (part.Suited.Count == 0) continue;
            foreach (var (element, suit) in part.Suited) suit(element.Rect.Rect.Size);
            Layouts.Bake(part.Object.Rect);
        }
    }
}
