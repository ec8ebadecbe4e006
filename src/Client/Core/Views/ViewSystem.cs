using System.Collections;
using Qel.Helpers;
using Qel.Scene;
using Rendering;

namespace Qel.View;

/// <summary>The views of a scene, of which one is current, and the way back through those that were left.</summary>
public class ViewSystem(BaseScene scene, eMainViewType defaultView)
{
    private readonly Dictionary<eMainViewType, ViewAction> viewActions_ = [];
    private readonly Stack<ViewSave> viewStacks_ = new();
    private QelResources? resources;

    public BaseScene? scene { get; private set; } = scene;

    /// <summary>The scene's home: entering it empties the way back.</summary>
    public eMainViewType defaultViewType { get; } = defaultView;

    /// <summary>What the scene has loaded for all its views.</summary>
    public QelResources qelResource => resources ??= QelResources.At("qelResources_scene_" + scene!.sceneType);

    /// <summary>The view that is being entered.</summary>
    public eMainViewType reserved { get; private set; }

    public eMainViewType current { get; private set; }

    /// <summary>A change is going on.</summary>
    public bool transaction => reserved != eMainViewType.None;

    public ViewAction? currentViewAction => FindViewAction(current);

    public void RegistViewAction(ViewAction viewAction) => viewActions_.Add(viewAction.viewType, viewAction);

    public ViewAction? FindViewAction(eMainViewType viewType) => viewActions_.GetValueOrDefault(viewType);

    public IEnumerator CoChangeView(eMainViewType enterView, bool isBack, bool isSame, object? data, QelAsync? qelAsync)
    {
        // Shortcuts to contents wait for the end of the change.
        Flag.On(eFlag.chapter_entering);
        if (enterView == eMainViewType.None) enterView = defaultViewType;
        if (transaction)
        {
            QelDebug.LogError($"View 변경중입니다.{current} => {reserved}");
            yield break;
        }
        if (!isSame && current == enterView)
        {
            QelDebug.Log($"동일한 View입니다.{enterView} => {enterView}");
            Flag.Off(eFlag.chapter_entering);
            yield break;
        }
        if (FindViewAction(enterView) is not { } enter)
        {
            QelDebug.LogError($"등록되지않은 View입니다.{current} => {enterView}");
            Flag.Off(eFlag.chapter_entering);
            yield break;
        }

        if (!enter.IsBuilt)
        {
            // The player stays where he can go on, and hears why.
            Dialog.Note(Texts.NotWrittenYet);
            if (current != eMainViewType.None || FindViewAction(defaultViewType) is not { } home)
            {
                Flag.Off(eFlag.chapter_entering);
                yield break;
            }
            (enterView, enter, data) = (defaultViewType, home, null);
        }

        reserved = enterView;
        var leave = currentViewAction;
        var fade = leave?.fadeType ?? ScreenFadeUpdator.FadeType.None;
        Progress(qelAsync, 0.1f);
        SceneManager.ShowScreenShot(fade);
        Progress(qelAsync, 0.3f);
        bool there = false;
        try
        {
            yield return null;
            RenderManager.SetZoneType(RenderManager.ZoneTypeCorrection(enter.renderType, enter.viewType));
            yield return ViewAction.ChangeViewProcess(leave, enter, isBack, data);

            there = true;
            reserved = eMainViewType.None;
            if (scene != null) scene.ActiveBG(enter.IsActiveBG);
            RenderManager.Refresh(enter.renderType, enter.viewType);
            Progress(qelAsync, 0.5f);
            yield return null;

            yield return ViewAction.ChangeViewEntered(enter, data);
            OpenContentUI();
            qelAsync?.Complete(null);
            yield return null;
            OnCompleteEnterView();
        }
        finally
        {
            // A view that fails, or a change that is broken off, must leave the way free for the next one.
            if (!there) reserved = eMainViewType.None;
            SceneManager.HideScreenShot(fade);
        }
    }

    /// <summary>The new view is about to be entered: writes down the one that was left.</summary>
    public void OnStartEnterView(bool isBack, object? data)
    {
        if (reserved == defaultViewType) ClearViewStack();
        else if (!isBack) PushViewStack(current, data);
        current = reserved;
        Logics.ContinuousBattle.instance?.OnEnter(current);
    }

    public void OnCompleteEnterView()
    {
        if (currentViewAction is { } view) ViewAction.ChangeViewComplete(view);
    }

    public void PushViewStack(eMainViewType viewType, object? data)
    {
        if (current != eMainViewType.None) viewStacks_.Push(ViewSave.New(viewType, data));
    }

    public ViewSave? PopViewStack() => viewStacks_.TryPop(out var last) ? last : null;

    public eMainViewType PrevViewType() => viewStacks_.TryPeek(out var last) ? last.viewType : eMainViewType.None;

    public bool IsEmptyViewStack() => viewStacks_.Count == 0;

    public void ClearViewStack()
    {
        QelDebug.Log("ClearViewStack");
        while (viewStacks_.TryPop(out var save)) save.PushSelf();
    }

    public void Destroy()
    {
        foreach (var view in viewActions_.Values) ViewAction.Destroy(view);
        viewActions_.Clear();
        qelResource.Unload();
        scene = null;
    }

    public void Update()
    {
        if (!transaction) currentViewAction?.OnUpdate();
    }

    public void LateUpdate()
    {
        if (!transaction) currentViewAction?.OnLateUpdate();
    }

    /// <summary>Opens the content that somebody asked for before the view was there.</summary>
    public static void OpenContentUI()
    {
        var request = Flags.RequestOpenContent.Instance;
        if (!request.IsOn()) return;
        ContentHelper.OpenContentUI(request.contentType, request.Param);
        request.Reset();
    }

    private static void Progress(QelAsync? async, float progress)
    {
        if (async is not null) async.progress = progress;
    }
}
