using Client.Tests.UI;
using Host;
using QelNotify;

namespace Client.Tests.Account;

public class LoadingScreenTests : WindowWorld
{
    private static float Bar => SceneObject.FindAll<Image>(includeInactive: true).First(static i => i.Name == "progressImage_").Fill;

    private static bool IsShown => SceneObject.Find("tipText_") != null || SceneObject.Find("loadImage_") != null;

    public LoadingScreenTests() => new SceneObject("logics").AddComponent<QelLogic>();

    [Fact]
    public void The_login_needs_no_picture()
    {
        bool told = false;
        SceneLoading.OnStartLoad(eScene.login, () => told = true);
        Assert.True(told);
        Assert.False(IsShown);
    }

    /// <summary>There is no tip at all in this world.</summary>
    [Fact]
    public void The_bar_never_goes_back()
    {
        Step();
        bool told = false;
        SceneLoading.OnStartLoad(eScene.lobby, () => told = true);
        StepUntil(() => told);
        Assert.True(IsShown);
        SceneLoading.Onprogress(0.3f);
        Step(50);
        Assert.InRange(Bar, 0.3f, 0.35f);
        SceneLoading.Onprogress(0.2f);
        Step(50);
        Assert.InRange(Bar, 0.3f, 0.35f);
        SceneLoading.Onprogress(5);
        Step(50);
        Assert.Equal(1, Bar);

        SceneLoading.OnEndLoad(eScene.lobby, null);
        Step();
        Assert.False(IsShown);
        Assert.Empty(Errors);
    }
}
