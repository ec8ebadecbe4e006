using System.Collections;
using Host;
using Qel.Shared;
using QelNotify;

namespace Qel.GameTrigger;

/// <summary>Loads and runs the packs of scripted scenes, until the scene changes or a tutorial is looked for.</summary>
public sealed partial class GameTriggerManager : Component
{
    public const string ASSET_PATH = "gametrigger";

    /// <summary>Has the packs that serve several kinds of battle.</summary>
    private const string CommonFolder = "common";

    private static GameTriggerManager? instance_;

    private readonly List<GameTriggerPack> packList = [];

    public static GameTriggerManager Instance
    {
        get
        {
            if (instance_ != null) return instance_;
            var holder = new SceneObject(nameof(GameTriggerManager));
            holder.Persist();
            return instance_ = holder.AddComponent<GameTriggerManager>();
        }
    }

    public GameTriggerSubject Actions { get; } = new();
    public QelSubject UpdateSubject { get; } = new();
    public QelSubject UIEventSubject { get; } = new();
    public QelSubject TutorialEventSubject { get; } = new();

    /// <summary>One that is loaded already begins anew; one that doesn't exist is never started.</summary>
    public IEnumerator LoadGameTrigger(string name, DungeonType dungeonType)
    {
        name = name.ToLowerInvariant();
        if (GetGameTrigger(name) is { } loaded) RemoveGameTriggerPack(loaded);
        if ((Read(FolderOf(dungeonType)) ?? Read(CommonFolder)) is { } chains) Add(new(name, chains));
        QelDebug.Log($"<color=lime>GameTrigger load completed</color> (TriggerName: {name})");
        yield return null;

        List<List<GameTrigger>>? Read(string folder) => ScriptFiles.Load<List<List<GameTrigger>>>($"{ASSET_PATH}/{folder}/{name}");
    }

    public void Add(GameTriggerPack pack)
    {
        packList.Add(pack);
        foreach (var action in pack.Actions) action.PreLoad();
        // Windows forget their listeners with the scene.
        UIBase.deleUIEvent -= UIEventReceive;
        UIBase.deleUIEvent += UIEventReceive;
    }

    public void StartGameTrigger(string name) => GetGameTrigger(name.ToLowerInvariant())?.Start();

    public GameTriggerPack? GetGameTrigger(string name) => packList.Find(pack => pack.Name == name);

    public void RemoveGameTriggerPack(GameTriggerPack pack)
    {
        if (packList.Remove(pack)) pack.Release();
    }

    public void AddAction(IAction action)
    {
        action.ChooseSubject(this).Register(action);
        action.Init();
    }

    /// <summary>What the packs have put before the player goes with them.</summary>
    public void Release()
    {
        if (packList.Count == 0) return;
        foreach (var pack in packList.ToArray()) RemoveGameTriggerPack(pack);
        if (UIManager.GetUI(eUIType.Tutorial) is { IsOpen: true } overlay) UIManager.CloseUI(overlay);
    }

    protected override void OnCreated() => Listen<TutorialEventNotify>(tutorial => TutorialEventSubject.Notify([tutorial.notify_]));

    protected override void OnFrame()
    {
        UpdateSubject.Notify([]);
        Actions.Drain();
    }

    private static string FolderOf(DungeonType type) => type switch
    {
        DungeonType.Normal => "adventure",
        DungeonType.Weekly => "dailydungeon",
        DungeonType.Hero => "herodungeon",
        DungeonType.Raid => "raid",
        DungeonType.Maze => "davorav",
        DungeonType.BreakInTime => "breakintime",
        DungeonType.Guild_Raid => "guildraid",
        DungeonType.Subjugation => "subjugation",
        DungeonType.WorldRaid => "worldraid",
        _ => "intro",
    };

    private void UIEventReceive(eUIState state, UIBase ui) => UIEventSubject.Notify([state, ui]);
}
