using System.Numerics;
using BattleSystem;
using Host;

// What blows do to whoever strikes and whoever is struck.
public partial class ElbowRoom
{
    // A great blow throws its target back by half a body: it stops for a moment there, then it returns. A plain one only pushes it.
    private const float KnockStop = 0.11f, KnockOut = 0.05f, KnockReturn = 0.44f, FarthestKnock = 0.7f, Hurled = 2.6f;
    private const float GreatKnock = 1.3f, PlainKnock = 1.5f, ShotKnock = 1.1f, QuietKnock = 0.25f;

    // Where a giant shows that he is angry, as shares of his height and of his radius.
    private const float Brow = 0.62f, AsideOfBrow = 0.4f;

    private const float ShortThrow = 0.34f, FromEdge = 0.8f;

    // So much of it stays for as long as the blow leads.
    private const float StaysAway = 0.4f;

    // How much a plain blow pushes the picture beside a great one.
    private const float PushOfUltimate = 1.6f, PushOfBlow = 0.55f, PushOfShot = 0.35f;

    // From an ultimate a giant staggers.
    private const float Staggers = 42;

    // He sways from a great blow, and not from every one of a hail; from what is less he only flinches. His own lunge ends before those
    // whom he strikes.
    private const float Lean = 24, Flinch = 15, LeanRise = 0.06f, Sways = 1.5f, SwayFades = 4, LeanEnd = 1.1f, BetweenLeans = 1.3f;
    private const float Winces = 0.7f, BetweenFlinches = 0.5f, SteadyPace = 8, GiantLunge = 0.25f, ShortLunge = 0.25f;
    private const float GiantStop = 0.08f, GiantsStep = 0.6f, WholeStep = 1.3f;
    private const float SmearLength = 2.6f;
    private const string Pain = "pain", Smear = StrokeEffects.Folder + StrokeEffects.Rush;

    // Whoever stands turns at most so many degrees from the eye, so that one sees his face and at whom he looks. Where enemies stand on
    // the right, whoever of them dies falls away from the heroes.
    private const float FoesTurn = 48, HerosTurn = 60, RunnersTurn = 54, RaidersTurn = 42, RaidLeadersTurn = 62, BossTurn = 26;
    private const float TurnOfDead = 20, OpenedInDeath = 70, TurnInDeath = 0.4f;

    // A blow with the right hand turns the back to the eye, so whoever strikes stands more open.
    private const float StrikersTurn = 36;

    // A creature that leads shows the mouth with which it will bite.
    private const float Bares = 16;

    // Whoever turns his back on the eye keeps the side to which he has looked.
    private const float Back = 150;

    // Where a blow is seen: at the edge of a body, as a share of its radius, and below a hero's face or at half a creature's height.
    // What shines behind others would be inside a giant.
    private const float AtEdge = 0.5f, BelowFace = 0.32f, Half = 0.5f, BeforeGiant = 1.3f;

    // How much is left of what shines at a weapon that is over an ally.
    private const float OverAlly = 0.2f;

    private const float HalfArrow = 0.35f;
    private const string OnBow = StrokeEffects.Arms + "_bow";
    private const string AtBlade = StrokeEffects.Arms + "_blade", OfFists = StrokeEffects.Menace + "_fist";
    private const string OfMouth = StrokeEffects.Menace + "_fangs";

    private readonly Dictionary<Transform, Fighter> struckBy = [];
    private readonly List<(float At, ZORBattleObject Target, ZORBattleObject By, bool IsGreat, bool Hurls)> waiting = [];

    // What has struck a giant shortly before its turn to be seen.
    private const float FeelsLate = 1.1f;
    private readonly List<(float Until, ZORBattleObject Target, ZORBattleObject By, bool Hurls)> unfelt = [];

