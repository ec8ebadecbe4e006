/*
 * Tests Vrekmoor and its VrekmoorAdapter with a kit that stays silent until a test answers through
 * `kit.Game`. The constructor puts the kit in place, starts QelLogic for the coroutines and counts
 * restarts. SetCallback comes last and must not be left out, since `kit.Game` is null until then.
 */
using Host;
using QelNotify;

namespace Client.Tests.Account;

public class PublisherKitTests : ClientWorld
{
    private readonly ScriptedKit kit = new();
    private int restarts;

    public PublisherKitTests()
    {
        PublisherKit.Kit = kit;
        new SceneObject("game").AddComponent<QelLogic>();
        Step();
        QelNotify.Restart.Regist(_ => restarts++);
        Vrekmoor.Instance.SetCallback();
    }

    private static void Start(System.Collections.IEnumerator task) => QelLogic.instance!.StartTask(task);

    [Fact]
    public void A_refused_call_ends_its_callers_wait()
    {
        // This purchase stays unanswered, and while it is open no other call gets through. Each of
        // the three below is refused at once and never reaches the kit.
        Vrekmoor.Instance.RequestPurchase("gem", null, null);
        int refused = 0;
        Vrekmoor.Instance.Login(null, () => refused++);
        Vrekmoor.Instance.QueryProducts(null, () => refused++, ["gem"]);
        Vrekmoor.Instance.QueryConsumable(null, result => refused += result.success ? 0 : 1);
        Assert.Equal(3, refused);
        Assert.Equal(["purchase"], kit.Asked);

        // The answer ends the open purchase, so the next login is passed on to the kit.
        kit.Game.OnPurchase(KitResult.Success, "paid");
        Vrekmoor.Instance.Login(null, null);
        Assert.Equal(["purchase", "login"], kit.Asked);
    }

    [Fact]
    public void A_login_is_repeated_while_the_kits_server_is_in_trouble()
    {
        string? token = null;
        // The token is read inside the success callback, so it has to be set before that callback
        // runs.
        Start(new Qel.Logics.Account.VrekmoorAdapter().CoLogin(default, () => token = AuthNetwork.setting.accessToken, () => restarts++));
        kit.Game.OnLogin(new(false, 500, "down"), "");
        // 260 steps of 0.25 seconds are 65 seconds, in which the failed login is asked twice more.
        Step(260, seconds: 0.25f);
        Assert.Equal(["login", "login", "login"], kit.Asked);
        kit.Game.OnLogin(KitResult.Success, "secret-ticket");
        Assert.Equal("secret-ticket", token);
        // Another 40 seconds pass to show that a success ends the repeating.
        Step(160, seconds: 0.25f);
        Assert.Equal(3, kit.Asked.Count);
        Assert.Equal(0, restarts);
        Assert.DoesNotContain(Logged, static l => l.Contains("secret-ticket"));
    }

    [Fact]
    public void Whoever_may_not_log_in_begins_again()
    {
        Start(new Qel.Logics.Account.VrekmoorAdapter().CoEnter());
        // Unlike the 500 above, a 401 is not tried again: the restart comes within this very call,
        // without a step.
        kit.Game.OnLogin(new(false, 401, "no"), "");
        Assert.Equal(1, restarts);
    }

    [Fact]
    public void A_silent_kit_keeps_nobody_for_ever()
    {
        Action? confirm = null;
        OpenMessageBox.Regist(message => confirm = ((OpenMessageBox)message).callback);
        Start(Run());
        // 1400 steps of 0.25 seconds are 350 seconds without any answer. Ten logins are tried,
        // then a message box opens, and only its callback restarts the game.
        Step(1400, seconds: 0.25f);
        Assert.Equal((10, 0), (kit.Asked.Count(static call => call == "login"), restarts));
        confirm!();
        Assert.Equal(1, restarts);

        // The next start may ask again.
        Vrekmoor.Instance.Login(null, static () => Assert.Fail("refused"));

        System.Collections.IEnumerator Run()
        {
            var adapter = new Qel.Logics.Account.VrekmoorAdapter();
            yield return adapter.Init();
            yield return adapter.CoEnter();
        }
    }
}
