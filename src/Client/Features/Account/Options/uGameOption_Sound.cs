/*
 * Sets the volumes of background, effects and voices with a slider each, a label and two step
 * buttons. A moved slider calls its OnChange method through a binding made in Volume, and
 * OnChanged then writes the label and hands all three values to SoundVolunme at once. The options
 * get the volumes only in SetGameOption, while the voice language is written to them already in
 * Init.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using DesignConfig;
using Host;
using Qel.Scene;
using QelNotify.Battle;
using static Kit;
using static OptionRows;

/// <summary>Three volumes, heard while they are changed.</summary>
[Template("uis/kor/common/gameoption_sound")]
public class uGameOption_Sound : uGameOptionMenu, ILook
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
        // A changed value runs OnChanged, which reads all three sliders, so the full set of saved
        // volumes is handed over only once the last of these lines has run.
        volBGSoundSlider_.Value = gameOption.volume_BGSound_;
        volEffectSoundSlider_.Value = gameOption.volume_EffectSound_;
        volVoiceSoundSlider_.Value = gameOption.volume_VoiceSound_;
        SetVoiceLanguage(gameOption);
    }

    /// <summary>Each edition has voices in one language.</summary>
    private static void SetVoiceLanguage(GameOption gameOption)
    {
        var edition = GlobalDataConfig.Config.resourceLocalizeType_;
        // In a battle only the kor and twn editions go on; others keep the voice language they
        // have. Elsewhere, or without a SceneManager, the language is set for any edition: kor
        // gives kor, the rest give jpn, twn among them.
        if (edition is not (eResourceLocalizeType.kor or eResourceLocalizeType.twn) && SceneManager.instance is { current: eScene.battle })
            return;
        GlobalDataConfig.VoiceCheckStatus = eVoiceCheckStatus.Selected;
        gameOption.voice_Language = edition == eResourceLocalizeType.kor ? eVoiceLanguage.kor : eVoiceLanguage.jpn;
    }

    public override bool SetGameOption()
    {
        // The sliders move in whole numbers, so the cast loses nothing.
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

    /// <summary>
    /// The step goes through the slider's value, so a button updates the label and the sound just
    /// as dragging does.
    /// </summary>
    private static void IncreaseVolumeSlider(bool increase, Slider slider) => slider.Value += increase ? 1 : -1;

    private void OnChanged(Slider slider, QelText label)
    {
        label.text = ((int)slider.Value).ToString(CultureInfo.InvariantCulture);
        SoundVolunme.SetVolume((int)volBGSoundSlider_.Value, (int)volEffectSoundSlider_.Value, (int)volVoiceSoundSlider_.Value);
    }

    Box ILook.Look() => Column(
        Line("lute", nameof(volBGSoundSlider_), Volume(out volBGSoundSlider_, out volBGSoundText_, OnChangeBGSound, OnClickBGSound)),
        Line(
            "sword",
            nameof(volEffectSoundSlider_),
            Volume(out volEffectSoundSlider_, out volEffectSoundText_, OnChangeEffectSound, OnClickEffectSound)
        ),
        Line(
            "chat",
            nameof(volVoiceSoundSlider_),
            Volume(out volVoiceSoundSlider_, out volVoiceSoundText_, OnChangeVoiceSound, OnClickVoiceSound)
        ));

    /// <summary>
    /// The two names default to the text of the caller's arguments, so the controls are named after
    /// the fields, such as volBGSoundSlider_, and not after the parameters here.
    /// </summary>
    private Box Volume(out Slider slider, out QelText label, Action changed, Action<bool> stepped,
        [CallerArgumentExpression(nameof(slider))] string sliderName = "", [CallerArgumentExpression(nameof(label))] string labelName = "")
    {
        var volume = Row(
            IconButton("minus", null).OnClick(stepped, false),
            Widget(out slider, sliderName),
            IconButton("plus", null).OnClick(stepped, true),
            Heading(out label, labelName).Center().Width(44)
        );
        (slider.Max, slider.WholeNumbers, label.text) = (MaxVolume, true, "0");
        // Bound by name, so changed has to be a named method of this page, such as
        // OnChangeBGSound; a lambda has no such name.
        slider.OnValueChanged.Bind(this, changed.Method.Name);
        return volume.Width(540);
    }
}
