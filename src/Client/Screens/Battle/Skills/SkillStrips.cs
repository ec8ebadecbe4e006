using Host;
using Team = BattleSystem.BattleActor.Team;

/// <summary>Names the skills that one side begins, one at a time: always that of whoever leads, so that the words belong to what is seen.
/// While nobody leads with a skill a plain blow is named, in a shorter strip. While the other side leads nothing is named here.</summary>
public class SkillStrips : Component
{
    private const int Most = 6;
    private const float ReadIn = 0.6f, Glimpse = 0.12f;

    [Set] private bool isOfFoes_;

    private readonly List<Begun> begun = [];
    private (ZORBattleObject? By, ZORBattleObject? Prey) blow;

    private uBattleActiveSkillIllustration? strip;
    private CanvasGroup? group;
    private Begun? shown;

    private uBattleActiveSkillIllustration Strip =>
        strip != null ? strip : strip = HudLooks.Make<uBattleActiveSkillIllustration>(Transform);

    private static ZORBattleObject? Leading => DamagePlotter.instance is { } numbers ? numbers.Leading : null;

    /// <summary>One for each side.</summary>
    public static SkillStrips Design(SceneObject place, bool isOfFoes)
    {
        var strips = place.AddComponent<SkillStrips>();
        strips.isOfFoes_ = isOfFoes;
        return strips;
    }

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
        blow = default;
        if (strip != null) strip.Hide();
    }

    // In the same frame as all that marks whoever leads.
    protected override void OnLateFrame()
    {
        ElbowRoom.FollowLead();
        if (group == null) group = SceneObject.AddComponent<CanvasGroup>();
        // The words that tell of the victory come in its place.
        if (ElbowRoom.TellsWin && !ElbowRoom.HoldsLastBlow) Clear();
        else ShowNext();
        bool isQuiet = shown != null && DamagePlotter.instance is { Told: not null } numbers && numbers.Leading != shown.Caster;
        // Whoever presents himself has words of his own, in a cut-in or on a band.
        bool isPresenting =
            CutsceneCameraActorController.instance is { BattleObject: not null }
            || DamagePlotter.instance is { Climax: not null }
                && UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI) is { UltimateSkillIllustration.IsShown: true };
        group.Alpha = isPresenting || isQuiet ? 0 : 1;
    }

    // Of whoever leads without a skill.
    private void ShowBlow()
    {
        var next = DamagePlotter.instance is { } numbers ? numbers.Blow : default;
        if (next.By != null && next.By.IsTeam(Team.Enemy) != isOfFoes_) next = default;
        if (next == blow) return;
        blow = next;
        if (next.By is { SkinTable: { } skin, SkillManager.NormalAttacks: [{ SkillTable: { } row }, ..] } by)
        {
            shown = null;
            Strip.ShowBlow(skin.Icon, row, by, next.Prey);
        }
        else if (shown == null && strip != null) strip.Hide();
    }

    private void ShowNext()
    {
        ShowBlow();
        var leading = Leading;
        begun.RemoveAll(one => one.Caster.IsDead || !IsUnderWay(one.Caster) && (one.IsRead || leading != null && leading != one.Caster));
        if (blow.By != null || Choose(leading) is not { } next || next == shown) return;
        // Of one caster's skills each is read, but hardly longer than the sign over his head shows it.
        float enough = next.Caster.Shows(next.Skill) ? Glimpse : ReadIn;
        if (Strip.IsShown && shown?.Caster == next.Caster && Strip.ShownFor < enough) return;
        (shown, next.IsRead) = (next, true);
        Strip.Show(next.Icon, next.Skill, next.Caster);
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
