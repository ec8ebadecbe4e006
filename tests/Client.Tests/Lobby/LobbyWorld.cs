using System.Collections;
using Client.Tests.Player;
using Host;
using Qel.Flags.Logic;
using Qel.Scene;
using Qel.View;
using Qel.View.Action;

namespace Client.Tests.Lobby;

/// <summary>A player in the town, from where a test goes to other views. Windows that nobody has built yet are empty ones.</summary>
public abstract class LobbyWorld : PlayerWorld, IAssetSource
{
    private static readonly Dictionary<eUIType, Type> special = new()
    {
        [eUIType.lobby_BattleEntry_Formation] = typeof(FormationWindow),
        [eUIType.lobby_SelectTicket] = typeof(TicketWindow),
        [eUIType.lobby_HeroIllustration] = typeof(IllustrationWindow),
        [eUIType.lobby_Maze] = typeof(MazeWindow),
    };

    private static readonly string Content = Path.Combine(AppContext.BaseDirectory, "content");

    private readonly Dictionary<string, Type> windows;

    protected LobbyWorld()
    {
        Given.Clear();
        windows = UILoadInfo.uiParam.Where(static w => !UIManager.IsBuilt(w.Key)).GroupBy(static w => w.Value.path)
            .ToDictionary(static g => g.Key, static g => special.GetValueOrDefault(g.First().Key, typeof(EmptyWindow)));
        BuiltIn.Add(this);
        foreach (string file in Directory.EnumerateFiles(Path.Combine(Content, "scenes")))
            Scenes.Define(Path.GetFileNameWithoutExtension(file), () => ObjectText.Open(File.ReadAllText(file), file));
        LogIn(new() { Profile = new() { Level = 10 } });
        QelLogic.Repository<Qel.Repositories.User>()!.contentsStatus_ = new();
        Qel.Logics.Relationship.instance.AddRelationshipReward(new()); // or the town would ask for them
        ReceiveLogicData.SetReceived((eDataType)127);
        StepUntil(static () => Scene is { current: eScene.intro, transaction: false });
    }

    /// <summary>What the windows were opened with.</summary>
    protected static Dictionary<eUIType, object?> Given { get; } = [];

    protected static SceneManager Scene => SceneManager.instance!;
    protected static ViewSystem Views => Scene.currentScene!.viewSystem!;

    protected static void OpenLobby(eMainViewType view = eMainViewType.TownView)
    {
        Scene.ChangeScene(eScene.lobby, view);
        StepUntil(static () => Scene is { current: eScene.lobby, transaction: false });
        Settle();
        // The lobby looks in vain for a server that could tell it of events.
        StepUntil(static () => !UIBlocking.IsBlock, 0.5f);
    }

    protected static void Go(eMainViewType view, object? data = null)
    {
        Scene.ChangeView(view, data);
        Step();
        Settle();
    }

    /// <summary>Until no view changes any more, and none is about to.</summary>
    protected static void Settle()
    {
        StepUntil(static () => !Views.transaction && !Qel.Flag.IsOn(eFlag.chapter_entering));
        Step(5);
        StepUntil(static () => !Views.transaction && !Qel.Flag.IsOn(eFlag.chapter_entering));
    }

    protected static bool IsOpen(eUIType window) => UIManager.GetUI(window) is var ui && ui != null && ui.IsOpen;

    object? IAssetSource.Load(string path, Type kind)
    {
        if (kind != typeof(SceneObject)) return null;
        if (windows.TryGetValue(path, out var type)) return Templates.Get(type);
        string file = Path.Combine(Content, "objects", path + ".object");
        return File.Exists(file) ? ObjectText.Template(File.ReadAllText(file), file) : null;
    }

    public class EmptyWindow : UIBase
    {
        // On higher layers every change of view closes it, whether its view thinks of that or not.
        public override eUILayer Layer => eUILayer.layer1;

        public override IEnumerator OnOpenUI(object? param)
        {
            Given[UIType] = param;
            yield break;
        }
    }

    public class FormationWindow : uBattleEntry_Formation;

    public class TicketWindow : uSelectTicket;

    public class IllustrationWindow : uHeroIllustration;

    public class MazeWindow : uMaze;
}
