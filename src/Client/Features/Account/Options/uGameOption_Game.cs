/*
 * Holds switches for the screen, locking, invitations and three kinds of local notices. Look makes
 * the toggles, Init fills them and SetGameOption writes them back. Quest notices take two ways:
 * SetGameOption sets or cancels them when the option has changed, and OnQuestLocalPush sets them
 * from the list of missions as soon as the toggle is turned on. If that list is not there yet,
 * CoStartSetQuestLocalPush requests it and waits.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using static Kit;
using static OptionRows;

/// <summary>Things that the game does by itself, and the notices that it sends to a player who is away.</summary>
[Template("uis/kor/common/gameoption_game")]
public class uGameOption_Game : uGameOptionMenu, ILook
{
    /// <summary>
    /// The limit given to the wait for the missions, during which UIBlocking is on.
    /// </summary>
    private const float MissionTime = 60; // seconds

    [Ui] private List<Toggle> useKeepScreen_;
    [Ui] private List<Toggle> useAutoLockHero_;
    [Ui] private List<Toggle> useAutoLockItem_;
    [Ui] private List<Toggle> useHideInviteChat_;
    [Ui] private List<Toggle> useLocalPushAdventureWing;
    [Ui] private List<Toggle> useLocalPushQuest;
    [Ui] private List<Toggle> useLocalPushFreeGacha;

    [Ui] private SceneObject energyNotice, questNotice, summonNotice;

    private StepTask? coQuestLocalPush;

    public override void Init(GameOption gameOption)
    {
        base.Init(gameOption);
        Choose(useKeepScreen_, gameOption.useKeepScreen_);
        Choose(useAutoLockHero_, gameOption.useAutoLockHero_);
        Choose(useAutoLockItem_, gameOption.useAutoLockItem_);
        Choose(useHideInviteChat_, gameOption.useHideInviteChat_);
        Choose(useLocalPushAdventureWing, gameOption.useLocalPushAdventureWing);
        Choose(useLocalPushQuest, gameOption.useLocalPushQuest);
        Choose(useLocalPushFreeGacha, gameOption.useLocalPushFreeGacha);
        // Added after Choose, so filling the page from a saved yes does not set notices. It sits
        // on the second toggle of the pair, the one for yes.
        useLocalPushQuest[1].OnValueChanged.Add(OnQuestLocalPush);
        // Without an adapter nothing can tell a player who is away.
        foreach (var notice in (SceneObject[])[energyNotice, questNotice, summonNotice])
            notice.SetActive(PushNoti.instance.notiAdapter is not null);
    }

    public override bool SetGameOption()
    {
        gameOption_.useKeepScreen_ = IsYes(useKeepScreen_);
        gameOption_.useAutoLockHero_ = IsYes(useAutoLockHero_);
        gameOption_.useAutoLockItem_ = IsYes(useAutoLockItem_);
        gameOption_.useHideInviteChat_ = IsYes(useHideInviteChat_);

        bool quest = IsYes(useLocalPushQuest), summon = IsYes(useLocalPushFreeGacha);
        var notices = PushNoti.instance;
        // Change compares with the stored options, so it has to run before the new values are
        // written below; otherwise before and now would be equal and nothing would be set or
        // cancelled.
        Change(gameOption_.useLocalPushQuest, quest, notices.SetQuestLocalPushFromSave, notices.CancelQuestLocalPush);
        Change(gameOption_.useLocalPushFreeGacha, summon, notices.SetFreeGachaLocalPushFromSave, notices.CancelFreeGachaLocalPush);
        gameOption_.useLocalPushAdventureWing = IsYes(useLocalPushAdventureWing);
        (gameOption_.useLocalPushQuest, gameOption_.useLocalPushFreeGacha) = (quest, summon);
        return false;
    }

    /// <summary>
    /// Acts only on a real change: no to yes calls turnedOn, yes to no calls turnedOff, and equal
    /// values call neither.
    /// </summary>
    private static void Change(bool before, bool now, Action turnedOn, Action turnedOff)
    {
        if (now && !before) turnedOn();
        else if (before && !now) turnedOff();
    }

    /// <summary>The times of running missions may not be known yet.</summary>
    public void OnQuestLocalPush(bool isOn)
    {
        if (!isOn || !ContentHelper.IsOpenContents(PubMission.TownRow, false)) return;
        if (PubMission.instance.IsInit)
        {
            PushNoti.instance.SetQuestLocalPushFromList(PubMission.GetMissionList());
            return;
        }
        // Turning the toggle off and on again while the list is awaited would otherwise leave two
        // waits running.
        coQuestLocalPush?.Stop();
        coQuestLocalPush = StartTask(CoStartSetQuestLocalPush());
    }

    private static IEnumerator CoStartSetQuestLocalPush()
    {
        // Paired with Off in the finally block, so the blocking ends also when the request or the
        // wait throws.
        UIBlocking.On(true);
        try
        {
            PubMission.RequestMissions(false, false);
            yield return Steps.WaitFor("The list of missions", MissionTime, static () => PubMission.instance.IsInit);
        }
        finally { UIBlocking.Off(); }
        // Asked again because the wait may end without the list; then nothing is set.
        if (PubMission.instance.IsInit) PushNoti.instance.SetQuestLocalPushFromList(PubMission.GetMissionList());
    }

    Box ILook.Look() => Grid(2,
        Pair("lantern", out useKeepScreen_), Pair("chat", out useHideInviteChat_),
        Pair("helmet", out useAutoLockHero_), Pair("lock", out useAutoLockItem_),
        Pair("bolt", out useLocalPushAdventureWing).As(out energyNotice), Pair("scroll", out useLocalPushQuest).As(out questNotice),
        Pair("gift", out useLocalPushFreeGacha).As(out summonNotice));
}
