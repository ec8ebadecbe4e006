using Art.Clips;
using Art.Meshes;
using Art.Units;

namespace Art.Tests;

public class UnitTests
{
    public static TheoryData<UnitSpec> OneOfEach()
    {
        var all = new TheoryData<UnitSpec>();
        foreach (UnitClass c in Enum.GetValues<UnitClass>()) all.Add(new UnitSpec { Class = c, Seed = 3 + (int)c, Build = (BodyBuild)((int)c % 3) });
        foreach (string species in UnitModel.SpeciesNames) all.Add(new UnitSpec { Kind = UnitKind.Monster, Species = species, Seed = 5 });
        // Whoever is known has parts that nobody else has.
        foreach (int number in Enumerable.Range(101, 408))
            if (UnitSpec.From($"m_{number}") is { Person: not null } somebody) all.Add(somebody);
        foreach (Clothes clothes in Enum.GetValues<Clothes>()) all.Add(UnitSpec.From($"m_{clothes}_408"));
        all.Add(UnitSpec.From("m_boss_imp_fire_2102"));
        return all;
    }

    [Theory, MemberData(nameof(OneOfEach))]
    public void A_spec_always_gives_the_same_sound_mesh(UnitSpec spec)
    {
        MeshPart part = Assert.Single(UnitModel.Build(spec).Mesh.Parts), again = UnitModel.Build(spec).Mesh.Parts[0];
        Assert.Equal(part.Vertices, again.Vertices);
        Assert.All(part.Vertices, v =>
        {
            Assert.InRange(v.Bone, 0, Skeleton.BoneCount - 1);
            Assert.InRange(v.Position.Length(), 0, 3);
            Assert.InRange(v.Normal.Length(), .99f, 1.01f);
        });
        Assert.All(part.Indices, i => Assert.InRange(i, 0, part.Vertices.Length - 1));
    }

    [Fact]
    public void A_coarse_mesh_keeps_the_shape_with_far_fewer_triangles()
    {
        const float Cell = .1f;
        MeshData exact = UnitModel.Build(UnitSpec.From("m_knight_fire_101")).Mesh, coarse = exact.Coarse(Cell);
        Assert.InRange(coarse.TriangleCount, 100, exact.TriangleCount / 4);
        Assert.All(coarse.Parts[0].Vertices, corner => Assert.Contains(
            exact.Parts[0].Vertices, v => v.Bone == corner.Bone && System.Numerics.Vector3.Distance(v.Position, corner.Position) < Cell));
    }

    [Theory, MemberData(nameof(OneOfEach))]
    public void Every_clip_of_a_unit_can_be_posed(UnitSpec spec)
    {
        UnitModel model = UnitModel.Build(spec, .3f);
        ClipSet moves = ClipSet.Named(model.Moves);
        var pose = new Pose(model);
        foreach (string name in moves.Names)
        {
            Clip clip = moves[name];
            Assert.All(clip.Events, e => Assert.InRange(e.Time, 0, clip.Length));
            for (float phase = 0; phase <= 1; phase += .25f)
            {
                pose.Show(System.Numerics.Matrix4x4.Identity, moves, 1, new(clip, phase), new(moves["run"], .4f), .5f);
                Assert.InRange(pose.Point(Bone.Head).Length(), 0, 4);
            }
        }
    }

    [Fact]
    public void A_name_alone_gives_a_fitting_unit()
    {
        Assert.Equal((UnitKind.Hero, UnitClass.Ranger, Element.Fire), Shape(UnitSpec.From("p_archer_fire_02")));
        Assert.Equal("jelly", UnitSpec.From("ice_slime").Species);
        Assert.Equal(UnitKind.Boss, UnitSpec.From("forest_golem_boss").Kind);
        Assert.NotEqual(UnitSpec.From("hero_1").Seed, UnitSpec.From("hero_2").Seed);
        Assert.Equal((Headwear.Nightcap, null), (UnitSpec.From("m_knight_water_jumper_nightcap_101").Headwear, UnitSpec.From("m_knight_water_101").Headwear));
        Assert.Equal(UnitSpec.From("m_knight_fire_101").Seed, UnitSpec.From("m_knight_light_101").Seed);

        static (UnitKind, UnitClass, Element) Shape(UnitSpec s) => (s.Kind, s.Class, s.Element);
    }

    [Fact]
    public void An_awakened_hero_is_still_the_same_person()
    {
        UnitSpec before = UnitSpec.From("m_guard_wood_108"), after = UnitSpec.From("m_guard_wood_1108");
        Assert.Equal(Age.Old, before.Person?.Age);
        Assert.Equal(before with { IsAwakened = true }, after);
        Assert.False(UnitSpec.From("m_mage_dark_2028").IsAwakened);
    }

    [Fact]
    public void A_file_overrules_the_name()
    {
        UnitSpec spec = UnitSpec.Parse(new StringReader("class mage  # not a knight\nhair buns\nsize 1.25\n"), "red_knight");
        Assert.Equal((UnitClass.Mage, Element.Fire, HairStyle.Buns, 1.25f), (spec.Class, spec.Element, spec.Hair, spec.Size));
        Assert.Contains("line 2", Assert.Throws<FormatException>(() => UnitSpec.Parse(new StringReader("\nhair green"), "x")).Message);
    }
}
