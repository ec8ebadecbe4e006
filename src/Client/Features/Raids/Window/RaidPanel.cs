using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>What the panels of the raid window share: the difficulty with its gleam, and the ways to the popups.</summary>
public abstract class RaidPanel : QelUIScenelet
{
    public const float Width = 400;

    [Ui] private Image difficultyIcon_;
    [Ui] private QelText difficultyText_;
    [Ui] private SceneObject changeBtn_;

    // The easiest has none.
    private readonly List<SwitchedEffect> glintList_ =
    [
        .. Enumerable
            .Range(0, (int)Dungeon.Difficulty.Max - 1)
            .Select(static step => new SwitchedEffect(GlintManager.eEffectTag.DungeonDiffStep_01 + step)),
    ];

    protected abstract DungeonType DungeonType { get; }

    public void OnSelectDungeonDiff() => UIManager.OpenUI(eUIType.lobby_SelectDungeonDifficult, DungeonType);

    public void OnMonsterInfo() => UIManager.OpenUI(eUIType.lobby_Raid_BossInfoPopup, DungeonType);

    public void ShowEffect(int diff)
    {
        foreach (var (place, step) in glintList_.Index()) step.Set(place == diff - 1, difficultyIcon_.Transform);
    }

    /// <summary>As high as its content: above it the boss's hall is seen.</summary>
    internal static Box Sheet(params ReadOnlySpan<Box?> content) => Column(content).On("window").Pad(20).Width(Width);

    /// <summary>Title and name beside the button of the boss popup.</summary>
    protected Box Header(Box title, Box name) =>
        Row(Column(title.Tint(Theme.Muted), name.Tint(Theme.Gold)).Tight().Left().Grow(), IconButton("search", OnMonsterInfo)).Height(56);

    protected Box DifficultyRow() =>
        Strip(
                Picture(out difficultyIcon_, "cup", 52),
                Value(out difficultyText_).Grow(),
                Button(OnSelectDungeonDiff, "RaidPanel.difficulty").As(out changeBtn_)
            )
            .On("inset")
            .Height(58);

    protected void ShowDifficulty(int difficulty, bool isFixed = false)
    {
        changeBtn_.SetActive(!isFixed);
        if (Content.instance.GetTownContentsTable(Dungeon.GetTownContentsOfDungeonType(DungeonType)) is { Index: > 0 } content)
            QelIcon?.GetIcon(content.IconFolder, content.Icon, difficultyIcon_);
        difficultyText_.text = $"[{RaidBoss.DifficultyName(difficulty)}]";
        ShowEffect(difficulty);
    }

    protected override void OnDisabled()
    {
        ListenNoMore();
        ShowEffect(0);
    }
}
