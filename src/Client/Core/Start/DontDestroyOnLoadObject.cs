using Host;

/// <summary>The bootstrap object: holds every manager that lives as long as the program.</summary>
public class DontDestroyOnLoadObject : QelSingleton<DontDestroyOnLoadObject>
{
    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.Persist();

        // Each one's creation step runs here, so this is also the order in which they come to life.
        SceneObject.GetOrAddComponent<QelLogic>();
        SceneObject.GetOrAddComponent<QelTime>();
        SceneObject.GetOrAddComponent<NetDevice>();
        SceneObject.GetOrAddComponent<NotifyEventSystem>();
        SceneObject.GetOrAddComponent<TimeControlManager>();
        SceneObject.GetOrAddComponent<UserProfileManager>();
        SceneObject.GetOrAddComponent<DrawingManager>();
        SceneObject.GetOrAddComponent<GameOptionManager>();
        SceneObject.GetOrAddComponent<Cheat>();
        SceneObject.GetOrAddComponent<QelAniTimeEventManager>();
        SceneObject.GetOrAddComponent<Qel.Scene.SceneManager>();
        SceneObject.GetOrAddComponent<SlangManager>();
        SceneObject.GetOrAddComponent<QelSkillSound>();
        SceneObject.GetOrAddComponent<QelDialogueSound>();
        SceneObject.GetOrAddComponent<VideoRequests>();
        SceneObject.GetOrAddComponent<GrowthNews>();
        SceneObject.GetOrAddComponent<CraftNews>();
        SceneObject.GetOrAddComponent<RunNews>();
        SceneObject.GetOrAddComponent<GuildNews>();
        SceneObject.GetOrAddComponent<WarNews>();
        SceneObject.GetOrAddComponent<ShopNews>();
        SceneObject.GetOrAddComponent<MarketNews>();
        SceneObject.GetOrAddComponent<RaidNews>();
        SceneObject.GetOrAddComponent<WorldRaidNews>();
        SceneObject.GetOrAddComponent<ArenaNews>();
        SceneObject.GetOrAddComponent<DungeonNews>();
        SceneObject.GetOrAddComponent<ChatNews>();
        SceneObject.GetOrAddComponent<AttributionKit>();
        SceneObject.GetOrAddComponent<PublisherKit>();

        QelResourcesLoader.Setup(SceneObject);
        Zanth.Async.Scheduler.Setup(SceneObject);
        if (SceneObject.Find("Cantor") != null) return;
        var sounds = ResourcesManager.LoadPrefab("sound/Cantor");
        if (sounds != null) sounds.Persist();
    }
}
