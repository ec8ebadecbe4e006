using BattleSystem;
using Host;
using Rendering;

// Of all who fight one stands out at a time: whoever leads has an outline in the light of his side, and over his bar the sign of what he
// does, be it a plain blow. So each moment tells who acts, and with what.
public partial class ZORBattleObject
{
    private static readonly Color ownLight = Color.Hex("FFE27A"), foesLight = Color.Hex("FF5A46");

    private uSkillSign? blowSign;
    private bool isLit;

    private bool BearsBlowSign => blowSign != null && blowSign.ShowsBlow(this);

    /// <summary>With the light of whoever leads, or with what else its outline tells.</summary>
    protected void ShowOutline() =>
        RenderManager.ShowSide(ModelData, !isLit ? SideColor : IsTeam(BattleActor.Team.Enemy) ? foesLight : ownLight);

    private void StandOut()
    {
        var numbers = DamagePlotter.instance;
        bool leads = numbers != null && HasActor && !IsDead && numbers.Told == this;
        if (leads != isLit)
        {
            isLit = leads;
            ShowOutline();
            if (!leads) EndLines();
        }
        bool strikes = leads && numbers!.Blow.By == this;
        if (BearsBlowSign) blowSign!.Lasts(strikes);
        else if (strikes && SkillManager.NormalAttacks is [{ SkillTable: { } blow }, ..])
        {
            blowSign = BattleOverlays.Take<uSkillSign>();
            if (blowSign != null) blowSign.Begin(this, blow, isPlain: true);
        }
    }

    private void EndStand()
    {
        if (isLit && ModelData != null) RenderManager.ShowSide(ModelData, SideColor);
        isLit = false;
        if (BearsBlowSign) blowSign!.Lasts(false);
        blowSign = null;
    }
}
