using System.Numerics;
using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;

/// <summary>
/// Draws fighters who would cover each other a little apart, and with them whatever flies or shines near them. Only the picture knows of
/// it: as soon as it is drawn everybody is back in his place, so a fight takes the same course with a window and without.
/// </summary>
public sealed partial class ElbowRoom : Component
{
    // A body's half width as a share of the room that the unit takes up on the ground.
    private const float BodyShare = 1.1f, WingShare = 1.4f, OwnShare = 1.14f, RaidShare = 2.1f;

    // Of whom a grown hero covers less than this, he needs less room beside him.
    private const float Covered = 0.6f, HeroHeight = 2;

    // A giant's face may be low.
    private const float CoveredGiant = 0.15f;

    private const float Farthest = 3, Least = 0.1f, Unseen = 0.01f, Pace = 7, StruckPace = 0.12f, Reach = 1.2f, UsualDepth = 15;
    private const float AtBody = 0.25f, QuietLunge = 0.3f;

    // In raids the player's heroes are drawn larger than those of other parties, and what these do shows faint and small.
    private const float GuestsFigure = 1, OwnFigure = 1.14f, BossFigure = 1.12f, GuestsLight = 0.85f, GuestsSize = 0.7f;
    private const int Rounds = 10;
    private const string Pointer = StrokeEffects.Folder + StrokeEffects.Aim;

    // Whoever would be cut off is drawn inside the picture.
    private const float Margin = 0.9f;

    // Heroes and enemies who stand this close in the picture change sides until each party has its own.
    private const float Mixed = 1.5f;

    // In raids whoever turns his side on the eye is drawn so many degrees towards it, as actors do on a stage.
    private const float Opened = 28, Stroll = 0.5f;

    // Whoever casts is drawn larger.
    private const float OnStage = 1.16f, OffStage = 0.3f;
    private static readonly List<string> lights =
    [
        StrokeEffects.Folder + StrokeEffects.Gather,
        StrokeEffects.Folder + StrokeEffects.Flare,
    ];

    // Whoever dies falls beside those who stand, and stays there. It takes so many seconds.
    private const float Fall = 1.5f;

    // Two who stand in line keep their sides until one has clearly passed the other.
    private const float Habit = 0.35f;

    private readonly Dictionary<ZORBattleObject, Fighter> known = [];
    private readonly List<Fighter> fighters = [];
    private readonly List<(Transform Node, Vector3 Place, Quaternion Rotation, Vector3 Scale)> moved = [];
    private readonly Dictionary<Transform, (Fighter? Owner, QelProjectile? Shot, bool Stays)> nodes = [];
    private readonly RaidPlaces places = new();
    private Vector3 across;
    private float slope, front, edge;

    private Vector3 Away => Vector3.Cross(across, Vector3.UnitY);

    private static bool IsPresenting =>
        CutsceneCameraActorController.instance is { BattleObject: not null } || CameraManager.instance is { Director.Enabled: true };

    // There the player steers his party around marked ground.
    private static bool IsRaid => CameraManager.instance is RaidCameraManager;

