using Client.Tests.UI;
using Host;
using QelNotify.Login;

namespace Client.Tests.Account;

public class LoginWindowTests : WindowWorld
{
    private static T Get<T>(string name) where T : Component => SceneObject.Find(name)!.GetComponent<T>()!;

    [Fact]
    public void An_empty_field_is_no_id()
    {
        new SceneObject("logics").AddComponent<QelLogic>();
        Step();
        var window = Open<uInputIDPopup>(eUIType.login_InputIdPopup);
        window.OnClickStart();
        Assert.Equal("", Qel.Logics.User.instance.AccountID);
        Get<InputField>("userName_").Value = "  ";
        window.OnClickStart();
        Assert.Equal("", Qel.Logics.User.instance.AccountID);
    }

    [Fact]
    public void The_other_server_is_offered()
    {
        NetDevice.SetGateway(0, eGateway.GL);
        Open<uServerSelect>(eUIType.common_SelectServer);
        Assert.True(Get<Toggle>("toggles0").IsOn);
        Get<Toggle>("toggles1").Click();
        Assert.True(Get<Toggle>("toggles0").IsOn);
    }

    [Fact]
    public void A_long_text_comes_in_pieces()
    {
        var terms = UIManager.CreateUIObject<uTermOfUse>()!;
        terms.SetDescription(new string('a', 4500));
        Step(5);
        Assert.Equal([2000, 2000, 500], terms.GetComponentsInChildren<QelText>().Select(static t => t.text.Length));
    }

    [Fact]
    public void The_progress_of_a_download_shows_until_its_end()
    {
        Open<uPatchProgress>(eUIType.common_PatchProgress);
        var news = Patch_Progress.TempInstance;
        news.SendType1(eProcess.begin, 1, 4, 0, 0, 0, 0.4567f, eBundleGroup.StepOne);
        news.SendType1(eProcess.processing, 2, 4, 0, 0, 0, 0.5f, eBundleGroup.StepOne);
        Step();
        Assert.Equal(("45.7%", 0.4567f), (Get<QelText>("percent_").text, Get<Image>("progress_").Fill));
        news.SendType1(eProcess.processing, 3, 4, 0, 0, 0, 0.75f, eBundleGroup.StepOne);
        news.SendType1(eProcess.complete, 4, 4, 0, 0, 0, 1, eBundleGroup.StepOne);
        Step();
        Assert.Null(SceneObject.Find("patchArea"));
    }

    [Fact]
    public void Who_has_chosen_a_voice_only_sees_which()
    {
        var contents = UIManager.CreateUIObject<uDownloadContents>()!;
        DesignConfig.GlobalDataConfig.Language = eLocalize.kor;
        contents.SetVoiceDownloadInfo(35.2f, 12, 0);
        Assert.Equal(eVoiceLanguage.kor, contents.SelectVoice);
        Get<Toggle>("selectVoiceToggles1").Click();
        Assert.Equal(eVoiceLanguage.eng, contents.SelectVoice);
        Assert.EndsWith(" 12.0MB", Get<QelText>("textVoiceDownload").text);
        DesignConfig.GlobalDataConfig.VoiceCheckStatus = eVoiceCheckStatus.Selected;
        contents.SetVoiceDownloadInfo(35.2f, 12, 0);
        Assert.NotNull(SceneObject.Find("voiceBlock"));
    }
}
