using System.Reflection;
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

    /// <summary>It is the left panel of the window for several parties.</summary>
    public bool ShowsParties { get; init; }
}

internal static class EntryPanels
{
    /// <summary>What the entry windows leave for the panel with the start button.</summary>
    public const float Width = 460, Height = 570;

    private static readonly Dictionary<(DungeonType, bool), string> paths = (
        from type in typeof(EntryPanels).Assembly.GetTypes()
        let mark = type.GetCustomAttribute<EntryPanelAttribute>()
        where mark is not null
        from content in mark.Contents
        select ((content, mark.ShowsParties), type.GetCustomAttribute<TemplateAttribute>()!.Path)).ToDictionary();

    public static bool Has(DungeonType content) => paths.ContainsKey((content, false));

    /// <summary>Nothing for a content without such a panel.</summary>
    public static SceneObject? Create(Transform place, DungeonType content, int dungeonIndex, bool showsParties = false)
    {
        if (!paths.TryGetValue((content, showsParties), out string? path) || UIManager.CreateUIObject(path, place) is not { } panel) return null;
        panel.Rect.Fill();
        panel.GetComponent<IEntryPanel>()!.Init(content, dungeonIndex);
        return panel;
    }
}
