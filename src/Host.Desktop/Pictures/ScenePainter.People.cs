using System.Numerics;
using Art.Units;
using Host.Desktop.Bodies;
using Host.Desktop.Graphics;

namespace Host.Desktop.Pictures;

/// <summary>People before what their place is known by.</summary>
internal sealed partial class ScenePainter
{
    private static Group Arrange(PeoplePicture kind, Vector3 mark, UnitBody[] units)
    {
        // Where they look: at the picture's other side, at each other, or at whom they fight. A picture from below isn't level, so that somebody seems to move.
        const float ToTheRight = 160, ToTheLeft = 196, ToEachOther = 52, ToEnemy = 66, BladeToBlade = .17f, Lean = .1f;
        bool alone = units.Length == 1, isPerson = units[0].Model.Spec.Species is null, isDuel = units.Length == 2 && kind.Duel is not null;
        Framing creature = kind.Creature ?? kind.Person, several = kind.People ?? kind.Person;
        var frame = isDuel ? kind.Duel!.Value : alone ? isPerson ? kind.Person : creature
            : isPerson ? several : several with { Seen = creature.Seen, Edge = creature.Edge };
        float tallest = units.Max(static unit => unit.Model.Height * unit.Model.Spec.Size), hover = units.Min(static unit => unit.Model.Hover * unit.Model.Spec.Size);
        float side = SideOf(mark), slope = MathF.Tan(Angle / 2 * Angles.Degree), distance = tallest * frame.Seen / slope / 2, aspect = Aspect(kind);
        float middle = mark.X - frame.Landmark * slope * aspect * (distance + MathF.Abs(mark.Z)) * side, height = hover + tallest * (frame.Edge + frame.Seen / 2);
        var eye = EyeAt(new(middle, height * kind.EyeHeight, -distance * side), new(middle, height, 0), aspect, kind.EyeHeight < 1 ? Lean * side : 0);

        var views = new UnitView[units.Length];
        for (int i = 0; i < units.Length; i++)
        {
            string moves = units[i].Model.Moves;
            float at = alone ? 0 : i * 2f / (units.Length - 1) - 1, turn = alone ? frame.At > 0 ? ToTheLeft : ToTheRight : 180 + at * (isDuel ? ToEnemy : ToEachOther);
            var posture = new Posture(i % 2 == 0 ? "idle" : "breath");
            // Two with a blade cross them in the middle.
            if (isDuel) posture = new(moves is "sword" or "dagger" ? "crossed" : "attack1", .62f, "shout");
            if (isPerson && kind.Deed is { } deed) (posture, turn) = (Posture.Named(deed.Posture), turn - deed.Turn);
            // Archers stand ready; all others raise what they hold.
            if (posture.Clip == "tale" && moves == "bow") posture = posture with { Clip = "poised" };
            float aside = (frame.At + at * frame.Apart) * slope * aspect * distance + (isDuel ? at * BladeToBlade : 0);
            var feet = Matrix4x4.CreateTranslation(middle + aside * side, 0, i % 2 * kind.Behind * side);
            views[i] = new();
            views[i].Stand(units[i], Matrix4x4.CreateRotationY((turn + (side > 0 ? 0 : 180)) * Angles.Degree) * feet, posture);
        }
        return new(eye, views);
    }

    private void Paint(PeoplePicture kind, PlaceBody place, Group people, Target picture)
    {
        bool isPerson = people.People[0].Body.Model.Spec.Species is null;
        PaintPeople(place, people, picture, isPerson ? new() { RimStrength = kind.Rim } : new() { RimStrength = .8f, Tint = new(kind.CreatureLight) }, blur: kind.Blur);
    }

    private static int StopOf(string cast) => int.Parse(cast.Split('+')[0], System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Who waits at a stop of a map's road, from near.</summary>
    /// <param name="number">From 0.</param>
    private static Group ArrangeStop(PictureKind kind, IReadOnlyList<Vector3> stops, int number, UnitBody[] units)
    {
        const float Near = 3.5f, Turn = 17, Beside = .42f, Tallest = 1.5f;
        var stop = stops[Math.Min(number, stops.Count - 1)];
        // From one side and then from the other, so that neighbours differ.
        float yaw = 14 + Turn * (number * 2 % 3 - 1);
        var (sin, cos) = MathF.SinCos(yaw * Angles.Degree);
        Vector3 ahead = new(sin, 0, cos), right = new(cos, 0, -sin);
        var views = new UnitView[units.Length];
        for (int i = 0; i < views.Length; i++)
        {
            var unit = units[i];
            float size = MathF.Min(1, Tallest / (unit.Model.Height * unit.Model.Spec.Size));
            var feet = Matrix4x4.CreateTranslation(stop + right * (i * 1.4f - (views.Length - 1) * .7f) + ahead * (i * .5f));
            views[i] = new();
            views[i].Stand(unit, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY((yaw + 180 + (i % 2 == 0 ? -24 : 20)) * Angles.Degree) * feet, i % 2 == 0 ? "idle" : "breath");
        }
        var to = stop + new Vector3(0, .92f, 0) - right * (views.Length == 1 ? Beside : 0);
        return new(EyeAt(to - ahead * Near + new Vector3(0, .52f, 0), to, Aspect(kind)), views);
    }

    /// <param name="day">How much of it has gone by: it goes by along the road.</param>
    private void PaintStop(PlaceBody place, Group people, Target picture, float day)
    {
        var light = Light.OfScene(null, place.Place);
        light = light with { Sun = light.Sun * Vector3.Lerp(new(.94f, 1, 1.1f), new(1.22f, .94f, .7f), day), Sky = light.Sky * Vector3.Lerp(new(1, 1.04f, 1.06f), new(1.02f, .88f, 1), day) };
        PaintPeople(place, people, picture, new() { RimStrength = 1.2f }, light);
    }
}
