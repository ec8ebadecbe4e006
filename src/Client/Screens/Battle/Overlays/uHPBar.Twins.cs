using Host;

// Enemies who look alike bear a number on their bars, and beside their face in the strip that names a skill.
public partial class uHPBar
{
    private const float TwinSize = 24;

    [Set] private SceneObject twin_ = null!;
    [Set] private QelText number_ = null!;

    private int number;
    private bool hasTwin;

    private static void NumberTwins()
    {
        foreach (var bar in stacked)
        {
            if (bar.anchoredObject_ is not BattleMonster { IsBoss: false }) continue;
            bool hadTwin = bar.hasTwin;
            // What he has been called before he keeps.
            bar.hasTwin |= stacked.Exists(bar.IsTwinOf);
            while (bar.number == 0 || stacked.Exists(other => other.number == bar.number && bar.IsTwinOf(other))) bar.number++;
            if (bar.hasTwin == hadTwin) continue;
            bar.anchoredObject_.Twin = bar.number;
            bar.number_.text = $"{bar.number}";
            bar.twin_.SetActive(bar.hasTwin);
        }
    }

    private bool IsTwinOf(uHPBar other) =>
        other != this
        && other.anchoredObject_ is BattleMonster { IsDead: false, SkinTable: { } skin }
        && anchoredObject_ is { SkinTable: { } own }
        && skin.Icon == own.Icon;
}
