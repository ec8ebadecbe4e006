using System.Numerics;
using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;

/// <summary>
/// Draws fighters where the picture has room for them, and with them whatever flies or shines near them. Only the picture knows of it: as
/// soon as it is drawn everybody is back in his place, so a fight takes the same course with a window and without.
/// </summary>
public sealed class FightPicture : Component
{
    // How fast a body goes to its place and turns.
    private const float Stiff = 12, Turns = 8;

    // Giants hardly make way.
    private const float GiantsWay = 0.2f;

    // By how many degrees anybody may turn from the eye.
    private const float FromEye = 60;

    // Of the way on which a movement carries a body so much is drawn: it is where it belongs already.
    private const float Carried = 0.15f;

    // How close to somebody an effect goes along with him, in metres.
    private const float Reach = 1.2f;

    // In raids the second party stands so many degrees around the boss, and each further one further on.
    private const float SecondParty = 110, NextParty = 45;

    // While a skill leads the others stand in the shade. Whoever counts is drawn over whoever stands so many metres before him, less his
    // own height: the smaller one over a giant.
    private const float Shades = 5, Before = 5;

    // The blow of whoever leads holds both for a moment.
    private const float Holds = 0.08f;

    // How hard a blow is that doesn't lead, and a skill or a critical one that does, beside a plain one.
    private const float Little = 0.4f, Great = 1.5f;

    private readonly Dictionary<ZORBattleObject, Fighter> known = [];
    private readonly List<Fighter> fighters = [];
    private readonly List<PicturePlaces.Place> places = [];
    private readonly HashSet<Transform> drawn = [];
    private readonly List<(Transform Node, Vector3 Place, Quaternion Rotation)> moved = [];
    private readonly List<(long User, int Party)> parties = [];
    private Vector3 right, boss;

    private static FightPicture? Live => CameraManager.instance is { } rig ? rig.GetComponent<FightPicture>() : null;

    /// <summary>Where a point of the field is drawn.</summary>
    /// <param name="unit">To whom it belongs.</param>
    public static Vector3 Shown(Vector3 point, ZORBattleObject? unit = null) =>
        Live is not { } picture ? point
        : unit != null && picture.known.TryGetValue(unit, out var owner) && picture.fighters.Contains(owner)
            ? point + owner.Place - unit.Transform.Position
        : point + picture.ShiftAt(point);

    /// <summary>Shows a blow on both bodies.</summary>
    public static void Strike(ZORBattleObject by, ZORBattleObject struck, bool isGreat)
    {
        if (Live is not { } picture || !picture.known.TryGetValue(by, out var striker)) return;
        if (!picture.known.TryGetValue(struck, out var prey)) return;
        float side = Vector3.Dot(prey.Place - striker.Place, picture.right) < 0 ? -1 : 1;
        bool leads = by.Loudness == 1;
        striker.Blow = BlowReaction.Begin(side, isStruck: false);
        // Whoever leads isn't broken off.
        if (!struck.Leads) prey.Blow = BlowReaction.Begin(side, isStruck: true, !leads ? Little : isGreat ? Great : 1);
        if (!leads) return;
        foreach (var unit in (ReadOnlySpan<ZORBattleObject>)[by, struck])
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = (float)Clock.Time + Holds;
    }

    protected override void OnEnabled()
    {
        Camera.PictureBegins += Draw;
        Camera.PictureEnds += PutBack;
    }

    protected override void OnDisabled()
    {
        Camera.PictureBegins -= Draw;
        Camera.PictureEnds -= PutBack;
        foreach (var unit in known.Keys)
            if (unit != null && unit.ModelData != null) Pose(unit, 0, 0, 0, 0);
        known.Clear();
        fighters.Clear();
    }

