using BattleSystem;
using Host;

// While the party runs up to them, those who wait there see it coming: one after the other they dare it, each in his manner.
public partial class ElbowRoom
{
    // How near the first hero is then, in metres; and in seconds.
    private const float SeesThem = 20, WelcomeTime = 1, WelcomesIn = 0.1f, WelcomesAnew = 3;
    private const float Apart = 3;
    private const string Taunt = "taunt";

    private static bool IsOnWay => BattleGame.Instance is { Machine.Current.Id: BattleSystem.Actions.Game.IDs.RoundMove };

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
