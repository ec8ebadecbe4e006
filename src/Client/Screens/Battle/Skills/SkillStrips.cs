using Host;

/// <summary>Names the skills that one side begins, one at a time: always that of whoever leads, so that the words belong to what is seen.
/// While the other side leads nothing is named here.</summary>
public class SkillStrips : Component
{
    private const int Most = 6;
    private const float ReadIn = 0.6f;

    private readonly List<Begun> begun = [];

    private uBattleActiveSkillIllustration? activeSkillIllustration_;
    private CanvasGroup? group;
    private Begun? shown;

    private static ZORBattleObject? Leading => DamagePlotter.instance is { } numbers ? numbers.Leading : null;

    public void Show(int icon, SkillTable skill, ZORBattleObject caster)
    {
        // What he has done while another one led is over, unless its turn still comes.
        bool isOver = Leading is { } leading && leading != caster && !DamagePlotter.instance!.HasTurn(caster);
        if (isOver) begun.RemoveAll(one => one.Caster == caster);
        if (begun.Count == Most) begun.RemoveAt(0);
        begun.Add(new(icon, skill, caster));
        ShowNext();
    }

    public void Clear()
    {
        begun.Clear();
        shown = null;
        if (activeSkillIllustration_ != null) activeSkillIllustration_.Hide();
    }

    protected override void OnFrame()
    {
        ShowNext();
        if (group == null) group = SceneObject.AddComponent<CanvasGroup>();
        bool isQuiet = shown != null && DamagePlotter.instance is { Told: not null } numbers && numbers.Leading != shown.Caster;
        group.Alpha = isQuiet ? 0 : 1;
    }

    private void ShowNext()
    {
        var leading = Leading;
        begun.RemoveAll(one => one.Caster.IsDead || !IsUnderWay(one.Caster) && (one.IsRead || leading != null && leading != one.Caster));
        if (Choose(leading) is not { } next || next == shown) return;
        if (activeSkillIllustration_ == null) activeSkillIllustration_ = HudLooks.Make<uBattleActiveSkillIllustration>(Transform);
        // Of one caster's skills each is read.
        if (activeSkillIllustration_.IsShown && shown?.Caster == next.Caster && activeSkillIllustration_.ShownFor < ReadIn) return;
        (shown, next.IsRead) = (next, true);
        activeSkillIllustration_.Show(next.Icon, next.Skill, next.Caster);
    }

    // Also while what he has done still has to be shown.
    private static bool IsUnderWay(ZORBattleObject caster) =>
        caster.Performs || DamagePlotter.instance is { } numbers && numbers.HasTurn(caster);

    private Begun? Choose(ZORBattleObject? leading)
    {
        Begun? latest = null;
        foreach (var one in begun)
        {
            if (leading != null && one.Caster != leading) continue;
            if (!one.IsRead) return one;
            latest = one;
        }
        return leading != null ? latest : null;
    }

    private sealed class Begun(int icon, SkillTable skill, ZORBattleObject caster)
    {
        public int Icon => icon;
        public SkillTable Skill => skill;
        public ZORBattleObject Caster => caster;
        public bool IsRead { get; set; }
    }
}