    protected override void OnLateFrame()
    {
        fighters.Clear();
        places.Clear();
        bool isPresenting = CutsceneCameraActorController.instance is { BattleObject: not null };
        if (BattleGame.Instance is not { } game || isPresenting) return;
        if (CameraManager.instance is not { Director.Enabled: false, MainCamera: { } camera }) return;
        var eye = camera.Transform;
        right = eye.Right;
        if (BattleMonster.BoosMonster is { } one && one != null) boss = one.Transform.Position;
        float tall = PicturePlaces.Usual * MathF.Tan(camera.FieldOfView / 2 * Angles.Degree);
        var picture = new PicturePlaces(eye, tall, tall * camera.Aspect);
        foreach (var actor in game.BattleActorAgent.Actors.Values)
            if (actor.Agent is { } unit && unit != null && unit.SceneObject.ActiveInHierarchy) fighters.Add(Look(unit, picture));
        bool foesAreRight = MiddleOf(isFoe: true) >= MiddleOf(isFoe: false);
        foreach (var fighter in fighters)
        {
            fighter.In.Side = fighter.IsFoe == foesAreRight ? 1 : -1;
            places.Add(fighter.In);
        }
        float seconds = QelTime.DeltaTime;
        picture.Solve(places);
        bool hasFoes = fighters.Exists(static one => one is { IsFoe: true, Unit.IsDead: false });
        foreach (var fighter in fighters)
        {
            var way = (picture.OnField(fighter.In.At, fighter.Feet) - fighter.Stands) with { Y = 0 };
            fighter.GoTo(way, Stiff, seconds);
            fighter.Place = fighter.Stands with { Y = fighter.Unit.Transform.Position.Y } + fighter.Offset + fighter.Blow.Way(right);
            fighter.Turn(eye, seconds * Turns, FromEye);
            bool counts = Counts(fighter.Unit);
            fighter.Shade = Math.Clamp(fighter.Shade + (LeadingAct.IsSkill && !counts ? Shades : -Shades) * seconds, 0, 1);
            Pose(fighter.Unit, hasFoes ? 1 : 0, fighter.Blow.Bends, fighter.Shade, counts ? MathF.Max(0, Before - fighter.In.Tall) : 0);
        }
    }

    // Whoever leads, and whom he means.
    private static bool Counts(ZORBattleObject unit) => unit.Leads || LeadingAct.Targets.Contains(unit);

    private float MiddleOf(bool isFoe) =>
        fighters.Where(one => one.IsFoe == isFoe && !one.Unit.IsDead).Select(static one => one.In.True.X).DefaultIfEmpty().Average();

    private Fighter Look(ZORBattleObject unit, PicturePlaces picture)
    {
        if (!known.TryGetValue(unit, out var fighter)) known[unit] = fighter = new(unit);
        float size = unit.Transform.WorldScale.Y;
        (fighter.IsFoe, fighter.Around) = (unit.IsTeam(BattleActor.Team.Enemy), AroundBoss(unit.BattleActor));
        fighter.Stands = boss + Vector3.Transform(unit.Transform.Position - boss, fighter.Around);
        fighter.Feet = fighter.Stands.Y + unit.ModelData.hover_ * size;
        var feet = fighter.Stands with { Y = fighter.Feet };
        float scale = picture.Scale(feet);
        var place = fighter.In;
        // Whoever has fallen stays where he lies.
        place.True = picture.InPicture(unit.IsDead ? feet + fighter.Offset : feet);
        place.Tall = unit.Height * size * scale;
        place.Half = place.Tall * unit.Stoutness;
        place.IsGiant = FootEffects.Suit(unit);
        // In raids the player leads his heroes around marked ground, and sees where they really are.
        place.KeepsGround =
            BattleMode.IsRaid && unit.IsMyMainHero && GroundMark.Visible.Any(static mark => mark is { Body: > 0, Tint.A: > 0 });
        place.Yields =
            unit.IsDead || BattleMode.IsRaid && unit is BattleMonster ? 0
            : place.IsGiant ? GiantsWay
            : 1;
        // Whoever has fallen lies, and is in nobody's way once that has been seen.
        if (unit.IsDead) place.Half = LeadingAct.Targets.Contains(unit) ? place.Tall / 2 : 0;
        return fighter;
    }

    // All parties of a raid stand in the same places; each further one is drawn on a side of the boss of its own.
    private Quaternion AroundBoss(BattleActor actor)
    {
        if (!BattleMode.IsRaid || !actor.IsGuest) return Quaternion.Identity;
        var party = (actor.Param.UserID, actor.Param.PartyIndex);
        if (!parties.Contains(party)) parties.Add(party);
        return Angles.ToRotation(0, -SecondParty - NextParty * parties.IndexOf(party), 0);
    }

    private static void Pose(ZORBattleObject unit, float guard, float flinch, float shade, float before)
    {
        foreach (var body in unit.ModelData.usedMeshRenderer_)
        {
            body.Guard = guard;
            body.Flinch = flinch;
            body.Shaded = shade;
            body.Before = before;
            body.Lunge = body.Leap = Carried;
        }
    }

    private Vector3 ShiftAt(Vector3 point)
    {
        var (sum, weights) = (Vector3.Zero, 1 / (Reach * Reach));
        foreach (var fighter in fighters)
        {
            if (fighter.Around != Quaternion.Identity) continue;
            float weight = 1 / (((fighter.Stands - point) with { Y = 0 }).LengthSquared() + 0.01f);
            (sum, weights) = (sum + weight * fighter.Offset, weights + weight);
        }
        return sum / weights;
    }

