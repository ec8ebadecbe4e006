/*
 * Plays a model's movements outside battle and brings it back to its standing loop. PlayAnim
 * starts a state and resets the progress that OnFrame follows; when a round is over, OnFrame calls
 * NotifyAnimEnd, which picks what comes next. Touches, growth results and skills go through React,
 * which keeps AniPlaying set until that round ends.
 */
using Host;

public partial class KnightObject
{
    private const int EmotionEvery = 3, EmotionChance = 50;
    private const float Blend = 0.25f;
    private const string Sadness = "sad";

    /// <summary>
    /// Indexed by the enum's value, so the values have to run from 0 without gaps.
    /// </summary>
    private static readonly string[] states = Enum.GetNames<eAniPrefix>();

    private eAniPrefix playing = eAniPrefix.Max;
    private int aniCount_;
    private float passed;
    private bool notifies = true;

    /// <summary>The model reacts to something, and isn't disturbed by the next touch.</summary>
    public bool AniPlaying { get; private set; }

    public eAniPrefix PlayingAni => playing;

    /// <summary>Beside a hero's skills he stands still until one of them is shown.</summary>
    private static bool ShowsSkills => HeroPoseRotation.instance_ is { selectedSkillTab_: true };

    public void PlayAnim(eAniPrefix type) => PlayAnim(type, true, true);

    public void PlayAnim(eAniPrefix type, bool notify, bool notifyAnimEnd)
    {
        if (body == null) return;
        // The fallback is also what gets recorded as playing, not the type asked for.
        if (!body!.HasState(states[(int)type])) type = eAniPrefix.idle;
        body.CrossFade(states[(int)type], Blend);
        if (modelData!.GetComponent<AnimationClipEventManager>() is { } events) events.NotifyPlayAnim(notify ? type : eAniPrefix.Max);
        (playing, passed, notifies) = (type, 0, notifyAnimEnd);
    }

    /// <summary>Back to how it stands.</summary>
    public void StopAnim()
    {
        if (modelData != null) PlayAnim(modelData!.detailLoopAniType_);
    }

    public void PlayHeroDetailTouchAni(bool isForce, bool isPlayVoice, bool isWin)
    {
        if (AniPlaying && !isForce) return;
        if (isPlayVoice) Speak();
        // If the choice is missing, win is tried, and PlayAnim turns a missing win into idle.
        var type = !ShowsSkills ? eAniPrefix.emotion1 : isWin ? eAniPrefix.win : eAniPrefix.idle;
        React(Has(type) ? type : eAniPrefix.win);
    }

    public void PlayGrowthResultAni(bool isSuccess)
    {
        Speak();
        var (first, second) = isSuccess ? (eAniPrefix.emotion1, eAniPrefix.win) : (eAniPrefix.groggy, eAniPrefix.dstay);
        React(Has(first) ? first : Has(second) ? second : eAniPrefix.idle);
    }

    /// <summary>Sad about something, until he is told to do something else.</summary>
    public void HangHead()
    {
        Speak();
        // Without the end notice OnFrame stays idle, so no standing loop replaces the pose. A
        // model lacking the sad state keeps groggy.
        PlayAnim(eAniPrefix.groggy, notify: true, notifyAnimEnd: false);
        if (body != null && body!.HasState(Sadness)) body!.CrossFade(Sadness, Blend);
    }

    public void PlayHeroDetailSkillAni(eAniPrefix type)
    {
        if (AniPlaying && type == playing) return;
        if (modelData != null) modelData!.StopSkillEffects();
        React(Has(type) ? type : eAniPrefix.win);
    }

    protected override void OnFrame()
    {
        if (body == null || !notifies) return;
        float now = body!.Current().NormalizedTime;
        // The whole part counts finished rounds: 0.98 to 1.02 passes, 1.02 to 1.60 returns.
        if ((int)now <= (int)passed) return;
        passed = now;
        NotifyAnimEnd();
    }

    /// <summary>A movement is over: stands again, and now and then does something by itself.</summary>
    private void NotifyAnimEnd()
    {
        AniPlaying = false;
        aniCount_++;
        var next = modelData!.detailLoopAniType_;
        // Each third end has a 50 in 100 chance of an emotion.
        if (aniCount_ % EmotionEvery == 0 && Utill.RandomRange(100) < EmotionChance) next = modelData.detailEmotionAni_;
        if (ShowsSkills) next = eAniPrefix.idle;
        // What goes on anyway needs no new beginning.
        if (next != playing) PlayAnim(next);
    }

    private void React(eAniPrefix type)
    {
        AniPlaying = true;
        PlayAnim(type);
        // Restarts the count, so the reaction's own end is the first of three.
        aniCount_ = 0;
    }

    private bool Has(eAniPrefix type) => body != null && body!.HasState(states[(int)type]);

    private void Speak()
    {
        if (SkinTable is { } skin) QelSkillSound.PlaySkillVoice(skin.ChaVoice, eSkillSound.emotion_voice, transform.Position);
    }
}
