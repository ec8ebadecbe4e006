using System.Reflection;
using System.Runtime.CompilerServices;
using Host;
using Qel.Shared;

/// <summary>A panel of the entry windows. Its class says with <see cref="EntryPanelAttribute"/> which contents it serves.</summary>
public interface IEntryPanel
{
    void Init(DungeonType dungeonType, int dungeonIndex);
}

/// <summary>Marks the panel with the start button of those contents, or the one with their parties.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class EntryPanelAttribute(params DungeonType[] contents) : Attribute
{
    public DungeonType[] Contents => contents;

    /// <summary>Whether this is the left panel of the window for several parties.</summary>
    public bool ShowsParties { get; init; }
}

/// <summary>Pieces of the panels before a battle. Each begins with the stage before its place, ends with the one amber button, and leaves
/// the rest of the screen to the world, where the enemies wait.</summary>
internal static class EntryPanels
{
    /// <summary>What the entry windows leave for the panel with the start button.</summary>
    public const float Width = 440, PartyWidth = 782, Height = 610;

    /// <summary>The foot of a panel: the one button that starts, and before it what else can be done.</summary>
    public const float ButtonHeight = 66;

    private const float StandingHeight = 176, BossHeight = 162;

    /// <summary>How high the place is behind the name of a stage; the lower one is for panels that hold much else.</summary>
    public const float LandmarkHeight = 140, HeadHeight = 96;

    private static readonly Dictionary<(DungeonType, bool), string> paths = (
        from type in typeof(EntryPanels).Assembly.GetTypes()
        let mark = type.GetCustomAttribute<EntryPanelAttribute>()
        where mark is not null
        from content in mark.Contents
        select ((content, mark.ShowsParties), type.GetCustomAttribute<TemplateAttribute>()!.Path)).ToDictionary();

    /// <summary>The parties at the left edge, the content's panel at the right one; a wide screen shows more of the field between
    /// them.</summary>
    public static Box Page(Box parties, Box content)
    {
        var page = Kit.OpenPage(Kit.Row(parties.Width(PartyWidth), Kit.Space(), content.Width(Width)).Gap(5));
        var rect = page.Element.Rect;
        rect.AnchorMin = new(0, 0.5f);
        rect.AnchorMax = new(1, 0.5f);
        rect.SizeDelta = new(0, 720);
        rect.AnchoredPosition = default;
        return page;
    }

    /// <summary>A panel that is only as high as its content: above it the place of the battle is seen.</summary>
    public static Box Sheet(params ReadOnlySpan<Box?> content) => Sheet(Width, content);

    /// <summary>A low panel for the parties at the left.</summary>
    public static Box PartySheet(params ReadOnlySpan<Box?> content) => Sheet(PartyWidth, content);

    /// <summary>A low panel for the parties, below what lies on the field.</summary>
    public static Box PartySheetBelow(Box field, params ReadOnlySpan<Box?> content) => Sheet(PartyWidth, content, field);

    /// <summary>How the player stands in a contest: his badge and a few words before the place where it is fought.</summary>
    public static Box Standing(out Image place, Box badge, Box words, Box? foe = null) =>
        Kit.Row(badge, words, foe).Pad(14, 12).On("well").Before(out place, dusk: 1, duskShare: 0.86f).Height(StandingHeight);

    /// <summary>The name of a stage before the place where it lies.</summary>
    public static Box Head(out Image place, Box name, float dusk = 0.8f) =>
        name.Pad(14, 8).On("well").Before(out place, dusk).Height(HeadHeight);

    /// <summary>The name at the lower left of the place, whose landmark is seen bright and whole at the right.</summary>
    public static Box Landmark(out Image place, Box name, float height)
    {
        var head = Kit.Column(Kit.Space(), name).Pad(14, 8).On("well").Before(out place, dusk: 0.9f, duskShare: 0.66f).Height(height);
        ((CoverImage)place).Upwards = -0.45f;
        return head;
    }

    /// <summary>A boss from near, before his own place, with his name on a dark plate.</summary>
    /// <param name="skills">Lie above the name.</param>
    /// <param name="more">Tells more about him.</param>
    public static Box Boss(out Image boss, Box name, Box more, Box? skills = null)
    {
        const float Inset = 10;
        var head = Kit.Layers(new Box("view")).On("well").Before(out boss).Height(BossHeight);
        if (skills is not null) head.Over(skills.Hug(), Alignment.UpperLeft, Inset);
        return head.Over(name.On("glass").Pad(12, 6).Hug(), Alignment.LowerLeft, Inset).Over(more, Alignment.UpperRight, Inset - 2);
    }

    public static void ShowBoss(Image boss, DungeonTable dungeon) =>
        Looks.ShowPeople(boss, PictureKinds.BossBanner.Of(dungeon));

    /// <summary>Says where that is.</summary>
    public static void ShowGround(Image place, DungeonTable dungeon) =>
        Looks.ShowPlace(place, dungeon.DungeonResources, Looks.Undimmed, PictureKinds.LandmarkAtRight);

    /// <summary>The button that begins a battle and says what this takes.</summary>
    public static Box StartButton(
        Action click,
        eResrouceType pays,
        out QelText cost,
        [CallerArgumentExpression(nameof(cost))] string name = ""
    )
    {
        var start = Kit.Button(click, Texts.Start).WithPrice(out cost, out var icon, name).Main().Height(ButtonHeight).Grow();
        icon.Sprite = ResourceIcons.Of(pays);
        return start;
    }

    public static bool Has(DungeonType content) => paths.ContainsKey((content, false));

    /// <summary>Makes the panel of a content, if there is one.</summary>
    public static SceneObject? Create(Transform place, DungeonType content, int dungeonIndex, bool showsParties = false)
    {
        // Whoever waits there is known only to the panel.
        if (!showsParties && DungeonTable.table_.FindData(dungeonIndex) is { } dungeon) BattleOutlook.Show(dungeon, []);
        if (!paths.TryGetValue((content, showsParties), out string? path) || UIManager.CreateUIObject(path, place) is not { } panel)
            return null;
        panel.Rect.Fill();
        panel.GetComponent<IEntryPanel>()!.Init(content, dungeonIndex);
        return panel;
    }

    private static Box Sheet(float width, ReadOnlySpan<Box?> content, Box? above = null)
    {
        var sheet = Kit.Column(content).On("window").Pad(20);
        return Kit.Column(sheet.FillsHeight ? null : Kit.Space(), above, sheet).Width(width).Height(Height);
    }
}
