using System.Numerics;
using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Shared;
using Rendering;

// Whoever leads and whom he strikes are seen, whoever stands before them: they are drawn over him. And while a hero leads, marked ground
// only warns.
public partial class ElbowRoom
{
    // How much of a body may be covered, and how much nearer than whoever covers more it is drawn then.
    private const float MayCover = 0.08f, BeforeOthers = 1, NearestBefore = 5, Taller = 1.3f;

    // How much is left of whoever has fallen, and of whoever stands in the way, and how fast they fade.
    private const float FallenSeen = 0.1f, InWaySeen = 0.26f, FaintPace = 12, AtOnce = 60, ShadowGoes = 0.9f;

    private const float ShadeIn = 7, ShadeOut = 3.5f;

    // Whoever falls is seen for so long, until he lies. Then he is in nobody's way. An enemy who leads
    // would seem to throw him about.
    private const float FallSeen = 0.75f, FallSeenByFoes = 0.3f;

    // In raids the player has to see it at any time, once he knows whose it is.
    private const float QuietGround = 0.3f, QuietInRaid = 0.36f, GroundPace = 6, GroundPaceInRaid = 16;

    // Of more, their rings are enough.
    private const int MostShown = 2;

    // What was there before he led goes so fast, and so much is left of it; of what lasts more.
    private const float HushIn = 0.05f, Hushed = 0.06f, HushedLasting = 0.08f;
    private const float Settles = 0.7f, Settled = 0.14f;
    private const string OfSkills = "effect/", OfTicks = "cc/x", OfClash = StrokeEffects.Folder + StrokeEffects.Clash;

    private readonly List<ZORBattleObject> shown = [];
    private (ZORBattleObject? Leader, ZORBattleObject? Prey) marked;
    private float groundLoudness = 1;
    private bool isGroundTold;

    // Whoever has left marked ground for so long is safe.
    private const float LeftGround = 0.3f;

    // Whoever is so close to the ground that has been struck jumps away from it, so high.
    private const float Close = 1.2f, JumpsHigh = 0.8f;

    // The middle of the ground that was marked last, and until when.
    private (Vector3 Middle, float Until) warned;

