using System.Numerics;
using BattleSystem;
using Host;

// Around whoever uses his ultimate, and those whom he means, it stays dark until his blow has been seen. It holds everybody for a moment.
public partial class ElbowRoom
{
    private const float Gloom = 0.85f, GloomGoes = 2.6f, HoldsClimax = 0.17f, BetweenClimaxes = 1.5f, JustBegun = 0.4f;
    private const float Flashes = 0.05f, EntranceGoes = 0.05f, StandsOut = 0.7f, BeforeMarvels = 4, KeepsOrder = 0.9f;
    private const string Entrance = StrokeEffects.Folder + StrokeEffects.Limelight;
    private const string OfMarvels = "grand/";

    private float gloom, climaxAt = float.NegativeInfinity;

    // Whoever presents himself, and since when.
    private ZORBattleObject? presenter;
    private float presentsSince;

    private void SeePresenter()
    {
        var now = CutsceneCameraActorController.instance is { BattleObject: { } unit } ? unit : null;
        if (now == presenter) return;
        if (presenter != null) EndEntrance();
        (presenter, presentsSince) = (now, (float)Clock.Time);
    }

    // So much nearer he is drawn that a wave or a lantern over another one doesn't hide him. Nothing hides whose moment it is.
    private float BeforeMarvel(Fighter one)
    {
        if (gloom == 0) return 0;
        float own = DrawnDepth(one), nearest = own;
        foreach (var other in onStage) nearest = MathF.Min(nearest, DrawnDepth(other) - (one == onStage[0] ? other.Radius : 0));
        return BeforeMarvels + (own - nearest) * (one == onStage[0] ? 1 : KeepsOrder);
    }

    private float DrawnDepth(Fighter one) => one.Depth + Vector3.Dot(LeapOf(one), Away);

    // What he has stood before doesn't come with him to the field.
    private static void EndEntrance()
    {
        foreach (var effect in Effect.Visible)
            if (effect.Path.StartsWith(Entrance, StringComparison.Ordinal) && effect.GetComponentInParent<Glint>() is { } whole)
            {
                whole.Vanish();
                whole.StopSmoothly(EntranceGoes);
            }
    }

    // Time stands still for all that isn't his, maybe right before his face. Nor does what has struck him stay there.
    private bool IsLeftOver(Effect effect)
    {
        if (presenter == null || effect.GetComponentInParent<Glint>() is not { } whole) return false;
        if (whole.battleObject_ != presenter || whole.Struck != null) return true;
        return !effect.Loop && effect.Age > Clock.Time - presentsSince + JustBegun;
    }

    private void ShowClimax(CameraManager rig)
    {
        bool isClimax = DamagePlotter.instance is { Climax: not null };
        if (!isClimax && gloom == 0) return;
        gloom = isClimax ? Gloom : MathF.Max(0, gloom - GloomGoes * QelTime.DeltaTime);
        // A cast makes a darkness of its own.
        Darken(rig, rig.isDarkScene ? 0 : MathF.Max(gloom, looms));
        foreach (var (unit, fighter) in known)
            if (unit != null && unit.ModelData != null)
                foreach (var body in unit.ModelData.usedMeshRenderer_) body.Lifted = gloom > 0 && onStage.Contains(fighter);
    }

    private void EndClimax()
    {
        if (gloom > 0 && dusk != null) dusk.SetActive(false);
        gloom = 0;
    }

    // What bursts in a great moment flashes, and lies behind whoever strikes and whoever is struck from then on: both are to be seen.
    private bool LiesBehind(Effect effect, Glint whole)
    {
        bool isOfMarvel = effect.Path.StartsWith(OfMarvels, StringComparison.Ordinal);
        // So does what somebody helps his own side with.
        if (isOfMarvel && whole.Struck != null && whole.Struck == whole.Striker) return true;
        if (gloom == 0) return false;
        bool isOfHit =
            effect.Path.StartsWith(OfClash, StringComparison.Ordinal) || effect.Path.StartsWith(OfSkills, StringComparison.Ordinal);
        if (!isOfMarvel && (!isOfHit || effect.Age < Flashes)) return false;
        return Find(whole.Struck) is { } struck && onStage.Contains(struck)
            || Find(whole.battleObject_) is { } bearer && onStage.Contains(bearer);
    }

    // For how long the first blow of an ultimate holds whoever is there, before the struck one flies.
    private float HoldClimax(ZORBattleObject attacker)
    {
        float now = (float)Clock.Time;
        if (now < climaxAt + HoldsClimax && now >= climaxAt) return climaxAt + HoldsClimax - now;
        if (now < climaxAt + BetweenClimaxes || DamagePlotter.instance is not { Climax: { } hero } || hero != attacker) return 0;
        climaxAt = now;
        foreach (var (unit, fighter) in known)
            if (unit != null && unit.ModelData != null && fighters.Contains(fighter))
                foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = now + KnockStop + HoldsClimax;
        return HoldsClimax;
    }
}
