using System.Numerics;
using Host;
using Qel.Shared;

// What is shot flies from the weapon of whoever shoots to the body that it strikes, both as they are seen: what leads along its arrow, the
// rest flat. Whoever is in its way all the same is before it.
public partial class ElbowRoom
{
    private const string Shot = "shot/", Arrow = "arrow_head", Launch = Shot + ProjectileTemplates.Launch;

    // It is slim on its way, so that nobody else seems to be meant, and full at its target.
    private const float Slim = 0.55f, Grows = 0.75f;

    // Of what leads.
    private const float Thick = 0.7f, Thickest = 1.4f, PlainAtTarget = 0.95f, AtWeapon = 0.6f, GrowsWithin = 2.6f;

    // What goes its own way appears so far from whoever shoots.
    private const float Barrel = 0.9f, OutOfSight = -100, HalfShot = 0.5f;

    // So far from somebody it is still seen beside him, in metres.
    private const float ArrowsReach = 0.9f;

    // A shot's tail leads back along its way, so much of it behind.
    private const float Tail = 0.1f;

    // A great arrow flies for so many seconds, and trembles where it sticks. So far from its middle is its point.
    private const float DartFlies = 0.32f, HalfDart = 1.15f, Trembles = 0.1f, TremblePace = 60, TrembleFades = 7;

    // Whoever is closer is reached by a staff. What flashes at its end is so high in its recipe.
    private const float LongStaff = 3.8f, FlashHigh = 0.35f;

    // What leaves somebody and isn't held by him: arrows and flashes begin at his weapon, and a great arrow flies to whom it strikes.
    private readonly Dictionary<Transform, (Effect Effect, Fighter By, Fighter? To)> sent = [];

    // From whoever points or shoots to the body that he means.
    private readonly record struct Course(Vector3 From, Vector3 To, float High)
    {
        public Vector3 At(float share) => Vector3.Lerp(From, To, share) + new Vector3(0, 4 * share * (1 - share) * High, 0);

        public Vector3 WayAt(float share) => To - From + new Vector3(0, 4 * (1 - 2 * share) * High, 0);
    }

    /// <returns>Where it points; nothing for what goes its own way, such as a shot that pierces or bounces.</returns>
    private Vector3 Fly(QelProjectile shot, Transform node, ref Vector3 shown, out float size)
    {
        size = 1;
        var place = node.Position;
        if (shot.IsInVain) shown.Y += OutOfSight;
        if (Find(shot.CasterData.BattleObject) is not { } from || Find(shot.TargetData.BattleObject) is not { } to) return default;
        float flown = ((place - from.Stands) with { Y = 0 }).Length();
        float left = MathF.Max(((to.Stands - place) with { Y = 0 }).Length() - to.Radius, 0);
        var by = shot.CasterData.BattleObject!;
        bool isAimed = shot.SkillHitTable is { eProjectile: Projectile.Target or Projectile.Guide };
        // A great arrow is seen in its place.
        if (isAimed ? by.ShootsGreatArrow : flown < Barrel && flown < left) shown.Y += OutOfSight;
        if (shown.Y < OutOfSight / 2 || !isAimed) return default;
        float share = flown / MathF.Max(flown + left, Least);
        bool leads = by.LoudnessOf(shot) == 1;
        float full = !leads ? 1 : LeadsWithSkill(by) ? Thickest : PlainAtTarget;
        size = float.Lerp(leads ? Thick : Slim, full, Math.Clamp((share - Grows) / (1 - Grows), 0, 1));
        size *= float.Lerp(AtWeapon, 1, MathF.Min(flown / GrowsWithin, 1));
        var course = CourseOf(from, to, isFlat: by.Loudness < 1);
        shown = course.At(share);
        return course.WayAt(share - Tail);
    }

    private static bool LeadsWithSkill(ZORBattleObject unit) => DamagePlotter.instance is { Leading: { } leader } && leader == unit;

    // Fighters are moved before it.
    private Course CourseOf(Fighter by, Fighter to, bool isFlat = false)
    {
        var tip = TipTowards(by, to);
        Vector3 start = tip ?? by.Middle.Position, end = to.Middle.Position, way = (end - start).Normalized();
        var (leaves, enters) = EndsOf(by, to, tip != null);
        float length = MathF.Max((end - start).Length() - leaves - enters, Least);
        return new(start + way * leaves, end - way * enters, isFlat ? 0 : to.Arc * length);
    }

