using Host;

/// <summary>An interface with no game around it, for the gallery and for tests.</summary>
public static class WindowStage
{
    public static void Make()
    {
        var managers = new SceneObject("managers");
        managers.Persist();
        managers.AddComponent<Qel.CoroutineSystem>();
        managers.AddComponent<QelTime>();
        managers.AddComponent<GameOptionManager>();
        managers.AddComponent<GlintManager>();
        managers.AddComponent<DrawingManager>();
        // Nobody answers, but windows may ask.
        managers.AddComponent<NetDevice>();
        QelResourcesLoader.Setup(managers);
        Pool.PoolAgent.Initialize();
        var sounds = ResourcesManager.LoadPrefab("sound/Cantor");
        if (sounds != null) sounds.Persist();
        InterfaceRoot.Make();
    }
}
