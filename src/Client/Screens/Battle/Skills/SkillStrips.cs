using Host;
using Team = BattleSystem.BattleActor.Team;

/// <summary>Says what one side does: the skill or plain blow of whoever leads, as long as he belongs to it.</summary>
public class SkillStrips : Component
{
    [Set] private bool isOfFoes_;

    // Whose they are, until he strikes with them.
    private readonly Dictionary<ZORBattleObject, (int Icon, SkillTable Skill)> begun = [];

    private uBattleActiveSkillIllustration? strip;
    private (ZORBattleObject? By, SkillTable? Skill, ZORBattleObject? Prey) shown;

    /// <summary>One for each side.</summary>
    public static SkillStrips Design(SceneObject place, bool isOfFoes)
    {
        var strips = place.AddComponent<SkillStrips>();
        strips.isOfFoes_ = isOfFoes;
        return strips;
    }

    public void Show(int icon, SkillTable skill, ZORBattleObject caster) => begun[caster] = (icon, skill);

    public void Clear()
    {
        begun.Clear();
        shown = default;
        if (strip != null) strip.Hide();
    }

    protected override void OnLateFrame()
    {
        // An ultimate has words of its own.
        bool isPresenting = LeadingAct.IsUltimate || CutsceneCameraActorController.instance is { BattleObject: not null };
        var by = !isPresenting && LeadingAct.By is { } leader && leader.IsTeam(Team.Enemy) == isOfFoes_ ? leader : null;
        var skill = by != null && LeadingAct.IsSkill && begun.TryGetValue(by, out var one) ? one.Skill : null;
        var now = (by, skill, skill == null && LeadingAct.Targets is [var first, ..] ? first : null);
        if (now == shown) return;
        shown = now;
        if (strip == null) strip = HudLooks.Make<uBattleActiveSkillIllustration>(Transform);
        if (skill != null) strip.Show(begun[by!].Icon, skill, by!);
        else if (by is { SkinTable: { } skin, SkillManager.NormalAttacks: [{ SkillTable: { } blow }, ..] } && !LeadingAct.IsSkill)
            strip.ShowBlow(skin.Icon, blow, by, now.Item3);
        else strip.Hide();
    }
}