    // The end of his staff, unless that is at his target already, or on somebody who would seem to shoot then.
    private Vector3? TipTowards(Fighter by, Fighter to) =>
        by is { HasStaff: true, Body.WeaponTip: { } tip }
        && Vector3.Distance(by.Middle.Position, to.Middle.Position) > LongStaff
        && !IsOverOther(by, tip)
            ? tip
            : null;

    // What shows by itself where it belongs.
    private void Send(Effect effect)
    {
        bool isDart = effect.Path == ZORBattleObject.GreatArrow;
        if (!isDart && effect.Path != Launch || effect.GetComponentInParent<Glint>() is not { } whole) return;
        if (Find(whole.Striker) is not { Guest: null } by) return;
        if (!isDart && by.HasStaff) sent[effect.Transform] = (effect, by, null);
        else if (isDart && Find(whole.Struck) is { } struck) sent[effect.Transform] = (effect, by, struck);
    }

    private void PlaceSent(Effect effect, Fighter by, Fighter? to)
    {
        var node = effect.Transform;
        moved.Add((node, node.LocalPosition, node.LocalRotation, node.LocalScale));
        if (to == null || effect.Path != ZORBattleObject.GreatArrow)
        {
            var tip =
                to != null ? TipTowards(by, to)
                : by.Body is { WeaponTip: { } end } ? end - new Vector3(0, FlashHigh, 0)
                : null;
            node.Position = tip ?? by.Middle.Position;
            if (to == null) return;
            var (from, into) = EndsOf(by, to, tip != null);
            effect.Arc = (to.Arc, from, into);
            return;
        }
        float age = effect.Age, sticks = age - DartFlies, share = MathF.Min(1, age / DartFlies);
        var course = CourseOf(by, to);
        var way = course.WayAt(share).Normalized();
        if (sticks > 0) way.Y += Trembles * MathF.Sin(sticks * TremblePace) * MathF.Exp(-sticks * TrembleFades);
        // Its end leaves the bow, and its point arrives.
        node.Position = course.At(share) + way * ((1 - 2 * share) * HalfDart * node.WorldScale.X);
        node.Forward = way;
    }

    // Before anybody but its target it would seem to strike him, so it passes behind him, however near to the eye it flies. It is seen
    // beyond whoever shoots; and of an arrow behind a body only the ends would be left, as if it stuck in him.
    private void Cover(Effect part, QelProjectile shot, ref Vector3 shown)
    {
        if (CameraManager.instance is not { } rig || shown.Y < OutOfSight / 2) return;
        if (Find(shot.CasterData.BattleObject) is not { } from || Find(shot.TargetData.BattleObject) is not { } to) return;
        var there = Seen(rig.MainCamera.Transform, shown);
        var place = new Vector2(there.X, there.Y) * UsualDepth;
        bool isHidden = false;
        foreach (var (mate, (area, depth, scale)) in drawn)
        {
            if (mate == from ? TipTowards(from, to) != null : !IsInWay(mate, from, to)) continue;
            float beside = MathF.Abs(place.X - area.Center.X) - area.Width / 2;
            if (beside > ArrowsReach * scale || place.Y < area.Y || place.Y > area.Top + HalfShot * scale) continue;
            part.Passes = true;
            part.Before = MathF.Min(part.Before, there.Z - depth);
            isHidden |= beside < 0 && place.Y < area.Top && (mate == from || part.Path.Contains(Arrow, StringComparison.Ordinal));
        }
        if (isHidden) shown.Y += OutOfSight;
    }

    private static bool IsInWay(Fighter mate, Fighter from, Fighter to) =>
        mate != from && mate != to && mate.DeadFor == 0 && mate is { Guest: null, IsGiant: false };

    // In the picture, and how far from the eye.
    private static Vector3 Seen(Transform eye, Vector3 point)
    {
        var way = point - eye.Position;
        float depth = MathF.Max(Vector3.Dot(way, eye.Forward), 1);
        return new(Vector3.Dot(way, eye.Right) / depth, Vector3.Dot(way, eye.Up) / depth, depth);
    }
}
