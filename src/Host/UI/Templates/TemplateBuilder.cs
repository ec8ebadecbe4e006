/*
 * Turns a class into a tree of scene objects. Build makes the root and its component, Fill
 * prepares the body and hands the look to Box, and Box calls back into Make for the elements. Make
 * calls Fill again for an element that has a look itself, so nested classes are built depth first.
 * Arranger.Finish runs once, on the root, when the whole tree stands. Call, FitTo and Fields are
 * helpers for binding clicks and for reading and filling fields.
 */
using System.Reflection;

namespace Host;

/// <summary>Makes the template of a window, a slot or a panel from its class.</summary>
internal static class TemplateBuilder
{
    /// <summary>
    /// DeclaredOnly makes each class report just its own fields, private ones too; Fields climbs to
    /// the base classes itself, so nothing comes twice.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>A template tree, dormant until it is copied.</summary>
    public static SceneObject Build(Type type, string? path)
    {
        // The last piece of the path: "a/b" gives "b". Without a slash LastIndexOf is -1, so the
        // whole path stays.
        string name = path is null ? type.Name : path[(path.LastIndexOf('/') + 1)..];
        var root = SceneObject.NewTemplate(name, ui: true);
        var part = new Part(name, root, null) { Type = type, Kind = PartKind.Panel, Caption = type.Name };
        part.Value = root.AddComponent(type);
        Fill(part);
        Arranger.Finish(part);
        return root;
    }

    private static void Fill(Part part)
    {
        // The body must exist before Box.Build, because Make hangs new elements under owner.Body.
        // Of several body fields the first counts, base classes before derived ones.
        if (Fields(part.Type).FirstOrDefault(static f => f.GetCustomAttribute<UiAttribute>() is { Body: true }) is { } body)
        {
            part.Body = new SceneObject(body.Name, part.Object, ui: true);
            part.Body.Rect.Fill();
            body.SetValue(part.Value, FitTo(body.FieldType, part.Body));
        }
        if (part.Value is ILook look) Box.Build(part, look, (type, name, asTab) => Make(type, name, part, asTab));
    }

    /// <summary>
    /// Needs the owner's Value and Body to be set. With asTab the group shares the owner's body
    /// object and is reached through the new part's Outer; it isn't added to the owner's Inner
    /// here.
    /// </summary>
    private static Part Make(Type type, string name, Part owner, bool asTab)
    {
        // Toggles look like tabs where they are one of a group.
        var outer = asTab ? new Part(name, owner.Body, owner) { Type = type, Kind = PartKind.Group } : owner;
        var part = new Part(name, new SceneObject(name, outer.Body, ui: true), outer) { Type = type, Caption = $"{owner.Type.Name}.{name}" };
        outer.Inner.Add(part);
        // Plain classes need a constructor without parameters, which may be private.
        part.Value = typeof(Component).IsAssignableFrom(type) ? part.Object.AddComponent(type) : Activator.CreateInstance(type, nonPublic: true);
        // A look goes before a widget kind: a type with both is built from its look.
        if (part.Value is ILook)
        {
            part.Kind = PartKind.Panel;
            Fill(part);
        }
        else if (WidgetKinds.Find(type) is { } kind)
        {
            (part.Kind, part.Size) = (kind.Part, new(kind.Width, kind.Height));
            // Runs after Kind and Size are set, so that it can replace them, as a lone toggle does
            // with its kind.
            kind.Dress?.Invoke(part);
        }
        else throw new InvalidOperationException($"{owner.Type.Name}.{name}: {type.Name} has neither a look nor a widget's kind.");
        return part;
    }

    /// <summary>
    /// The first match wins: the event of the widget's kind, then a toggle, then a button, which is
    /// added if there is none.
    /// </summary>
    internal static void Call(Part clicked, Component target, MethodInfo method, object? value)
    {
        if (method.GetParameters().Length == 0) value = null;
        var o = clicked.Object;
        if (WidgetKinds.Find(clicked.Type)?.Event is { } own) own(clicked).Bind(target, method.Name, value);
        else if (o.GetComponent<Toggle>() is { } toggle)
        {
            // Who asks for a bool wants to hear of both changes; the others only of the choice.
            bool both = method.GetParameters() is [{ } p] && p.ParameterType == typeof(bool);
            // A method that takes a bool gets the toggle's state, so the fixed value isn't passed
            // on to it.
            if (both) toggle.OnValueChanged.Bind(target, method.Name); else toggle.OnTurnedOn.Bind(target, method.Name, value);
        }
        else
        {
            // Clicks need something that is seen, or at least touched.
            var touched = o.GetComponent<Graphic>();
            if (touched is null) { touched = o.AddComponent<Image>(); touched.Color = Color.Clear; }
            touched.RaycastTarget = true;
            o.GetOrAddComponent<Button>().OnClick.Bind(target, method.Name, value);
        }
    }

    internal static object FitTo(Type wanted, SceneObject o) => wanted == typeof(SceneObject) ? o : typeof(Transform).IsAssignableFrom(wanted) ? o.Transform : o.GetComponent(wanted) ?? o.AddComponent(wanted);

    /// <summary>Fields of base classes come first.</summary>
    internal static IEnumerable<FieldInfo> Fields(Type type)
    {
        // The derived class is pushed first and so comes out last; the climb ends before Component
        // or object.
        var line = new Stack<Type>();
        for (Type? t = type; t is not null && t != typeof(Component) && t != typeof(object); t = t.BaseType) line.Push(t);
        return line.SelectMany(static t => t.GetFields(Own));
    }
}