    private void Draw()
    {
        drawn.Clear();
        // Whoever presents himself is seen alone.
        if (CutsceneCameraActorController.instance is { BattleObject: { } presenter })
            foreach (var effect in Effect.Visible)
                if (effect.GetComponentInParent<Glint>() is { } whole && OwnerOf(whole) != presenter) effect.Shade = Color.Clear;
        foreach (var fighter in fighters)
        {
            drawn.Add(fighter.Unit.Transform);
            Move(fighter.Unit.Transform, fighter.Place, fighter.Blow.Tilt(right) * fighter.Turned * fighter.Unit.Transform.Rotation);
        }
        foreach (var effect in Effect.Visible)
            if (!effect.OnCanvas && effect.SceneObject.Layer != (int)eLayer.Map)
                DrawNear(effect.Transform, effect.GetComponentInParent<Glint>());
        if (!BattleMode.IsRaid)
            foreach (var mark in GroundMark.Visible) DrawNear(mark.Transform, null);
    }

    // What hangs on a fighter goes with him anyway. What a further party of a raid does is seen on its side of the boss.
    private void DrawNear(Transform node, Glint? effect)
    {
        for (var above = node.Parent; above != null; above = above.Parent)
            if (drawn.Contains(above)) return;
        if (!drawn.Add(node)) return;
        var by = effect != null ? OwnerOf(effect) : null;
        var around = by != null && known.TryGetValue(by, out var owner) ? owner.Around : Quaternion.Identity;
        var place = boss + Vector3.Transform(node.Position - boss, around);
        var struck = effect != null ? effect.Struck : null;
        var shift = struck != null ? Shown(struck.Transform.Position, struck) - struck.Transform.Position : ShiftAt(place);
        Move(node, place + shift, around * node.Rotation);
    }

    private static ZORBattleObject? OwnerOf(Glint effect) =>
        effect.Striker != null ? effect.Striker
        : effect.caster_ != null ? effect.caster_.BattleObject
        : effect.battleObject_;

    private void Move(Transform node, Vector3 place, Quaternion rotation)
    {
        moved.Add((node, node.LocalPosition, node.LocalRotation));
        (node.Position, node.Rotation) = (place, rotation);
    }

    private void PutBack()
    {
        foreach (var (node, place, rotation) in moved) (node.LocalPosition, node.LocalRotation) = (place, rotation);
        moved.Clear();
    }

    private sealed class Fighter(ZORBattleObject unit)
    {
        public ZORBattleObject Unit => unit;
        public PicturePlaces.Place In { get; } = new();
        public BlowReaction Blow;
        public bool IsFoe;

        /// <summary>Around a raid's boss, from where the fight has his party.</summary>
        public Quaternion Around = Quaternion.Identity;

        /// <summary>Where he would be drawn if he were alone, how far from there he is drawn, and where that is.</summary>
        public Vector3 Stands, Offset, Place;

        /// <summary>How high they are.</summary>
        public float Feet;

        /// <summary>From 0 to 1.</summary>
        public float Shade;

        private Vector3 speed;
        private float turned;

        /// <summary>From where he looks to where he is drawn looking.</summary>
        public Quaternion Turned => Angles.ToRotation(0, turned, 0);

        /// <summary>A spring that never swings past its end.</summary>
        public void GoTo(Vector3 offset, float stiff, float seconds)
        {
            float pulled = 1 + stiff * seconds;
            speed = (speed + stiff * stiff * seconds * (offset - Offset)) / (pulled * pulled);
            Offset += speed * seconds;
        }

        /// <summary>Towards his target as both are drawn, but nobody turns his back on the eye.</summary>
        public void Turn(Transform eye, float share, float most)
        {
            var looks = Vector3.Transform(unit.Transform.Forward, Around);
            if (!unit.IsDead && unit.CurrentPrey() is { IsDead: false } prey) looks = Shown(prey.Transform.Position, prey) - Place;
            float toEye = HeadingOf(eye.Position - Place), opened = MathF.IEEERemainder(HeadingOf(looks) - toEye, 360);
            float wanted = toEye + Math.Clamp(opened, -most, most) - HeadingOf(unit.Transform.Forward);
            turned += MathF.IEEERemainder(wanted - turned, 360) * MathF.Min(1, share);
        }

        private static float HeadingOf(Vector3 way) => MathF.Atan2(way.X, way.Z) / Angles.Degree;
    }
}
