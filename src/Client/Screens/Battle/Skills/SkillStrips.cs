using Host;

/// <summary>Names the skills that one side begins, one at a time. The next takes the place of one that has been read and has taken effect,
/// or that another has outshone.</summary>
public class SkillStrips : Component
{
    private const int MostWaiting = 2;
    private const float ReadIn = 0.6f;

    private readonly Queue<(int Icon, SkillTable Skill, ZORBattleObject Caster)> waiting = new();

    private uBattleActiveSkillIllustration? strip;

    public void Show(int icon, SkillTable skill, ZORBattleObject caster)
    {
        if (waiting.Count == MostWaiting) waiting.Dequeue();
        waiting.Enqueue((icon, skill, caster));
        ShowNext();
    }

    public void Clear()
    {
        waiting.Clear();
        if (strip != null) strip.Hide();
    }

    protected override void OnFrame() => ShowNext();

    private void ShowNext()
    {
        while (waiting.TryPeek(out var next))
        {
            if (next.Caster.IsDead) waiting.Dequeue();
            else if (IsFreeFor(next.Caster))
            {
                waiting.Dequeue();
                if (strip == null) strip = HudLooks.Make<uBattleActiveSkillIllustration>(Transform);
                strip.Show(next.Icon, next.Skill, next.Caster);
            }
            else return;
        }
    }

    private bool IsFreeFor(ZORBattleObject next) =>
        strip == null || !strip.IsShown || strip.ShownFor >= ReadIn && (!strip.IsUnderWay || next.Leads);
}
