using System.Collections;
using Host;
using Qel.Flags;
using Qel.Shared;
using Qel.View;
using Qel.View.Action;
using QelMessenger;
using QelNotify;
using Rendering;

namespace Qel.Scene;

/// <summary>Every battle.</summary>
public class Battle : BaseScene
{
    private static readonly string[] bundles =
    [
        "sound/effect", "uis/battle", "glint", "glint/battle", "glint/cc", "glint/ui", "glint/cutscene", "glint/etc",
        "glint/monster", "eventcameraaniclips", "shadereffectmap", "projectile", "rendering/postprocesstexture",
    ];

    private static readonly string[] heroBundles =
    [
        "hero_images/{0}/dialogue",
        "hero_images/{0}/activeskill",
        "hero_images/{0}/battlehero",
    ];

    protected override void OnCreated()
    {
        var system = new ViewSystem(this, eMainViewType.None);
        foreach (var view in (ViewAction[])
        [
            new BattleGameStage(system), new BattleGamePvP(system), new BattleGameRaid(system), new BattleGameWorldRaid(system),
            new BattleGameDeathMatch(system), new BattleGameCompetitionPVP(system), new BattleGameGrandArena(system),
            new BattleGameGuildWar(system), new BattleGameScenario(system),
        ]) system.RegistViewAction(view);
        RegistScene(eScene.battle, system);
    }

    protected override void OnDestroyed()
    {
        ServerReconnected.UnRegist(OnServerReconnected);
        base.OnDestroyed();
    }

    protected override void OnFrame() => viewSystem?.Update();

    protected override void OnLateFrame() => viewSystem?.LateUpdate();

    public override IEnumerator OnEnter(eMainViewType viewType, object? data)
    {
        Pool.PoolAgent.Initialize();
        ServerReconnected.Regist(OnServerReconnected);
        GameOptionManager.instance!.OnSceneChanged();
        MultiplayGame.Instance.Off();
        PoolSystem.Create(DontDestroyOnLoadObject.instance!.Transform);

        var batch = viewSystem!.qelResource.CreateBatch();
        foreach (string bundle in BundlesToLoad()) batch.AddBundle(bundle);
        QelSkillSound.ClearLoadedList();
        var load = QelAsync.Pop();
        batch.ExcuteAsync(load);
        while (!load.isDone) yield return null;
        load.PushSelf();

        SceneLoading.Onprogress(0.4f);
        SceneLoading.OnKeepProgress(0.4f, 0.6f);
        yield return UISystem.SetupAsync(eScene.battle, null);

        SceneLoading.Onprogress(0.6f);
        SceneLoading.OnKeepProgress(0.6f, 0.9f);
        if (viewType == eMainViewType.None) viewType = ViewOf(Logics.Dungeon.instance.BattleDungeonType);
        yield return viewSystem.CoChangeView(viewType, false, false, data, null);

        SceneLoading.Onprogress(0.9f);
        Logics.Dungeon.instance.bossKillHeroId_ = -1;
    }

    public override IEnumerator OnChangeSceneComplete(eScene scene, eMainViewType view)
    {
        SceneManager.ShowScreenShot(ScreenFadeUpdator.FadeType.Long);
        yield return null;
        SceneLoading.OnEndLoad(scene, null);
        // The battle of a stage shows itself when its first round is ready.
        if (view != eMainViewType.BattleStageView) SceneManager.HideScreenShot(ScreenFadeUpdator.FadeType.Short);
        yield return null;
    }

    public override void OnExit()
    {
        var time = QelTime.instance;
        if (time != null) time.RestoreMaximumDeltaTime();
        ServerReconnected.UnRegist(OnServerReconnected);
        SessionRenewal.OnLeavingBattle();
        Logics.Battle.CleanUp();
        Pool.PoolAgent.Clear();
        PoolSystem.DestroyAll();
    }

    private static IEnumerable<string> BundlesToLoad()
    {
        var heroes = Logics.Party.instance.GetPartyHeroes(Logics.Dungeon.instance.BattleDungeonType)
            .Where(static id => id > 0).Select(Logics.Hero.instance.GetHero).OfType<Objects.Hero>();
        return bundles.Concat(heroes.SelectMany(static hero => heroBundles.Select(path => string.Format(path, hero.SkinTable?.Icon))));
    }

    public static eMainViewType ViewOf(DungeonType type) => type switch
    {
        DungeonType.PVP or DungeonType.Friendly => eMainViewType.BattlePvPView,
        DungeonType.Raid or DungeonType.Guild_Raid => eMainViewType.BattleRaidView,
        DungeonType.Maze when Logics.Maze.instance.CurrentSpotType == SpotType.Player => eMainViewType.BattlePvPView,
        DungeonType.DeathMatch => eMainViewType.BattleDeathMatchView,
        DungeonType.Competition => eMainViewType.BattleCompetitionPVPView,
        DungeonType.Intro or DungeonType.Intro_Raid => eMainViewType.BattleScenarioView,
        DungeonType.GrandArena => eMainViewType.BattleGrandArenaView,
        DungeonType.WorldRaid => eMainViewType.BattleWorldRaidView,
        DungeonType.GuildWar => eMainViewType.BattleGuildWarView,
        _ => eMainViewType.BattleStageView,
    };

    private static void OnServerReconnected(IMessenger message) => SessionRenewal.OnServerReconnected(message, inBattle: true);
}
