/*
 * Collects notices for the player as flags and keeps the registered ones across runs. Messages
 * arrive at the handlers below, which fill in a flag's data and turn it on; the public methods
 * OnQuestProgressUpdate and OnPoint act on flags that are on. Serialize writes the registered
 * flags together with the player's id on pause, on quit and on leaving a battle. DeSerialize runs
 * when authentication completes and loads them for the same player or turns them off for another.
 * Regist must have filled the list before that.
 */
using System.Globalization;
using Qel;
using Qel.Flags;
using Qel.Flags.Events;
using Qel.Logics;
using Qel.Scene;
using QelMessenger;
using QelNotify;
using QelNotify.Login;
using UserLevelUp = Qel.Flags.Events.UserLevelUp;

/// <summary>Keeps what the player is still to be told. Some of it outlasts a run of the program, as long as the same player comes
/// back.</summary>
public class NotifyEventSystem : QelSingleton<NotifyEventSystem>
{
    private const string UserKey = "NotifyEventSystem_UserID";

    /// <summary>
    /// Serialize and DeSerialize reach only what is in this list. Regist puts in four flags;
    /// LobbyNavigationPoint, RewardAlramPopup and QuestProgressUpdate are used below without being
    /// added by it.
    /// </summary>
    private readonly List<Flag> flags = [];

