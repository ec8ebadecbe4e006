using BattleSystem;
using Host;

// Around whoever uses his ultimate, and those whom he means, it stays dark until his blow has been seen. It holds everybody for a moment.
public partial class ElbowRoom
{
    private const float Gloom = 0.85f, GloomGoes = 2.6f, HoldsClimax = 0.17f, BetweenClimaxes = 1.5f, Fresh = 0.1f, JustBegun = 0.4f;

    private float gloom, climaxAt = float.NegativeInfinity;

    // Whoever presents himself, and how old each effect was when he began.
    private readonly Dictionary<Effect, float> leftOver = [];
    private ZORBattleObject? presenter;

    private void SeePresenter()
    {
        var now = CutsceneCameraActorController.instance is { BattleObject: { } unit } ? unit : null;
        if (now == presenter) return;
        presenter = now;
        leftOver.Clear();
        if (now == null) return;
        foreach (var effect in Effect.Visible)
        {
            if (effect.GetComponentInParent<Glint>() is not { } whole) continue;
            bool isOwn = whole.battleObject_ == now && (effect.Loop || effect.Age < JustBegun);
            if (!isOwn && effect.Age > Fresh) leftOver[effect] = effect.Age;
        }
    }

    // Time stands still for it, maybe right before his face.
    private bool IsLeftOver(Effect effect) => leftOver.TryGetValue(effect, out float age) && effect.Age >= age;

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
