using System.Numerics;
using Art.Scenery;
using Host.Desktop.Bodies;
using Host.Desktop.Graphics;

namespace Host.Desktop.Pictures;

/// <summary>What a window is about, acted out.</summary>
internal sealed partial class ScenePainter
{
    /// <summary>In place of a posture, before the name of a thing.</summary>
    private const string ThingMark = "thing:";
    private const string Duel = "crossed";

    /// <summary>How much height is seen, from where up: a title hides the middle of the upper edge, so faces end below it.</summary>
    private const float SeenOfTableau = 1.84f, FootOfTableau = .26f;

    private static Group Arrange(TableauPicture kind, Vector3 mark, string[] cast, UnitStore store)
    {
        // Bosses are as high as people there.
        const float Lens = 14, ToEnemy = 66, HighestBoss = 1.46f, FootOfBoss = .3f;
        float side = SideOf(mark), ahead = side > 0 ? 180 : 0, middle = FootOfTableau + SeenOfTableau / 2, distance = SeenOfTableau / 2 / MathF.Tan(Lens / 2 * Angles.Degree);
        var views = new List<UnitView>();
        for (int i = 0; i < cast.Length; i++)
        {
            if (cast[i].StartsWith(ThingMark, StringComparison.Ordinal)) continue;
            string[] words = cast[i].Split(':');
            float aside = i - (cast.Length - 1) / 2f;
            var unit = store.Get(words[^1]);
            var posture = words.Length > 1 ? Posture.Named(words[0]) : new("idle");
            var turned = Matrix4x4.CreateRotationY((ahead + MathF.Sign(aside) * (words[0] == Duel ? ToEnemy : kind.Turn)) * Angles.Degree);
            var view = new UnitView();
            if (unit.Model.Spec.Species is not null)
            {
                view.Stand(unit, turned, posture);
                float low = view.Lowest(), size = MathF.Min(1, HighestBoss / (view.Reach().Top - low));
                turned *= Matrix4x4.CreateTranslation(0, -low, 0) * Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(0, FootOfBoss, 0);
            }
            view.Stand(unit, turned * Matrix4x4.CreateTranslation(PlaceIn(kind, cast, i, mark)), posture);
            views.Add(view);
        }
        return new(EyeAt(new(mark.X, middle, -distance * side), new(mark.X, middle, 0), Aspect(kind), angle: Lens), [.. views]);
    }

    private static Vector3 PlaceIn(TableauPicture kind, string[] cast, int i, Vector3 mark)
    {
        // Two whose blades meet need more room.
        const float ApartInDuel = 2.14f;
        float apart = Array.Exists(cast, static one => one.StartsWith(Duel, StringComparison.Ordinal)) ? ApartInDuel : kind.Apart;
        return new(mark.X + (i - (cast.Length - 1) / 2f) * apart * SideOf(mark), 0, 0);
    }

    private void Paint(TableauPicture kind, PlaceBody place, Group people, string[] cast, Target picture)
    {
        // Things are as large as their height allows.
        const float HighestThing = 1.2f, LargestThing = 1.4f;
        PaintPeople(place, people, picture, new() { RimStrength = 1.3f });
        var mark = place.Place.Landmark;
        foreach (var (i, one) in cast.Index())
        {
            if (!one.StartsWith(ThingMark, StringComparison.Ordinal) || Things.Build(one[ThingMark.Length..]) is not { } model) continue;
            var stands = Matrix4x4.CreateScale(MathF.Min(LargestThing, HighestThing / model.High.Y)) * Matrix4x4.CreateRotationY(SideOf(mark) > 0 ? 0 : MathF.PI)
                * Matrix4x4.CreateTranslation(PlaceIn(kind, cast, i, mark) + new Vector3(0, FootOfTableau, 0));
            var mesh = new MeshBuffer(model);
            bodies.DrawProp(mesh, stands, new UnitLook { RimStrength = .8f }, outline: 3, apart: .012f);
            mesh.Free();
        }
    }
}
