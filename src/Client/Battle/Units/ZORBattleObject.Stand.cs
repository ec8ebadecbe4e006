using BattleSystem;
using Host;
using Rendering;

// Of all who fight one stands out at a time: whoever leads has an outline in the light of his side, and over his bar the sign of what he
// does, be it a plain blow. So each moment tells who acts, and with what.
public partial class ZORBattleObject
{
    private const float StandsOutIn = 0.12f;

    private static readonly Color ownLight = Color.Hex("FFE27A"), foesLight = Color.Hex("FF5A46"), unlit = Color.Hex("2A2036");

    private uSkillSign? blowSign;
    private float light;

    private bool BearsBlowSign => blowSign != null && blowSign.ShowsBlow(this);

    // The red outline of whoever is in danger says more.
    private bool IsWarned => SideColor == BattleMode.FoesColor && !IsTeam(BattleActor.Team.Enemy);

    private void StandOut()
    {
        var numbers = DamagePlotter.instance;
        bool leads = numbers != null && HasActor && !IsDead && numbers.Told == this;
        if (!leads && light == 1) EndLines();
        if (leads || light > 0) Light(leads ? 1 : 0);
        // Whoever leads for an instant only doesn't flicker.
        bool strikes = leads && light > 0.5f && numbers!.Blow.By == this;
        if (BearsBlowSign) blowSign!.Lasts(strikes);
        else if (strikes && SkillManager.NormalAttacks is [{ SkillTable: { } blow }, ..])
        {
            blowSign = BattleOverlays.Take<uSkillSign>();
            if (blowSign != null) blowSign.Begin(this, blow, isPlain: true);
        }
    }

    private void Light(float wanted)
    {
        float step = Clock.Delta / StandsOutIn;
        light = Math.Clamp(wanted, light - step, light + step);
        if (IsWarned) return;
        var full = IsTeam(BattleActor.Team.Enemy) ? foesLight : ownLight;
        RenderManager.ShowSide(ModelData, light == 0 ? SideColor : Color.Lerp(SideColor ?? unlit, full, light));
    }

    private void EndStand()
    {
        if (light > 0 && ModelData != null) RenderManager.ShowSide(ModelData, SideColor);
        light = 0;
        if (BearsBlowSign) blowSign!.Lasts(false);
        blowSign = null;
    }
}
