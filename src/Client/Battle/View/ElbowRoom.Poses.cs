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

    // Whoever is about to be struck ducks, and doesn't seem to strike himself. The stunned can't.
    private const float BracesIn = 14, BracesOut = 9, Crouched = 0.5f;
    private const string Brace = "brace", Ready = "ready";

    // A boss on his guard doesn't blink, or he would seem to sleep: his movement swings to and fro before that.
    private const float ReadyPace = 4.5f, ReadyMiddle = 0.38f, ReadySwing = 0.3f;

    // Whoever dares others stands at the head of his own, the shield before him.
    private const string Rally = "rally";
    private const float RallyTime = 2.4f;

    // So much is left of how a blow has tipped him over when he takes the lead.
    private const float Catches = 0.3f;

    private bool foesStand;

    // Struck by the one who leads; a giant only by an ultimate.
    private static bool IsReeling(Fighter fighter, ZORBattleObject unit) =>
        fighter.DeadFor == 0 && (!fighter.IsGiant && DamagePlotter.instance is { } numbers && numbers.IsMet(unit) || IsHurt(unit));

    private static bool IsOutshone(Fighter fighter, ZORBattleObject unit) =>
        fighter is { IsGiant: true, DeadFor: 0 } && DamagePlotter.instance is { Told: { } told } && told != unit;

    // Whatever he strikes with meanwhile, he would seem to be the one who acts.
    private static bool AwaitsUltimate(Fighter fighter, ZORBattleObject unit) =>
        fighter.DeadFor == 0 && !unit.IsThrown && DamagePlotter.instance is { Climax: { HasStruck: false } hero } && hero != unit;

    private void SeeFoes() => foesStand = fighters.Exists(static fighter => fighter is { IsFoe: true, DeadFor: 0 });

    // His body tells what he does, not what has been done to him.
    private static void StandUp(Fighter fighter)
    {
        fighter.ReelsSince = fighter.TossedAt = fighter.KnockedAt = fighter.StruckAt = float.NegativeInfinity;
        (fighter.TossedBy, fighter.Reels, fighter.Suffers) = (0, 0, 0);
        fighter.Tilt *= Catches;
    }

    private void TakePose(Fighter fighter, ZORBattleObject unit)
    {
        if (unit.Leads && !fighter.Leads) StandUp(fighter);
        fighter.Leads = unit.Leads;
        fighter.Guard = Math.Clamp(fighter.Guard + (foesStand ? GuardPace : -GuardPace) * QelTime.DeltaTime, 0, 1);
        bool follows = unit.Leads && (foesStand || IsFinal) && fighter.DeadFor == 0 && LeapBy(fighter) is not { IsBack: true };
        fighter.Follow = Math.Clamp(fighter.Follow + (follows ? FollowsIn : -FollowsOut) * QelTime.DeltaTime, 0, 1);
        bool isCalm = !unit.Leads && (foesStand || IsFinal) && !fighter.IsGiant;
        fighter.Calm = Math.Clamp(fighter.Calm + (isCalm ? FollowsOut : -FollowsIn) * QelTime.DeltaTime, 0, 1);
        float time = (float)Clock.Time - fighter.StruckAt, bent = 0;
        if (!fighter.IsGiant && fighter.DeadFor == 0 && time < BentFor)
            bent = time < BendsIn ? time / BendsIn : 1 - (time - BendsIn) / (BentFor - BendsIn);
        bool isStruck = IsReeling(fighter, unit);
        Suffer(fighter, unit, isStruck);
        float reels = isStruck ? 1 : IsOutshone(fighter, unit) ? GiantsCalm : 0;
        float inward = fighter.IsGiant ? ReelsOut : ReelsIn;
        fighter.Reels += Math.Clamp(reels - fighter.Reels, -ReelsOut * QelTime.DeltaTime, inward * QelTime.DeltaTime);
        float flinch = BentBy * MathF.Max(bent * (2 - bent), (fighter.IsGiant ? Recoils : StaysBent) * fighter.Suffers);
        bool isFree = reels == 0 && fighter is { IsGiant: false, DeadFor: 0 } && !unit.IsThrown;
        bool braces = !IsRaid && isFree && victims.Contains(fighter) && !IsActing(unit);
        float braced = Math.Clamp(fighter.Braces + (braces ? BracesIn : -BracesOut) * QelTime.DeltaTime, 0, 1);
        float dares = Math.Clamp(fighter.Dares + (unit.Dares && fighter.DeadFor == 0 ? BracesIn : -BracesOut) * QelTime.DeltaTime, 0, 1);
        // What holds a boss but doesn't delay his greatest skill seems to be nothing to him.
        bool defies = fighter.IsGiant && !isStruck && (unit is BattleMonster { Resists: true } || AwaitsUltimate(fighter, unit));
        float defied = Math.Clamp(fighter.Defies + (defies ? BracesIn : -BracesOut) * QelTime.DeltaTime, 0, 1);
        bool changes = !fighter.Cheers && braced + fighter.Braces + dares + fighter.Dares + defied + fighter.Defies > 0;
        (fighter.Braces, fighter.Dares, fighter.Defies) = (braced, dares, defied);
        // Whoever leads draws back before his blow begins: his body shows at once what he is about to do.
        bool gathers = follows && unit.Gathers;
        Whirl(fighter, unit, gathers);
        fighter.Gathers = gathers ? 1 : MathF.Max(0, fighter.Gathers - FollowsIn * QelTime.DeltaTime);
        bool retreats = gathers && LeapBy(fighter) is not { IsStriking: true };
        fighter.Retreats = Math.Clamp(fighter.Retreats + (retreats ? FollowsIn : -Lunges) * QelTime.DeltaTime, 0, 1);
        bool lingers = follows && unit.HasStruck;
        foreach (var body in unit.ModelData.usedMeshRenderer_)
        {
            (body.Guard, body.Follow, body.Calm) = (fighter.Guard, fighter.Follow, fighter.Guest != null ? 0 : fighter.Calm);
            body.Flinch = flinch;
            body.Reels = fighter.Reels;
            body.Lingers = lingers;
            body.Gathers = fighter.Gathers;
            if (changes)
                body.Gesture =
                    dares > 0 ? (Rally, (float)Clock.Time / RallyTime, dares)
                    : braced > 0 ? (Brace, Crouched, braced)
                    : defied > 0 ? (Ready, ReadyMiddle + ReadySwing * MathF.Sin((float)Clock.Time * ReadyPace), defied)
                    : default;
        }
    }
}
