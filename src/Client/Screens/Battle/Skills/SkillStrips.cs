using Host;
using Team = BattleSystem.BattleActor.Team;

/// <summary>Says what one side does: the skill or plain blow of whoever leads, as long as he belongs to it. A skill of the player's own
/// heroes is also named when it begins while another one leads.</summary>
public class SkillStrips : Component
{
    [Set] private bool isOfFoes_;

    // The latest of each.
    private readonly Dictionary<ZORBattleObject, (int Icon, SkillTable Skill)> begun = [];

    private uBattleActiveSkillIllustration? strip;
    private (ZORBattleObject? By, SkillTable? Skill, ZORBattleObject? Prey, bool IsNews) shown;
    private (ZORBattleObject? By, float Until) news;

    /// <summary>One for each side.</summary>
    public static SkillStrips Design(SceneObject place, bool isOfFoes)
    {
        var strips = place.AddComponent<SkillStrips>();
        strips.isOfFoes_ = isOfFoes;
        return strips;
    }

    public void Show(int icon, SkillTable skill, ZORBattleObject caster)
    {
        begun[caster] = (icon, skill);
        float reads = DesignConfig.BattleSkillConfig.Config.activeSkillIllustrationProperties.activeIllustrationPlayTime_;
        if (!isOfFoes_) news = (caster, (float)Clock.Time + reads);
    }

    public void Clear()
    {
        begun.Clear();
        (shown, news) = (default, default);
        if (strip != null) strip.Hide();
    }

    protected override void OnLateFrame()
    {
        // An ultimate has words of its own.
        bool isPresenting = LeadingAct.IsUltimate || CutsceneCameraActorController.instance is { BattleObject: not null };
        bool isNews = !isPresenting && news.By is { IsDead: false, Leads: false } && Clock.Time < news.Until;
        var by =
            isNews ? news.By
            : !isPresenting && LeadingAct.By is { } leader && leader.IsTeam(Team.Enemy) == isOfFoes_ ? leader
            : null;
        bool isSkill = isNews || LeadingAct.IsSkill;
        var skill = by != null && isSkill && begun.TryGetValue(by, out var one) ? one.Skill : null;
        var now = (by, skill, skill == null && LeadingAct.Targets is [var first, ..] ? first : null, isNews);
        if (now == shown) return;
        shown = now;
        if (strip == null) strip = HudLooks.Make<uBattleActiveSkillIllustration>(Transform);
        if (skill != null) strip.Show(begun[by!].Icon, skill, by!);
        else if (by is { SkinTable: { } skin, SkillManager.NormalAttacks: [{ SkillTable: { } blow }, ..] } && !isSkill)
            strip.ShowBlow(skin.Icon, blow, by, now.Item3);
        else strip.Hide();
    }
}
