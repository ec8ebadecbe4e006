/*
 * Runs one game event for the length of a timeline clip, such as a text, a fade, a voice, a video,
 * fog or a change to a character. Create loads a voice ahead, Begin starts the event by its
 * eventID, Update drives the kinds that change with time, and End hides texts and closes what
 * needs closing. A text's window arrives through the callback Write, and from then on ui decides
 * that Update draws the text.
 */
using System.Numerics;
using DesignConfig;
using Host;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using Rendering;

namespace TimelineExt;

public enum EventID
{
    none, pause, subtitles, fadeInOut, fillColor, emptyColor, gachaCutSceneEnd, gachaTimescale, voice, timelineSound, playVideo,
    chapter_subtitles, characterEvent, endingCredit, endingCredit_BG, subtitleBlack, gachaCutSceneDirectionEnd, DOF, LightMapFog,
}

/// <summary>A clip that is an event of the game. Each kind reads only its own values.</summary>
public sealed class Event : TimelineClip
{
    public enum CharacterEventType { None, Scale, ShaderValue }

    /// <summary>
    /// For a text of 2 seconds Envelope gives 0 before 0.05, 0.4 at 0.2, 1 at 1, 0.6 at 1.9 and 0
    /// after 1.95.
    /// </summary>
    private const float fadeTime = 0.25f, trackStart = 0.05f, NoChange = -1;

    public EventID eventID;

    /// <summary>A text, the direction of a fade (1 is in) or a side; and a size of letters or a width.</summary>
    public int index = -1, index2 = -1;

    /// <summary>Voices, a sound or a video.</summary>
    public string datas = "";
    public Color color = Color.White;
    public Vector3 vec;

    /// <summary>A voice is heard only in this one; with none, in all.</summary>
    public eVoiceLanguage voiceLanguage = eVoiceLanguage.kor;

    public string CharacterName = "", shaderValueName = "";
    public CharacterEventType charaterType;

    /// <summary>From and to.</summary>
    public Vector3 scaleVec;

    public string dofTargetName_ = "";
    /// <summary>
    /// A next value of -1 means that the first one is held for the whole clip.
    /// </summary>
    public float dofAperture_ = 0.1f, dofNextAperture_ = NoChange, dofIntensity_ = 1 / 6f, dofNextIntensity_ = NoChange;
    public Color toFogColor_ = Color.White;
    public float toStartDistant_, toEndDistant_;

    /// <summary>
    /// Both are set in Write and emptied in End. The clone exists only for chapter_subtitles and
    /// endingCredit.
    /// </summary>
    private uTimeline_subtitles? ui;
    private QelText? clone;
    /// <summary>
    /// If the window comes only after End, this keeps Write from showing a text that nothing would
    /// hide again.
    /// </summary>
    private bool isUnderWay;

    private string Words => StringTable.GetData(eZorStringType.Mission, index);
    private bool IsHeard => voiceLanguage == eVoiceLanguage.none || voiceLanguage == GlobalDataConfig.VoiceLanguage;

    /// <summary>How much of a text is seen so long after its start.</summary>
    public static float Envelope(float time, float duration) => time < trackStart || time > duration - trackStart ? 0
        : time - trackStart < fadeTime ? MathF.Max((time - 2 * trackStart) / fadeTime, 0)
        : MathF.Min((duration - time + trackStart) / fadeTime, 1);

    protected override void Create(Timeline timeline)
    {
        if (eventID == EventID.voice && IsHeard) QelDialogueSound.LoadVoice(datas);
    }

    protected override void Begin(Timeline timeline)
    {
        isUnderWay = true;
        // A kind without a case, such as characterEvent, does its work in Update alone. A voice in
        // another language matches no case and stays silent.
        switch (eventID)
        {
            case EventID.none: QelDebug.LogError("Event.Excute event :" + eventID); break;
            // Needs a QelTimeLine on the same object as the timeline, or this throws.
            case EventID.pause: timeline.GetComponent<QelTimeLine>()!.PauseTimeline(); break;
            case EventID.fadeInOut: RenderManager.EnableFadeInOut(length, index == 1, color, isRemain: false); break;
            case EventID.fillColor: RenderManager.FillScreenColor(color); break;
            case EventID.emptyColor: RenderManager.EmptyScreenColor(); break;
            case EventID.gachaCutSceneEnd: Tell(GachaNotify.eNotify.CutSceneEnd); break;
            case EventID.gachaTimescale: Tell(GachaNotify.eNotify.TimeScaleChange); break;
            case EventID.gachaCutSceneDirectionEnd: Tell(GachaNotify.eNotify.CutSceneDirectionEnd); break;
            case EventID.voice when IsHeard: QelDialogueSound.PlayVoice(datas, isStop: false); break;
            case EventID.timelineSound: PlaySound(); break;
            case EventID.playVideo: PlayVideo(); break;
            case EventID.DOF: DOFUpdater.Begin(dofTargetName_); break;
            case EventID.LightMapFog: LightMapFogUpdator.Begin(toFogColor_, toStartDistant_, toEndDistant_); break;
            case EventID.subtitles or EventID.chapter_subtitles or EventID.endingCredit or EventID.endingCredit_BG or EventID.subtitleBlack:
                UIManager.OpenUI<uTimeline_subtitles>(eUIType.Timeline_Subtitles, Write);
                break;
        }
    }

