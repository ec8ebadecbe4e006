using System.Globalization;
using DesignConfig;
using Host;

/// <summary>What a dialog shows before a download: its size, or the voices to choose from.</summary>
[Template("UI/kor/download_contents", Frame.Panel, Width = 560, Height = 150)]
public class uDownloadContents : QelScenelet, IDesigned, ISample
{
    private const int Size = 1016, Advice = 1015, NextPart = 2055, PlayOn = 2057, Game = 2058, VoicePack = 4046, VoiceLater = 4047;

    [Ui] private SceneObject downloadPanel_;
    [Ui] private SceneObject voicePanel_;
    [Ui(In = nameof(downloadPanel_))] private QelText textDownload1_;
    [Ui(In = nameof(downloadPanel_))] private QelText textDownload2_;
    [Ui(In = nameof(voicePanel_))] private SceneObject voiceDownInfo;
    [Ui(In = nameof(voiceDownInfo))] private QelText textVoiceDownload;
    [Ui(In = nameof(voicePanel_))] private QelText textVoiceDownDesc1;
    [Ui(In = nameof(voicePanel_))] private QelText textVoiceDownDesc2;

    /// <summary>Korean, English, Japanese.</summary>
    [Ui(3, In = nameof(voicePanel_))] private List<Toggle> selectVoiceToggles = [];
    [Ui(In = nameof(voicePanel_), Shown = Shown.No)] private SceneObject voiceBlock;

    private eVoiceLanguage selectVoice;
    private float korVoiceDownload, engVoiceDownload, jpnVoiceDownload;

    public eVoiceLanguage SelectVoice => selectVoice;

    private static bool MayChoose => GlobalDataConfig.VoiceCheckStatus == eVoiceCheckStatus.First;

    public void SetDownloadInfo(float megabytes) => ShowSize(megabytes, Advice.zorLoginString(), active: false);

    // The size comes cut to whole megabytes, but there is always something to fetch.
    public void SetMiniGameDownloadInfo(float megabytes) => ShowSize(MathF.Max(megabytes, 1), Game.zorLoginString(), active: false);

    public void SetDownloadInfo(float megabytes, float additional) => ShowSize(megabytes, $"{NextPart.zorLoginString()}\n{PlayOn.zorLoginString()}", active: true);

    /// <summary>Sizes in megabytes. Who has chosen before only sees what.</summary>
    public void SetVoiceDownloadInfo(float kor, float eng, float jpn)
    {
        Show(downloads: false);
        (korVoiceDownload, engVoiceDownload, jpnVoiceDownload) = (kor, eng, jpn);
        selectVoice = !MayChoose ? GlobalDataConfig.VoiceLanguage : GlobalDataConfig.Language == eLocalize.kor ? eVoiceLanguage.kor : eVoiceLanguage.jpn;
        voiceBlock.SetActive(!MayChoose);
        voiceDownInfo.SetActive(kor > 0 || eng > 0);
        textVoiceDownDesc1.text = kor > 0 || eng > 0 ? "" : VoicePack.zorLoginString();
        textVoiceDownDesc2.text = kor > 0 || eng > 0 ? "" : VoiceLater.zorLoginString();
        for (int i = 0; i < selectVoiceToggles.Count; i++) selectVoiceToggles[i].SetSilently(i + 1 == (int)selectVoice);
        SetVoiceDownloadText();
    }

    public void SetVoiceDownloadText() => textVoiceDownload.text = SizeText(selectVoice switch
    {
        eVoiceLanguage.kor => korVoiceDownload,
        eVoiceLanguage.eng => engVoiceDownload,
        eVoiceLanguage.jpn => jpnVoiceDownload,
        _ => 0,
    });

    [Click(nameof(selectVoiceToggles))]
    public void OnSelectVoice()
    {
        if (!MayChoose) return;
        int chosen = selectVoiceToggles.FindIndex(static t => t.IsOn);
        if (chosen >= 0) selectVoice = (eVoiceLanguage)(chosen + 1);
        SetVoiceDownloadText();
    }

    private void ShowSize(float megabytes, string explanation, bool active)
    {
        Show(downloads: true);
        textDownload1_.text = SizeText(megabytes);
        textDownload2_.text = explanation;
        textDownload2_.IsActiveColor = active;
    }

    private void Show(bool downloads)
    {
        downloadPanel_.SetActive(downloads);
        voicePanel_.SetActive(!downloads);
    }

    private static string SizeText(float megabytes) => string.Create(CultureInfo.InvariantCulture, $"{Size.zorLoginString()} {megabytes:f1}MB");

    void IDesigned.Design()
    {
        foreach (var panel in (ReadOnlySpan<SceneObject>)[downloadPanel_, voicePanel_])
        {
            foreach (var graphic in panel.GetComponents<Graphic>()) DestroyNow(graphic);
            panel.Fill(SceneObject);
        }
        textDownload1_.Put(downloadPanel_, Alignment.UpperCenter, 0, -18, 500, 40);
        Looks.Write(textDownload1_, TextRole.Heading, 26, Alignment.MiddleCenter);
        textDownload2_.Put(downloadPanel_, Alignment.UpperCenter, 0, -68, 520, 64);
        Looks.Write(textDownload2_, TextRole.Label, 19);
        (textDownload2_.originalColor_, textDownload2_.deactiveColor_) = (Theme.Cream, Theme.Muted);

        var toggles = selectVoiceToggles[0].Transform.Parent!.SceneObject;
        toggles.Put(voicePanel_, Alignment.UpperCenter, 0, -6, 500, 52);
        for (int i = 0; i < selectVoiceToggles.Count; i++) selectVoiceToggles[i].Put(toggles, Alignment.MiddleLeft, i * 170, 0, 160, 50);
        voiceBlock.Put(voicePanel_, Alignment.UpperCenter, 0, -6, 500, 52);
        foreach (var graphic in voiceBlock.GetComponents<Graphic>()) DestroyNow(graphic);
        voiceBlock.AddComponent<Image>().Color = Theme.Ink with { A = 0.25f };
        foreach (var graphic in voiceDownInfo.GetComponents<Graphic>()) DestroyNow(graphic);
        voiceDownInfo.Put(voicePanel_, Alignment.UpperCenter, 0, -76, 500, 36);
        textVoiceDownload.Fill(voiceDownInfo);
        Looks.Write(textVoiceDownload, TextRole.Heading, 22, Alignment.MiddleCenter);
        textVoiceDownDesc1.Put(voicePanel_, Alignment.UpperCenter, 0, -70, 520, 30);
        Looks.Write(textVoiceDownDesc1, TextRole.Label, 19);
        textVoiceDownDesc2.Put(voicePanel_, Alignment.UpperCenter, 0, -104, 520, 30);
        Looks.Write(textVoiceDownDesc2, TextRole.Note, 16, Alignment.MiddleCenter);
    }

    void ISample.Fill() => SetVoiceDownloadInfo(35.2f, 12, 0);
}
