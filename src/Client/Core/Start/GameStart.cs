using DesignConfig;
using Host;
using Qel.Scene;

/// <summary>Where the game begins, in the window and in tests: what its scenes hold when they are loaded.</summary>
public static class GameStart
{
    /// <summary>Reads what the first frames would wait for. On any thread, but before the game begins.</summary>
    public static void ReadAhead()
    {
        Fonts.Ascent(default);
        Fonts.Ascent(LetterStyle.Bold);
        typeof(GameStart).Assembly.GetTypes();
        DesignConfigs.Default.GetTypeInfo(typeof(GlobalDataConfig));
    }

    /// <summary>After a reset of the world.</summary>
    public static void Define()
    {
        UILocalization.SetCultureInfo(eLocalize.eng);
        GameContent.Connect();
        DesignData.Connect();
        Templates.AddFrom(typeof(GameStart).Assembly);
        WindowCaptions.Connect();
        BuiltIn.Add(Templates.Source);
        BuiltIn.Add(new UIMaterials());
        BuiltIn.Add(new StartTemplates());

        Scenes.Define(nameof(eScene.start), LastingObjects.Make);
        Scenes.Define(nameof(eScene.intro), static () => Open<Intro>());
        Scenes.Define(nameof(eScene.login), static () => Open<Login>());
        // What is seen of a place, and the camera that sees it, comes with the views.
        Scenes.Define(nameof(eScene.lobby), static () => Open<Lobby>());
        Scenes.Define(nameof(eScene.battle), BattleSceneObjects.Make);
        Scenes.Define(nameof(eScene.loading), static () => Open<Loading>());
    }

    /// <summary>The rest follows from the bootstrap object.</summary>
    public static void Run()
    {
        Define();
        Scenes.Load(nameof(eScene.start));
    }

    private static void Open<T>() where T : BaseScene, new() => new SceneObject(typeof(T).Name).AddComponent<T>();
}
