using BattleSystem;
using Host;

// How fighters hold themselves: on their guard while a foe stands, and bent by each blow. Whoever leads keeps the end of his own until it
// has been read, while the plain blows of all others are held back: his body tells who acts.
public partial class ElbowRoom
{
    // A body bends at once and takes its time to come back. Giants sway instead.
    private const float BendsIn = 0.05f, BentFor = 0.46f, BentBy = 1.2f, GuardPace = 5;
    private const float FollowsIn = 14, FollowsOut = 6;

    private bool foesStand;

    private void SeeFoes() => foesStand = fighters.Exists(static fighter => fighter is { IsFoe: true, DeadFor: 0 });

    private void TakePose(Fighter fighter, ZORBattleObject unit)
    {
        fighter.Guard = Math.Clamp(fighter.Guard + (foesStand ? GuardPace : -GuardPace) * QelTime.DeltaTime, 0, 1);
        bool follows = unit.Leads && foesStand && fighter is { IsGiant: false, DeadFor: 0 } && LeapBy(fighter) is not { IsBack: true };
        fighter.Follow = Math.Clamp(fighter.Follow + (follows ? FollowsIn : -FollowsOut) * QelTime.DeltaTime, 0, 1);
        bool isCalm = !unit.Leads && foesStand && !fighter.IsGiant;
        fighter.Calm = Math.Clamp(fighter.Calm + (isCalm ? FollowsOut : -FollowsIn) * QelTime.DeltaTime, 0, 1);
        float time = (float)Clock.Time - fighter.StruckAt, bent = 0;
        if (!fighter.IsGiant && fighter.DeadFor == 0 && time < BentFor)
            bent = time < BendsIn ? time / BendsIn : 1 - (time - BendsIn) / (BentFor - BendsIn);
        foreach (var body in unit.ModelData.usedMeshRenderer_) 
            (body.Guard, body.Follow, body.Calm, body.Flinch) = (fighter.Guard, fighter.Follow, fighter.Calm, BentBy * bent * (2 - bent));
    }
}