    /// <summary>Where a point of the field is drawn.</summary>
    /// <param name="unit">To whom it belongs; in raids several may stand at the same place.</param>
    public static Vector3 Shown(Vector3 point, ZORBattleObject? unit = null)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return point;
        if (unit == null) return room.ShownOf(point, null) + (room.CarriedAt(point) with { Y = 0 }) + room.LeapNear(point);
        if (room.Find(unit) is not { } owner) return room.ShownOf(point, null);
        float high = point.Y - owner.Place.Y;
        float leaps = IsOnWay ? LeapsHigh * owner.LeapsOnWay : 0;
        // He tips over with all that is over him.
        var (aside, up) = MathF.SinCos(owner.Tilt * Angles.Degree);
        var taller = new Vector3(0, high * (FigureOf(owner) * up - 1) + TossOf(owner) + leaps, 0);
        var shown = owner.Guest != null ? room.ShownOf(point, owner) : point + room.OwnShift(owner);
        return shown + room.LeapOf(owner) + taller + room.across * (high * aside);
    }

    /// <summary>Where a way leads that its movement takes, however it is drawn turned.</summary>
    public static Vector3 Turned(Vector3 way, ZORBattleObject unit) =>
        CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { } room && room.Find(unit) is { } fighter
            ? Vector3.Transform(way, fighter.Turned)
            : way;

    /// <summary>Where a unit is drawn while it doesn't leap.</summary>
    public static Vector3 Home(ZORBattleObject unit)
    {
        var place = unit.Transform.Position;
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return place;
        return room.ShownOf(place, room.Find(unit));
    }

    /// <summary>How much larger it is drawn than it is while it does nothing; a giant also smaller, to stay below the panels.</summary>
    public static float FigureOf(ZORBattleObject unit) =>
        CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { } room && room.Find(unit) is { } fighter
            ? FigureOf(fighter) * MathF.Min(fighter.Grown, 1)
            : 1;

    /// <summary>On which side of the other party somebody is seen to fight: -1 for the left, or 1.</summary>
    public static float SideOf(ZORBattleObject? unit)
    {
        bool isFoe = unit != null && unit.IsTeam(BattleActor.Team.Enemy);
        float right = CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { SeenFront: < 0 } ? -1 : 1;
        return isFoe ? right : -right;
    }

    private static float FigureOf(Fighter fighter) =>
        !IsRaid ? 1
        : fighter.Holds ? BossFigure
        : fighter.IsFoe ? 1
        : fighter.Guest != null ? GuestsFigure
        : OwnFigure;

    protected override void OnEnabled()
    {
        Camera.PictureBegins += Part;
        Camera.PictureEnds += Join;
    }

    protected override void OnDisabled()
    {
        Camera.PictureBegins -= Part;
        Camera.PictureEnds -= Join;
        LetGoOf(looming);
        EndClimax();
        foreach (var (unit, fighter) in known)
            if (unit != null && unit.ModelData != null) Restore(fighter, unit);
        fighters.Clear();
        leaps.Clear();
        victims.Clear();
        waiting.Clear();
        unfelt.Clear();
        known.Clear();
        places.Clear();
        broken = null;
    }

    // Units come back from their pool as they were left.
    private static void Restore(Fighter fighter, ZORBattleObject unit)
    {
        foreach (var body in unit.ModelData.usedMeshRenderer_)
        {
            body.Guard = 0;
            body.Follow = 0;
            body.Calm = 0;
            body.Flinch = 0;
            body.Reels = 0;
            body.Lingers = false;
            body.Leap = 1;
            (body.Mood, body.Gathers) = (default, 0);
            (body.Swells, body.Shaded) = (0, 0);
        }
        if (fighter.Looks != 0)
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.HeadTurn = default;
        fighter.Looks = 0;
        if (fighter.HasLeft) (fighter.HasLeft, fighter.DeadFor) = (false, 0);
        LookBeaten(fighter, unit);
        Fade(fighter, unit, 0);
        DrawBefore(unit, fighter, 0);
        if (fighter is { Cheers: false, Welcomes: false, IsWincing: false, IsGlad: false } && fighter.Braces + fighter.Smites == 0) return;
        fighter.Welcomes = false;
        foreach (var body in unit.ModelData.usedMeshRenderer_) (body.Face, body.Gesture) = ("", default);
    }

    protected override void OnLateFrame()
    {
        fighters.Clear();
        if (BattleGame.Instance is not { } game || CameraManager.instance is not { } rig || IsPresenting)
        {
            leaps.Clear();
            LetGoOf(looming);
            EndClimax();
            ShowNobody();
            return;
        }
        across = Transform.Right;
        slope = MathF.Tan(Transform.LocalAngles.X * Angles.Degree);
        var eye = rig.MainCamera.Transform;
        if (IsRaid) places.Arrange(game);
        foreach (var actor in game.BattleActorAgent.Actors.Values)
            if (actor.Agent is { } unit && unit != null && unit.SceneObject.ActiveInHierarchy) fighters.Add(Look(unit, eye));
        if (DamagePlotter.instance is { } numbers) numbers.TellDeeds();
        LetOthersStrike(game);
        DrawTogether();
        SeeFoes();
        front = FoesAreRight() ? 1 : -1;
        edge = UsualDepth * MathF.Tan(rig.MainCamera.FieldOfView / 2 * Angles.Degree) * rig.MainCamera.Aspect - Margin;
        ChoosePartners();
        ChooseLanes(rig.MainCamera);
        foreach (var fighter in fighters) LookAtMarks(fighter);
        for (int i = 0; i < Rounds; i++) Push();
        float share = MathF.Min(1, Pace * QelTime.DeltaTime);
        foreach (var fighter in fighters)
        {
            float aside = fighter.Wanted - fighter.Across;
            // Whoever is struck stays where he was aimed at, and falls there.
            float moves = !IsRaid && (fighter.DeadFor > 0 || victims.Contains(fighter)) ? share * StruckPace : share;
            fighter.Nearer = float.Lerp(fighter.Nearer, fighter.Lane, moves);
            fighter.Aside = float.Lerp(fighter.Aside, aside, moves);
            Tip(fighter);
            ChooseFlight(eye, fighter);
            fighter.Thrown = AwayOf(fighter) + fighter.Thrust + FlungOf(fighter);
        }
        foreach (var fighter in fighters) StopThrow(fighter);
        foreach (var fighter in fighters) Face(fighter, share);
        ComeToGrips();
        StrikeWaiting();
        ShowClash();
        Engulf();
        MoveLeaps();
        SeeStage();
        StepAside(MathF.Min(1, YieldPace * QelTime.DeltaTime));
        PassBy(MathF.Min(1, PassPace * QelTime.DeltaTime));
        KeepInside(rig.MainCamera);
        KeepOffEdges();
        float roomShare = MathF.Min(1, RoomPace * QelTime.DeltaTime);
        GiveRoom(rig.MainCamera, roomShare);
        SeeBodies(eye);
        StayBeside(roomShare);
        ChooseArcs(eye);
        BurstShell();
        ShowWhoLeads(eye);
        Loom(rig);
        ShowClimax(rig);
        ThrowLoot();
    }

    private Fighter? Find(ZORBattleObject? unit) =>
        unit != null && fighters.Count > 0 && known.TryGetValue(unit, out var fighter) ? fighter : null;

    private Vector3 ShownOf(Vector3 point, Fighter? owner)
    {
        if (owner is { Guest: { } guest }) point = places.Around(point, guest);
        var shown = point + ShiftAt(point);
        if (owner != null)
        {
            // Whoever stands close to others is moved as he must be, not as they are on average.
            float own = Math.Clamp(2 - ((point - owner.Place) with { Y = 0 }).Length() / OnBody, 0, 1);
            shown = Vector3.Lerp(shown, point + OwnShift(owner), own);
        }
        return shown;
    }

    private Vector3 OwnShift(Fighter fighter) =>
        across * ((fighter.Aside + fighter.Thrown) / fighter.Size)
        - Away * (fighter.Nearer + fighter.Passing + fighter.Looms - FlungOffOf(fighter));

    private Vector3 ShiftAt(Vector3 point)
    {
        float aside = 0, nearer = 0, weights = 1 / (Reach * Reach);
        foreach (var fighter in fighters)
        {
            var apart = fighter.Place - point;
            float weight = 1 / (apart.X * apart.X + apart.Z * apart.Z + 0.01f);
            aside += weight * (fighter.Aside + fighter.Thrown) / fighter.Size;
            nearer += weight * fighter.Nearer;
            weights += weight;
        }
        return (across * aside - Away * nearer) / weights;
    }

    private Fighter Look(ZORBattleObject unit, Transform eye)
    {
        if (!known.TryGetValue(unit, out var fighter)) known[unit] = fighter = new();
        fighter.Node = unit.Transform;
        var stands = unit.Transform.Position;
        bool rests = (stands - fighter.Stands).Length() < Stroll * QelTime.DeltaTime;
        fighter.Rest = float.Lerp(fighter.Rest, rests ? 1 : 0, MathF.Min(1, Pace * QelTime.DeltaTime));
        fighter.Place = fighter.Stands = stands;
        fighter.IsFoe = unit.IsTeam(BattleActor.Team.Enemy);
        fighter.Guest = IsRaid ? places.Find(unit.BattleActor) : null;
        if (fighter.Guest is { } guest)
        {
            guest.Dashes = DashOf(fighter);
            fighter.Place = places.Around(fighter.Place, guest);
        }
        var seen = fighter.Place - eye.Position;
        fighter.Depth = Vector3.Dot(seen, Away) - fighter.Nearer;
        fighter.Size = UsualDepth / MathF.Max(fighter.Depth, 1);
        fighter.Across = Vector3.Dot(seen, across) * fighter.Size;
        fighter.DeadFor = unit.IsDead ? fighter.DeadFor + QelTime.DeltaTime : 0;
        fighter.IsDown = fighter.DeadFor > Fall;
        if (fighter is { DeadFor: > 0, HasLeft: false, IsFoe: false, Guest: null }) MournAt(unit);
        if (fighter is { DeadFor: > 0, HasLeft: false, Holds: true }) LandAt(unit);
        if (fighter is { DeadFor: > 0, HasLeft: false, IsFoe: true, Holds: false }) HoldLastBlow(unit);
        if (fighter is { DeadFor: > 0, HasLeft: false, Guest: null }) SeeTurn(unit, fighter.IsFoe);
        bool wasDead = fighter.HasLeft;
        fighter.HasLeft = fighter.DeadFor > 0;
        Cheer(fighter, unit);
        Welcome(fighter, unit);
        Wince(fighter, unit);
        fighter.Wanted = fighter.Across + (Lies(fighter) ? fighter.Aside : 0);
        float share = unit.ModelData.hover_ > 0 ? WingShare : !NeedsSight(unit) ? BodyShare : IsRaid ? RaidShare : OwnShare;
        float figure = unit.ObjectScaler.TableScale / unit.GetTableScale();
        fighter.Top = unit.Height * unit.Transform.WorldScale.Y;
        fighter.IsGiant = FootEffects.Suit(unit);
        fighter.Wide = IsRaid || fighter.IsGiant ? 0 : WidthOf(unit);
        fighter.Tag = BattleOverlays.Above(unit).Y - stands.Y;
        fighter.Half = fighter.Guest != null ? 0 : MathF.Max(unit.Radius * figure * share, fighter.Wide) * fighter.Size;
        fighter.Height = MathF.Max(HeroHeight, fighter.Top);
        fighter.Radius = unit.Radius;
        fighter.Leaps |= unit.AttackRange is > 0 and < ArmsLength;
        fighter.Hover = unit.ModelData.hover_;
        fighter.Holds = IsRaid && unit is BattleMonster;
        fighter.Middle = unit.ModelData.Middle;
        fighter.HasStaff = unit.HoldsStaff && fighter is { Wide: 0, IsGiant: false, Guest: null };
        fighter.Girth =
            fighter.Holds ? WidthOf(unit) * BossFigure
            : IsRaid || !fighter.IsGiant ? 0
            : WidthOf(unit);
        fighter.Prey = PreyOf(unit) is { } prey ? known.GetValueOrDefault(prey) : null;
        HoldTouch(fighter, unit);
        bool isFoeOnStage = fighter is { IsFoe: true, IsGiant: false } && !IsRaid;
        bool isOnStage = unit.Leads && (unit is BattleHero { Casts: true } || isFoeOnStage && DamagePlotter.instance != null);
        fighter.Looms = unit == looming ? ComesForward * looms : 0;
        float grown = isOnStage ? OnStage : unit == looming ? 1 + Towers * looms : 1;
        if (fighter is { IsGiant: true, DeadFor: 0 } && !IsRaid) grown = MathF.Min(grown, MostGrown(unit));
        if (fighter.Holds && DamagePlotter.instance is { } teller) grown += Swells * teller.WarnedShare(unit);
        fighter.Grown = float.Lerp(fighter.Grown, grown, MathF.Min(1, Pace * QelTime.DeltaTime));
        TakePose(fighter, unit);
        TakePart(fighter, unit);
        if (fighter.HasLeft || wasDead) LookBeaten(fighter, unit);
        if (fighter.Holds || unit == looming || fighter.Smites > 0) Raise(fighter, unit);
        Land(fighter, unit);
        bool isQuiet = DamagePlotter.instance is { Told: { } told } numbers && told != unit && !numbers.IsMet(unit);
        fighter.Low = Math.Clamp(fighter.Low + (isQuiet ? Pace : -Pace) * QelTime.DeltaTime, 0, 1);
        fighter.Carried = default;
        foreach (var body in unit.ModelData.usedMeshRenderer_)
        {
            // Nobody but whoever leads leaps or lunges, and he is at his target already.
            float quiet = LeapBy(fighter) is { IsBack: false } ? 1 : fighter.Low;
            body.Lunge = !fighter.IsGiant ? float.Lerp(1, QuietLunge, quiet) : IsRaid ? GiantLunge : ShortLunge;
            if (fighter.IsGiant && !IsRaid) body.Leap = LowLeap;
            if (!fighter.IsGiant) body.Leap = fighter.Leapt = MathF.Min(float.Lerp(1, QuietLunge, fighter.Low), LeapInside(unit, fighter));
            body.Mirrored = fighter.Holds && fighter.DeadFor > 0;
            if (fighter.IsGiant) fighter.Carried = body.Carried;
            if (body == unit.ModelData.usedMeshRenderer_[0]) fighter.Body = body;
        }
        // To solve the pose of every guest would cost more than all the rest of this.
        fighter.Swing = fighter is { Guest: null, Body.Carried: var carried } ? carried.Head : default;
        return fighter;
    }

    // Creatures are broader than the room that they take up on the ground.
    private static float WidthOf(ZORBattleObject unit)
    {
        float wide = 0;
        foreach (var body in unit.ModelData.usedMeshRenderer_) wide = MathF.Max(wide, body.HalfWidth);
        return wide * unit.Transform.WorldScale.Y;
    }

    // Where many fight, those who count have more room.
    private static bool NeedsSight(ZORBattleObject unit) => BattleMode.IsDuel || IsRaid && unit.IsMyMainHero;

    // Whether somebody who will be hit would be drawn beside the marked ground, or the other way round.
    private bool CrossesEdge(Fighter fighter, float aside)
    {
        var drawn = fighter.Place + across * (aside / fighter.Size) - Away * fighter.Lane;
        bool isHit = false, seemsHit = false;
        foreach (var mark in GroundMark.Visible)
        {
            if (mark.Body == 0 || mark.Tint.A <= 0) continue;
            var seen = IsRaid ? drawn : drawn - ShiftAt(mark.Transform.Position);
            isHit |= mark.Touches(fighter.Place, fighter.Radius);
            seemsHit |= mark.Touches(seen, fighter.Radius);
        }
        return isHit != seemsHit;
    }

    private bool FoesAreRight()
    {
        var (sum, foes, heroes) = (Vector2.Zero, 0, 0);
        foreach (var fighter in fighters)
        {
            if (fighter.IsDown) continue;
            if (fighter.IsFoe) (sum.X, foes) = (sum.X + fighter.Across, foes + 1);
            else (sum.Y, heroes) = (sum.Y + fighter.Across, heroes + 1);
        }
        return sum.X * heroes >= sum.Y * foes;
    }

    // Nobody pushes an enemy about who has fallen.
    private static bool Lies(Fighter fighter) =>
        fighter.IsDown || !IsRaid && fighter is { IsFoe: true, DeadFor: > 0 };

    // The smaller of two makes way, and everybody to the side on which he is seen already.
    private void Push()
    {
        for (int i = 0; i < fighters.Count; i++)
        {
            for (int j = i + 1; j < fighters.Count; j++)
            {
                var (a, b) = (fighters[i], fighters[j]);
                if (a.Half * b.Half == 0 || Lies(a) != Lies(b) || a.Holds && b.Holds) continue;
                if (CoversOnlyFeet(a, b) || CoversOnlyFeet(b, a)) continue;
                bool paired = a.Partner == b;
                float covered = Covering(a, b), both = a.Half + b.Half;
                if (paired) (covered, both) = (1, both + Beside);
                float side = a.Across - b.Across < (b.Aside - a.Aside) * Habit ? 1 : -1;
                bool mixed = !IsRaid && a.IsFoe != b.IsFoe && covered > 0 && MathF.Abs(a.Across - b.Across) < Mixed;
                if (paired || mixed) side = a.IsFoe ? -front : front;
                float most = a.IsGiant || b.IsGiant ? CoveredGiant : Covered;
                float overlap = both * Math.Clamp(covered / most, 0, 1) - side * (b.Wanted - a.Wanted);
                if (overlap <= 0 && !paired) continue;
                float way = side * overlap;
                float share = a.Holds ? 0 : b.Holds ? 1 : b.Half / both;
                if (paired) share = a.IsFoe ? 1 - HerosShare : HerosShare;
                a.Wanted -= way * share;
                b.Wanted += way * (1 - share);
            }
        }
        foreach (var fighter in fighters)
        {
            float left = fighter.Across + fighter.FarthestLeft, right = fighter.Across + fighter.FarthestRight;
            fighter.Wanted = Math.Clamp(Math.Clamp(fighter.Wanted, -edge, edge), left, right);
        }
    }

    // How much of the lower one of two would be seen behind or before the other. Who flies is higher up than his place.
    private float Covering(Fighter a, Fighter b)
    {
        float rise = (a.Depth - b.Depth) * slope + a.Hover - b.Hover;
        return 1 - MathF.Abs(rise) / (rise < 0 ? a : b).Height;
    }

    // Whoever stands before a raid's boss stays there.
    private static bool CoversOnlyFeet(Fighter fighter, Fighter boss) => boss.Holds && fighter.Depth < boss.Depth - boss.Radius;

    private void Part()
    {
        nodes.Clear();
        struckBy.Clear();
        sent.Clear();
        foreach (var fighter in fighters) nodes[fighter.Node] = (fighter, null, false);
        SeePresenter();
        foreach (var effect in Effect.Visible)
        {
            if (effect.OnCanvas || effect.SceneObject.Layer == (int)eLayer.Map) continue;
            // Time stands still while somebody presents himself, and whose these are isn't seen.
            if (IsPresenting && (effect.Path.StartsWith(Pointer, StringComparison.Ordinal) || IsLeftOver(effect)))
                effect.Shade = Color.Clear;
            Hush(effect);
            FeelLanding(effect);
            if (StageOf(effect) is { } stage) effect.Shade = effect.Shade.WithAlpha(effect.Shade.A * stage);
            var shot = effect.Path.Contains(Shot, StringComparison.Ordinal) ? effect.GetComponentInParent<QelProjectile>() : null;
            Stick(effect);
            if (effect.Path.StartsWith(Pointer, StringComparison.Ordinal)) BendArrow(effect);
            else Send(effect);
            // A giant may leap out of the picture, but not with the sign that warns of it.
            bool warns = effect.Path.Contains(StrokeEffects.Alarm, StringComparison.Ordinal);
            if (warns && effect.GetComponentInParent<Glint>() is { battleObject_: { Leads: false } or { IsDead: true } })
                effect.Shade = Color.Clear;
            var owner = places.HasGuests ? OwnerOf(effect) : null;
            if (owner?.Guest is { } whose) effect.Shade = effect.Shade.WithAlpha(MathF.Min(effect.Shade.A, whose.IsSeen ? GuestsLight : 0));
            nodes.TryAdd(effect.Transform, (owner, shot, warns));
        }
        ComeNearer();
        foreach (var mark in GroundMark.Visible)
            if (!IsRaid) nodes.TryAdd(mark.Transform, (null, null, true));
        foreach (var (node, (owner, shot, stays)) in nodes)
        {
            if (sent.TryGetValue(node, out var way))
            {
                PlaceSent(way.Effect, way.By, way.To);
                continue;
            }
            if (HolderOf(node) is { } holder)
            {
                if (nodes[holder].Owner is { } whose && whose.Node == holder) TakeAlong(node, whose, stays);
                continue;
            }
            var place = node.Position;
            bool stands = owner?.Node == node;
            var struck = struckBy.GetValueOrDefault(node);
            var shown = struck != null ? place + ShownOf(struck.Stands, struck) - struck.Stands : ShownOf(place, owner);
            if (stands) shown += LeapOf(owner!) + CheerOf(owner!) + new Vector3(0, HighOf(owner!), 0);
            else if (struck != null)
                shown += LeapOf(struck) + (struck.IsGiant ? struck.CarriedAt(place.Y) : FlightOf(struck) + SwingOf(struck));
            else if (!stays) shown += CarriedAt(place) + LeapNear(place);
            if (struck is { IsGiant: false } && !stands) shown += RiseOf(struck);
            float size = 1;
            var heads = shot != null ? Fly(shot, node, ref shown, out size) : default;
            if (shot != null && node.GetComponent<Effect>() is { } part) Cover(part, shot, ref shown);
            if (stands && owner!.Guest is { IsSeen: false }) shown.Y += OutOfSight;
            var (lean, turn) = stands ? (LeanOf(owner!) + owner!.Tilt * Angles.Degree, owner.Turn + WhirlOf(owner)) : (0, 0);
            if (!stands && Vector3.DistanceSquared(place, shown) < Unseen * Unseen) continue;
            moved.Add((node, node.LocalPosition, node.LocalRotation, node.LocalScale));
            var looked = node.Rotation;
            node.Position = shown;
            if (heads != default) (node.Forward, node.LocalScale) = (heads, node.LocalScale * size);
            else if (owner is { Guest: { } guest }) node.Rotation = guest.Turn * node.Rotation;
            if (turn != 0) node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn) * node.Rotation;
            if (stands && Turns(owner!, node.Forward)) node.Forward -= 2 * Vector3.Dot(node.Forward, across) * across;
            if (stands) node.Rotation = Angles.ToRotation(0, OpeningOf(owner!, node.Forward), 0) * node.Rotation;
            if (lean != 0) node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.Cross(Vector3.UnitY, across), lean) * node.Rotation;
            if (stands) node.LocalScale *= owner!.Grown * FigureOf(owner) * SqueezedOf(owner) * DrawnOutOf(owner);
            else if (owner?.Guest != null) node.LocalScale *= GuestsSize;
            if (stands) owner!.Turned = node.Rotation * Quaternion.Inverse(looked);
        }
    }

    private static float HighOf(Fighter fighter) => LyingOf(fighter) + TossOf(fighter) + WhirlHighOf(fighter);

    // What has killed somebody is thrown with him.
    private static Vector3 FlightOf(Fighter struck) =>
        struck.DeadFor > 0 && struck.Body is { Carried: var way } ? Vector3.Lerp(way.Feet, way.Head, Half) : default;

    // Whom an ultimate tosses up takes with him what has burst on him.
    private Vector3 RiseOf(Fighter struck) => gloom > 0 ? new(0, TossOf(struck), 0) : default;

    // Whoever flies is tipped over from the ground below him, so a blow takes him far aside.
    private Vector3 SwingOf(Fighter struck) =>
        struck.Hover > 0 ? across * ((struck.Hover + struck.Top * Half) * MathF.Sin(struck.Tilt * Angles.Degree)) : default;

    // Of several who cast at once only the leading one stands in a full light of his own.
    private float? StageOf(Effect effect)
    {
        if (!lights.Exists(light => effect.Path.StartsWith(light, StringComparison.Ordinal))) return null;
        var whole = effect.GetComponentInParent<Glint>();
        if (whole == null || whole.battleObject_ is not BattleHero || Find(whole.battleObject_) is not { } fighter) return null;
        return float.Lerp(OffStage, 1, (fighter.Grown - 1) / (OnStage - 1));
    }

    // What a guest throws or strikes with is seen on his side of the boss.
    private Fighter? OwnerOf(Effect effect)
    {
        var whole = effect.GetComponentInParent<Glint>();
        if (whole == null) return null;
        var caster = Find(whole.caster_ != null ? whole.caster_.BattleObject : whole.battleObject_);
        if (caster?.Guest is not { } guest) return caster;
        // With what he gives to one of his party, at that one.
        var place = effect.Transform.Position;
        foreach (var mate in fighters)
        {
            if (mate.Guest?.Party != guest.Party) continue;
            var apart = mate.Node.Position - place;
            if (apart.X * apart.X + apart.Z * apart.Z < AtBody) return mate;
        }
        return caster;
    }

    private Transform? HolderOf(Transform node)
    {
        for (var above = node.Parent; above != null; above = above.Parent)
            if (nodes.ContainsKey(above)) return above;
        return null;
    }

    private void Join()
    {
        foreach (var (node, place, rotation, scale) in moved)
            (node.LocalPosition, node.LocalRotation, node.LocalScale) = (place, rotation, scale);
        moved.Clear();
    }

    private sealed class Fighter
    {
        public Transform Node = null!;

        public ModelRenderer? Body;

        /// <summary>The middle of his body.</summary>
        public Transform Middle = null!;

        /// <summary>What he sends leaves the end of it.</summary>
        public bool HasStaff;

        /// <summary>Around the boss already, but not yet aside.</summary>
        public Vector3 Place;

        /// <summary>Where the fight has him.</summary>
        public Vector3 Stands;

        /// <summary>From 0 while he walks to 1.</summary>
        public float Rest;

        /// <summary>As the picture shows it, in metres at the usual depth.</summary>
        public float Across, Half, Wanted, Aside, Thrown;

        /// <summary>How much nearer to the eye he is drawn, and shall be.</summary>
        public float Nearer, Lane;

        /// <summary>The same while he passes somebody of his own side.</summary>
        public float Passing;

        /// <summary>The same while his greatest skill threatens.</summary>
        public float Looms;

        public float FarthestLeft, FarthestRight;

        /// <summary>How far he has stepped aside for whoever leads.</summary>
        public Vector3 Yields;

        /// <summary>How far he is drawn from his place so that he is whole in the picture.</summary>
        public Vector3 Kept;

        /// <summary>The same so that he isn't on the edge of marked ground.</summary>
        public Vector3 Clears;

        /// <summary>How far he has gone to give others their room.</summary>
        public Vector3 Room;

        /// <summary>How high over his place his bar is.</summary>
        public float Tag;

        /// <summary>How high the leader's arrow to him is, as a share of its way.</summary>
        public float Arc = FlatArc;

        /// <summary>Whom he strikes by hand.</summary>
        public Fighter? Prey;

        /// <summary>Beside whom he is drawn.</summary>
        public Fighter? Partner;

        /// <summary>From where he looks to where he is drawn looking.</summary>
        public Quaternion Turned = Quaternion.Identity;

        /// <summary>1 while he looks to the right, -1 to the left.</summary>
        public float Side;

        /// <summary>To look at his prey where it is drawn, in radians.</summary>
        public float Turn;

        /// <summary>He strikes by hand, and leaps for that.</summary>
        public bool Leaps;

        public float StruckAt = float.NegativeInfinity;

        /// <summary>When the last blow that led has pressed him together, and how much.</summary>
        public float SqueezedAt = float.NegativeInfinity, SqueezedBy;

        /// <summary>From 0 at ease to 1.</summary>
        public float Guard;

        /// <summary>The same while he keeps the end of his blow, and while he holds his blows back for another one's.</summary>
        public float Follow, Calm;

        /// <summary>The same while he gives way to a blow that leads, and while he is bent by it.</summary>
        public float Reels, Suffers;

        /// <summary>By an ultimate, whose number is read.</summary>
        public bool IsHurt;

        /// <summary>The same while another one leads, who hasn't struck him: he stays near the ground.</summary>
        public float Low;

        /// <summary>The same while he has fallen and another one leads.</summary>
        public float Faint;

        /// <summary>How far to the right and from the eye the last blow flings him.</summary>
        public float FliesAside, FliesOff;

        /// <summary>Until then he is see-through, and how much: he stands before somebody who must be seen.</summary>
        public float PalesUntil, Pales;

        /// <summary>Hardly anything of him is left, not even his shadow.</summary>
        public bool IsUnseen;

        /// <summary>The same because he has fallen.</summary>
        public bool IsGone => IsUnseen && DeadFor > 0;

        public float KnockedAt = float.NegativeInfinity, LeansSince = float.NegativeInfinity, KnockSide, KnockShare;

        /// <summary>How far his movement takes his body from his place; only a giant's is more than a step.</summary>
        public (Vector3 Feet, Vector3 Head) Carried;

        /// <summary>The same for anybody's head.</summary>
        public Vector3 Swing;

        /// <summary>To the right: how far he leans from what he does or suffers, in degrees, and has thrown himself.</summary>
        public float Tilt, Thrust;

        /// <summary>His last blow, and to which side it was.</summary>
        public float ThrustAt = float.NegativeInfinity, ThrustSide;

        /// <summary>He strikes from afar, and is kicked by it.</summary>
        public bool Shoots;

        /// <summary>When a blow has thrown him up, and how high.</summary>
        public float TossedAt = float.NegativeInfinity, TossedBy;

        /// <summary>How much nearer to the eye he is drawn, without being moved, so that nobody hides him.</summary>
        public float Before;

        public float ReelsSince = float.NegativeInfinity, ReelsBy;

        public bool IsGiant;

        /// <summary>Above 1 while he casts.</summary>
        public float Grown = 1;

        public float Hover;

        public bool Cheers, IsWincing, IsGlad;
        public float GladSince = float.NegativeInfinity;

        /// <summary>He has hardly any life left; and when he has last been healed from that.</summary>
        public bool IsWeak;
        public float SavedAt = float.NegativeInfinity;

        /// <summary>From 0 to 1: how high he leaps for joy on his way.</summary>
        public float LeapsOnWay;

        /// <summary>He dares the heroes who run up to him, and since when.</summary>
        public bool Welcomes;
        public float WelcomesSince = float.NegativeInfinity;

        /// <summary>The share of his leaps that is drawn.</summary>
        public float Leapt = 1;

        /// <summary>From 0 to 1: how much he stands as if nothing held him.</summary>
        public float Defies;

        /// <summary>From 0 to 1: how far he has drawn back.</summary>
        public float Gathers;

        /// <summary>The same for the step that he takes back before he strikes.</summary>
        public float Retreats;

        /// <summary>How often his blows have burst.</summary>
        public int Clashes;

        /// <summary>What he feels about what others do, since when, and how much of it is seen from 0 to 1.</summary>
        public string Feels = "";
        public float FeelsSince = float.NegativeInfinity, Feeling;

        /// <summary>How far his head is turned to the right, in degrees.</summary>
        public float Looks;

        /// <summary>From 0 to 1: how far he ducks from the blow that is coming.</summary>
        public float Braces;

        /// <summary>The same while he dares others.</summary>
        public float Dares;

        /// <summary>From 0 to 1: how much of it is seen that he strikes the ground, and how far that has got.</summary>
        public float Smites, SmitePhase;

        /// <summary>He has drawn back in the last frame.</summary>
        public bool HasGathered;

        /// <summary>When he has begun to turn around himself.</summary>
        public float WhirlsSince = float.NegativeInfinity;

        /// <summary>The movement for that.</summary>
        public string SmitesBy = "";

        /// <summary>Since the last frame at least.</summary>
        public bool Leads;

        /// <summary>When he has last been seen to strike, as one of another party.</summary>
        public float StrikesSince = float.NegativeInfinity;

        /// <summary>When his shield has been broken.</summary>
        public float ToppledAt = float.NegativeInfinity;

        /// <summary>How far a giant sways from the last blow, in degrees.</summary>
        public float Leans;

        /// <summary>From 0 to 1 while he acts himself and doesn't sway.</summary>
        public float Steady;

        public float Depth, Size = 1, Radius, Height, Top, DeadFor;

        /// <summary>Half the width of a creature's body as it is seen; 0 for people and giants.</summary>
        public float Wide;

        /// <summary>The same of a giant.</summary>
        public float Girth;

        /// <summary>From 0 to 1: how much darker he is while a skill leads that isn't his and isn't meant for him.</summary>
        public float Shaded;

        /// <summary>How far he must be drawn from his place to be whole in the picture.</summary>
        public Vector3 Misses;

        /// <summary>In raids marked ground begins at the boss.</summary>
        public bool Holds;

        /// <summary>Of a party beside the player's, which has places of its own.</summary>
        public RaidPlaces.Guest? Guest;

        public bool IsFoe;

        /// <summary>His fall has been seen.</summary>
        public bool HasLeft;

        /// <summary>Only others who have fallen make way.</summary>
        public bool IsDown;

        public Vector3 CarriedAt(float height) =>
            Vector3.Lerp(Carried.Feet, Carried.Head, Math.Clamp((height - Place.Y) / MathF.Max(Top, 1), 0, 1));
    }
}
