/*
 * Starts the whole game in GameWorld and checks what has to hold from launch to login and over
 * many restarts: the order of the managers, the number format, windows that can't be shown, and no
 * growth of objects, handlers or memory. The tests step frames until a scene or state is reached
 * and then look at the result. Measure counts at the settled intro scene, so that two measurements
 * compare the same state.
 */
using System.Globalization;
using System.Reflection;
using Host;
using Qel.Scene;
using QelMessenger;
using QelNotify;

namespace Client.Tests.Core;

public class StartTests : GameWorld
{
    [Fact]
    public void The_managers_come_to_life_in_order_and_the_game_reaches_the_login()
    {
        Type[] managers =
        [
            typeof(QelLogic), typeof(QelTime), typeof(NetDevice), typeof(NotifyEventSystem), typeof(TimeControlManager),
            typeof(UserProfileManager), typeof(DrawingManager), typeof(GameOptionManager), typeof(Cheat), typeof(QelAniTimeEventManager),
            typeof(SceneManager), typeof(SlangManager), typeof(QelSkillSound), typeof(QelDialogueSound), typeof(AttributionKit), typeof(PublisherKit),
        ];
        var found = DontDestroyOnLoadObject.instance!.SceneObject.Components.Select(static c => c.GetType());
        // Only the listed types are compared, so other components may stand between them; a listed
        // one that is missing, doubled or out of order fails.
        Assert.Equal(managers, found.Where(managers.Contains));
        ReachLogin();
        Assert.Empty(Errors);
    }

    [Fact]
    public void Numbers_follow_the_language_of_the_game_whatever_the_region_of_the_system()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ar-SA");
        Restart();
        GameStart.Run();
        // The string is formatted with the current culture, so the start has to replace the ar-SA
        // set above.
        Assert.Equal("-4.50", $"{-4.5f:F2}");
    }

    [Theory]
    [InlineData("UI/kor/CustomSplash", false)]
    [InlineData("UI/kor/start/LoginMain", true)]
    public void A_window_that_cant_be_shown_doesnt_end_in_a_dead_screen(string window, bool alert)
    {
        bool told = false;
        // Puts an empty template in place of one window. The login scene is reached either way,
        // but only a broken LoginMain calls for a message box.
        BuiltIn.Add(new EmptyTemplate(window));
        OpenMessageBox.Regist(_ => told = true);
        StepUntil(() => Scene is { current: eScene.login, transaction: false });
        Assert.Equal(alert, told);
    }

    private sealed class EmptyTemplate(string of) : IAssetSource
    {
        public object? Load(string path, Type kind) => kind == typeof(SceneObject) && path == of ? SceneObject.NewTemplate("empty", ui: true) : null;
    }

    [Fact]
    public void Log_out_and_restart_leave_nothing_behind()
    {
        // One round of each kind before measuring, so that what is allocated only once doesn't
        // count as growth.
        Round(restart: true);
        Round(restart: false);
        // Pooled buffers may grow once in a while; what is left behind grows each time.
        long grown = long.MaxValue;
        // Ends as soon as ten rounds grow by no more than 20,000 bytes. A real leak exceeds that
        // in all three tries, whereas objects and handlers must match exactly in each.
        for (int tries = 0; tries < 3 && grown > 20_000; tries++)
        {
            var before = Measure();
            for (int i = 0; i < 10; i++) Round(restart: i % 2 == 0);
            var after = Measure();
            Assert.Equal((before.Objects, before.Handlers), (after.Objects, after.Handlers));
            grown = after.Bytes - before.Bytes;
        }
        // Only the upper bound matters, as memory may also shrink.
        Assert.InRange(grown, long.MinValue, 20_000);

        static void Round(bool restart)
        {
            ReachLogin();
            if (restart) Utill.Restart(); else Utill.Logout();
            StepUntil(() => Scene.current != eScene.login);
        }
    }

    [Fact]
    public void The_idle_loop_allocates_nothing()
    {
        ReachLogin();
        PlayUntil(static () => QelLogic.UserData == eUserData.failed); // these servers know no player
        // Lets the work that follows the failed login run out before allocations are counted.
        Step(200);
        Allocations.AssertNone(static () => Step(200));
    }

    private (int Objects, int Handlers, long Bytes) Measure()
    {
        StepUntil(() => Scene is { current: eScene.intro, transaction: false });
        // These lists belong to the test world and would otherwise count as growth.
        Logged.Clear();
        Servers.Asked.Clear();
        int handlers = 0;
        // Each closed Messenger<T> has a static callbackFuncs of its own, so the lengths are
        // summed over the types derived from it. The field is found by name: renaming it breaks
        // the count.
        foreach (var type in typeof(SceneManager).Assembly.GetTypes())
            if (type.BaseType is { IsGenericType: true } b && b.GetGenericTypeDefinition() == typeof(Messenger<>))
                handlers += ((Array)b.GetField("callbackFuncs", BindingFlags.NonPublic | BindingFlags.Static)!.GetValue(null)!).Length;
        // True makes the runtime collect first, so garbage isn't measured.
        return (Scenes.Walk().Count(), handlers, GC.GetTotalMemory(true));
    }
}
