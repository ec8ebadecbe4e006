/*
 * Takes the player from a network connection to the view that patches the bundles. OnComplete
 * starts CoPlay, which connects, checks that the log-in succeeded, waits for the player's data,
 * shows the waiting notices, asks for a name if one is needed and then changes the view. Each
 * failure leaves CoPlay before the view changes: by Utill.Exit, by Restart, or silently if the
 * user data has failed.
 */
using System.Collections;
using DesignConfig;
using Host;
using Qel.Flags;
using Qel.Flags.Logic;
using Qel.Logics;
using Rendering;
using TutorialType = Qel.Shared.TutorialType;

namespace Qel.View.Action;

/// <summary>The third view of the login scene: connects, waits for the player's data and lets a new player choose a name.</summary>
public class Login : ViewAction
{
    /// <summary>Says that the log-in failed and the game starts again.</summary>
    public const int FailedText = LoginTexts.NoAnswer;

    private const int WrongKeysText = 60184000;
    private const float DataTime = 60; // seconds after the last answer of the download
    private const string FirstLogin = "first_login";

    public Login(ViewSystem viewSystem) : base(viewSystem, eMainViewType.LoginView) => fadeType = ScreenFadeUpdator.FadeType.None;

    public override IEnumerator OnEnter(object? data)
    {
        QelDebug.Log("[ flag ] set_pim_flag off!");
        Flag.Off(eFlag.set_pim_today);
        yield return null;
    }

    public override IEnumerator OnEntered(object? data) { yield break; }

    public override void OnComplete() => CoroutineSystem.Play(CoPlay());

    private IEnumerator CoPlay()
    {
        while (!QelRedirector.NetworkAvailable) yield return null;
        // Done before the connection starts, because HasData later asks this same object whether
        // the data is in.
        LoginProcessing.Instance.Reset();
        yield return NetDevice.instance!.StartUp(ServerConnectionInfo.instance!);
        if (!AuthNetwork.Authenticated)
        {
            // A stranger gets a text of its own and the game exits; any other failed log-in starts
            // the game again.
            if (NetDevice.instance.SessionClient.IsStranger) Utill.Exit(WrongKeysText.zorLoginString());
            else Restart();
            yield break;
        }

        QelDebug.Log("Wait Login Processing");
        while (QelLogic.UserData == eUserData.loading) yield return null;
        if (QelLogic.UserData == eUserData.failed) yield break; // the player has been told
        yield return Steps.WaitFor("The player's first data", DataTime, static () => HasData);
        // WaitFor can also end because its time is up, so the condition is checked once more.
        if (!HasData)
        {
            Restart();
            yield break;
        }

        QelRedirector.Play(eRedirect.sessionClient);
        QelRedirector.Play(eRedirect.authNetwork);
        // Comes before the choice of a name, so that the player closes all waiting notices before
        // the name window opens.
        yield return StartNotices.Show();
        if (User.instance.NeedToChangeNickname()) yield return ChooseNickname();

        GlobalDataConfig.Config.tutorialOff = false;
        if (QelPlayerPrefs.GetInt(FirstLogin, 0) == 0)
        {
            // Stored in the preferences, so later log-ins with the same preferences don't log the
            // event again.
            QelPlayerPrefs.SetInt(FirstLogin, 1);
            PlayLog.Event(FirstLogin);
        }
        PlayLog.SetUserLevel(User.instance.Level);
        User.instance.IsFirstUser = Tutorial.instance.GetStep(TutorialType.StartTutorial) == 0;
        ChangeView(eMainViewType.BundlePatchView);
    }

    /// <summary>
    /// Both are needed: the log-in processing is on and the dungeon records have been received.
    /// </summary>
    private static bool HasData => LoginProcessing.Instance.IsOn() && ReceiveLogicData.IsReceived(eDataType.DungeonRecords);

    private static IEnumerator ChooseNickname()
    {
        PlayLog.Event("newbie_create_account");
        Clock.IsLoading = false;
        bool chosen = false;
        var param = new uChangeNickName.Param { changeType = uChangeNickName.ChangeType.FirstChange, callback = () => chosen = true };
        UIManager.OpenUI(eUIType.common_ChangeNickname, param, static window =>
        {
            // Without a window the callback can't come. chosen then stays false, so the loop below
            // holds CoPlay back while the game restarts.
            if (window == null) Restart();
        });
        while (!chosen) yield return null;
        PlayLog.Event("newbie_create_nick");
    }

    private static void Restart() => Utill.Restart(StringTable.GetData(eZorStringType.Login, FailedText));

    public override void OnLateUpdate() { }
    public override void OnExit() { }
    public override void OnDestroy() { }
}
