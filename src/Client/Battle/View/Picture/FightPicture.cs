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
    // How fast a body goes to its place in the picture, and how fast it turns.
    private const float PlaceSpeed = 12, TurnSpeed = 8;

    // Giants hardly make way for others.
    private const float GiantsMobility = 0.2f;

    // By how many degrees a body may be turned away from the camera.
    private const float LargestTurn = 60;

    // Which share is drawn of the way on which a movement carries a body: the body is in its place already.
    private const float DrawnMovement = 0.15f;

    // An effect that is closer to a fighter than this, in metres, is moved with him.
    private const float EffectReach = 1.2f;

    // In raids the second party is drawn this many degrees around the boss, and each further party that many further on.
    private const float SecondPartyAngle = 110, NextPartyAngle = 45;

    // How fast the shade falls on the others while a skill leads. Whoever leads, and whom he means, is drawn over those who stand up to
    // this many metres before him, less his own height: so the smaller one is drawn over a giant.
    private const float ShadeSpeed = 5, DrawnBefore = 5;

    // For how many seconds the blow of whoever leads stops both bodies.
    private const float HoldTime = 0.08f;

    // How hard a blow throws the body, beside a plain blow of whoever leads: the blow of anybody else, and a skill or a critical blow.
    private const float WeakBlow = 0.4f, StrongBlow = 1.5f;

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
        if (!struck.Leads) prey.Blow = BlowReaction.Begin(side, isStruck: true, !leads ? WeakBlow : isGreat ? StrongBlow : 1);
        if (!leads) return;
        foreach (var unit in (ReadOnlySpan<ZORBattleObject>)[by, struck])
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = (float)Clock.Time + HoldTime;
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
        float tall = PicturePlaces.UsualDistance * MathF.Tan(camera.FieldOfView / 2 * Angles.Degree);
        var picture = new PicturePlaces(eye, tall, tall * camera.Aspect);
        foreach (var actor in game.BattleActorAgent.Actors.Values)
            if (actor.Agent is { } unit && unit != null && unit.SceneObject.ActiveInHierarchy) fighters.Add(Look(unit, picture));
        bool foesAreRight = MiddleOf(isFoe: true) >= MiddleOf(isFoe: false);
        foreach (var fighter in fighters)
        {
            fighter.Body.Side = fighter.IsFoe == foesAreRight ? 1 : -1;
            places.Add(fighter.Body);
        }
        float seconds = QelTime.DeltaTime;
        picture.Solve(places);
        bool hasFoes = fighters.Exists(static one => one is { IsFoe: true, Unit.IsDead: false });
        foreach (var fighter in fighters)
        {
            var way = (picture.OnField(fighter.Body.At, fighter.Feet) - fighter.TruePlace) with { Y = 0 };
            fighter.GoTo(way, PlaceSpeed, seconds);
            fighter.Place = fighter.TruePlace with { Y = fighter.Unit.Transform.Position.Y } + fighter.Offset + fighter.Blow.Shift(right);
            fighter.Turn(eye, seconds * TurnSpeed, LargestTurn);
            bool counts = Counts(fighter.Unit);
            fighter.Shade = Math.Clamp(fighter.Shade + (LeadingAct.IsSkill && !counts ? ShadeSpeed : -ShadeSpeed) * seconds, 0, 1);
            float before = counts ? MathF.Max(0, DrawnBefore - fighter.Body.Height) : 0;
            Pose(fighter.Unit, hasFoes ? 1 : 0, fighter.Blow.Flinch, fighter.Shade, before);
        }
    }

    // Whoever leads, and whom he means.
    private static bool Counts(ZORBattleObject unit) => unit.Leads || LeadingAct.Targets.Contains(unit);

    private float MiddleOf(bool isFoe) =>
        fighters.Where(one => one.IsFoe == isFoe && !one.Unit.IsDead).Select(static one => one.Body.True.X).DefaultIfEmpty().Average();

    private Fighter Look(ZORBattleObject unit, PicturePlaces picture)
    {
        if (!known.TryGetValue(unit, out var fighter)) known[unit] = fighter = new(unit);
        float size = unit.Transform.WorldScale.Y;
        (fighter.IsFoe, fighter.Around) = (unit.IsTeam(BattleActor.Team.Enemy), AroundBoss(unit.BattleActor));
        fighter.TruePlace = boss + Vector3.Transform(unit.Transform.Position - boss, fighter.Around);
        fighter.Feet = fighter.TruePlace.Y + unit.ModelData.hover_ * size;
        var feet = fighter.TruePlace with { Y = fighter.Feet };
        float scale = picture.Scale(feet);
        var place = fighter.Body;
        // Whoever has fallen stays where he lies.
        place.True = picture.InPicture(unit.IsDead ? feet + fighter.Offset : feet);
        place.Height = unit.Height * size * scale;
        place.HalfWidth = place.Height * unit.Stoutness;
        place.IsGiant = FootEffects.Suit(unit);
        // In raids the player leads his heroes around marked ground, and sees where they really are.
        place.KeepsGround =
            BattleMode.IsRaid && unit.IsMyMainHero && GroundMark.Visible.Any(static mark => mark is { Body: > 0, Tint.A: > 0 });
        place.Mobility =
            unit.IsDead || BattleMode.IsRaid && unit is BattleMonster ? 0
            : place.IsGiant ? GiantsMobility
            : 1;
        // Whoever has fallen lies, and is in nobody's way once that has been seen.
        if (unit.IsDead) place.HalfWidth = LeadingAct.Targets.Contains(unit) ? place.Height / 2 : 0;
        return fighter;
    }

    // All parties of a raid stand in the same places; each further one is drawn on a side of the boss of its own.
    private Quaternion AroundBoss(BattleActor actor)
    {
        if (!BattleMode.IsRaid || !actor.IsGuest) return Quaternion.Identity;
        var party = (actor.Param.UserID, actor.Param.PartyIndex);
        if (!parties.Contains(party)) parties.Add(party);
        return Angles.ToRotation(0, -SecondPartyAngle - NextPartyAngle * parties.IndexOf(party), 0);
    }

    private static void Pose(ZORBattleObject unit, float guard, float flinch, float shade, float before)
    {
        foreach (var body in unit.ModelData.usedMeshRenderer_)
        {
            body.Guard = guard;
            body.Flinch = flinch;
            body.Shaded = shade;
            body.Before = before;
            body.Lunge = body.Leap = DrawnMovement;
        }
    }

    private Vector3 ShiftAt(Vector3 point)
    {
        var (sum, weights) = (Vector3.Zero, 1 / (EffectReach * EffectReach));
        foreach (var fighter in fighters)
        {
            if (fighter.Around != Quaternion.Identity) continue;
            float weight = 1 / (((fighter.TruePlace - point) with { Y = 0 }).LengthSquared() + 0.01f);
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
            Move(fighter.Unit.Transform, fighter.Place, fighter.Blow.Turn(right) * fighter.Turned * fighter.Unit.Transform.Rotation);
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
        public PicturePlaces.Place Body { get; } = new();
        public BlowReaction Blow;
        public bool IsFoe;

        /// <summary>By how much his party is turned around a raid's boss in the picture.</summary>
        public Quaternion Around = Quaternion.Identity;

        /// <summary>Where he would be drawn if he were alone, how far from there he is drawn, and where that is.</summary>
        public Vector3 TruePlace, Offset, Place;

        /// <summary>The height of his feet.</summary>
        public float Feet;

        /// <summary>How dark he is drawn, from 0 to 1.</summary>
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
