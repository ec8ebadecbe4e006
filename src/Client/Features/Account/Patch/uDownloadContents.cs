/*
 * Fills a dialog with one of two panels. The methods for plain and mini game downloads go through
 * ShowSize to a size with an explanation; SetVoiceDownloadInfo shows three voices, keeps their
 * sizes and picks the one to start with. A toggle then calls OnSelectVoice, which changes
 * selectVoice and the shown size, and SelectVoice gives the result. A choice is possible only
 * while GlobalDataConfig.VoiceCheckStatus is First.
 */
using System.Globalization;
using DesignConfig;
using Host;
using static Kit;

/// <summary>What a dialog shows before a download: its size, or the voices to choose from.</summary>
[Template("UI/kor/download_contents")]
public partial class uDownloadContents : QelScenelet, ILook
{
    private const int Size = 1016, Advice = 1015, NextPart = 2055, PlayOn = 2057, Game = 2058, VoicePack = 4046, VoiceLater = 4047;

    [Ui] private SceneObject downloadPanel_;
    [Ui] private SceneObject voicePanel_;
    [Ui] private QelText textDownload1_;
    [Ui] private QelText textDownload2_;
    [Ui] private SceneObject voiceDownInfo;
    [Ui] private QelText textVoiceDownload;
    [Ui] private QelText textVoiceDownDesc1;
    [Ui] private QelText textVoiceDownDesc2;

    /// <summary>Korean, English, Japanese.</summary>
    [Ui] private List<Toggle> selectVoiceToggles;
    [Ui] private SceneObject voiceBlock;

    private eVoiceLanguage selectVoice;
    private float korVoiceDownload, engVoiceDownload, jpnVoiceDownload;

    public eVoiceLanguage SelectVoice => selectVoice;

    private static bool MayChoose => GlobalDataConfig.VoiceCheckStatus == eVoiceCheckStatus.First;

    public void SetDownloadInfo(float megabytes) => ShowSize(megabytes, Advice.zorLoginString(), active: false);

    // The size comes cut to whole megabytes, but there is always something to fetch.
    public void SetMiniGameDownloadInfo(float megabytes) => ShowSize(MathF.Max(megabytes, 1), Game.zorLoginString(), active: false);

    public void SetDownloadInfo(float megabytes, float additional) =>
        ShowSize(megabytes, $"{NextPart.zorLoginString()}\n{PlayOn.zorLoginString()}", active: true);

    /// <summary>Sizes in megabytes. Who has chosen before only sees what.</summary>
    public void SetVoiceDownloadInfo(float kor, float eng, float jpn)
    {
        Show(downloads: false);
        (korVoiceDownload, engVoiceDownload, jpnVoiceDownload) = (kor, eng, jpn);
        // A voice chosen before is kept. For a first choice, Korean texts begin with the Korean
        // voice, and texts in any other language, English too, with the Japanese one.
        selectVoice =
            !MayChoose ? GlobalDataConfig.VoiceLanguage
            : GlobalDataConfig.Language == eLocalize.kor ? eVoiceLanguage.kor
            : eVoiceLanguage.jpn;
        // The shade lies over the toggles when the voice is fixed; OnSelectVoice refuses a change
        // then as well.
        voiceBlock.SetActive(!MayChoose);
        // The size row and the two texts take turns: with kor and eng both 0 the row is hidden and
        // the texts stand instead. The size for jpn plays no part in this.
        voiceDownInfo.SetActive(kor > 0 || eng > 0);
        textVoiceDownDesc1.text = kor > 0 || eng > 0 ? "" : VoicePack.zorLoginString();
        textVoiceDownDesc2.text = kor > 0 || eng > 0 ? "" : VoiceLater.zorLoginString();
        foreach (var words in (ReadOnlySpan<QelText>)[textVoiceDownDesc1, textVoiceDownDesc2])
            words.SceneObject.SetActive(words.text.Length > 0);
        // A language's value is one more than the index of its toggle, so the third toggle, index
        // 2, stands for the value 3. Set silently, so that OnSelectVoice is not run; the size is
        // written below instead.
        for (int i = 0; i < selectVoiceToggles.Count; i++) selectVoiceToggles[i].SetSilently(i + 1 == (int)selectVoice);
        SetVoiceDownloadText();
    }

