using System.Numerics;
using Host.Desktop.Bodies;

namespace Host.Desktop.Pictures;

/// <summary>Parties after and between battles.</summary>
internal sealed partial class ScenePainter
{
    private static Group Arrange(PartyPicture kind, Vector3 mark, UnitBody[] units)
    {
        float side = SideOf(mark), facing = side > 0 ? 180 : 0, slope = MathF.Tan(Angle / 2 * Angles.Degree), distance = kind.Seen / slope / 2, aspect = Aspect(kind);
        float across = mark.X - kind.Landmark * slope * aspect * (distance + MathF.Abs(mark.Z)) * side;
        var eye = EyeAt(new(across, kind.Middle + kind.Rise, -distance * side), new(across, kind.Middle, 0), aspect);
        var views = units[(kind.HasFallen ? 1 : 0)..].Zip(kind.Stances, (unit, stance) =>
        {
            var view = new UnitView();
            var feet = Matrix4x4.CreateTranslation(across + stance.Right * side, 0, stance.Back * side);
            view.Stand(unit, Matrix4x4.CreateRotationY((facing + stance.Turn) * Angles.Degree) * feet, stance.Posture);
            return view;
        }).ToList();
        if (kind.HasFallen) views.Add(Fallen(units[0], across, side, facing));
        return new(eye, [.. views]);
    }

    /// <summary>On his side, with his face to the eye. Whatever he is, all behind him are seen.</summary>
    private static UnitView Fallen(UnitBody unit, float across, float side, float facing)
    {
        const float Middle = -1.5f, Nearer = -.55f, Tilt = 80, Longest = 2, Highest = 1.15f;
        var posture = new Posture("breath", .3f, "pain");
        var lying = Matrix4x4.CreateRotationY(facing * Angles.Degree) * Matrix4x4.CreateRotationZ(Tilt * side * Angles.Degree);
        var view = new UnitView();
        view.Stand(unit, lying, posture);
        var (left, right, top) = view.Reach();
        float low = view.Lowest(), size = MathF.Min(1, MathF.Min(Longest / (right - left), Highest / (top - low)));
        view.Stand(unit, lying * Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(across + Middle * side - (left + right) / 2 * size, -low * size, Nearer * side), posture);
        return view;
    }
}
