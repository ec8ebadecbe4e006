using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Scene;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using Rendering;

/// <summary>Covers the change into the lobby or a battle with a picture, a tip and a bar that fills.</summary>
[Template("UI/kor/loading")]
public partial class uLoading : QelScenelet, ILook
{
    [Ui] private SceneObject window_;
    [Ui] private RawImage loadImage_;
    [Ui] private SceneObject tipObject_;
    [Ui] private QelText tipText_;
    [Ui] private Image progressImage_;

    /// <summary>The share of its length by which the bar grows in a second.</summary>
    [Set] private float progressSpeed_ = 1;

    private uLoadingDesc? loadingDesc_;
    private uContentsLoading? contentsLoading_;
    private Diorama? stage;
    private float curProgress_, destProgress_;
    private eScene currentScene_;

    /// <summary>The scenes that are loaded behind the screen.</summary>
    public eScene[] sceneList_ { get; set; } = [eScene.lobby, eScene.battle];

    public uLoadingDesc? LoadingDesc =>
        loadingDesc_ != null ? loadingDesc_ : loadingDesc_ = UIManager.CreateUIObject<uLoadingDesc>(window_.Transform);

    /// <summary>The other players of a battle.</summary>
    public uContentsLoading? ContentsLoading => contentsLoading_ != null
        ? contentsLoading_ : contentsLoading_ = UIManager.CreateUIObject<uContentsLoading>(window_.Transform);

    protected override void OnCreated() => SceneLoading.Regist(OnSceneLoading);

    protected override void OnDestroyed()
    {
        SceneLoading.UnRegist(OnSceneLoading);
        if (stage != null) Destroy(stage.SceneObject);
    }

    private void OnSceneLoading(IMessenger message)
    {
        var news = (SceneLoading)message;
        switch (news.notiType_)
        {
            case SceneLoading.eNotiType.StartLoad:
                // The picture leaves room for the players.
                if (news.toScene_ == eScene.battle && ContentsLoading is { } players) players.OnShowUI();
                OnStartLoad(news.toScene_, news.callback_);
                break;
            case SceneLoading.eNotiType.Progress:
                OnProgress(news.progress_);
                break;
            case SceneLoading.eNotiType.KeepProgress:
                OnKeepProgress(news.minProgress_, news.maxProgress_);
                break;
            case SceneLoading.eNotiType.EndLoad:
                OnEndLoad(news.toScene_, news.callback_);
                HideContents(news.toScene_);
                break;
            case SceneLoading.eNotiType.CleanUp:
                OnCleanUp();
                break;
        }
    }

    public void OnStartLoad(eScene toScene, Action? callback)
    {
        currentScene_ = toScene;
        if (!sceneList_.Contains(toScene))
        {
            callback?.Invoke();
            return;
        }
        // The scene changes whether there is something to look at or not.
        StartTask(Steps.Guard(CoShow(callback), e =>
        {
            Log.Exception(e, this);
            callback?.Invoke();
        }));
    }

    public void OnProgress(float progress) => destProgress_ = MathF.Min(progress, 1);

    public void OnKeepProgress(float min, float max) { }

    public void OnEndLoad(eScene toScene, Action? callback)
    {
        currentScene_ = toScene;
        if (sceneList_.Contains(toScene))
        {
            curProgress_ = destProgress_ = 1;
            StopAllTasks();
            CleanUp();
        }
        callback?.Invoke();
    }

    public void OnCleanUp()
    {
        HideContents(currentScene_);
        StopAllTasks();
        if (window_.ActiveSelf) StartTask(CoCleanUp());
    }

    private IEnumerator CoShow(Action? callback)
    {
        var tip = TableHelper.GetLoaingTipTable(currentScene_, Qel.Logics.Dungeon.instance.BattleDungeonType);
        GlintManager.SetEffectCountMode(isAlly: true, GlintManager.eEffectCountMode.Default);
        GlintManager.SetEffectCountMode(isAlly: false, GlintManager.eEffectCountMode.Count_Half);
        if (currentScene_ == eScene.lobby)
        {
            var atlases = GlintAtlasManager.instance;
            if (atlases != null) atlases.ClearEffectAtlas();
            GlintManager.ResetEffectCount();
        }
        yield return Load(CommonSprites.LoadAsync);
        if (currentScene_ == eScene.battle) yield return Load(BattleSprites.LoadAsync);

        ShowTip(tip);
        SceneManager.HideScreenShot(ScreenFadeUpdator.FadeType.Short);
        SceneAgent.isLoading_ = true;
        window_.SetActive(true);
        curProgress_ = destProgress_ = progressImage_.Fill = 0;
        StartTask(CoProgress());
        callback?.Invoke();
    }

    private void ShowTip(LoaingTipTable? tip)
    {
        if (stage == null) stage = Diorama.Make("loading");
        // The cards of several players take the room of the figures and of what is written about them.
        bool isParty = contentsLoading_ != null && contentsLoading_.SceneObject.ActiveSelf;
        stage.Set(LoadingPictures.Of(tip, withPeople: !isParty));
        stage.SceneObject.SetActive(true);
        loadImage_.View = stage.Eye;
        var desc = LoadingDesc;
        if (desc != null) desc.Init(isParty ? null : tip);
        string text = GetLoadingTipText(tip);
        tipObject_.SetActive(text.Length > 0);
        tipText_.text = text;
    }

    /// <summary>One of a range of texts, or the first alone.</summary>
    public static string GetLoadingTipText(LoaingTipTable? tip) =>
        tip is null ? ""
        : tip.LoadingText02 > 0 ? Dice.Range(tip.LoadingText01, tip.LoadingText02 + 1).zorLevelString()
        : tip.LoadingText01 > 0 ? tip.LoadingText01.zorLevelString()
        : "";

    private void HideContents(eScene toScene)
    {
        if (toScene == eScene.battle && contentsLoading_ != null) contentsLoading_.OnHideUI();
    }

    private static IEnumerator Load(Action<QelAsync> load)
    {
        var async = QelAsync.Pop();
        load(async);
        while (!async.isDone) yield return null;
        async.PushSelf();
    }

    private IEnumerator CoProgress()
    {
        while (curProgress_ < 1)
        {
            if (curProgress_ < destProgress_) curProgress_ = MathF.Min(curProgress_ + Clock.Delta * progressSpeed_, 1);
            progressImage_.Fill = curProgress_;
            yield return null;
        }
    }

    private IEnumerator CoCleanUp()
    {
        SceneManager.ShowScreenShot(ScreenFadeUpdator.FadeType.Long);
        yield return null;
        CleanUp();
        SceneManager.HideScreenShot(ScreenFadeUpdator.FadeType.Short);
    }

    private void CleanUp()
    {
        window_.SetActive(false);
        if (stage != null) stage.SceneObject.SetActive(false);
        SceneAgent.isLoading_ = false;
        if (StartsFromBlack) RenderManager.ScreenFilterOn(Color.Black, 0, isLock: false);
    }

    /// <summary>Battles that begin with a scene of their own.</summary>
    private static bool StartsFromBlack =>
        SceneManager.instance is { reserved: eScene.battle } scenes
        && (scenes.previous, Qel.Logics.Dungeon.instance.BattleDungeonType)
            is
                (eScene.lobby, DungeonType.Raid or DungeonType.Guild_Raid)
                or
                (eScene.login, DungeonType.Intro);
}
