using System.Globalization;
using DesignConfig;
using Host;
using Qel.Scene;
using QelNotify.Battle;

/// <summary>Three volumes, heard while they are changed.</summary>
[Template("uis/kor/common/gameoption_sound", Frame.Panel, Width = OptionRows.Width, Height = OptionRows.Height)]
public class uGameOption_Sound : uGameOptionMenu, IDesigned
{
    public const int MaxVolume = 10;

    [Ui] private Slider volBGSoundSlider_;
    [Ui] private Slider volEffectSoundSlider_;
    [Ui] private Slider volVoiceSoundSlider_;
    [Ui] private QelText volBGSoundText_;
    [Ui] private QelText volEffectSoundText_;
    [Ui] private QelText volVoiceSoundText_;

    public override void Init(GameOption gameOption)
    {
        base.Init(gameOption);
        volBGSoundSlider_.Value = gameOption.volume_BGSound_;
        volEffectSoundSlider_.Value = gameOption.volume_EffectSound_;
        volVoiceSoundSlider_.Value = gameOption.volume_VoiceSound_;
        SetVoiceLanguage(gameOption);
    }

    /// <summary>Each edition has voices in one language.</summary>
    private static void SetVoiceLanguage(GameOption gameOption)
    {
        var edition = GlobalDataConfig.Config.resourceLocalizeType_;
        if (edition is not (eResourceLocalizeType.kor or eResourceLocalizeType.twn) && SceneManager.instance is { current: eScene.battle }) return;
        GlobalDataConfig.VoiceCheckStatus = eVoiceCheckStatus.Selected;
        gameOption.voice_Language = edition == eResourceLocalizeType.kor ? eVoiceLanguage.kor : eVoiceLanguage.jpn;
    }

    public override bool SetGameOption()
    {
        gameOption_.volume_BGSound_ = (int)volBGSoundSlider_.Value;
        gameOption_.volume_EffectSound_ = (int)volEffectSoundSlider_.Value;
        gameOption_.volume_VoiceSound_ = (int)volVoiceSoundSlider_.Value;
        return true;
    }

    public void OnChangeBGSound() => OnChanged(volBGSoundSlider_, volBGSoundText_);
    public void OnChangeEffectSound() => OnChanged(volEffectSoundSlider_, volEffectSoundText_);
    public void OnChangeVoiceSound() => OnChanged(volVoiceSoundSlider_, volVoiceSoundText_);

    public void OnClickBGSound(bool isIncrease) => IncreaseVolumeSlider(isIncrease, volBGSoundSlider_);
    public void OnClickEffectSound(bool isIncrease) => IncreaseVolumeSlider(isIncrease, volEffectSoundSlider_);
    public void OnClickVoiceSound(bool isIncrease) => IncreaseVolumeSlider(isIncrease, volVoiceSoundSlider_);

    private static void IncreaseVolumeSlider(bool increase, Slider slider) => slider.Value += increase ? 1 : -1;

    private void OnChanged(Slider slider, QelText label)
    {
        label.text = ((int)slider.Value).ToString(CultureInfo.InvariantCulture);
        SoundVolunme.SetVolume((int)volBGSoundSlider_.Value, (int)volEffectSoundSlider_.Value, (int)volVoiceSoundSlider_.Value);
    }

    void IDesigned.Design()
    {
        var rows = new OptionRows(this, columns: 1);
        Volume(rows, nameof(volBGSoundSlider_), "lute", volBGSoundSlider_, volBGSoundText_, nameof(OnChangeBGSound), nameof(OnClickBGSound));
        Volume(rows, nameof(volEffectSoundSlider_), "sword", volEffectSoundSlider_, volEffectSoundText_, nameof(OnChangeEffectSound), nameof(OnClickEffectSound));
        Volume(rows, nameof(volVoiceSoundSlider_), "chat", volVoiceSoundSlider_, volVoiceSoundText_, nameof(OnChangeVoiceSound), nameof(OnClickVoiceSound));
    }

    private void Volume(OptionRows rows, string option, string icon, Slider slider, QelText label, string changed, string clicked)
    {
        if (Transform.Find(option + " caption") is { } made) DestroyNow(made.SceneObject);
        var row = rows.Add(option, icon);
        (slider.Max, slider.WholeNumbers) = (MaxVolume, true);
        slider.OnValueChanged.Bind(this, changed);
        Step(row, "minus", -508, clicked, more: false);
        slider.Put(row, Alignment.MiddleRight, -130, 0, 366, 32);
        Step(row, "plus", -72, clicked, more: true);
        label.Put(row, Alignment.MiddleRight, -14, 0, 48, 40);
        label.text = "0";
        Looks.Write(label, TextRole.Value, 22, Alignment.MiddleCenter);
    }

    private void Step(SceneObject row, string sign, float x, string clicked, bool more)
    {
        var button = new SceneObject(sign, row, ui: true).AddComponent<Button>();
        button.Put(row, Alignment.MiddleRight, x, 0, 46, 46);
        Theme.Dress(button, ButtonTone.Neutral);
        Looks.Icon(button.SceneObject, "icon", Theme.Icon(sign)).Fill(button.SceneObject, 11, 9, 11, 13);
        button.OnClick.Bind(this, clicked, more);
    }
}