    protected override void Update(Timeline timeline, float time)
    {
        // Counts from 0.05 seconds on and is held at 0 before that: in a clip of 2 seconds it is
        // 0.5 at 1.05. Texts and character changes go by time / length instead.
        float share = Math.Clamp((time - trackStart) / length, 0, 1);
        if (ui != null)
            Show(ui, Envelope(time, length), time / length);
        else if (eventID == EventID.characterEvent)
            Change(timeline, float.Lerp(scaleVec.X, scaleVec.Y, time / length));
        else if (eventID == EventID.LightMapFog)
            LightMapFogUpdator.Process(share);
        else if (eventID == EventID.DOF)
            DOFUpdater.Process(Between(dofAperture_, dofNextAperture_), Between(dofIntensity_, dofNextIntensity_));

        float Between(float from, float to) => to == NoChange ? from : float.Lerp(from, to, share);
    }

    protected override void End(Timeline timeline)
    {
        // Must come before the fields are emptied, since Show may need the clone. Alpha 0 hides
        // the text, and share 1 takes an ending credit to its end.
        if (ui != null) Show(ui, 0, 1);
        if (clone != null) clone.SceneObject.SetActive(false);
        (ui, clone, isUnderWay) = (null, null, false);
        if (eventID == EventID.DOF) DOFUpdater.End();
        if (eventID != EventID.playVideo) return;
        // Taken off the list before DoVideoSkip, so that the skip sent by the clip's own end
        // doesn't reach OnVideoSkip and skip the whole timeline.
        VideoSkip.UnRegist(OnVideoSkip);
        VideoSkip.DoVideoSkip();
    }

    private static void Tell(GachaNotify.eNotify kind)
    {
        GachaNotify.TempInstance.notify_ = kind;
        GachaNotify.TempInstance.BroadCast();
    }

    private static void OnVideoSkip(IMessenger message) => TimeLineSkipEvent.SkipTimeline();

    private void PlaySound()
    {
        // The music is cut without a fade; BGMClipPlayer notes the place first if it is a piece
        // that goes on where it was left.
        BGMClipPlayer.Stop();
        QelNotify.Battle.BGM_Play.Stop();
        CantorHelper.LoadAndPlaySound(datas, SoundType.Timeline_Sound);
    }

    private void PlayVideo()
    {
        (VideoPlay.TempInstance.videoName, VideoPlay.TempInstance.isForcePlay) = (datas, false);
        VideoPlay.TempInstance.BroadCast();
        VideoSkip.Regist(OnVideoSkip);
    }

    private void Write(uTimeline_subtitles? window)
    {
        // Only a window that was opened while the clip still runs is taken.
        if (window == null || !isUnderWay) return;
        ui = window;
        if (eventID == EventID.subtitles) ui.SetText(Words);
        else if (eventID == EventID.endingCredit_BG) ui.ShowEndingCredit(index, index2);
        else if (eventID != EventID.subtitleBlack) clone = ui.AddCloneText(Words, vec.AsVector2(), index2);
        // Starts unseen, so the text doesn't flash at full strength before the first Update.
        Show(ui, 0, 0);
    }

    private void Show(uTimeline_subtitles window, float alpha, float share)
    {
        // The clone can be relied on in the last two cases: only endingCredit and
        // chapter_subtitles get there, and Write makes their clone before it first calls Show.
        switch (eventID)
        {
            case EventID.subtitles: window.UpdateSubtitles(alpha); break;
            case EventID.subtitleBlack: window.UpdateBlack(alpha); break;
            case EventID.endingCredit_BG: window.UpdateEndingCreditBG(alpha); break;
            case EventID.endingCredit: window.UpdateEndingCredit(clone!, share); break;
            default: clone!.Alpha = alpha; break;
        }
    }

    private void Change(Timeline timeline, float value)
    {
        // The character is looked up by name at each update, so one that appears later in the clip
        // is still changed. Until then nothing happens.
        if (timeline.FindNameInChildren(CharacterName) is not { } character) return;
        // The value runs from scaleVec.X to scaleVec.Y and is used for all three axes alike;
        // scaleVec.Z is not read.
        if (charaterType == CharacterEventType.Scale)
            character.LocalScale = new(value);
        else if (charaterType == CharacterEventType.ShaderValue && character.GetComponentInChildren<ModelRenderer>() is { } body)
            body.SetNumber(shaderValueName, value);
    }
}
