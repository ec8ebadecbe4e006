using Host;

/// <summary>Names the skills that one side begins, below one another. Where there is no more room, the next takes the place of one that has
/// been read.</summary>
public class SkillStrips : Component
{
    private const int MostWaiting = 3;
    private const float Step = 62, ReadIn = 0.6f;

    private readonly List<uBattleActiveSkillIllustration> rows = [];
    private readonly Queue<(int Icon, SkillTable Skill, ZORBattleObject Caster)> waiting = new();

    public int Rows { get; set; } = 2;

    public void Show(int icon, SkillTable skill, ZORBattleObject caster)
    {
        if (waiting.Count == MostWaiting) waiting.Dequeue();
        waiting.Enqueue((icon, skill, caster));
        ShowNext();
    }

    public void Clear()
    {
        waiting.Clear();
        foreach (var row in rows) row.Hide();
    }

    protected override void OnFrame() => ShowNext();

    private void ShowNext()
    {
        while (waiting.TryPeek(out var next))
        {
            if (next.Caster.IsDead) waiting.Dequeue();
            else if (FindRow() is { } row)
            {
                waiting.Dequeue();
                row.Show(next.Icon, next.Skill, next.Caster);
            }
            else return;
        }
    }

    private uBattleActiveSkillIllustration? FindRow()
    {
        uBattleActiveSkillIllustration? read = null;
        for (int i = 0; i < Math.Min(rows.Count, Rows); i++)
        {
            var row = rows[i];
            if (!row.IsShown) return row;
            if (row.ShownFor >= ReadIn && (read == null || row.ShownFor > read.ShownFor)) read = row;
        }
        if (rows.Count >= Rows) return read;
        var added = HudLooks.Make<uBattleActiveSkillIllustration>(Transform);
        added.SceneObject.Rect.AnchoredPosition = new(0, -Step * rows.Count);
        rows.Add(added);
        return added;
    }
}
