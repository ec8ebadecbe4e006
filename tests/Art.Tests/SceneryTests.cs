using System.Numerics;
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

    [Fact]
    public void In_every_land_nothing_stands_where_units_walk_and_the_ground_is_flat_there()
    {
        foreach (string land in Places.Lands)
        {
            var corners = Places.Build(land).Pieces.Where(p => p.Kind is PieceKind.Solid or PieceKind.Ground).SelectMany(p => p.Mesh.Parts).SelectMany(p => p.Vertices);
            var inTheWay = corners.Select(v => v.Position).Where(at => !float.IsFinite(at.Y) || at.Y is > .2f and < 2 && Strip.Outside(at.X, at.Z) < -.8f);
            Assert.Empty(inTheWay.Take(1).Select(at => $"{land} {at}"));
        }
    }

    [Fact]
    public void Walls_and_trunks_rise_out_of_the_map_in_the_highest_window()
    {
        const float Higher = 960f / 720;
        foreach (string land in (string[])["meadow_moss", "cave_mine", "cave_trench", "meadow_thunder"])
        {
            var map = Places.Build(land + "/8,70+89,43");
            var toEye = Matrix4x4.CreateLookAt(map.Camera.Eye, map.Camera.Target, Vector3.UnitY);
            var ends = map.Near!.Parts.SelectMany(static part => part.Vertices).Select(static v => v.Position).Where(at => at.Y > map.Near.High.Y - 1);
            float lowest = ends.Select(at => Vector3.Transform(at, toEye)).Min(static seen => seen.Y / -seen.Z);
            Assert.True(lowest > MathF.Tan(map.Camera.Angle / 2 * Curve.Degree) * Higher, $"{land} {lowest}");
        }
    }

    [Fact]
    public void No_fight_has_more_in_view_than_a_machine_without_a_graphics_card_can_draw()
    {
        const int Most = 56_000;
        foreach (string land in Places.Lands)
        {
            var place = Places.Build(land);
            float side = MathF.Sign(place.Landmark.Z);
            foreach (float middle in Strip.Clearings)
            {
                var seen = place.Pieces.Select(static piece => piece.Mesh).Where(mesh => mesh.High.X > middle - 9 && mesh.Low.X < middle + 15 && MathF.Max(mesh.High.Z * side, mesh.Low.Z * side) > -7);
                int triangles = seen.Sum(static mesh => mesh.TriangleCount);
                Assert.True(triangles < Most, $"{land} at {middle}: {triangles}");
            }
        }
    }

    [Fact]
    public void Light_changes_the_colour_inside_its_outline_only_and_leaves_no_gap()
    {
        const int Size = 6;
        var floor = new GeometryBuilder();
        new Terrain((_, _) => 0, (_, _) => new(.5f)).Lay(floor, default, Size);
        // The second lies partly on the first, which must not become lighter there.
        Patch[] patches = [Patch.Round(new(2.3f, 2.6f), 1.7f, new(1.4f)), Patch.Band(new(1, 1), new(5, 4.2f), .45f, new(1.4f))];
        foreach (var patch in patches) floor.Tint(patch.Outline, patch.Tint, -1);

        float area = 0;
        var part = floor.ToMesh().Parts[0];
        foreach (var corners in part.Indices.Chunk(3).Select(triangle => triangle.Select(i => part.Vertices[i]).ToArray()))
        {
            float piece = Vector3.Cross(corners[1].Position - corners[0].Position, corners[2].Position - corners[0].Position).Y / 2;
            Assert.True(piece > -1e-4f);
            area += piece;
            var middle = (corners[0].Position + corners[1].Position + corners[2].Position) / 3;
            bool isLit = patches.Any(patch => patch.Holds(new(middle.X, middle.Z)));
            if (piece > .001f) Assert.All(corners, corner => Assert.Equal(isLit ? .7f : .5f, Colour.Unpack(corner.Colour).X, .01f));
        }
        Assert.Equal(Size * Size, area, .01f);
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
