using Host;

/// <summary>Names the skills that one side begins, from its corner towards the middle of the screen's edge. Where there is no more room,
/// the
/// next takes the place of one that has been read and has taken effect.</summary>
public class SkillStrips : Component
{
    private const int MostWaiting = 3, Rows = 2;
    private const float Step = 34, ReadIn = 0.6f;

    private readonly List<uBattleActiveSkillIllustration> rows = [];
    private readonly Queue<(int Icon, SkillTable Skill, ZORBattleObject Caster)> waiting = new();

    private bool isBelow;

    /// <param name="fromEdge">To the middle of the first, from the top or the bottom of the screen.</param>
    public void Place(Alignment corner, float fromEdge)
    {
        isBelow = corner is Alignment.LowerLeft or Alignment.LowerRight;
        this.At(corner, 0, fromEdge, 0, 0);
        for (int i = 0; i < rows.Count; i++) PlaceRow(i);
    }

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
        foreach (var row in rows)
        {
            if (!row.IsShown) return row;
            if (row.ShownFor >= ReadIn && !row.IsUnderWay && (read == null || row.ShownFor > read.ShownFor)) read = row;
        }
        if (rows.Count == Rows) return read;
        var added = HudLooks.Make<uBattleActiveSkillIllustration>(Transform);
        rows.Add(added);
        PlaceRow(rows.Count - 1);
        return added;
    }

    private void PlaceRow(int i) => rows[i].SceneObject.Rect.AnchoredPosition = new(0, (isBelow ? Step : -Step) * i);
}
