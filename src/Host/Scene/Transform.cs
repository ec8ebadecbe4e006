using System.Numerics;

namespace Host;

/// <summary>
/// The place of an object in the tree and in the world. The world is left-handed: x right, y up,
/// z forward. Angles are in degrees, applied in the order yaw, pitch, roll.
/// </summary>
public class Transform : Component
{
    private readonly List<Transform> children = [];
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 toWorld = Matrix4x4.Identity;
    private bool stale;

    public Transform? Parent { get; private set; }

    public Transform Root => Parent is null ? this : Parent.Root;

    public int ChildCount => children.Count;

    public Transform GetChild(int index) => children[index];

    public Listing<Transform> Children => new(children);

    /// <summary>Counts up with each change of place, so that others can keep what they derived from it.</summary>
    public int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get { Settle(); return localPosition; }
        set { Anchor(); if (localPosition != value) { localPosition = value; OnMoved(); Touch(); } }
    }

    public Quaternion LocalRotation { get => localRotation; set { if (localRotation != value) { localRotation = value; Touch(); } } }

    public Vector3 LocalScale { get => localScale; set { if (localScale != value) { localScale = value; Touch(); } } }

    public Vector3 LocalAngles { get => Angles.Of(localRotation); set => LocalRotation = Angles.ToRotation(value); }

    public Matrix4x4 ToWorld
    {
        get
        {
            Settle();
            if (!stale) return toWorld;
            toWorld = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation) * Matrix4x4.CreateTranslation(localPosition);
            if (Parent is not null) toWorld *= Parent.ToWorld;
            stale = false;
            return toWorld;
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.InversePoint(value);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 WorldAngles { get => Angles.Of(Rotation); set => Rotation = Angles.ToRotation(value); }

    /// <summary>The scale in the world, exact as long as no turned parent is scaled unevenly.</summary>
    public Vector3 WorldScale => Parent is null ? localScale : Parent.WorldScale * localScale;

    public Vector3 Forward { get => Vector3.Transform(Vector3.UnitZ, Rotation); set => Rotation = Angles.LookRotation(value); }
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Point(Vector3 local) => Vector3.Transform(local, ToWorld);
    public Vector3 Direction(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 InverseDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Inverse(Rotation));

    public Vector3 InversePoint(Vector3 world) =>
        Matrix4x4.Invert(ToWorld, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    public void LookAt(Vector3 target)
    {
        var way = target - Position;
        if (way.LengthSquared() > 1e-12f) Forward = way;
    }

    public void Translate(Vector3 by, bool inWorld = false)
    {
        if (inWorld) Position += by; else LocalPosition += Vector3.Transform(by, localRotation);
    }

    public void Rotate(Vector3 angles) => LocalRotation = localRotation * Angles.ToRotation(angles);

    public int SiblingIndex
    {
        get => Parent is null ? SceneObject.Scene.RootIndex(SceneObject) : Parent.children.IndexOf(this);
        set
        {
            if (Parent is null) { SceneObject.Scene.MoveRoot(SceneObject, value); return; }
            var list = Parent.children;
            list.Remove(this);
            list.Insert(Math.Clamp(value, 0, list.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;
    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        if (parent is not null && parent.Destroyed) parent = null;
        if (ReferenceEquals(parent, Parent)) return;
        for (var t = parent; t is not null; t = t.Parent)
            if (ReferenceEquals(t, this)) throw new InvalidOperationException($"'{Name}' can't be put below itself.");
        var (place, turn, size) = keepWorldPlace ? (Position, Rotation, WorldScale) : default;

        var before = Parent;
        if (before is not null) { before.children.Remove(this); before.OnChildrenChanged(); }
        else SceneObject.Scene.RemoveRoot(SceneObject);
        Parent = parent;
        OnParentChanged();
        if (parent is not null)
        {
            parent.children.Add(this);
            if (!ReferenceEquals(parent.SceneObject.Scene, SceneObject.Scene)) Scenes.Move(SceneObject, parent.SceneObject.Scene);
            parent.OnChildrenChanged();
        }
        else if (!SceneObject.Destroyed)
        {
            SceneObject.Scene.AddRoot(SceneObject);
        }
        Touch();
        if (keepWorldPlace)
        {
            Position = place;
            Rotation = turn;
            var outer = parent is null ? Vector3.One : parent.WorldScale;
            LocalScale = new(Ratio(size.X, outer.X), Ratio(size.Y, outer.Y), Ratio(size.Z, outer.Z));
        }
        SceneObject.UpdateActive();

        static float Ratio(float a, float b) => b == 0 ? 0 : a / b;
    }

    public bool IsBelow(Transform other)
    {
        for (var t = this; t is not null; t = t.Parent)
            if (ReferenceEquals(t, other)) return true;
        return false;
    }

    /// <summary>The child at a path of names with "/" between them.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at.children.Find(c => c.Name == name);
            if (at is null) return null;
        }
        return at;
    }

    /// <summary>Destroys all children at the end of the frame.</summary>
    public void DestroyChildren()
    {
        foreach (var child in children) Destroy(child.SceneObject);
    }

    protected void Touch()
    {
        OnTouched();
        Spread();
    }

    // The places below follow from this one.
    private void Spread()
    {
        Version++;
        if (stale && children.Count == 0) return;
        stale = true;
        foreach (var child in children) child.Spread();
    }

    /// <summary>The position as it was last written, whatever a layout has still to say about it.</summary>
    private protected Vector3 Written => localPosition;

    /// <summary>Places that follow from a layout are worked out here, when somebody asks.</summary>
    internal virtual void Settle() { }
    /// <summary>Works a place out without the layouts that still wait, for code that writes it.</summary>
    internal virtual void Anchor() { }
    internal virtual void OnMoved() { }
    internal virtual void OnTouched() { }
    internal virtual void OnParentChanged() { }
    internal virtual void OnChildrenChanged() { }

    internal virtual void CopyPlace(Transform from)
    {
        localPosition = from.localPosition;
        localRotation = from.localRotation;
        localScale = from.localScale;
        Touch();
    }

    /// <summary>Writes down what a layout says; whoever changed the layout has told the others.</summary>
    internal void Place(Vector3 local)
    {
        if (localPosition == local) return;
        localPosition = local;
        Spread();
    }
}
