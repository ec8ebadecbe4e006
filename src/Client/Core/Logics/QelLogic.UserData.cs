/*
 * Downloads the player's data after an authentication. GetUserInfo sends one request at a time
 * through a Download, which fills in the user id, checks the answer and ends the whole run at the
 * first failure; the answers go into the feature logics. UserData tells others how far it is:
 * loading at the start, then complete or failed. Once the basic lists are in, AskForTheRest sends
 * further requests without waiting for them. A finally block makes sure that a run which stops
 * halfway is reported too.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Halvex;
using Qel;
using Qel.Flags.Logic;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Login;
using SceneManager = Qel.Scene.SceneManager;

/// <summary>
/// Starts at none and returns there on QelLogic.CleanUp; each download passes through loading to
/// complete or failed, unless its session has ended meanwhile.
/// </summary>
public enum eUserData { none, loading, complete, failed }

public partial class QelLogic
{
    private const int ReadingPlayerText = 4044;

    static QelLogic() => Host.World.OnReset(static () => UserData = eUserData.none);

    /// <summary>How far the download of the player's data is.</summary>
    public static eUserData UserData { get; private set; }

    /// <summary>After each authentication: asks for the player's state, one thing after the other, since each builds on the last.</summary>
    public static IEnumerator GetUserInfo(Coroutine coroutine)
    {
        var download = new Download(coroutine);
        try
        {
            UserData = eUserData.loading;
            NotifyProcessDescription.Broad(ReadingPlayerText);
            UIBlocking.On(true);
            // Forgets what an earlier download received. Otherwise RequestLogicDatas would take
            // the old data for present and skip the request.
            ReceiveLogicData.Clear();

            yield return download.Ask(new UserInfoReq(), new UserInfoResp());
            // Got has already ended the download when it returns false, so leaving is enough here
            // and after the later requests.
            if (!download.Got(out UserInfoResp? user, "Error loading user info")) yield break;
            if (user.User is null)
            {
                // A successful answer may still carry no user. Got can't see that, so the download
                // is ended by hand.
                download.End("Error loading user info");
                yield break;
            }
            QelDebug.Log("UserInfo OK");
            Qel.Logics.User.instance.SetUserInfo(user.User);
            // Sent but not waited for; the tutorial request follows at once.
            RequestLogicDatas(eDataType.DungeonRecords);

            yield return download.Ask(new TutorialStepListReq(), new TutorialStepListResp());
            // Arrived, not Got: a refused tutorial list is only logged by Take and doesn't keep
            // the player from the game, while a missing answer does.
            if (!download.Arrived(out TutorialStepListResp? tutorials)) yield break;
            Take(tutorials);

            yield return download.Ask(new HeroListReq(), new HeroListResp());
            if (!download.Got(out HeroListResp? heroes, "Error loading character list")) yield break;
            if (heroes.Heroes is not null) Take(heroes.Heroes);

            yield return download.Ask(new SpiritListReq(), new SpiritListResp());
            if (!download.Got(out SpiritListResp? spirits, "Error loading spirit list")) yield break;
            if (spirits.Spirits is not null)
            {
                foreach (var spirit in spirits.Spirits) Qel.Logics.Spirit.instance.AddSpirit(spirit);
                // Emptied after the loop, so no spirit that was merely loaded is left listed as
                // newly gained. Heroes, items, costumes and gear are treated the same way after
                // their own loading.
                Notification.instance.ClearAddNewUnitList(UnitType.Spirit);
            }
            UserInfoData.startUpTime_ = Host.Clock.RealTime;

            yield return download.Ask(new HeroPartyListReq(), new HeroPartyListResp());
            if (!download.Got(out HeroPartyListResp? parties, "Error loading heroPartyResp list")) yield break;
            Party.instance.SetPartyList(parties.HeroPartyList);
            Party.instance.SetContentsPartyIndex(parties.ContentsPartyList);

            yield return download.Ask(new ItemInventoryListReq(), new ItemInventoryListResp());
            if (!download.Got(out ItemInventoryListResp? items, "Error loading itemInventory list")) yield break;
            Qel.Logics.Item.instance.SetItems(items.ItemList ?? []);
            Notification.instance.ClearAddNewItemList();
            Notification.instance.ClearAddNewHeroCostume();

            yield return download.Ask(new EquipItemInventoryListReq(), new EquipItemInventoryListResp());
            if (!download.Got(out EquipItemInventoryListResp? gears, "Error loading equipItemInventory list")) yield break;
            Qel.Logics.Item.instance.OnEquipItemInventory(gears.Gears);
            Notification.instance.ClearAddNewEquipItemList();

            // Comes after all the lists, since a failure in one of them leaves the method before
            // this point.
            AskForTheRest();
            Qel.Flag.On(eFlag.attendance_flag);
            UIBlocking.Off();
            download.Complete();
        }
        finally
        {
            // Reached on success, on each early exit and on an exception. It only acts if neither
            // Complete nor End has run.
            download.Close();
        }
    }

    private static void Take(TutorialStepListResp tutorials)
    {
        if (!tutorials.Result)
        {
            QelDebug.LogError("TutorialStepListResp : Error Result Code : False");
            return;
        }
        foreach (var step in tutorials.TutorialStepList ?? [])
        {
            QelDebug.Log($"Tutorial Step (Type:<color=orange>{step.TutorialType}</color>, Step:<color=orange>{step.Step}</color>)");
            Tutorial.instance.SetStep((TutorialType)step.TutorialType, step.Step);
        }
    }

    /// <summary>
    /// Stores the heroes and makes sure the player has a leader among them. It needs SetUserInfo to
    /// have run, because the leader's id is read from the user.
    /// </summary>
    private static void Take(List<Qel.Shared.Hero> records)
    {
        var heroes = Qel.Logics.Hero.instance;
        Qel.Objects.Hero? strongest = null;
        foreach (var record in records)
        {
            heroes.AddHero(record, useAutoLockOption: false);
            // Compares the stored hero, not the record, and skips one that can't be found. Only a
            // greater power replaces the candidate: with 900, 1200 and 1200 the second hero stays.
            if (heroes.GetHero(record.HeroId) is { } hero && (strongest is null || Power(hero) > Power(strongest))) strongest = hero;
        }
        long leader = Qel.Logics.User.instance.LeaderHeroId;
        // A leader who is still owned is kept even if others are stronger. With no heroes at all
        // there is no candidate, and the id stays as it is.
        if (strongest is not null && heroes.GetHero(leader) is null)
        {
            QelDebug.Log($"Set new <color=orange>'Leader Hero'</color> (FindHeroId: {leader}, NewHeroId: {strongest.HeroId})");
            Qel.Logics.User.instance.SetLeaderHero(strongest.HeroId);
        }
        Notification.instance.ClearAddNewUnitList(UnitType.Hero);

        static float Power(Qel.Objects.Hero hero) => hero.GetStatusValue(StatusType.BattlePower);
    }

    /// <summary>What the town needs soon; nobody waits for it here.</summary>
    private static void AskForTheRest()
    {
        ClientCoroutine.Start(ProtocolLobby.AchievementRecordReq, (Action?)null);
        ClientCoroutine.Start(ProtocolLobby.RequestEventList, (Action?)null);
        Notification.RequestAlramstatistic(true, null);
        // The raid status is only asked for once the answer shows that the player belongs to a
        // guild.
        Qel.Logics.Guild.instance.RequestMyGuildInfo(static member =>
        {
            if (member) GuildRaid.OnRequestGuildRaidStatus(null);
        });
        Arena.instance.RequestGrandArenaSeason(false, false, false, null);
        Arena.instance.RequestGrandArenaPartyList(null);
        WorldRaid.instance.RequestWorldRaidSeason(false, false, false, null, true);
        WorldRaid.instance.RequestWorldRaidPartyList(null);
        ContentHelper.RequestHeroDungeonInfo();
        // The shop's tables are set up in the callback, so only when the request for the
        // statistics has reported back.
        CashShop.instance.RequestCashShopStatList(static () =>
        {
            CashShop.instance.InitPackageAdminTable();
            CashShop.instance.InitCashShopTable();
        });
        PubMission.RequestMissions(false, false);
    }

    /// <summary>The requests of one download. The first that brings nothing ends it, and the player hears of that.</summary>
    private sealed class Download(Coroutine task)
    {
        /// <summary>
        /// Remembered at the start, so that End can tell whether the player has moved on to another
        /// session since.
        /// </summary>
        private readonly int session = SceneManager.Session;
        private bool ended;

        /// <summary>
        /// Puts the current user id into the request and returns what the caller must yield on. The
        /// answer is afterwards found in the task's Result, which Arrived reads.
        /// </summary>
        public Yield Ask(Request request, Response answer)
        {
            request.UserId = Qel.Logics.User.MyId;
            return task.QelWaitForResponse(request, answer);
        }

        public bool Arrived<T>([NotNullWhen(true)] out T? answer) where T : Response
        {
            // An answer of another class becomes null here as well and is reported as a timeout,
            // just like no answer.
            answer = task.Result as T;
            if (answer is null) End($"Server response timeout. Expected {typeof(T).Name}");
            return answer is not null;
        }

        /// <summary>
        /// Adds the server's verdict to Arrived. The answer is handed out even when refused, so
        /// callers must go by the returned value.
        /// </summary>
        public bool Got<T>([NotNullWhen(true)] out T? answer, string error) where T : Response
        {
            if (!Arrived(out answer)) return false;
            if (!answer.Result) End(error);
            return answer.Result;
        }

        public void Complete()
        {
            ended = true;
            UserData = eUserData.complete;
        }

        /// <summary>
        /// Catches a run that stopped without a verdict, for example through an exception while an
        /// answer was being stored.
        /// </summary>
        public void Close()
        {
            if (!ended) End("The download of the player's data broke off.");
        }

        /// <summary>
        /// Marks the run as ended before anything else, so Close won't report it a second time. The
        /// error is logged in each case, but the state and the screen only change while the session
        /// is the same.
        /// </summary>
        public void End(string error)
        {
            ended = true;
            QelDebug.LogError(error);
            // The player has left that session; the screen belongs to the next one.
            if (session != SceneManager.Session) return;
            UserData = eUserData.failed;
            if (task.Status == CoroutineStatus.Canceled && QelRedirector.IsPlay(eRedirect.sessionClient))
            {
                // The link was lost and comes back by itself, and with it another download.
                UIBlocking.Off();
                return;
            }
            // Any other failure sends the player back with the login error text.
            UIBlocking.Clear();
            Utill.Restart(StringTable.GetData(eZorStringType.Login, Qel.View.Action.Login.FailedText));
        }
    }
}