    /// <summary>Where a blow meets whom it strikes, on the side of whoever strikes as both are drawn, and its way there. What flies strikes
    /// giants wherever it is, a blade as high as whoever holds it.</summary>
    public static (Vector3 Place, Vector3 Way)? Contact(ZORBattleObject target, ZORBattleObject attacker)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return null;
        if (room.Find(target) is not { } struck || room.Find(attacker) is not { } by) return null;
        if (struck.IsGiant && (!by.Leaps || by.IsGiant || by.Guest != null)) return null;
        var way = (room.ShownOf(struck.Stands, struck) + room.LeapOf(struck) - room.ShownOf(by.Stands, by) - room.LeapOf(by)) with
        {
            Y = 0,
        };
        if (!struck.IsGiant && by.Leaps && !IsRaid) way = room.across * room.WayOfBlow(by, struck, attacker);
        if (struck.IsGiant)
        {
            var wound = room.SpotAt(struck, by, room.SideOf(by, struck), ToWound) + new Vector3(0, by.Top * WoundHeight, 0);
            var place = struck.Stands + wound;
            return (place + Vector3.Normalize(rig.MainCamera.Transform.Position - place) * BeforeGiant, way);
        }
        float side = Vector3.Dot(way, room.across) < 0 ? 1 : -1, width = struck.Radius * AtEdge;
        float high = struck.Hover + struck.Top * (target is BattleMonster ? Half : BelowFace);
        return (struck.Stands + room.across * (side * width) + new Vector3(0, high, 0), way);
    }

    // What a blow leaves goes with the body that it has struck, not with a neighbour's.
    private void Stick(Effect effect)
    {
        var whole = effect.GetComponentInParent<Glint>();
        effect.Covers = false;
        effect.Passes = whole != null && LiesBehind(effect, whole);
        // A pale body stands out from it.
        if (effect.Passes && effect.Path.StartsWith(OfClash, StringComparison.Ordinal))
            effect.Shade = effect.Shade.WithAlpha(effect.Shade.A * StandsOut);
        bool isInFront = whole != null && !effect.Passes;
        effect.Before = isInFront ? MathF.Max(Find(whole!.Struck)?.Before ?? 0, Find(whole.battleObject_)?.Before ?? 0) : 0;
        if (whole == null || Find(whole.Struck) is not { Guest: null } struck) return;
        effect.Covers = struck.IsGiant && ZORBattleObject.CoversGiant(effect.Path);
        if (!struck.IsGiant || OwnerOf(effect)?.Guest == null) struckBy[effect.Transform] = struck;
    }

    /// <summary>Shows how hard somebody is struck.</summary>
    /// <param name="isGreat">What isn't, and comes from afar, only a giant shows.</param>
    /// <param name="hurls">An ultimate throws everybody far back.</param>
    public static void Knock(ZORBattleObject target, ZORBattleObject attacker, bool isGreat = true, bool hurls = false)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return;
        if (attacker.PagesFly > 0) room.waiting.Add(((float)Clock.Time + attacker.PagesFly, target, attacker, isGreat, hurls));
        else room.Strike(target, attacker, isGreat, hurls);
    }

    // What flies to him is seen to arrive first.
    private void StrikeWaiting()
    {
        for (int i = unfelt.Count - 1; i >= 0; i--)
        {
            var (until, target, attacker, hurls) = unfelt[i];
            bool isSeen = attacker is { StrikesLate: false } && DamagePlotter.instance is { } numbers && numbers.Leading == attacker;
            if (!isSeen && Clock.Time < until) continue;
            unfelt.RemoveAt(i);
            if (isSeen && Clock.Time < until && target != null) Strike(target, attacker!, isGreat: true, hurls);
        }
        for (int i = waiting.Count - 1; i >= 0; i--)
        {
            var (at, target, attacker, isGreat, hurls) = waiting[i];
            if (Clock.Time < at) continue;
            waiting.RemoveAt(i);
            if (target != null && attacker != null) Strike(target, attacker, isGreat, hurls);
        }
    }

    private void Strike(ZORBattleObject target, ZORBattleObject attacker, bool isGreat, bool hurls)
    {
        if (Find(target) is not { } struck || Find(attacker) is not { } by) return;
        float now = (float)Clock.Time;
        float side = WayOfBlow(by, struck, attacker);
        bool leads = attacker is { Loudness: 1, StrikesLate: false };
        // Whoever acts isn't broken off by it, and whoever is about to be struck doesn't reel before that.
        bool feels = struck.IsGiant && leads;
        if (struck.IsGiant && !leads && isGreat && by.Guest == null) unfelt.Add((now + FeelsLate, target, attacker, hurls));
        if (IsActing(target) && !feels || !leads && (struck.IsGiant || victims.Contains(struck))) return;
        if (feels) HoldGiant(target, struck, attacker, side, hurls);
        float held = hurls && leads ? HoldClimax(attacker) : 0;
        if (leads && isGreat) HoldForSeveral();
        if (leads) PushPicture(hurls ? PushOfUltimate : isGreat ? 1 : by.Leaps ? PushOfBlow : PushOfShot);
        if (leads) Squeeze(struck, isGreat ? SqueezeOfGreat : by.Leaps ? SqueezeOfBlow : SqueezeOfShot);
        // What is harder doesn't wait for the end of what was less.
        float leans = hurls ? Staggers : isGreat ? Lean : Flinch;
        if (struck.IsGiant && now - struck.LeansSince > (!isGreat ? BetweenFlinches : struck.Leans < leans ? 0 : BetweenLeans))
            (struck.LeansSince, struck.Leans, struck.KnockSide) = (now, leans, side);
        if (now - struck.StruckAt > BentFor / 2) struck.StruckAt = now;
        if (!struck.IsGiant) Reel(struck, side, !leads ? ReelOfQuiet : isGreat ? ReelOfGreat : by.Leaps ? ReelOfBlow : ReelOfShot);
        if (leads) Clash(target, attacker, struck, isGreat);
        float toss = hurls ? TossOfUltimate : isGreat ? TossOfGreat : by.Leaps ? TossOfBlow : TossOfShot;
        if (leads && !struck.IsGiant) Toss(struck, toss, held);
        if (struck.KnockShare == Hurled && !hurls && IsThrown(struck)) return;
        if (struck.Holds || !isGreat && (struck.IsGiant || IsThrown(struck))) return;
        struck.KnockSide = side;
        struck.KnockedAt = now + held;
        struck.KnockShare = hurls ? Hurled : isGreat ? GreatKnock : !leads ? QuietKnock : by.Leaps ? PlainKnock : ShotKnock;
        if (!isGreat && !leads) return;
        foreach (var body in target.ModelData.usedMeshRenderer_) body.StillUntil = now + KnockStop + held;
    }

    // The blow of whoever leads stops both for a moment, and pushes the giant half a step back, an ultimate a whole one.
    private static void HoldGiant(ZORBattleObject giant, Fighter struck, ZORBattleObject attacker, float side, bool hurls)
    {
        float now = (float)Clock.Time;
        if (now < struck.KnockedAt + BetweenFlinches) return;
        (struck.KnockSide, struck.KnockedAt, struck.KnockShare) = (side, now, hurls ? WholeStep : GiantsStep);
        foreach (var unit in (ReadOnlySpan<ZORBattleObject>)[giant, attacker])
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = now + GiantStop;
    }

    // 1 to the right, -1 to the left: away from where the other is drawn, or will be in a moment, when he has leapt to him.
    private float WayOfBlow(Fighter by, Fighter struck, ZORBattleObject attacker)
    {
        if (LeapBy(by) is { IsBack: false } leap) return leap.Looks;
        bool comes = by.Leaps && !IsRaid && attacker is { Loudness: 1, Dares: false };
        return comes ? by.IsFoe ? -front : front : SideOf(by, struck);
    }

    // He leads, or gathers for a skill.
    private static bool IsActing(ZORBattleObject unit) => DamagePlotter.instance != null && (unit.Leads || unit.Casts);

    // Whoever acts doesn't sway; a giant does all the same while another one leads.
    private static bool HoldsOut(Fighter fighter, ZORBattleObject unit) =>
        fighter.IsGiant ? unit.Leads || unit is BattleMonster { Resists: true } && !fighter.IsHurt : IsActing(unit);

    // He hangs on the blow for a moment before he flies.
    private static float ThrownBy(Fighter struck)
    {
        float time = (float)Clock.Time - struck.KnockedAt - KnockStop;
        if (time <= 0) return 0;
        float back = Math.Clamp(1 - time / (KnockReturn * MathF.Max(1, struck.KnockShare)), 0, 1);
        return struck.KnockSide * MathF.Min(struck.Half, FarthestKnock) * struck.KnockShare * back * back * MathF.Min(1, time / KnockOut);
    }

    private static bool IsThrown(Fighter struck) =>
        (float)Clock.Time - struck.KnockedAt < KnockStop + KnockReturn * MathF.Max(1, struck.KnockShare);

    // Whoever has been struck by the one who leads doesn't come back at once.
    private static float AwayOf(Fighter struck)
    {
        float thrown = ThrownBy(struck);
        float stays = struck.IsGiant
            ? struck.Girth * struck.Size * PushedBack * HurtOf(struck)
            : MathF.Min(struck.Half, FarthestKnock) * struck.KnockShare * StaysAway * struck.Suffers;
        return MathF.Abs(thrown) > stays ? thrown : struck.KnockSide * stays;
    }

    // Nobody is thrown far into another one of his side, of whom he would hide more than this.
    private const float MayHide = 0.4f;

    private void StopThrow(Fighter struck)
    {
        if (struck.Thrown == 0) return;
        float side = MathF.Sign(struck.Thrown), most = MathF.Abs(struck.Thrown);
        if (IsRaid)
        {
            float left = edge - FromEdge - side * (struck.Across + struck.Aside);
            if (!struck.IsFoe) struck.Thrown = side * MathF.Min(most, MathF.Max(0, left));
            return;
        }
        foreach (var other in fighters)
        {
            if (struck.DeadFor > 0) break;
            if (other == struck || other.IsFoe != struck.IsFoe || other.DeadFor > 0) continue;
            if (Covering(struck, other) < MayHide) continue;
            float apart = side * (other.Across + other.Aside - struck.Across - struck.Aside);
            if (apart > 0) most = MathF.Min(most, MathF.Max(ShortThrow, apart - struck.Half - other.Half));
        }
        // Nor under the buttons at the edge.
        most = MathF.Min(most, MathF.Max(ShortThrow, edge - FromEdge - side * (struck.Across + struck.Aside)));
        struck.Thrown = side * most;
    }

    // What strikes a giant's body goes with it when he lunges.
    private Vector3 CarriedAt(Vector3 point)
    {
        var sum = Vector3.Zero;
        float weights = 1 / (Reach * Reach);
        foreach (var fighter in fighters)
        {
            float apart = ((fighter.Place - point) with { Y = 0 }).Length();
            if (fighter.IsGiant) apart = MathF.Max(0, apart - fighter.Radius);
            float weight = 1 / (apart * apart + 0.01f);
            (sum, weights) = (sum + weight * fighter.CarriedAt(point.Y), weights + weight);
        }
        return sum / weights;
    }

    // What is on a body goes with it. A stroke comes from whoever strikes, however the body is turned.
    private void TakeAlong(Transform node, Fighter whose, bool stays)
    {
        if (node.GetComponent<Effect>() is { } flare && IsAtWeapon(flare.Path))
        {
            if (whose.Body is not { WeaponTip: { } tip }) return;
            moved.Add((node, node.LocalPosition, node.LocalRotation, node.LocalScale));
            node.Position = tip;
            // An arrow lies on the string, before him.
            if (flare.Path.Contains(OnBow, StringComparison.Ordinal) && victims.Count > 0)
            {
                var aim = (ShownOf(victims[0].Stands, victims[0]) - ShownOf(whose.Stands, whose)) with { Y = 0 };
                float chest = whose.Hover + whose.Top * Half;
                node.Position = tip = whose.Node.Position + new Vector3(0, chest, 0) + aim.Normalized() * (BodyOf(whose) + HalfArrow);
            }
            // Over an ally's face it would seem to strike him.
            flare.Passes = IsOverOther(whose, tip);
            if (flare.Passes) flare.Shade = flare.Shade.WithAlpha(flare.Shade.A * OverAlly);
            // A blade gleams where he strikes, not on his way there.
            bool isOnHisWay = LeapBy(whose) is { Stays: false, Time: < LeapIn };
            if (isOnHisWay && flare.Path.Contains(AtBlade, StringComparison.Ordinal)) flare.Shade = Color.Clear;
            // It points at whom it is meant for.
            if (victims.Count > 0) node.Forward = ShownOf(victims[0].Stands, victims[0]) - ShownOf(whose.Stands, whose) - LeapOf(whose);
            return;
        }
        var way = stays ? default : whose.CarriedAt(node.Position.Y);
        // What he leaves in the air lies behind him in the picture, however he turns.
        if (node.GetComponent<Effect>() is { } smear && smear.Path.Contains(Smear, StringComparison.Ordinal))
        {
            // Only whoever has really come from afar leaves any.
            bool isDash = LeapBy(whose) is { IsBack: false, Stays: false } dash && dash.Whole.Length() >= Dash;
            if (!isDash || LeapBy(whose) is not { } leap || ComesPastOther(whose, leap.Looks))
            {
                smear.Shade = Color.Clear;
                return;
            }
            moved.Add((node, node.LocalPosition, node.LocalRotation, node.LocalScale));
            (node.Position, node.Forward) = (node.Position + way, across * leap.Looks);
            return;
        }
        // A ring stays under whoever has been thrown.
        if (!whose.IsGiant && whose.Body is { } body && node.GetComponent<Effect>() is { } ring && IsRing(ring.Path))
        {
            way = body.Carried.Feet with { Y = 0 };
            if (!IsRaid) ring.Shade = ring.Shade.WithAlpha(ring.Shade.A * (1 - whose.Faint));
        }
        string look = node.GetComponent<Effect>() is { } effect ? effect.Path : "";
        bool strikes = IsStroke(look);
        // What he is about to strike with goes with his body.
        if (!whose.IsGiant && IsMenace(look) && whose.Body is { Carried: var carried })
            way = Vector3.Lerp(carried.Feet, carried.Head, Half);
        // A fist or a mouth is its own.
        Vector3? own = null;
        var mouth = new Vector3(0, whose.Hover + whose.Top * Half, 0);
        if (look.Contains(OfMouth, StringComparison.Ordinal)) own = whose.Node.Position + way + mouth;
        else if (look.Contains(OfFists, StringComparison.Ordinal) && whose.Body is { WeaponTip: { } fist }) own = fist;
        else if (whose.IsGiant && IsAnger(look)) own = BrowOf(whose);
        if (own is { } place)
        {
            moved.Add((node, node.LocalPosition, node.LocalRotation, node.LocalScale));
            node.Position = place;
            return;
        }
        if (!strikes && way.LengthSquared() < Unseen * Unseen) return;
        moved.Add((node, node.LocalPosition, node.LocalRotation, node.LocalScale));
        if (strikes)
        {
            var (feet, back) = (whose.Node.Position, Quaternion.Inverse(whose.Turned));
            node.Position = feet + Vector3.Transform(node.Position - feet, back);
            node.Rotation = back * node.Rotation;
            if (IsMenace(look)) node.LocalScale *= BlazeOf(whose);
        }
        node.Position += way;
    }

    // What he leaves behind him would seem to begin at one of his side who stands there.
    private bool ComesPastOther(Fighter whose, float looks)
    {
        var from = ShownOf(whose.Stands, whose) + LeapOf(whose);
        foreach (var mate in fighters)
        {
            if (mate == whose || mate.IsFoe != whose.IsFoe || mate is not { DeadFor: 0, Guest: null }) continue;
            var apart = ShownOf(mate.Stands, mate) - from;
            float behind = -looks * Vector3.Dot(apart, across);
            if (behind > 0 && behind < SmearLength + mate.Half && MathF.Abs(Vector3.Dot(apart, Away)) < SmearLength) return true;
        }
        return false;
    }

    private bool IsOverOther(Fighter whose, Vector3 point)
    {
        if (CameraManager.instance is not { } rig) return false;
        var eye = rig.MainCamera.Transform;
        var there = Seen(eye, point);
        foreach (var (mate, (area, _, _)) in drawn)
            if (mate.IsFoe == whose.IsFoe && IsInWay(mate, whose, whose) && area.Contains(new Vector2(there.X, there.Y) * UsualDepth))
                return true;
        return false;
    }

    // However he turns, it is before him, and not beside him on somebody else.
    private Vector3 BrowOf(Fighter giant)
    {
        float figure = FigureOf(giant);
        return giant.Node.Position
            + new Vector3(0, giant.Top * figure * Brow, 0)
            + (across * AsideOfBrow - Away) * (giant.Radius * figure);
    }

    private static bool IsAnger(string path) =>
        path == "effect/taunt"
        || path.Contains(StrokeEffects.Dare + StrokeEffects.Gift, StringComparison.Ordinal)
        || path.Contains(StrokeEffects.Dare + StrokeEffects.Sign, StringComparison.Ordinal);

    private static bool IsMenace(string path) =>
        path.Contains(StrokeEffects.Folder + StrokeEffects.Menace, StringComparison.Ordinal)
        || path.Contains(StrokeEffects.Folder + StrokeEffects.Book, StringComparison.Ordinal);

    private static bool IsAtWeapon(string path) =>
        path.Contains(StrokeEffects.Folder + StrokeEffects.Flare, StringComparison.Ordinal)
        || path.Contains(StrokeEffects.Folder + StrokeEffects.Arms, StringComparison.Ordinal);

    private static bool IsRing(string path) => path.Contains(Rendering.GridRingEffect.Folder, StringComparison.Ordinal);

    private static bool IsStroke(string path) =>
        path.Contains(StrokeEffects.Folder + StrokeEffects.Swing, StringComparison.Ordinal)
        || path.Contains(StrokeEffects.Folder + StrokeEffects.Claw, StringComparison.Ordinal)
        || path.Contains(StrokeEffects.Folder + StrokeEffects.Smack, StringComparison.Ordinal)
        || IsMenace(path);

    // Degrees by which he is turned towards the eye.
    private float OpeningOf(Fighter fighter, Vector3 looks)
    {
        float aside = Vector3.Dot(looks, across), dying = MathF.Min(1, fighter.DeadFor / TurnInDeath);
        float turn = MathF.Atan2(aside, -Vector3.Dot(looks, Away)) / Angles.Degree;
        if (MathF.Abs(turn) < Back) fighter.Side = MathF.Sign(turn);
        else if (fighter.Side * turn < 0) turn += 360 * fighter.Side;
        // A raid's boss stands on the left. He too falls away from the heroes, with his face to be seen.
        if (fighter.Holds)
        {
            float opened = aside * float.Lerp(Opened, OpenedInDeath, dying);
            return dying > 0 ? opened : turn - Math.Clamp(turn - opened, -BossTurn, BossTurn);
        }
        float farthest =
            IsRaid ? fighter is { Leads: true, Dares: 0, Leaps: true } ? RaidLeadersTurn : RaidersTurn
            : fighter.IsFoe && !BattleMode.IsDuel ? FoesTurn
            : IsOnWay ? RunnersTurn
            : HerosTurn;
        bool isPerson = !fighter.IsFoe || BattleMode.IsDuel;
        if (!IsRaid && isPerson && LeapBy(fighter) is { } leap) farthest = float.Lerp(farthest, StrikersTurn, leap.Share);
        if (fighter.IsFoe && !isPerson) farthest -= Bares * MathF.Max(fighter.Gathers, fighter.Follow);
        if (fighter.IsFoe) farthest = float.Lerp(farthest, TurnOfDead, dying);
        float opening = turn - Math.Clamp(turn, -farthest, farthest);
        return fighter.IsFoe || BattleMode.IsDuel || IsOnWay ? opening : opening * fighter.Rest;
    }

    // To the right, in radians. He swings back past the middle before he stands still.
    private static float LeanOf(Fighter giant)
    {
        float time = (float)Clock.Time - giant.LeansSince;
        if (ToppleOf(giant) is > 0 and var topples) return topples * giant.KnockSide * (1 - giant.Steady);
        float hurt = HurtOf(giant), sways = 0;
        if (time < LeanEnd)
        {
            float swing = time - LeanRise;
            float share = swing < 0 ? time / LeanRise : MathF.Cos(swing * Sways * MathF.Tau) * MathF.Exp(-swing * SwayFades);
            sways = giant.Leans * share * MathF.Min(1, (LeanEnd - time) * SwayFades);
        }
        // Whoever is bent by an ultimate sways less far about that.
        return giant.KnockSide * (1 - giant.Steady) * Angles.Degree * (BentOver * hurt + sways * (1 - hurt / 2));
    }

    // It shows in a giant's face too.
    private static void Wince(Fighter fighter, ZORBattleObject unit)
    {
        fighter.Steady = Math.Clamp(fighter.Steady + (HoldsOut(fighter, unit) ? SteadyPace : -SteadyPace) * QelTime.DeltaTime, 0, 1);
        bool winces = fighter.Leans > 0 && fighter.DeadFor == 0 && (float)Clock.Time - fighter.LeansSince < Winces || ToppleOf(fighter) > 0;
        winces = (winces || IsReeling(fighter, unit)) && !HoldsOut(fighter, unit);
        if (winces == fighter.IsWincing) return;
        fighter.IsWincing = winces;
        foreach (var body in unit.ModelData.usedMeshRenderer_) body.Face = winces || fighter.IsWeak ? Pain : "";
    }
}
