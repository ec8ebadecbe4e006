using System.Collections;
using System.Numerics;
using Host;
using static HudLooks;

/// <summary>The name of an ultimate, for whom it is meant, who uses it, and what he calls out with it.</summary>
[Template("uis/kor/battle/battleultimateskilltitle")]
public class uBattleUltimateSkillTitle : Component, ILook
{
    private const string CasterColour = "FFD97A";
    private const float ShowTime = 1, NameHeight = 60, LongestName = 470, FaceSize = 46, FromName = 24;
    private static readonly Color playerColor = Color.Hex("FFD97A"), enemyColor = Color.Hex("FF8E7E");

    [Set] private QelText skillNameText_ = null!, skillDescText_ = null!;
    [Set] private TargetFaces meant_ = null!;

    private bool isPlaying;

    public static void Show(
        Transform? parent,
        int skillNameIndex,
        int skillDescIndex,
        bool isEnemy,
        string caster,
        IReadOnlyList<ZORBattleObject>? targets = null
    )
    {
        if (parent == null) return;
        // The newest call takes the place of one that is still there.
        foreach (var earlier in parent.GetComponentsInChildren<uBattleUltimateSkillTitle>(includeInactive: true)) earlier.Hide();
        var title = Qel.PoolSystem.At().Pop<uBattleUltimateSkillTitle>(UIPrefabPath.GetPrefabPath<uBattleUltimateSkillTitle>(), parent);
        if (title != null) title.StartTask(title.Play(skillNameIndex, skillDescIndex, isEnemy, caster, targets));
    }

    public void Hide()
    {
        if (!isPlaying) return;
        isPlaying = skillNameText_.Enabled = skillDescText_.Enabled = false;
        Qel.PoolSystem.At().Push(this);
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(440).Height(100);
        skillNameText_ = Words(
            Node(all, "name").At(Alignment.UpperLeft, 0, 0, LongestName, NameHeight),
            nameof(skillNameText_),
            50,
            at: Alignment.MiddleLeft
        );
        skillDescText_ = Words(
            Node(all, "speech").At(Alignment.LowerLeft, 0, 0, 620, 36),
            nameof(skillDescText_),
            26,
            at: Alignment.MiddleLeft
        );
        meant_ = TargetFaces.Design(all, FaceSize).At(Alignment.UpperLeft, 0, 0, 0, 0);
        return look;
    }

    // The widget goes back to the pool with the next title.
    protected override void OnDisabled() => skillNameText_.Enabled = skillDescText_.Enabled = false;

    private IEnumerator Play(
        int skillNameIndex,
        int skillDescIndex,
        bool isEnemy,
        string caster,
        IReadOnlyList<ZORBattleObject>? targets
    )
    {
        isPlaying = skillNameText_.Enabled = skillDescText_.Enabled = true;
        SceneObject.Rect.AnchoredPosition = Vector2.Zero;
        skillNameText_.SetLevelString(skillNameIndex);
        skillNameText_.Color = isEnemy ? enemyColor : playerColor;
        skillDescText_.text = $"<color=#{CasterColour}>{caster}:</color> {skillDescIndex.zorLevelString()}";
        meant_.Clear();
        meant_.Show(targets, new(MathF.Min(skillNameText_.PreferredWidth, LongestName) + FromName, -NameHeight / 2));
        yield return new WaitSeconds(ShowTime);
        // As long as the band behind them, or it would be seen empty.
        while (UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI) is { UltimateSkillIllustration.IsShown: true }) yield return null;
        Hide();
    }
}
