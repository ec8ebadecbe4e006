using Art.Clips;
using Art.Meshes;
using Art.Scenery;
using Art.Units;

namespace Art.Tests;

public class SceneryTests
{
    public static TheoryData<string> Names => [.. Places.Names];

    [Fact]
    public void Every_thing_can_be_built_in_all_its_kinds()
    {
        foreach (string name in Things.Names.SelectMany(static n => Enumerable.Range(0, 16).Select(i => $"{n}_{i}")))
            Assert.DoesNotContain(Things.Build(name)!.Parts[0].Vertices, v => !float.IsFinite(v.Position.LengthSquared() + v.Normal.LengthSquared()));
        Assert.Null(Things.Build("nothing"));
    }

    [Theory, MemberData(nameof(Names))]
    public void Every_place_can_be_built(string name)
    {
        Place place = Places.Build(name);
        foreach (MeshPart part in place.Pieces.Select(p => p.Mesh).Append(place.Near).Append(place.Far).SelectMany(mesh => mesh?.Parts ?? []))
        {
            Assert.DoesNotContain(part.Vertices, v => !float.IsFinite(v.Position.LengthSquared() + v.Normal.LengthSquared()));
            Assert.True(part.Indices.Max() < part.Vertices.Length);
        }
        Assert.All(place.Residents, r => Assert.True(ClipSet.Named(UnitModel.Build(r.Spec, .3f).Moves).Has(r.Clip), r.Clip));
        Assert.All(place.Air, drift => Assert.Contains(drift.Particle, Painting.Particles.Names));
    }
}
