using System.Numerics;
using BattleSystem;
using Host;

// Whoever only stands by takes part: he looks at what happens, urges on whoever of his side draws back and is on his guard while an enemy
// does; when one of his side has struck he shouts for joy, and when one has been struck he starts back. Nobody stands still.
public partial class ElbowRoom
{
    private const float HopTime = 0.34f, HopHeight = 0.2f, HopSpread = 0.16f;

    // In seconds, each a little later than the other.
    private const float JoyTime = 0.95f, DismayTime = 0.9f, WaryPace = 0.9f, MoodIn = 9, MoodOut = 7;
    // So much less of it is seen while a skill leads.
    private const float Calmer = 0.3f;
    private const string Joy = "rejoice", Dismay = "dismay", Wary = "wary", Urge = "urge";

    // In metres: a step towards what he likes to see and away from what he fears, and how far he wanders meanwhile.
    private const float Closer = 0.3f, Wanders = 0.16f, WanderPace = 1.5f;

    // In degrees: how far a head turns on its neck, and how far a face may turn away from the eye.
    private const float HeadTurns = 34, FaceTurns = 64, HeadPace = 6;

    // Of his life: whoever has less left suffers, and rejoices when he is saved.
    private const float Weak = 0.3f;

    private void TakePart(Fighter fighter, ZORBattleObject unit)
    {
        bool isWeak = fighter is { IsFoe: false, DeadFor: 0, Guest: null } && unit.HP < unit.MaxHP * Weak, wasWeak = fighter.IsWeak;
        if (wasWeak && !isWeak && fighter.DeadFor == 0) fighter.SavedAt = (float)Clock.Time;
        fighter.IsWeak = isWeak;
        if (RejoicesOnWay(fighter, unit)) return;
        var numbers = DamagePlotter.instance;
        var leader = numbers != null ? numbers.Told : null;
        bool standsBy =
            fighter is { IsGiant: false, DeadFor: 0, Guest: null, Cheers: false, IsWincing: false, Braces: 0 }
            && leader != null
            && leader != unit
            && !unit.Casts;
        bool isOwn = standsBy && Find(leader) is { } mate && mate.IsFoe == fighter.IsFoe;
        bool hasMet = standsBy && numbers!.HasMet(leader!);
        // Help is a relief, also for whoever has hardly any life left after it.
        if (isOwn && (hasMet || leader!.HasStruck) && leader!.MeantFor.Contains(unit)) fighter.SavedAt = (float)Clock.Time;
        bool isSaved = fighter.DeadFor == 0 && Clock.Time < fighter.SavedAt + JoyTime;
        string mood =
            !standsBy ? ""
            : isSaved ? Joy
            : isWeak ? Wary
            : hasMet ? isOwn ? Joy : Dismay
            : isOwn ? Urge
            : Wary;
        Feel(fighter, unit, mood);
        var prey = standsBy ? numbers!.Blow.Prey : null;
        LookAt(fighter, unit, !standsBy || prey != null ? prey : leader);
        bool isGlad = isSaved || isOwn && hasMet && !isWeak;
        if (isGlad == fighter.IsGlad && isWeak == wasWeak) return;
        if (isGlad && !fighter.IsGlad) fighter.GladSince = (float)Clock.Time;
        fighter.IsGlad = isGlad;
        if (fighter.Cheers) return;
        foreach (var body in unit.ModelData.usedMeshRenderer_)
            body.Face = isGlad ? Shout
                : fighter.IsWincing || isWeak ? Pain
                : "";
    }

    // Whoever stands before marked ground stays there.
    private Vector3 StepOf(Fighter fighter)
    {
        if (fighter is not { Guest: null, Holds: false, IsGiant: false, DeadFor: 0 } || IsRaid || fighter.Rest < 1) return default;
        float own = fighter.Radius * 40 + fighter.Stands.Z * 9, time = (float)Clock.Time * WanderPace + own;
        float likes = fighter.Feels is Joy or Urge ? 1 : fighter.Feels.Length > 0 ? -1 : 0;
        float aside = (fighter.IsFoe ? -front : front) * likes * fighter.Feeling * Closer + Wanders * MathF.Sin(time);
        return across * aside + Away * (Wanders * MathF.Sin(time * 0.7f));
    }

    private static float LateBy(Fighter fighter) => MathF.Abs(MathF.Sin(fighter.Radius + fighter.Depth * 5)) * HopSpread;

    // One feeling ends before the next one begins.
    private static void Feel(Fighter fighter, ZORBattleObject unit, string mood)
    {
        float now = (float)Clock.Time, time = now - fighter.FeelsSince - LateBy(fighter);
        bool lasts = fighter.Feels == mood && (mood is Wary or Urge || time < (mood == Joy ? JoyTime : DismayTime));
        fighter.Feeling = Math.Clamp(fighter.Feeling + (lasts && time >= 0 ? MoodIn : -MoodOut) * QelTime.DeltaTime, 0, 1);
        if (fighter.Feels != mood && fighter.Feeling == 0) (fighter.Feels, fighter.FeelsSince) = (mood, now);
        float phase = fighter.Feels is Wary or Urge ? time * WaryPace : time / (fighter.Feels == Joy ? JoyTime : DismayTime);
        float seen = fighter.Feeling * (1 - Calmer * fighter.Shaded);
        foreach (var body in unit.ModelData.usedMeshRenderer_) body.Mood = (fighter.Feels, MathF.Max(0, phase), seen);
    }

    private void LookAt(Fighter fighter, ZORBattleObject unit, ZORBattleObject? other)
    {
        if (fighter.IsGiant || fighter.Holds || fighter.Guest != null) return;
        float turn = 0;
        if (Find(other) is { } seen && seen != fighter)
        {
            var way = ShownOf(seen.Stands, seen) + LeapOf(seen) - ShownOf(fighter.Stands, fighter) - LeapOf(fighter);
            float looks = AngleOf(Vector3.Transform(fighter.Node.Forward, fighter.Turned));
            turn = Math.Clamp(Math.Clamp(AngleOf(way), -FaceTurns, FaceTurns) - looks, -HeadTurns, HeadTurns);
        }
        fighter.Looks = float.Lerp(fighter.Looks, turn, MathF.Min(1, HeadPace * QelTime.DeltaTime));
        foreach (var body in unit.ModelData.usedMeshRenderer_) body.HeadTurn = new(0, fighter.Looks);

        // From the eye to the left of the picture, in degrees.
        float AngleOf(Vector3 way) => -MathF.Atan2(Vector3.Dot(way, across), -Vector3.Dot(way, Away)) / Angles.Degree;
    }

    private static float HopOf(Fighter fighter)
    {
        float share = ((float)Clock.Time - fighter.GladSince - LateBy(fighter)) / HopTime;
        return fighter.IsGlad && share is > 0 and < 1 ? HopHeight * fighter.Rest * MathF.Sin(share * MathF.PI) : 0;
    }
}
