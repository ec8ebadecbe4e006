using System.Collections;
using Host;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Battle;
using Rendering;

namespace Qel.View.Action;

/// <summary>The lobby's home: the square with the player's hero, and the way to everything else.</summary>
public partial class Town : ViewAction
{
    /// <summary>Why the player comes back; most reasons are told.</summary>
    public enum EnterReason { None, PvpCompetitionCalcTime, InfinityClear, InfinityFailed }

    public record TownProperty(EnterReason enterReason_);

    private const string Square = "place/town";
    private const float SquareTime = 15; // seconds until the town opens without it

    private bool wasEntered;

    public Town(ViewSystem viewSystem) : base(viewSystem, eMainViewType.TownView)
    {
        renderType = ZoneType.Lobby;
        fadeType = ScreenFadeUpdator.FadeType.PushLeft;
        dontDestroyOnExit = true;
        // Begins to build it.
        ModelRenderer.IsBuilt(Square);
    }

    public override bool IsActiveBG => true;

    public override IEnumerator OnEnter(object? data)
    {
        UIBlocking.On(false);
        try
        {
            yield return LoadPictures();
            yield return LoadSceneAsset("townview", findView: true);
            if (view is TownView stage)
            {
                viewCamera = stage.Camera;
                stage.Init();
            }

            bool answered = false;
            Relationship.RequestRelationship(() => answered = true);
            if (!answered) yield return null;

            UIManager.CloseUIAll(eUILayer.layer3);
            var window = QelAsync.Pop();
            UIManager.OpenUI(eUIType.lobby_Town, window);
            while (!window.isDone) yield return null;
            window.PushSelf();

            uUserBaseInfo.Change(uUserBaseInfo.InTown);
            DrawingManager.instance!.SelectDrawingType(TreasureType.None);
            yield return Steps.WaitFor("The town's square", SquareTime, static () => ModelRenderer.IsBuilt(Square));
        }
        finally { UIBlocking.Off(); }
    }

    private static IEnumerator LoadPictures()
    {
        var icons = QelAsync.Pop();
        var batch = QelResources.At("InitializeBundles").CreateBatch();
        batch.AddAsset(Icon.GetBundlePrefabPath("item_pictogram"), isStay: true);
        // The strip makes its pages at once.
        batch.AddBundle(uTownBanner.Folder);
        batch.ExcuteAsync(icons);
        while (!icons.isDone) yield return null;
        icons.PushSelf();
    }

    public override IEnumerator OnEntered(object? data)
    {
        if (!wasEntered && SceneManager.instance!.previous == eScene.login) yield return Billing.instance.CoProductRestore(false, null);
        wasEntered = true;
        int text = (data as TownProperty)?.enterReason_ switch
        {
            EnterReason.PvpCompetitionCalcTime => Texts.SeasonCountedReturn,
            EnterReason.InfinityClear => 1677,
            EnterReason.InfinityFailed => Texts.BattleLost,
            _ => 0,
        };
        if (text > 0) Dialog.Note(text);
    }

    public override void OnLateUpdate() { }

    public override void OnComplete()
    {
        CoroutineSystem.Play(ProcessTownComplete());
        // Until the player leaves. The other pages show less, and memory is scarce.
        if (view is TownView stage) stage.StartTask(Hall.Challenges.PaintCards());
    }

    public override void OnExit()
    {
        var hub = UIManager.GetUI(eUIType.lobby_Town);
        if (hub != null) UIManager.CloseUI(hub);
        if (view is TownView stage)
        {
            viewCamera = stage.Camera;
            stage.Exit();
        }
        // The view of a hero goes on with the town's music.
        if (viewSystem.reserved != eMainViewType.HeroInfoView) BGM_Play.Stop();
    }

    public override void OnDestroy() => OnExit();
}