    /// <summary>
    /// A language outside the three counts as 0 and reads 0.0MB.
    /// </summary>
    public void SetVoiceDownloadText() => textVoiceDownload.text = SizeText(selectVoice switch
    {
        eVoiceLanguage.kor => korVoiceDownload,
        eVoiceLanguage.eng => engVoiceDownload,
        eVoiceLanguage.jpn => jpnVoiceDownload,
        _ => 0,
    });

    public void OnSelectVoice()
    {
        if (!MayChoose) return;
        int chosen = selectVoiceToggles.FindIndex(static t => t.IsOn);
        // With none on the index is -1, and the earlier choice stays.
        if (chosen >= 0) selectVoice = (eVoiceLanguage)(chosen + 1);
        SetVoiceDownloadText();
    }

    private void ShowSize(float megabytes, string explanation, bool active)
    {
        Show(downloads: true);
        textDownload1_.text = SizeText(megabytes);
        textDownload2_.text = explanation;
        // Chooses between the two colours that Look gives this text: cream when active, muted when
        // not.
        textDownload2_.IsActiveColor = active;
    }

    /// <summary>
    /// One panel is on and the other off after each call, so the dialog can be filled again for the
    /// other use.
    /// </summary>
    private void Show(bool downloads)
    {
        downloadPanel_.SetActive(downloads);
        voicePanel_.SetActive(!downloads);
    }

    /// <summary>
    /// One decimal, with a point whatever the system's language: 35.24 becomes 35.2MB after the
    /// text for the size.
    /// </summary>
    private static string SizeText(float megabytes) =>
        string.Create(CultureInfo.InvariantCulture, $"{Size.zorLoginString()} {megabytes:f1}MB");

    private const float VoiceHeight = 176, Width = 760;

    /// <summary>
    /// In the order of the toggles, since Look pairs the two by index; each toggle needs an entry.
    /// </summary>
    private static readonly string[] voices =
        ["meadow_lamps/m_ranger_fire_504", "meadow_tea/m_rogue_fire_203", "meadow_lanterns/m_rogue_dark_207"];

    /// <summary>
    /// Builds both panels; Show later leaves one of them on. The shade is a layer after the pills
    /// and begins hidden until SetVoiceDownloadInfo decides about it.
    /// </summary>
    Box ILook.Look()
    {
        var look = Layers(
            Row(
                    StepsOut("meadow_tea", "m_bard_wood_404", 190, 196, 312),
                    Column(Space(), Heading(out textDownload1_).Center(), Value(out textDownload2_).Center(), Space()).Grow()
                )
                .Loose()
                .As(out downloadPanel_),
            Column(
                Label("voices").Sized(Letters.Heading).Center(),
                Layers(
                    Pills(
                            out selectVoiceToggles,
                            _ => OnSelectVoice(),
                            ["selectVoiceToggles0", "selectVoiceToggles1", "selectVoiceToggles2"]
                        )
                        .Gap(12)
                        .Height(VoiceHeight),
                    Place().As(out Image shade).Tint(Theme.Ink with { A = 0.25f }).As(out voiceBlock).Hidden()
                ),
                Row(Value(out textVoiceDownload).Tint(Theme.Muted).Center().Grow()).As(out voiceDownInfo),
                Value(out textVoiceDownDesc1).Center(), Note(out textVoiceDownDesc2).Center()).As(out voicePanel_));
        foreach (var (i, voice) in selectVoiceToggles.Index()) PictureCards.Illustrate(voice, voices[i], VoiceHeight, near: 1.4f);
        (textDownload2_.originalColor_, textDownload2_.deactiveColor_) = (Theme.Cream, Theme.Muted);
        return look.Width(Width);
    }
}
