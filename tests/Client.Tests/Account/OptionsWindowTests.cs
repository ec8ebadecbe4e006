/*
 * Works the options window and the language window as a player would, through toggles, sliders and
 * buttons found by the names of their scene objects. The checks then compare three things: the
 * GameOption in memory, the file it is stored in, and what reaches hardware, clock and sound. The
 * constructor needs a running QelLogic before it can open the window, hence the step between the
 * two.
 */
using Client.Tests.UI;
using DesignConfig;
using Host;

namespace Client.Tests.Account;

public class OptionsWindowTests : WindowWorld
{
    private readonly uGameOption window;

    public OptionsWindowTests()
    {
        new SceneObject("logics").AddComponent<QelLogic>();
        Step();
        window = Open<uGameOption>(eUIType.common_GameOption);
    }

    private static GameOption Options => GameOptionManager.instance!.GameOption;

    private static T Get<T>(string name) where T : Component => SceneObject.Find(name)!.GetComponent<T>()!;

    /// <summary>
    /// The order of the names counts: a page's toggles can't be found while the page is hidden, so
    /// its tab has to come before them. There is one step after the last click and none between, so
    /// a tab must show its page within the click.
    /// </summary>
    private static void Turn(params ReadOnlySpan<string> toggles)
    {
        foreach (string toggle in toggles) Get<Toggle>(toggle).Click();
        Step();
    }

    [Fact]
    public void Every_page_that_was_seen_is_applied_and_stored()
    {
        Turn("showCameraShake0", "tabToggles1", "graphicsQulity0", "fixedFrameRate1", "tabToggles3", "useAutoLockHero0", "useKeepScreen0", "useHideInviteChat1");
        // The click has changed only the window so far; the option itself follows with OnConfirm.
        Assert.True(Options.showCameraShake_);
        window.OnConfirm();
        Step();
        Assert.False(window.IsOpen);
        Assert.Equal((QualityLevel.Low, 60, false), (Hardware.Detail, Clock.TargetFrameRate, Hardware.StaysAwake));
        var manager = GameOptionManager.instance!;
        // The toggle for items was not touched, so it keeps its true beside the false for heroes.
        Assert.Equal((false, true, true), (manager.IsAutoLockHero(int.MaxValue), manager.IsAutoLockItem(int.MaxValue), manager.IsHideInviteChat()));
        // Everything goes back to the defaults in memory, so that the values compared below can
        // only come from the stored file.
        Options.SetDefault();
        GameOptionManager.instance!.LoadOption();
        Assert.Equal((false, GameOption.eGameOptionQulity.Low, false, true), (Options.showCameraShake_, Options.graphicsQulity_, Options.useAutoLockHero_, Options.useAutoLockItem_));
    }

    [Fact]
    public void Closing_stores_nothing_and_the_next_look_begins_with_the_first_page()
    {
        Turn("tabToggles3", "useKeepScreen0");
        Press(Key.Escape);
        Assert.False(window.IsOpen);
        Assert.True(Options.useKeepScreen_);
        Assert.False(File.Exists(GlobalVariable.optionPath_));
        Open<uGameOption>(eUIType.common_GameOption);
        Assert.NotNull(SceneObject.Find("showCameraShake1"));
        // The window was left on its fourth page. Finding a toggle of the first page and none of
        // the fourth shows that it opened anew at the beginning.
        Assert.Null(SceneObject.Find("useKeepScreen0"));
    }

    [Fact]
    public void A_device_shows_no_better_pictures_than_it_can()
    {
        // The level belongs to the device manager and not to this test's window, so the finally
        // block puts High back even when a check fails.
        Device.DeviceManager.graphicLevel_ = QualityLevel.Low;
        try
        {
            Turn("tabToggles1", "graphicsQulity2", "fixedFrameRate1");
            window.OnApply();
            // Quality 2 and frame rate 1 were chosen, yet both are held down to Low, the level of
            // the device.
            Assert.Equal((GameOption.eGameOptionQulity.Low, GameOption.eGameOptionQulity.Low), (Options.graphicsQulity_, Options.fixedFrameRate_));
        }
        finally { Device.DeviceManager.graphicLevel_ = QualityLevel.High; }
    }

    [Fact]
    public void Volumes_are_heard_while_they_are_chosen()
    {
        Turn("tabToggles2");
        var sound = CantorHelper.instance!;
        var (music, effects) = (sound.Music.Volume, sound.Effects.Volume);
        Get<Slider>("volBGSoundSlider_").Value = 3;
        // The slider goes from 10 to 3, so the music plays at 3/10 of its former volume. The
        // effects keep theirs.
        Assert.Equal((0.3f, 1), (MathF.Round(sound.Music.Volume / music, 2), sound.Effects.Volume / effects));
        // Twelve clicks are more than the three steps left, so this also checks that the volume
        // stops at 0.
        for (int i = 0; i < 12; i++) Get<Button>("minus").Click();
        Assert.Equal((0f, "0"), (sound.Music.Volume, Get<QelText>("volBGSoundText_").text));
        // The option still holds 10 while 0 is heard, and closing without confirming brings the
        // old volume back.
        Assert.Equal(10, Options.volume_BGSound_);
        window.OnClose();
        Step();
        Assert.Equal(music, sound.Music.Volume);
    }

    [Fact]
    public void Another_language_is_stored_and_begins_the_game_anew()
    {
        int restarts = 0;
        QelNotify.Restart.Regist(_ => restarts++);
        GlobalDataConfig.Language = eLocalize.eng;
        var languages = Open<uLanguageChange>(eUIType.common_LanguageChange);
        Assert.True(languages.SortingOrder > window.SortingOrder);
        // Nothing else was chosen, so this only closes the window: no question is asked and no
        // restart is counted.
        languages.OnClick();
        Assert.False(languages.IsOpen);

        languages = Open<uLanguageChange>(eUIType.common_LanguageChange);
        Turn("languageToggles0");
        languages.OnClick();
        // The language changes only after a question, which takes some steps to appear. Confirming
        // it gives the one restart expected below.
        StepUntil(static () => SceneObject.FindFirst<uPopupCommon>() is { IsShow: true });
        Step(5);
        SceneObject.FindFirst<uPopupCommon>()!.OnConfirm();
        Assert.Equal((eLocalize.kor, 1), (GlobalDataConfig.Language, restarts));
    }
}
