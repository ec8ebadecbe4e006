/*
 * Runs the story's media as steps of a trigger pack: timelines, cut-scenes, videos, dialogues and
 * speech bubbles. An action that must be waited for takes a callback from Hold and hands it to the
 * player of the medium, or awaits a coroutine; work started with Run goes on beside the pack.
 * OnFinish undoes what DoAction set, such as the battle speed, render flags or hidden battle UI.
 * EventSceneAction and DialogueAction also clean up in Release, for a pack dropped before they
 * finish.
 */
using System.Collections;
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Battle;
using Rendering;

namespace Qel.GameTrigger.Battle;

/// <summary>Plays a timeline of the level, or its flight around the boss.</summary>
public sealed class TimeLineAction : GameAction
{
    private const string BossCamera = "BossCamera";

    public string key_ = "";
    public bool isResume_;

    /// <summary>
    /// GamePauseAction leaves this entry in the pack. Because it stays unchanged while the timeline
    /// runs, DoAction and OnFinish come to the same answer and the speed-up is undone.
    /// </summary>
    private bool WasFast => Logics.Dungeon.instance.IsScenario && Pack.GetTriggerData(GamePauseAction.GameSpeed) is true;

    protected override void DoAction()
    {
        // Returns before anything is held, so with timelines switched off or no level data the
        // pack simply goes on.
        if (!GlobalDataConfig.Config.isViewTimeline_ || Logics.Battle.instance.GetLevelEventData() is not { } level) return;
        if (WasFast) BattleHelper.SetBattleSpeed(true, isSave: false);
        // The flight needs a boss, a clip and the controller. If one is lacking, the same key is
        // tried as an ordinary timeline of the level.
        if (key_ == BossCamera && UnitTags.InSlot(UnitTags.Boss) is [.., var boss] && CameraClip.Named(level.BossCameraClip) is { } clip
            && CutsceneCameraActorController.instance is { } flights)
        {
            CameraManager.instance!.SetOrvaneWorking(false);
            flights.PlayBossCamera(boss, clip);
            // Waits for the clip's length in game time, then stops the flight.
            Await(Then(GameSeconds(clip.Length), flights.StopBoss));
        }
        else RenderManager.isVirtualCamera_ = level.PlayTimeLine(key_, Hold(), isResume_) != null;
        RenderManager.ScreenFilterOff();
    }

    protected override void OnFinish()
    {
        RenderManager.isVirtualCamera_ = false;
        if (WasFast) BattleHelper.SetBattleSpeed(false, isSave: false);
    }
}

/// <summary>A cut-scene that brings its own actors and camera.</summary>
public sealed class EventSceneAction : GameAction
{
    public string sceneName = "";

    /// <summary>The picture stays black afterwards, except in the story's stages.</summary>
    public bool cameraOff;

    private QelTimeLine? timeline;

    public override void Release()
    {
        base.Release();
        Clear();
    }

    protected override void DoAction()
    {
        EventSceneActionStart.TempInstance.BroadCast();
        Await(SceneLoad());
    }

    protected override void OnFinish()
    {
        // Must precede Clear, which sets timeline to null. A cut-scene that was never made leaves
        // the picture as it is.
        if (timeline != null && cameraOff && Logics.Dungeon.instance.BattleDungeonType != DungeonType.Normal)
            RenderManager.ScreenFilterOn(Color.Black, 0, isLock: false);
        Clear();
        QelDialogueSound.UnLoadSounds();
        EventSceneActionEnd.TempInstance.BroadCast();
    }

    private IEnumerator SceneLoad()
    {
        while (SceneAgent.isLoading_ || Scene.SceneManager.instance is { transaction: true }) yield return null;
        // If there is no such timeline, the coroutine ends here and the action is over without
        // touching screen or camera.
        if ((timeline = QelTimeLine.Make(sceneName, null)) == null) yield break;
        Scene.SceneManager.HideScreenShot(ScreenFadeUpdator.FadeType.Short);
        RenderManager.ScreenFilterOff();
        RenderManager.BeginTimeline(null);
        timeline.PlayTimeLine(Hold());
    }

