using System.Numerics;
using Art.Scenery;
using Art.Units;
using Host.Desktop.Graphics;

namespace Host.Desktop.Bodies;

/// <summary>What a window is about, acted out below its title.</summary>
internal sealed partial class ScenePainter
{
    /// <summary>In place of a pose, before the name of a thing.</summary>
    private const string Thing = "thing";
    private const string Duel = "crossed";

    /// <summary>How much height is seen, from where up: the title hides the middle of the upper edge, so faces end below it.</summary>
    private const float SeenOfTableau = 1.84f, FootOfTableau = .26f;

    /// <summary>How far neighbours stand from each other; two whose blades meet need more room.</summary>
    private const float BesideOthers = 1.42f, BesideDuel = 2.14f, BesideFriends = 1.02f;

    /// <summary>Bosses are as high as people there, and things are as large as that allows.</summary>
    private const float HighestBoss = 1.46f, FootOfBoss = .3f, HighestThing = 1.2f, LargestThing = 1.4f;

    /// <param name="cast">From the left: a pose and a model, as "waving:MODEL", a thing, as "thing:trophy", or a boss without a pose.</param>
    private static Group ArrangeTableau(Vector3 mark, string[] cast, float aspect, bool isWelcome, UnitStore store)
    {
        const float Lens = 14, ToEnemy = 66;
        float toMiddle = isWelcome ? 12 : 34;
        float side = MathF.Sign(mark.Z), ahead = side > 0 ? 180 : 0, middle = FootOfTableau + SeenOfTableau / 2;
        float distance = SeenOfTableau / 2 / MathF.Tan(Lens / 2 * Angles.Degree);
        var eye = EyeAt(new(mark.X, middle, -distance * side), new(mark.X, middle, 0), aspect, angle: Lens);
        var views = new List<UnitView>();
        for (int i = 0; i < cast.Length; i++)
        {
            string[] words = cast[i].Split(':');
            if (words[0] == Thing) continue;
            float aside = i - (cast.Length - 1) / 2f;
            var unit = store.Get(words[^1]);
            var (clip, phase, mood) = words.Length > 1 ? Portraits.PoseOf(words[0]) : ("idle", .3f, Expression.Calm);
            var turned = Matrix4x4.CreateRotationY((ahead + MathF.Sign(aside) * (words[0] == Duel ? ToEnemy : toMiddle)) * Angles.Degree);
            var view = new UnitView();
            view.Stand(unit, turned, clip, phase, mood);
            if (unit.Model.Spec.Species is not null)
            {
                float low = view.Lowest(), size = MathF.Min(1, HighestBoss / (view.Reach().Top - low));
                turned *= Matrix4x4.CreateTranslation(0, -low, 0) * Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(0, FootOfBoss, 0);
            }
            view.Stand(unit, turned * Matrix4x4.CreateTranslation(PlaceIn(cast, i, mark, isWelcome)), clip, phase, mood);
            views.Add(view);
        }
        return new(eye, [.. views]);
    }

    private static Vector3 PlaceIn(string[] cast, int i, Vector3 mark, bool isWelcome)
    {
        float apart = Array.Exists(cast, static one => one.StartsWith(Duel, StringComparison.Ordinal)) ? BesideDuel : isWelcome ? BesideFriends : BesideOthers;
        return new(mark.X + (i - (cast.Length - 1) / 2f) * apart * MathF.Sign(mark.Z), 0, 0);
    }

    private void PaintTableau(PlaceBody place, Group people, string[] cast, Target picture, bool isWelcome)
    {
        var (eye, views) = people;
        var mark = place.Place.Landmark;
        var light = Light.OfScene(null, place.Place);
        fields.Prepare(place, light.ToSun);
        shadows.Prepare(views, eye, light.ToSun);
        Begin(picture);
        fields.Draw(place, eye, light, picture.Width, picture.Height);
        shadows.Lay(picture.Width, picture.Height);
        bodies.Begin(eye, Light.OfUnits(null, place.Place), picture.Width, picture.Height);
        foreach (var view in views) bodies.DrawUnit(view, new UnitLook { RimStrength = 1.3f }, outline: 3);
        foreach (var (i, one) in cast.Index())
        {
            if (!one.StartsWith(Thing + ":", StringComparison.Ordinal) || Things.Build(one[(Thing.Length + 1)..]) is not { } model) continue;
            var size = Matrix4x4.CreateScale(MathF.Min(LargestThing, HighestThing / model.High.Y));
            var front = Matrix4x4.CreateRotationY(mark.Z > 0 ? 0 : MathF.PI);
            var mesh = new MeshBuffer(model);
            bodies.DrawProp(mesh, size * front * Matrix4x4.CreateTranslation(PlaceIn(cast, i, mark, isWelcome) + new Vector3(0, FootOfTableau, 0)), new UnitLook { RimStrength = .8f }, outline: 3, apart: .012f);
            mesh.Free();
        }
        bodies.End();
    }
}
