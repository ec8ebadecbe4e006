using System.Collections;
using System.Numerics;
using System.Reflection;

namespace Host;

/// <summary>Makes the template of a window, a slot or a panel from its class.</summary>
internal sealed class TemplateBuilder
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    // The components whose parts are being made, the innermost last: a field of such a type points back to it.
    private readonly List<object> owners = [];

    private sealed record Member(Part Part, object Owner, Dictionary<string, Part> Named, List<(MethodInfo Method, ClickAttribute Mark)> Clicks)
    {
        public bool IsClicked(string field) => Clicks.Exists(c => c.Mark.On == field);

        public bool IsHolder(string field) => Clicks.Exists(c => c.Mark.In == field) || Marked(Owner.GetType()).Exists(f => f.Mark.In == field);

        public Part Find(string member, string field) => Named.GetValueOrDefault(field)
            ?? throw new InvalidOperationException($"{Owner.GetType().Name}.{member} names '{field}', which is no marked field of the class.");
    }

    /// <summary>A template tree, dormant until it is copied.</summary>
    public static SceneObject Build(Type type, TemplateAttribute? like)
    {
        string name = like is null ? type.Name : like.Path[(like.Path.LastIndexOf('/') + 1)..];
        var root = SceneObject.NewTemplate(name, ui: true);
        var part = new Part(name, root, null) { Type = type, Kind = PartKind.Panel, Frame = like?.Frame ?? Frame.Panel, Caption = type.Name };
        part.Size = new(like?.Width ?? 0, like?.Height ?? 0);
        part.Value = root.AddComponent(type);
        new TemplateBuilder().Fill(part, part.Value);
        WidgetKinds.Find(type)?.Dress?.Invoke(part);
        Arranger.Finish(part);
        return root;
    }

    /// <summary>How a class looks from outside, and its size where its template gives one.</summary>
    public static (Frame Frame, Vector2 Size) FrameOf(Type type)
    {
        var like = type.GetCustomAttributes<TemplateAttribute>().FirstOrDefault();
        var frame = like?.Frame ?? Frame.Panel;
        var usual = frame switch { Frame.Row => new Vector2(0, 84), Frame.Card => new(120, 150), _ => default };
        return (frame, new(like is { Width: > 0 } ? like.Width : usual.X, like is { Height: > 0 } ? like.Height : usual.Y));
    }

    private void Fill(Part part, object owner)
    {
        owners.Add(owner);
        var fields = Marked(owner.GetType());
        var of = new Member(part, owner, [], Clicks(owner.GetType()));
        if (fields.Find(static f => f.Mark.Body) is { Field: { } body })
        {
            part.Body = new SceneObject(body.Name, part.Object, ui: true);
            part.Body.Rect.Fill();
            body.SetValue(owner, FitTo(body.FieldType, part.Body));
        }
        if (owner is ILook look)
        {
            part.Frame = Frame.Bare;
            if (of.Clicks.Exists(c => c.Method.DeclaringType == owner.GetType())) Log.Error($"{owner.GetType().Name} has a look, which binds its clicks; [Click] does nothing there.");
            Box.Build(part, look, (type, name, asTab) => MakeForLook(type, name, of, asTab));
        }
        else FillByMarks(part, of, fields);
        owners.RemoveAt(owners.Count - 1);
    }

    // Toggles look like tabs where they are one of a group.
    private Part MakeForLook(Type type, string name, Member of, bool asTab)
    {
        var outer = asTab ? new Part(name, of.Part.Body, of.Part) { Type = type, Kind = PartKind.Group } : of.Part;
        var made = Make(type, name, outer, of, null, new UiAttribute { Shown = Shown.Yes });
        // What has a size of its own is finished at once, so that the look can use it.
        if (made is { Value: IDesigned and not ILook, Size: { X: > 0, Y: > 0 } } && outer.Inner.Remove(made)) Arranger.Place(made, made.Object.Rect.SizeDelta = made.Size);
        return made;
    }

    private void FillByMarks(Part part, Member of, List<(FieldInfo Field, UiAttribute Mark)> fields)
    {
        object owner = of.Owner;
        var sheet = fields.Find(static f => f.Mark.Sheet).Field;
        Frames.Begin(part, sheet is null ? "sheet" : sheet.Name);
        sheet?.SetValue(owner, FitTo(sheet.FieldType, part.Body));
        // Fields that sit in or on others come after those.
        foreach (var (field, mark) in fields.OrderBy(static f => f.Mark.In is null && f.Mark.On is null ? 0 : 1))
        {
            if (mark.Body || mark.Sheet) continue;
            var made = mark.On is { } on ? Beside(of.Find(field.Name, on), field.FieldType)
                : Make(field.FieldType, field.Name, mark.In is null ? part : of.Find(field.Name, mark.In), of, field.GetValue(owner), mark);
            of.Named[field.Name] = made;
            field.SetValue(owner, made.Value);
        }
        foreach (var (method, mark) in of.Clicks) Bind(of, method, mark);
    }

    // A component on the element of another part: it takes no place of its own.
    private static Part Beside(Part part, Type type) =>
        new(part.Name, part.Object, part.Outer) { Type = type, Value = FitTo(type, part.Object) };

    private Part Make(Type type, string name, Part outer, Member of, object? present, UiAttribute mark)
    {
        if (ElementOf(type) is { } element) return MakeGroup(type, element, name, outer, of, mark);
        bool isComponent = typeof(Component).IsAssignableFrom(type), isPlain = type == typeof(SceneObject) || typeof(Transform).IsAssignableFrom(type);
        if (isComponent && !isPlain)
        {
            if (owners.FindLast(type.IsInstanceOfType) is { } back) return new(name, outer.Object, outer) { Type = type, Value = back };
            if (WidgetKinds.Find(type) is { OnOwner: true }) return new(name, outer.Object, outer) { Type = type, Value = FitTo(type, outer.Body) };
        }
        var part = new Part(name, new SceneObject(name, outer.Body, ui: true), outer) { Type = type, Caption = of.Owner.GetType().Name + "." + name };
        outer.Inner.Add(part);
        if (!isPlain) part.Value = isComponent ? part.Object.AddComponent(type) : present ?? Activator.CreateInstance(type, nonPublic: true)!;
        bool hasParts = !isPlain && (part.Value is ILook || Marked(type).Count > 0 || Clicks(type).Count > 0);
        if (hasParts)
        {
            (part.Kind, part.Frame, part.Size) = (PartKind.Panel, FrameOf(type).Frame, FrameOf(type).Size);
            Fill(part, part.Value!);
            // What has a size of its own, as a card has, takes the place of a picture.
            if (part is { Value: IDesigned and not ILook, Size: { X: > 0, Y: > 0 } }) part.Kind = PartKind.Holder;
        }
        if (!isPlain && WidgetKinds.Find(type) is { } kind) Dress(part, kind);
        else if (!hasParts) DressPlain(part, of.IsClicked(name), of.IsHolder(name));
        if (outer.Kind == PartKind.Button && part.Kind == PartKind.Text) Replace(outer, "text");
        part.Size = new(mark.Width > 0 ? mark.Width : part.Size.X, mark.Height > 0 ? mark.Height : part.Size.Y);
        bool comesLater = part.Kind is PartKind.Mark or PartKind.Notice && WidgetKinds.Find(type) is not { IsSeen: true };
        if (mark.Shown == Shown.ByName ? comesLater : mark.Shown == Shown.No) part.Object.SetActive(false);
        return part;
    }

    private Part MakeGroup(Type type, Type element, string name, Part outer, Member of, UiAttribute mark)
    {
        // A list inside a list has no place of its own: each element holds its counterpart.
        bool shared = outer.Kind == PartKind.Group;
        int count = Math.Max(mark.Count, shared ? outer.Inner.Count : 1);
        var group = new Part(name, shared ? outer.Object : new SceneObject(name, outer.Body, ui: true), outer) { Type = type, Kind = PartKind.Group };
        if (!shared) outer.Inner.Add(group);
        var all = Array.CreateInstance(element, count);
        for (int i = 0; i < count; i++)
        {
            var made = Make(element, name.TrimEnd('_') + i, shared ? outer.Inner[i % outer.Inner.Count] : group, of, null, mark);
            if (shared) group.Inner.Add(made);
            all.SetValue(made.Value, i);
        }
        group.Value = type.IsArray ? all : Activator.CreateInstance(type, all);
        if (!shared && typeof(Toggle).IsAssignableFrom(element))
        {
            var one = group.Object.AddComponent<ToggleGroup>();
            foreach (var tab in group.Inner) tab.Get<Toggle>().Group = one;
        }
        return group;
    }

    private static void DressPlain(Part part, bool clicked, bool holdsOthers)
    {
        part.Value ??= FitTo(part.Type, part.Object);
        part.Kind = clicked ? PartKind.Button : holdsOthers ? PartKind.Panel : NameRules.KindOf(part.Name, typeof(Transform).IsAssignableFrom(part.Type));
        if (clicked) DressButton(part);
        else if (part.Kind == PartKind.Mark)
        {
            part.Size = new(24);
            part.Object.AddComponent<Image>().Sprite = Theme.Icon(NameRules.Stem(part.Name));
            part.Get<Image>().RaycastTarget = false;
        }
        else if (part.Kind == PartKind.Notice)
        {
            part.Size = new(360, 40);
            var text = Theme.Write(part.Object, "text", TextRole.Note);
            (text.Caption, text.Alignment, text.FontSize) = (part.Caption, Alignment.MiddleCenter, 18);
        }
        else if (part.Kind == PartKind.Holder)
        {
            part.Size = new(72);
            if (NameRules.IsSlot(part.Name)) Theme.Paint(part.Object, "panel/inset").RaycastTarget = false;
        }
    }

    private static void Dress(Part part, WidgetKind kind)
    {
        part.Kind = kind.Part;
        part.Size = new(kind.Width, kind.Height);
        kind.Dress?.Invoke(part);
        if (kind.Part == PartKind.Button) DressButton(part);
    }

    private static void DressButton(Part part)
    {
        var button = part.Object.GetOrAddComponent<Button>();
        if (part.Size == default) part.Size = new(170, 52);
        // A window closes in one place; a second way out is a step back.
        bool close = NameRules.IsClose(part.Name), second = close && part.Outer is { } window && window.Inner.Exists(p => p != part && NameRules.IsClose(p.Name));
        string? icon = second ? "back" : close ? "close" : NameRules.StepIcon(part.Name);
        if (icon is not null)
        {
            Replace(part, "text");
            part.Size = new(52);
            var sign = new SceneObject("icon", part.Object, ui: true);
            sign.Rect.Fill(12);
            var image = sign.AddComponent<Image>();
            (image.Sprite, image.PreserveAspect, image.RaycastTarget) = (Theme.Icon(icon), true, false);
        }
        else if (part.Object.Transform.ChildCount == 0) Theme.Write(part.Object, "text", TextRole.Button, margin: 6).Caption = part.Caption;
        var tone = close && !second ? ButtonTone.Danger : icon is not null ? ButtonTone.Neutral : NameRules.ToneOf(part.Name);
        // A list repeats its rows, and the main colour stands for one thing only.
        Theme.Dress(button, tone == ButtonTone.Main && part.Outer is { Frame: Frame.Row or Frame.Card } ? ButtonTone.Second : tone);
    }

    private static void Replace(Part part, string child)
    {
        if (part.Object.Transform.Find(child) is { } old) HostObject.DestroyNow(old.SceneObject);
    }

    private void Bind(Member of, MethodInfo method, ClickAttribute mark)
    {
        if (mark.On is null)
        {
            var made = Make(typeof(Button), method.Name, mark.In is null ? of.Part : of.Find(method.Name, mark.In), of, null, new UiAttribute());
            of.Named[method.Name] = made;
            Call(made, (Component)of.Owner, method, mark.Value);
            return;
        }
        var on = mark.On == ClickAttribute.Self ? of.Part : of.Find(method.Name, mark.On);
        if (on.Kind != PartKind.Group) { Call(on, (Component)of.Owner, method, mark.Value); return; }
        for (int i = 0; i < on.Inner.Count; i++) Call(on.Inner[i], (Component)of.Owner, method, mark.Value ?? i + mark.First);
    }

    internal static void Call(Part clicked, Component target, MethodInfo method, object? value)
    {
        if (method.GetParameters().Length == 0) value = null;
        var o = clicked.Object;
        if (WidgetKinds.Find(clicked.Type)?.Event is { } own) own(clicked).Bind(target, method.Name, value);
        else if (o.GetComponent<Toggle>() is { } toggle)
        {
            // Who asks for a bool wants to hear of both changes; the others only of the choice.
            bool both = method.GetParameters() is [{ } p] && p.ParameterType == typeof(bool);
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

    private static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType() : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;

    private static List<(FieldInfo Field, UiAttribute Mark)> Marked(Type type) =>
        [.. Fields(type).Select(static f => (f, f.GetCustomAttribute<UiAttribute>()!)).Where(static f => f.Item2 is not null)];

    private static List<(MethodInfo Method, ClickAttribute Mark)> Clicks(Type type) =>
        [.. Line(type).SelectMany(static t => t.GetMethods(Own)).SelectMany(static m => m.GetCustomAttributes<ClickAttribute>(inherit: false).Select(c => (m, c)))];

    internal static IEnumerable<FieldInfo> Fields(Type type) => Line(type).SelectMany(static t => t.GetFields(Own));

    // Base classes come first, as their fields do.
    private static Stack<Type> Line(Type type)
    {
        var line = new Stack<Type>();
        for (Type? t = type; t is not null && t != typeof(Component) && t != typeof(object); t = t.BaseType) line.Push(t);
        return line;
    }
}
