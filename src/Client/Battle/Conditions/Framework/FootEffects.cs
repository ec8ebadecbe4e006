using System.Numerics;
using Host;

namespace BattleSystem.Conditions.Actor;

/// <summary>
/// On a unit that towers over the heroes, what lasts is nearly as small as on a hero and shows at its foot, side by side, where the camera
/// sees
/// it. So face and body stay free.
/// </summary>
internal static class FootEffects
{
    private const float Tall = 2.6f, Highest = 4.6f, Forehead = 0.86f, Temple = 0.62f, Size = 1.3f, Foot = 0.55f, Lift = 0.7f;

    // Of a giant whose head is above the picture, the face is what he turns to his enemies at this share of his height.
    private const float Face = 0.5f, Belly = 0.35f, Skin = 0.95f, Cheek = 0.3f, BeforeSize = 1.8f, HeadShare = 0.45f, LargestHead = 2.2f;

    /// <summary>A shell that is to be broken is around all of him.</summary>
    public const string Dome = "effect/shield_dome";

    // How tall the body is for which the dome's recipe is made.
    private const float HeightInDome = 2.05f;

    private static readonly float[] turns = [0, 50, -50];

    public static bool Suit(ZORBattleObject unit) => unit.Height * unit.Transform.WorldScale.Y > Tall;

    /// <summary>Whether the picture reaches up to the unit's head.</summary>
    public static bool ShowsHead(ZORBattleObject unit) => unit.Height * unit.Transform.WorldScale.Y <= Highest;

    /// <summary>What belongs to a head is beside it, as the bar stands above, or before the face of whoever is too tall.</summary>
    public static bool PlaceAtHead(ZORGlint effect, ZORBattleObject unit)
    {
        float size = unit.Transform.WorldScale.Y;
        if (Camera.Main is not { } camera) return false;
        if (!ShowsHead(unit))
        {
            effect.transform.Position = Before(unit, Face) + unit.ModelData.radius_ * size * Cheek * unit.Transform.Forward;
            effect.Glint.SetWorldScale(Size);
            return true;
        }
        effect.transform.Position =
            unit.Transform.Position + new Vector3(0, unit.Height * size * Forehead, 0) - camera.Transform.Right * size * Temple;
        effect.Glint.SetWorldScale(Size);
        return true;
    }

    /// <summary>How much larger than on a hero an effect of a blow must be on this unit, to be as large as its head.</summary>
    public static float SizeOfHead(ZORBattleObject unit) =>
        Math.Clamp(unit.Height * unit.Transform.WorldScale.Y * HeadShare, Size, LargestHead);

    /// <summary>Puts an effect that is over at once before the middle of the body.</summary>
    public static void PlaceBefore(ZORGlint effect, ZORBattleObject unit)
    {
        effect.transform.Position = Before(unit, Belly);
        effect.Glint.SetWorldScale(BeforeSize);
    }

    /// <param name="isLifted">For what is drawn around its own middle instead of above the ground.</param>
    public static void Place(ZORGlint effect, ZORBattleObject unit, int spot, bool isLifted)
    {
        float size = unit.Transform.WorldScale.Y;
        var side = Vector3.Transform(TowardsEye(unit), Angles.ToRotation(0, turns[Math.Max(spot, 0)], 0));
        effect.transform.Position =
            unit.Transform.Position + unit.ModelData.radius_ * size * Foot * side + new Vector3(0, isLifted ? Lift : 0, 0);
        effect.Glint.SetWorldScale(Size);
    }

    public static void PlaceAround(Glint effect, ZORBattleObject unit)
    {
        effect.Transform.Position = unit.Transform.Position;
        effect.SetWorldScale(unit.Height * unit.Transform.WorldScale.Y / HeightInDome);
    }

    private static Vector3 TowardsEye(ZORBattleObject unit) =>
        ((Camera.Main is { } camera ? camera.Transform.Position - unit.Transform.Position : Vector3.UnitZ) with { Y = 0 }).Normalized();

    private static Vector3 Before(ZORBattleObject unit, float share)
    {
        float size = unit.Transform.WorldScale.Y;
        var skin = unit.ModelData.radius_ * size * Skin * TowardsEye(unit);
        return unit.Transform.Position + skin + new Vector3(0, unit.Height * size * share, 0);
    }
}
