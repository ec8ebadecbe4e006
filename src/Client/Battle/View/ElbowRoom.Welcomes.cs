using BattleSystem;
using Host;

// On the way to the next round the heroes leap for joy, one after the other. Those who wait there see them coming and dare them, each in
// his manner.
public partial class ElbowRoom
{
    // How near the first hero is then, in metres; and in seconds.
    private const float SeesThem = 15, WelcomeTime = 1, WelcomesIn = 0.1f, WelcomesAnew = 3;
    private const float Apart = 3;
    private const float LeapTime = 0.42f, LeapsHigh = 0.6f, LeapsLater = 0.13f, LeapsEvery = 0.62f, LeapsFor = 1.1f;
    private const string Taunt = "taunt";

    private static bool IsOnWay => BattleGame.Instance is { Machine.Current.Id: BattleSystem.Actions.Game.IDs.RoundMove };

    // When they have set out, and have last been seen on their way.
    private float setOutAt = float.NegativeInfinity, onWayAt = float.NegativeInfinity;

    // A fist goes up with each leap.
    private bool RejoicesOnWay(Fighter hero, ZORBattleObject unit)
    {
        if (!IsOnWay || hero is not { IsFoe: false, DeadFor: 0, Guest: null } || BattleMode.IsDuel) return false;
        float now = (float)Clock.Time;
        if (now > onWayAt + LeapTime) setOutAt = now;
        onWayAt = now;
        float time = now - setOutAt - LeapsLater * (unit is BattleHero { HeroPos: var place } ? place : 0);
        float share = time < LeapsFor ? time % LeapsEvery / LeapTime : 1;
        hero.LeapsOnWay = wonAt > setOutAt - WelcomesAnew && share is > 0 and < 1 ? MathF.Sin(share * MathF.PI) : 0;
        (hero.Feels, hero.Feeling) = ("", 0);
        LookAt(hero, unit, null);
        foreach (var body in unit.ModelData.usedMeshRenderer_) body.Mood = (Joy, float.Lerp(0.2f, 0.8f, share), hero.LeapsOnWay);
        return true;
    }

    private void Welcome(Fighter foe, ZORBattleObject unit)
    {
        if (!foe.IsFoe || IsRaid || BattleMode.IsDuel) return;
        float now = (float)Clock.Time;
        if (IsOnWay && now > foe.WelcomesSince + WelcomesAnew && SeesHero(foe)) foe.WelcomesSince = now + Apart * LateBy(foe);
        float share = (now - foe.WelcomesSince) / WelcomeTime;
        bool welcomes = share is > 0 and < 1 && foe is { DeadFor: 0, Braces: 0 } && !unit.Leads;
        if (!welcomes && !foe.Welcomes) return;
        foe.Welcomes = welcomes;
        float weight = MathF.Min(1, MathF.Min(share, 1 - share) / WelcomesIn);
        foreach (var body in unit.ModelData.usedMeshRenderer_)
            (body.Face, body.Gesture) = welcomes ? (Shout, (Taunt, share, weight)) : ("", default);
    }

    private bool SeesHero(Fighter foe) =>
        fighters.Exists(hero => hero is { IsFoe: false, DeadFor: 0 } && (hero.Stands - foe.Stands).Length() < SeesThem);
}