    /// <summary>What marks whoever leads passes on with the lead, also if that happens at the end of a frame.</summary>
    public static void FollowLead()
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return;
        if (room.fighters.Count > 0) room.SeeStage();
    }

    // Who must be seen.
    private void SeeStage()
    {
        var leader = DamagePlotter.instance is { } numbers ? numbers.Told : null;
        var lead = (leader, leader != null ? DamagePlotter.instance!.Blow.Prey : null);
        if (lead != marked)
        {
            marked = lead;
            foreach (var unit in known.Keys)
                if (unit != null && unit.SceneObject.ActiveInHierarchy) unit.FollowLead();
        }
        shown.Clear();
        if (leader != null)
        {
            shown.Add(leader);
            if (DamagePlotter.instance!.Blow.Prey is { } prey) shown.Add(prey);
            else if (leader.MeantFor.Count <= MostShown) shown.AddRange(leader.MeantFor);
        }
    }

    private void ShowWhoLeads(Transform eye)
    {
        var leader = DamagePlotter.instance is { } numbers ? numbers.Told : null;
        bool isTheirs = leader == null || leader.IsTeam(BattleActor.Team.Enemy);
        var (quiet, pace) = IsRaid ? (QuietInRaid, GroundPaceInRaid) : (QuietGround, GroundPace);
        // What warns is there with the first moment, and in raids together with all that names whoever will strike it.
        isGroundTold =
            DamagePlotter.instance is { IsGroundMarked: true, IsGroundUrgent: var urgent } && (isGroundTold || isTheirs || urgent);
        groundLoudness =
            isTheirs ? 1
            : IsRaid && !isGroundTold ? 0
            : float.Lerp(groundLoudness, quiet, MathF.Min(1, pace * QelTime.DeltaTime));
        if (groundLoudness < Unseen) groundLoudness = 0;
        if (leader != null && DamagePlotter.instance!.HasMissed(IsGroundEmpty(), out var boss, out float since)) TellMiss(boss, since);
        foreach (var mark in GroundMark.Visible)
        {
            mark.Loudness = mark.Body > 0 ? groundLoudness : 1;
            if (mark is { Body: > 0, Tint.A: > 0 }) warned = (mark.Middle, (float)Clock.Time);
        }
        foreach (var (unit, fighter) in known)
        {
            if (unit == null || unit.ModelData == null) continue;
            bool isFallen = leader != null && fighter.DeadFor > (isTheirs && fighter.IsFoe ? FallSeenByFoes : FallSeen);
            bool isLying = isFallen && fighter is { Guest: null, IsGiant: false } && !onStage.Contains(fighter);
            // Whoever counts is whole at once.
            bool counts = onStage.Contains(fighter);
            bool isSeen = counts && fighter.Guest == null && !IsFlung(fighter);
            float before = isSeen ? HiddenBy(eye, fighter) + BeforeMarvel(fighter) : 0;
            DrawBefore(unit, fighter, before);
            float pales = FaintBeforeOthers(fighter);
            if (pales > 0) (fighter.Pales, fighter.PalesUntil) = (pales, (float)Clock.Time + HidesFor);
            float faint = isLying ? 1 : !counts && Clock.Time < fighter.PalesUntil ? fighter.Pales : 0;
            float step = (counts ? AtOnce : FaintPace) * QelTime.DeltaTime;
            Fade(fighter, unit, Math.Clamp(faint, fighter.Faint - step, fighter.Faint + step));
            ShadeOthers(unit, fighter, counts);
        }
    }

    // While a skill leads, or somebody falls in a duel, the others stand in the shade, and always whoever might be taken for the leader.
    // In a dark field they do so anyway.
    private void ShadeOthers(ZORBattleObject unit, Fighter fighter, bool counts)
    {
        bool isShaded =
            !counts
            && fighter is { DeadFor: 0, IsGiant: false, Guest: null }
            && (IsTurning || DamagePlotter.instance is { Leading: not null } || IsCloseBeforeLeader(fighter))
            && CameraManager.instance is not { isDarkScene: true };
        float step = (isShaded ? ShadeIn : ShadeOut) * QelTime.DeltaTime;
        fighter.Shaded = Math.Clamp(isShaded ? 1 : 0, fighter.Shaded - step, fighter.Shaded + step);
        // A creature that leads strikes with what is its own.
        float swells = fighter is { IsFoe: true, IsGiant: false } && !IsRaid && unit is BattleMonster ? fighter.Follow : 0;
        foreach (var body in unit.ModelData.usedMeshRenderer_) (body.Shaded, body.Swells) = (fighter.Shaded, swells);
    }

    private bool IsGroundEmpty()
    {
        foreach (var unit in known.Keys)
            if (unit is BattleHero { IsMyMainHero: true } hero && hero.InDangerAt > Clock.Time - LeftGround) return false;
        return true;
    }

    // Those who have left marked ground in time read it, and the ground says so too.
    private void TellMiss(ZORBattleObject boss, float since)
    {
        foreach (var (unit, fighter) in known)
            if (unit is BattleHero { IsMyMainHero: true, IsDead: false } hero && hero.InDangerAt >= since && fighters.Contains(fighter))
                unit.ShowDamage(0, eDamageResultType.Miss, false, false, DamagePlotter.Usual, default, isSkillDamage: true, boss);
        if (!IsRaid || warned.Until < since) return;
        uDamage.TellMiss(warned.Middle, boss);
        foreach (var fighter in fighters)
            if (fighter is { IsFoe: false, Guest: null, DeadFor: 0 } && TouchesMark(fighter.Place, fighter.Radius + Close))
                JumpAside(fighter);
    }

    // Whoever has only just been missed.
    private void JumpAside(Fighter hero)
    {
        Toss(hero, JumpsHigh, held: 0);
        float side = Vector3.Dot(hero.Place - warned.Middle, across);
        (hero.KnockSide, hero.KnockedAt, hero.KnockShare) = (side < 0 ? -1 : 1, (float)Clock.Time - KnockStop, GreatKnock);
    }

    // One large thing at a time.
    private static void Hush(Effect effect)
    {
        if (DamagePlotter.instance is not { Told: { } leader } numbers) return;
        bool isOfClash = effect.Path.StartsWith(OfClash, StringComparison.Ordinal);
        bool isOfBlow = IsStroke(effect.Path) || IsRaid && isOfClash;
        bool isOfSkill = effect.Path.StartsWith(OfSkills, StringComparison.Ordinal);
        if (!isOfBlow && !isOfClash && !isOfSkill && !effect.Path.StartsWith(OfTicks, StringComparison.Ordinal)) return;
        // It must be seen until it is broken, and a crater for as long as it smokes.
        if (effect.Path is FootEffects.Dome or Comet) return;
        var whole = effect.GetComponentInParent<Glint>();
        if (whole == null) return;
        // What burns him again and again belongs to nobody's deed.
        bool isTick = !effect.Loop && !isOfBlow && !isOfClash && whole is { Striker: null, Struck: null, battleObject_: not null };
        if (isTick && whole.caster_ == whole.battleObject_!.ModelData)
        {
            effect.Shade = effect.Shade.WithAlpha(effect.Shade.A * Settled);
            return;
        }
        // What lasts on a body, such as its burning, has been seen, and doesn't tell of what is done now.
        if (effect.Loop && !isOfBlow && whole.Striker == null && whole.caster_ != null && effect.Age > Settles)
        {
            effect.Shade = effect.Shade.WithAlpha(effect.Shade.A * Settled);
            return;
        }
        // What lies on the ground in raids is the boss's.
        bool isOwn = whole.battleObject_ == null
            ? IsRaid && leader is BattleMonster
            : (whole.Striker != null ? whole.Striker : whole.battleObject_) == leader;
        if (whole.battleObject_ == null && !IsRaid) return;
        // What the last blow of others has burst into goes by itself.
        if (isOfClash && !isOfBlow && !isOwn) return;
        // What he is about to strike with is seen for as long as he gathers.
        if (isOwn && IsMenace(effect.Path)) return;
        // What earlier skills have left on the leader himself doesn't tell of what he does now.
        if (isOwn && effect.Loop && !isOfBlow && whole.Striker == null && whole.battleObject_ == leader) isOwn = numbers.Concerns(leader);
        float now = (float)Clock.Time, since = now - (isOwn ? numbers.OwnSince(leader) : numbers.ClearSince);
        // While marked ground waits for its blow, nothing of others is loud, however new it is.
        bool isWarned = !isOwn && numbers.IsWarning;
        if (isWarned) since = now - numbers.LeadsSince;
        // What begins to last on somebody whom the leader has nothing to do with isn't his.
        else if (!isOwn && effect.Loop && whole.Striker == null && whole.battleObject_ is { } bearer && !numbers.Concerns(bearer))
            since = MathF.Max(since, HushIn);
        else if (effect.Age <= since) return;
        if (isOwn ? effect.Loop : whole.Striker != null) return;
        float share = isOwn || whole.battleObject_ == null ? 1 : Math.Clamp(since / HushIn, 0, 1);
        float left = float.Lerp(1, effect.Loop && !isWarned ? HushedLasting : Hushed, share);
        effect.Shade = effect.Shade.WithAlpha(effect.Shade.A * left);
    }

    // While somebody presents himself.
    private void ShowNobody()
    {
        foreach (var (unit, fighter) in known)
        {
            if (unit == null || unit.ModelData == null) continue;
            Fade(fighter, unit, 0);
            DrawBefore(unit, fighter, 0);
            (fighter.Reels, fighter.Suffers, fighter.Shaded) = (0, 0, 0);
            foreach (var body in unit.ModelData.usedMeshRenderer_)
            {
                (body.Swells, body.Shaded) = (0, 0);
                (body.Flinch, body.Reels, body.Lingers) = (0, 0, false);
                if (fighter.Braces + fighter.Smites > 0 || fighter.Welcomes) body.Gesture = default;
                if (fighter.Welcomes) body.Face = "";
            }
            (fighter.Braces, fighter.Smites, fighter.Welcomes) = (0, 0, false);
        }
    }

    private static void Fade(Fighter fighter, ZORBattleObject unit, float faint)
    {
        if (faint == fighter.Faint) return;
        fighter.Faint = faint;
        // Nobody would know whose shadow it is.
        bool isUnseen = faint > ShadowGoes;
        if (isUnseen && !fighter.IsUnseen) RenderManager.RemoveActorShadow(unit.ModelData);
        else if (!isUnseen && fighter.IsUnseen && fighter.DeadFor == 0) RenderManager.AddActorShadow(unit.ModelData);
        fighter.IsUnseen = isUnseen;
        RenderManager.SetSeeThrough(unit.ModelData, float.Lerp(1, FallenSeen, faint));
    }

    private static void DrawBefore(ZORBattleObject unit, Fighter fighter, float metres)
    {
        if (fighter.Before == metres) return;
        fighter.Before = metres;
        foreach (var body in unit.ModelData.usedMeshRenderer_) body.Before = metres;
    }

    // How much nearer he must be drawn so that nobody who lives hides him.
    private float HiddenBy(Transform eye, Fighter one)
    {
        float nearer = 0;
        foreach (var unit in known.Keys)
            if (Find(unit) is { Guest: null, DeadFor: 0 } other && other != one && fighters.Contains(other))
            {
                // Of two who count the smaller one is before a giant, and in a raid also before all with which that one strikes. A giant
                // over somebody who stands before him would look wrong.
                bool isSmaller = other.IsGiant && one.Top * Taller < other.Top;
                if (onStage.Contains(other) ? !isSmaller : one.IsGiant) continue;
                if (other.Holds && other == onStage[0]) return NearestBefore;
                if (HiddenShare(eye, other, one) > MayCover) nearer = MathF.Max(nearer, one.Depth - other.Depth + BeforeOthers);
            }
        return MathF.Min(nearer, NearestBefore);
    }

    private float HiddenShare(Transform eye, Fighter before, Fighter one)
    {
        var (near, far) = (Frame(before, WithArms), Frame(one, 1));
        if (near.Depth >= far.Depth) return 0;
        var covered = Vector2.Min(near.High, far.High) - Vector2.Max(near.Low, far.Low);
        var whole = far.High - far.Low;
        return covered is { X: > 0, Y: > 0 } ? covered.X * covered.Y / (whole.X * whole.Y) : 0;

        (Vector2 Low, Vector2 High, float Depth) Frame(Fighter fighter, float wide)
        {
            var feet = ShownOf(fighter.Stands, fighter) + LeapOf(fighter) + new Vector3(0, fighter.Hover, 0);
            // His movement may take him further than his feet.
            if (fighter == one) feet += fighter.Swing with { Y = 0 };
            // Whoever reels from a blow is seen beside his feet.
            var (aside, up) = MathF.SinCos(fighter.Tilt * Angles.Degree);
            var (foot, head) = (Seen(eye, feet), Seen(eye, feet + fighter.Top * (across * aside + new Vector3(0, up, 0))));
            float half = wide * BodyOf(fighter) / foot.Z;
            return (new(MathF.Min(foot.X, head.X) - half, foot.Y), new(MathF.Max(foot.X, head.X) + half, head.Y), foot.Z);
        }
    }
}
