using System.Collections;
using Host;
using Qel.Flags;
using Qel.View;
using Qel.View.Action;
using QelMessenger;
using QelNotify;
using Rendering;

namespace Qel.Scene;

/// <summary>The town and everything that is reached from it.</summary>
public class Lobby : BaseScene
{
    private const float AmbienceTime = 15; // seconds until the lobby opens without its ambience
    private const float ContentsInterval = 180;

    private SceneObject? bgViewer;

    public static string BGPrefabPath => "etc/bgviewer";

    protected override void OnCreated()
    {
        var system = new ViewSystem(this, eMainViewType.TownView);
        foreach (var view in (ViewAction[])
        [
            new Town(system), new Pub(system), new HeroList(system), new HeroInfo(system), new HeroBook(system),
            new Gacha(system), new GachaMenu(system), new GachaResult(system), new Chapter(system), new Maze(system),
            new MazeDifficult(system), new LobbyChallenge(system), new LobbyCompetition(system), new IllustratedBook(system),
            new HeroReward(system), new PVP(system), new WeeklyDungeon(system), new Raid(system), new BreakInTime(system),
            new Guild(system), new GuildRaid(system), new Friend(system), new Knightage(system), new Formation(system),
            new SpiritInfo(system), new BattleEntry(system), new BattleEntry_HeroDungeon(system),
            new BattleEntry_CompetitionPvP(system), new BattleEntry_OccupyPvP(system), new BattleEntry_GrandArena(system),
            new ContentsShop(system), new CashShop(system), new CostumeShop(system), new Inventory(system), new Market(system),
            new DisassembleResult(system), new Subjugation(system), new HeroIllustration(system), new WorldRaid(system),
            new GuildWar(system), new GuildWarField(system), new Achievement(system), new SelectTicket(system),
            new HeroRewardDirect(system), new Mastery(system), new CostumeRoulette(system), new Infinity(system),
        ]) system.RegistViewAction(view);
        RegistScene(eScene.lobby, system);
        ExitMainView.Regist(OnExitMainView);
    }

    protected override void OnDestroyed()
    {
        Unregister();
        base.OnDestroyed();
    }

    protected override void OnFrame() => viewSystem?.Update();

    public override IEnumerator OnEnter(eMainViewType viewType, object? data)
    {
        ServerReconnected.Regist(OnServerReconnected);
        GameOptionManager.instance!.OnSceneChanged();
        SendOpeningRequests();

        var resources = viewSystem!.qelResource;
        var batch = resources.CreateBatch();
        batch.AddBundle("sound/effect");
        batch.AddBundle("glint/ui");
        batch.AddBundle("etc");
        batch.AddBundle(Icon.GetBundleFolderPath("contents"));
        MultiplayGame.Instance.Off();
        QelSkillSound.ClearLoadedList();
        var load = QelAsync.Pop();
        batch.ExcuteAsync(load);
        while (!load.isDone)
        {
            SceneLoading.Onprogress(0.3f * load.progress);
            yield return null;
        }
        load.PushSelf();

        Pool.PoolAgent.Initialize();
        SceneLoading.Onprogress(0.4f);
        yield return WithProgress(static async => UISystem.SetupAsync(eScene.lobby, async), 0.4f, 0.3f);

        var ambience = QelAsync.Pop();
        resources.CreateAsync(Transform, "lobby/ambience", ambience);
        yield return Steps.WaitFor("The lobby's ambience", AmbienceTime, () => ambience.isDone);
        if (ambience.isDone) ambience.PushSelf();
        resources.CreateAsync(Transform, "lobby/growthstage", null);

        yield return WithProgress(async => viewSystem.CoChangeView(viewType, false, false, data, async), 0.7f, 0.3f);
        TimeEvent.Regist(OnTimeEvent);
        TextureAgent.GlobalRenderTextureRecreated(1);
    }

    /// <summary>Runs a task and moves the loading bar along with it.</summary>
    private static IEnumerator WithProgress(Func<QelAsync, IEnumerator> task, float from, float share)
    {
        var async = QelAsync.Pop();
        using var steps = new Steps(task(async));
        while (steps.MoveNext())
        {
            SceneLoading.Onprogress(from + share * async.progress);
            yield return steps.Current;
        }
        async.PushSelf();
    }

    private static void SendOpeningRequests()
    {
        SessionRenewal.OnBackFromBattle();
        RequestContents();
        Logics.Event.instance.RequestEventList(null);
        Logics.WorldRaid.instance.RequestWorldRaidSeason(false, true, false, null, true);
        Logics.GuildWar.instance.RequestGuildWarRewardInfo(false, null);
        Logics.CashShop.instance.InitCashShopMenuList();
    }

    private static void RequestContents() => Logics.User.RequestContentsStatus(static () =>
    {
        Logics.OccupyPvP.CallbackRequestPVPSeasonReward();
        Logics.WorldRaid.instance.CallbackRequestSeasonReward();
    });

    public override void OnExit()
    {
        Unregister();
        Logics.Community.instance.HideWidget();
        Pool.PoolAgent.Clear();
        TextureAgent.RenderTextureRelease();
    }

    private void Unregister()
    {
        ServerReconnected.UnRegist(OnServerReconnected);
        ExitMainView.UnRegist(OnExitMainView);
        TimeEvent.UnRegist(OnTimeEvent);
    }

    public override void ActiveBG(bool isActive)
    {
        if (bgViewer == null)
        {
            if (!isActive) return;
            string name = SceneLocalization.GetLocalizeName(BGPrefabPath);
            if (QelResources.At("SceneBundle").LoadAsset(name).obj is not SceneObject template)
            {
                QelDebug.LogError($"Load asset failed (Path: {name})");
                return;
            }
            bgViewer = template.Copy(SceneObject);
        }
        bgViewer.SetActive(isActive);
    }

    private static void OnServerReconnected(IMessenger message) => SessionRenewal.OnServerReconnected(message, inBattle: false);

    private static void OnExitMainView(IMessenger message) => OnCloseOpenedUIs();

    public static void OnCloseOpenedUIs()
    {
        CloseCommonChatUI.TempInstance.BroadCast();
        UIManager.CloseMainUIAll(false);
    }

    private static void OnTimeEvent(IMessenger message)
    {
        if (message is not TimeEvent { interval: not ContentsInterval }) RequestContents();
    }
}
