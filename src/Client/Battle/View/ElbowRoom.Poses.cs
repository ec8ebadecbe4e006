using BattleSystem;
using Host;

// How fighters hold themselves: on their guard while a foe stands, and bent by each blow. Whoever leads keeps the end of his own until it
// has been read, while the plain blows of all others are held back: his body tells who acts.
public partial class ElbowRoom
{
    // A body bends at once and takes its time to come back. Giants sway instead.
    private const float BendsIn = 0.05f, BentFor = 0.46f, BentBy = 1.2f, GuardPace = 5;
    private const float FollowsIn = 14, FollowsOut = 6, Lunges = 16;

    // Whoever has been struck by the one who leads stays bent that much, until another one leads.
    private const float StaysBent = 0.9f, ReelsIn = 20, ReelsOut = 5;

    // A giant gathers and strikes with so much less of his body while another one leads.
    private const float GiantsCalm = 0.6f;

    // Whoever is about to be struck ducks, and doesn't seem to strike himself.
    private const float BracesIn = 14, BracesOut = 9, Crouched = 0.5f;
    private const string Brace = "brace";

    private bool foesStand;

    private static bool IsReeling(Fighter fighter, ZORBattleObject unit) =>
        fighter is { IsGiant: false, DeadFor: 0 } && DamagePlotter.instance is { } numbers && numbers.IsMet(unit);

    private static bool IsOutshone(Fighter fighter, ZORBattleObject unit) =>
        fighter is { IsGiant: true, DeadFor: 0 } && DamagePlotter.instance is { Told: { } told } && told != unit;

    private void SeeFoes() => foesStand = fighters.Exists(static fighter => fighter is { IsFoe: true, DeadFor: 0 });

    private void TakePose(Fighter fighter, ZORBattleObject unit)
    {
        fighter.Guard = Math.Clamp(fighter.Guard + (foesStand ? GuardPace : -GuardPace) * QelTime.DeltaTime, 0, 1);
        bool follows = unit.Leads && foesStand && fighter.DeadFor == 0 && LeapBy(fighter) is not { IsBack: true };
        fighter.Follow = Math.Clamp(fighter.Follow + (follows ? FollowsIn : -FollowsOut) * QelTime.DeltaTime, 0, 1);
        bool isCalm = !unit.Leads && foesStand && !fighter.IsGiant;
        fighter.Calm = Math.Clamp(fighter.Calm + (isCalm ? FollowsOut : -FollowsIn) * QelTime.DeltaTime, 0, 1);
        float time = (float)Clock.Time - fighter.StruckAt, bent = 0;
        if (!fighter.IsGiant && fighter.DeadFor == 0 && time < BentFor)
            bent = time < BendsIn ? time / BendsIn : 1 - (time - BendsIn) / (BentFor - BendsIn);
        float reels = IsReeling(fighter, unit) ? 1 : IsOutshone(fighter, unit) ? GiantsCalm : 0;
        float inward = fighter.IsGiant ? ReelsOut : ReelsIn;
        fighter.Reels += Math.Clamp(reels - fighter.Reels, -ReelsOut * QelTime.DeltaTime, inward * QelTime.DeltaTime);
        float flinch = BentBy * MathF.Max(bent * (2 - bent), fighter.IsGiant ? 0 : StaysBent * fighter.Reels);
        bool braces = !IsRaid && reels == 0 && fighter is { IsGiant: false, DeadFor: 0 } && victims.Contains(fighter) && !IsActing(unit);
        float braced = Math.Clamp(fighter.Braces + (braces ? BracesIn : -BracesOut) * QelTime.DeltaTime, 0, 1);
        bool changes = !fighter.Cheers && (braced > 0 || fighter.Braces > 0);
        fighter.Braces = braced;
        // Whoever leads draws back before his blow begins: his body shows at once what he is about to do.
        bool gathers = follows && unit.Gathers;
        fighter.Gathers = gathers ? 1 : MathF.Max(0, fighter.Gathers - FollowsIn * QelTime.DeltaTime);
        bool retreats = gathers && LeapBy(fighter) is not { IsStriking: true };
        fighter.Retreats = Math.Clamp(fighter.Retreats + (retreats ? FollowsIn : -Lunges) * QelTime.DeltaTime, 0, 1);
        bool lingers = follows && unit.HasStruck;
        foreach (var body in unit.ModelData.usedMeshRenderer_)
        {
            (body.Guard, body.Follow, body.Calm) = (fighter.Guard, fighter.Follow, fighter.Calm);
            body.Flinch = flinch;
            body.Reels = fighter.Reels;
            body.Lingers = lingers;
            body.Gathers = fighter.Gathers;
            if (changes) body.Gesture = braced > 0 ? (Brace, Crouched, braced) : default;
        }
    }
}