    private void Clear()
    {
        // Both OnFinish and Release call this, so the second call must find nothing left to end or
        // destroy.
        if (timeline == null) return;
        RenderManager.EndTimeline();
        HostObject.Destroy(timeline.SceneObject);
        timeline = null;
    }
}

public sealed class VideoPlayAction : GameAction
{
    public string videoName = "", soundName = "";
    public bool isLoop;
    public float soundDelay;

    public override void PreLoad() => CantorHelper.LoadSound(soundName, SoundType.Timeline_Sound);

    protected override void DoAction()
    {
        // The hold is taken before the broadcast, so it is already in place whenever the video
        // reports back.
        var (play, over) = (VideoPlay.TempInstance, Hold());
        (play.videoName, play.loop, play.playCallback) = (videoName, isLoop, PlayAudio);
        play.callBack = loops =>
        {
            // A looping video starts its sound again at each round and never releases the hold;
            // one that doesn't loop releases it at its end.
            if (loops) PlayAudio();
            else if (videoName.Contains("trailer")) Logics.PlayLog.Event("IntroMovieFinish");
            if (!loops) over();
        };
        play.BroadCast();
    }

    private void PlayAudio() =>
        Run(Then(Seconds(soundDelay, static () => Clock.Delta), () => CantorHelper.LoadAndPlaySound(soundName, SoundType.Timeline_Sound)));
}

/// <summary>A dialogue that doesn't exist is over at once, so one pack serves all stages with "{stage}" in the name.</summary>
public sealed class DialogueAction : GameAction
{
    public string dialgoueName = "";

    private bool uiShow;

    public override void Release()
    {
        // Closes the dialogue only if it is still running; after a normal finish, another one may
        // be open by now.
        if (ParentTrigger != null && !IsFinish) DialogueManager.Close();
        RenderManager.isDialogueProcessing_ = false;
        base.Release();
    }

    protected override void DoAction()
    {
        // Returns before Hold is called, which is why a missing dialogue delays nothing.
        if (DialogueManager.OpenDialogue(dialgoueName.Replace("{stage}", $"{Logics.Dungeon.instance.BattleDungeonIndex}")) is not { } pack)
            return;
        RenderManager.isDialogueProcessing_ = true;
        // Remembers whether the battle UI was visible, so that OnFinish brings back only what this
        // action has hidden.
        uiShow = UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI) is { IsOpen: true, IsHideUI: false };
        if (uiShow) PlayBattleUIAnimation.OnPlayAnimation(uBattleMain.eUIAnimationType.AllHide);
        DialogueManager.PlayDialogue(pack, Hold());
    }

    protected override void OnFinish()
    {
        if (uiShow) PlayBattleUIAnimation.OnPlayAnimation(uBattleMain.eUIAnimationType.AllShow);
        // Resetting uiShow as well keeps a later run that finds no dialogue from showing the UI
        // again.
        RenderManager.isDialogueProcessing_ = uiShow = false;
    }
}

/// <summary>Words over a unit; nothing waits for them.</summary>
public sealed class BubbleBoxAction : GameAction
{
    public string tag = "", voiceIDs_ = "";
    public int index;
    public float delay, lifeTime = 1.2f;

    protected override void DoAction() => Run(Then(GameSeconds(delay), () =>
    {
        // The units are looked up after the delay, so the words appear over those that bear the
        // tag by then. A unit for which no bubble can be had is passed over.
        foreach (var unit in UnitTags.InSlot(tag))
            if (BattleOverlays.Take<uBattleSkillDesc>() is { } bubble)
                bubble.ShowWords(unit, StringTable.GetData(eZorStringType.Mission, index), lifeTime);
        // Outside the loop, so the voice is heard once however many units speak, and even if none
        // is found.
        QelDialogueSound.PlayVoice(voiceIDs_, isStop: false);
    }));
}
