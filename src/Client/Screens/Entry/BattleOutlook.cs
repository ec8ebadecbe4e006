using System.Numerics;
using Host;
using Qel.Shared;
using static Kit;
using Fighter = Qel.Objects.Hero;

/// <summary>
/// The place of the coming battle with those who wait there, in the world behind an entry window. Each has a tag below his
/// feet, and a touch of him tells more.
/// </summary>
public class BattleOutlook : WindowBackdrop, ILook
{
    private const int Most = 7;
    private const float RaidRise = 0.11f, RaidRiseBetween = 0.2f;

    /// <summary>How far the eye goes around a boss at the right, so that he doesn't cover what his place is known by.</summary>
    private const float RaidSwing = 12;

    private static BattleOutlook? current;

    /// <summary>A boss stands low between two panels, with the ground behind him up to where they begin.</summary>
    public bool IsBetween { get; set; }

    [Ui] private List<FoeTag> tags_;
    [Ui] private TeamInView team_;

    /// <summary>Raids have their landmark behind the boss. Elsewhere it is at the right, so the eye turns there until both are seen.
    /// </summary>
    protected override bool Moves => Side < 0;

    protected override float Rise => Side < 0 ? (IsBetween ? RaidRiseBetween : RaidRise) * distance : height;

    protected override float Swing => Side < 0 && ground.X > 0 ? RaidSwing : 0;

    static BattleOutlook() => World.OnReset(static () => current = null);

    Box ILook.Look() => Place([Widget(out team_), .. Several(out tags_, Most).Select(static tag => tag.Hidden())]);

    /// <summary>The outlook behind a window's boxes: the whole screen, with the foes in the part that these leave free.</summary>
    public static Box Behind(out BattleOutlook outlook, Vector2 ground, Vector2 room)
    {
        var behind = Widget(out outlook).Inside();
        outlook.Leave(ground, room);
        outlook.takesWidth = true;
        return behind;
    }

    /// <summary>Shows the foes in the entry window that is open.</summary>
    public static void Show(DungeonTable dungeon, IEnumerable<Foe> foes)
    {
        if (current == null) return;
        current.Side = dungeon.eDungeonType is DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.WorldRaid ? -1 : 1;
        current.Show(dungeon.DungeonResources, [.. foes.Take(Most)], areTagged: true);
    }

    /// <summary>Where nobody knows yet whom the player will meet, his own heroes wait. Their cards say more about them.</summary>
    public static void ShowTeam(DungeonTable dungeon, IEnumerable<Fighter?> team)
    {
        if (current == null) return;
        current.Side = 1;
        current.Show(dungeon.DungeonResources, [.. Foe.Of(team).Take(Most)], areTagged: false);
    }

    /// <summary>Shows the party that is chosen in the window, and follows the player's choice.</summary>
    public static void ShowTeam(DungeonTable dungeon, DungeonType content)
    {
        if (current != null) current.team_.Follow(dungeon, content);
    }

    protected override void OnEnabled() => current = this;

    protected override void OnDisabled()
    {
        if (current == this) current = null;
        base.OnDisabled();
    }

    protected override void Meet(int index, Vector2 feet) => tags_[index].Stand(feet);

    private void Show(string place, Foe[] foes, bool areTagged)
    {
        foreach (var (index, tag) in tags_.Index())
        {
            tag.SceneObject.SetActive(areTagged && index < foes.Length);
            if (index < foes.Length) tag.Init(foes[index], isFirst: index == 0, isBoss: Side < 0);
        }
        Show(place, [.. foes.Select(static foe => foe.Skin)]);
    }
}

/// <summary>The class, level and stars of a foe, below his feet. It takes the touches of his whole figure.</summary>
public class FoeTag : Component, ILook
{
    private const float Below = 38, BelowBoss = 46;

    private static readonly Vector2 usual = new(96, 206), large = new(370, 310);

    [Ui] private LevelTag tag_;

    private TooltipPopupData? details;
    private bool isBoss;

    Box ILook.Look()
    {
        var figure = Column(Space(), Row(Widget(out tag_)).Center().Height(LevelTag.Height))
            .As(out Image touched)
            .OnClick(OnClick);
        touched.Color = Color.Clear;
        return figure.Width(usual.X).Height(usual.Y);
    }

    public void Init(Foe foe, bool isFirst, bool isBoss)
    {
        this.isBoss = isBoss;
        details = foe.Details;
        tag_.Show(foe.Unit, foe.Level, foe.Evolve, isFirst: isFirst);
    }

    /// <param name="feet">As a share of the screen, from below.</param>
    public void Stand(Vector2 feet)
    {
        var rect = SceneObject.Rect;
        if (rect.AnchorMin == feet) return;
        rect.AnchorMin = feet;
        rect.AnchorMax = feet;
        rect.Pivot = new(.5f, 0);
        rect.SizeDelta = isBoss ? large : usual;
        rect.AnchoredPosition = new(0, isBoss ? -BelowBoss : -Below);
    }

    public void OnClick()
    {
        if (details is { } told) uTooltipPopup.OpenUI(told, false);
    }
}