    /// <summary>
    /// False without a scene manager, while scenes are changing and during a battle, so that
    /// callers don't touch the screen at those times.
    /// </summary>
    private static bool IsPlayerFree
    {
        get
        {
            var scenes = SceneManager.instance;
            return scenes != null && !scenes.transaction && scenes.current != eScene.battle;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Comes before the CompleteAuth handler is registered, so the flags are in the list by the
        // time DeSerialize goes through it.
        Regist();
        Scene_Leave.Regist(OnChangeSceneNotifySave);
        CompleteAuth.Regist(OnCompleteAuth);
    }

    protected override void OnDestroyed()
    {
        UnRegist();
        Scene_Leave.UnRegist(OnChangeSceneNotifySave);
        CompleteAuth.UnRegist(OnCompleteAuth);
        base.OnDestroyed();
    }

    protected override void OnPaused(bool paused)
    {
        // Saves on the way into the pause and not on the way back, since a system may end a paused
        // program without OnQuit being called.
        if (paused) Serialize();
    }

    protected override void OnQuit() => Serialize();

    public void Regist()
    {
        RegistFlag(UserLevelUp.Instance);
        RegistFlag(OpenTownContent.Instance);
        RegistFlag(OpenChapter.Instance);
        RegistFlag(OpenDungeon.Instance);
        SwitchOnOpenChapter.Regist(OnSwitchOnOpenChapter);
        SwitchOnOpenDungeon.Regist(OnSwitchOnOpenDungeon);
        SwitchOnNavigationPoint.Regist(OnSwitchOnNavigationPoint);
        LobbyNavigaionPoint.Regist(OnPointTime);
        SwitchOnAlramPopup.Regist(OnSwitchOnAlramPopup);
        SwitchOnQuestProgress.Regist(OnSwitchQuestProgressUpdate);
        NewHeroAlram.Regist(OnNewHeroAlram);
    }

    public void UnRegist()
    {
        SwitchOnOpenChapter.UnRegist(OnSwitchOnOpenChapter);
        SwitchOnOpenDungeon.UnRegist(OnSwitchOnOpenDungeon);
        SwitchOnNavigationPoint.UnRegist(OnSwitchOnNavigationPoint);
        LobbyNavigaionPoint.UnRegist(OnPointTime);
        SwitchOnAlramPopup.UnRegist(OnSwitchOnAlramPopup);
        SwitchOnQuestProgress.UnRegist(OnSwitchQuestProgressUpdate);
        NewHeroAlram.UnRegist(OnNewHeroAlram);
    }

    /// <summary>
    /// The list takes what it is given without looking for duplicates, so add a flag once. One
    /// added after DeSerialize has run is not loaded until the next completed authentication.
    /// </summary>
    public void RegistFlag(Flag flag) => flags.Add(flag);

    /// <summary>Without a player, as on the title screen, what was stored stays.</summary>
    public void Serialize()
    {
        // Without this return the id 0 would be stored as the owner, and the real player's flags
        // would be turned off at the next login.
        if (User.MyId <= 0) return;
        flags.ForEach(static flag => flag.Save());
        QelPlayerPrefs.SetInt(UserKey, User.MyId);
        QelPlayerPrefs.Save();
    }

    /// <summary>
    /// Compares the stored owner with User.MyId, so the account's id must be set before
    /// CompleteAuth is sent.
    /// </summary>
    public void DeSerialize()
    {
        bool same = QelPlayerPrefs.GetString(UserKey, "") == User.MyId.ToString(CultureInfo.InvariantCulture);
        foreach (var flag in flags)
        {
            // A different player must not see the notices of the one before, so those flags are
            // turned off instead of loaded.
            if (same) flag.Load();
            else flag.Off();
        }
    }

    private void OnChangeSceneNotifySave(IMessenger message)
    {
        // Leaving any other scene saves nothing here.
        if (message is Scene_Leave { scene: eScene.battle }) Serialize();
    }

    private void OnCompleteAuth(IMessenger message) => DeSerialize();

    private static void OnSwitchOnOpenChapter(IMessenger message)
    {
        if (message is not SwitchOnOpenChapter notice) return;
        // The flag holds one less than the message: a notice for chapter 3 stores 2. It is set
        // before On, so whoever reacts to the flag finds the new value.
        OpenChapter.Instance.chapterIndex = notice.chapterIndex - 1;
        OpenChapter.Instance.On();
    }

    private static void OnSwitchOnOpenDungeon(IMessenger message)
    {
        if (message is not SwitchOnOpenDungeon notice) return;
        OpenDungeon.Instance.openDungeon = notice.openDungeon;
        OpenDungeon.Instance.On();
    }

    private static void OnSwitchOnNavigationPoint(IMessenger message)
    {
        if (message is not SwitchOnNavigationPoint notice) return;
        // The list holds a point type once at most as far as this handler goes, so a single
        // removal clears the mark.
        var points = LobbyNavigationPoint.Instance.pointTypeList;
        if (!notice.isPointOn) points.Remove(notice.pointType);
        else if (!points.Contains(notice.pointType)) points.Add(notice.pointType);
        // Reached for a removal too, so OnPoint, which asks whether the flag is on, also refreshes
        // the town when a mark goes away.
        LobbyNavigationPoint.Instance.On();
    }

    private static void OnNewHeroAlram(IMessenger message)
    {
        if (message is not NewHeroAlram notice) return;
        LobbyNavigationPoint.Instance.newHeroList.Add(notice.heroUnit);
        LobbyNavigationPoint.Instance.On();
    }

    /// <summary>One popup for all rewards: achievements come before quests, and both before the rest.</summary>
    private static void OnSwitchOnAlramPopup(IMessenger message)
    {
        var alarm = RewardAlramPopup.Instance;
        // Once an achievement is held, later notices end here and don't turn the popup on again.
        if (message is not SwitchOnAlramPopup notice || alarm.pointType_ == eNavigationPoint.Achievement) return;
        // A held quest gives way only to an achievement; anything else held is replaced by
        // whatever comes. In both cases the popup is turned on, even if its type stayed the same.
        if (alarm.pointType_ != eNavigationPoint.Quest || notice.pointType == eNavigationPoint.Achievement)
            alarm.pointType_ = notice.pointType;
        alarm.On();
    }

    private static void OnSwitchQuestProgressUpdate(IMessenger message)
    {
        // A message that comes during a battle or a scene change is dropped here; the flag and its
        // list stay as they are.
        if (IsPlayerFree) OnQuestProgressUpdate();
    }

    public static void OnQuestProgressUpdate()
    {
        var quests = QuestProgressUpdate.Instance;
        // Both checks are needed: the list may be null even when the flag is on. After a full pass
        // the flag is off, so a second call ends here.
        if (!quests.IsOn() || quests.updateList is null) return;
        quests.updateList.Clear();
        quests.Off();
    }

    private static void OnPointTime(IMessenger message)
    {
        // Also holds back when a battle is about to start at once, since opening the town would
        // get in its way.
        if (IsPlayerFree && !UserInfoData.isImmediatelyBattle_) OnPoint();
    }

    /// <summary>The town shows what has a new mark.</summary>
    public static void OnPoint()
    {
        // The manager and its current scene may both be missing while scenes load, so each is
        // checked before the view is read. The flag is left on.
        var scenes = SceneManager.instance;
        if (
            LobbyNavigationPoint.Instance.IsOn()
            && scenes != null
            && scenes.currentScene != null
            && scenes.currentScene.currentView == eMainViewType.TownView
        )
            UIManager.OpenUI(eUIType.lobby_Town);
    }
}
