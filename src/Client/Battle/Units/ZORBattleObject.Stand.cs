using BattleSystem;
using Host;
using Rendering;

// Of all who fight one stands out at a time: whoever leads has an outline in the light of his side, and over his bar the sign of what he
// does, be it a plain blow. So each moment tells who acts, and with what.
public partial class ZORBattleObject
{
    private static readonly Color ownLight = Color.Hex("FFE27A"), foesLight = Color.Hex("FF4A1E"), unlit = Color.Hex("2A2036");

    // Of the colour of his side, where each has one.
    private const float Dimmed = 0.72f;

    private uSkillSign? blowSign;
    private bool isLit, isMarked;

    private bool BearsBlowSign => blowSign != null && blowSign.ShowsBlow(this);

    private Color? Outline =>
        isLit ? (IsTeam(BattleActor.Team.Enemy) ? foesLight : ownLight)
        : BattleMode.IsDuel && SideColor is { } side ? Color.Lerp(side, unlit, Dimmed)
        : SideColor;

    /// <summary>With the light of whoever leads, or with what else its outline tells.</summary>
    protected void ShowOutline() => RenderManager.ShowSide(ModelData, Outline);

    /// <summary>The lead has passed on in this very frame: what marks whoever leads goes with it before the frame is drawn.</summary>
    internal void FollowLead()
    {
        if (BattleActor == null) return;
        StandOut();
        ShowAims();
    }

    private void StandOut()
    {
        var numbers = DamagePlotter.instance;
        bool leads = numbers != null && HasActor && !IsDead && numbers.Told == this;
        if (leads != isLit)
        {
            isLit = leads;
            ShowOutline();
            if (!leads)
            {
                // Nor does he go on glowing.
                EndLines();
                ModelData.OutlineStop();
            }
        }
        Mark(!leads && HasActor && numbers is { Told: not null } ? numbers : null);
        if (leads && numbers!.Leading == this) ShowLate();
        else if (numbers != null) EndMarvel();
        bool strikes = leads && numbers!.Blow.By == this;
        if (BearsBlowSign) blowSign!.Lasts(strikes);
        else if (strikes && SkillManager.NormalAttacks is [{ SkillTable: { } blow }, ..])
        {
            blowSign = BattleOverlays.Take<uSkillSign>();
            if (blowSign != null) blowSign.Begin(this, blow, isPlain: true);
        }
    }

    // Whoever has been struck is seen through what bursts on him, until that has been read. A raid's boss can't be mistaken.
    private void Mark(DamagePlotter? numbers)
    {
        bool isStruck = numbers != null && !(BattleMode.IsRaid && IsTeam(BattleActor.Team.Enemy)) && numbers.IsMet(this);
        if (isStruck == isMarked) return;
        isMarked = isStruck;
        Color light = isStruck && numbers!.Told!.IsTeam(BattleActor.Team.Enemy) ? foesLight : ownLight;
        RenderManager.MarkStruck(ModelData, isStruck ? light : null);
    }

    private void EndStand()
    {
        if (ModelData != null) Mark(null);
        bool wasLit = isLit;
        isLit = false;
        if (wasLit && ModelData != null) ShowOutline();
        if (BearsBlowSign) blowSign!.Lasts(false);
        blowSign = null;
    }
}
