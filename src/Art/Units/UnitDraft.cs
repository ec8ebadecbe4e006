using System.Numerics;
using Art.Meshes;

namespace Art.Units;

/// <summary>A unit under construction: what its parts are modelled with and what they settle about it.</summary>
internal sealed class UnitDraft(UnitSpec spec, float detail)
{
    public UnitSpec Spec { get; } = spec;
    public UnitColours Colours { get; set; } = UnitColours.For(spec);
    public GeometryBuilder Shape { get; } = new(detail, spec.IsPerson ? UnitColours.For(spec).Skin : null);
    public Skeleton Skeleton { get; set; } = Skeleton.Upright;
    public BodyShape Body { get; set; } = BodyShape.Plain;
    public FaceStyle Face { get; set; } = FaceStyle.Monster;

    /// <summary>Height in model units at size 1, hat included.</summary>
    public float Height { get; set; } = 1.6f;
    public string Moves { get; set; } = "sword";

    /// <summary>How far the legs may swing, 1 = freely.</summary>
    public float Stride { get; set; } = 1;
    public float Hover { get; set; }

    /// <summary>Where a boss of this species wears its crown; without a radius it wears none.</summary>
    public (Bone Bone, Vector3 At, float Radius) Crown { get; set; }

    /// <summary>A value between 0 and 1 that this unit's seed always gives for the same key.</summary>
    public float Chance(int key) => Noise.Hash(Spec.Seed, key, 3);

    public bool Has(Belongings thing) => Spec.Person is { } person && person.Has.HasFlag(thing);

    public T Pick<T>(int key, params ReadOnlySpan<T> from) => from[(int)(Chance(key) * from.Length)];

    public GeometryBuilder On(Bone bone)
    {
        Shape.Bone = (byte)bone;
        return Shape;
    }

    public UnitModel Finish()
    {
        (Skeleton skeleton, float lift) = Body.Fit(Skeleton);
        foreach (ref Vertex v in Shape.Since(0))
        {
            Vector3 scale = Body[(Bone)v.Bone];
            v.Position = (v.Position - Skeleton[(Bone)v.Bone]) * scale;
            v.Normal = Vector3.Normalize(v.Normal / scale);
        }
        return new UnitModel(Spec, Colours, Shape.ToMesh(), skeleton, Face, Height + lift, Moves, Stride, Hover);
    }
}

internal static class BoneExtensions
{
    /// <summary>Spreads the shape added last over several bones.</summary>
    public static GeometryBuilder Rebind(this GeometryBuilder shape, Func<Vector3, Bone> bone) => shape.Rebind(p => (byte)bone(p));
}
