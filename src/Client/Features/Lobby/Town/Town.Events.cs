/*
 * Leads the player through what awaits him in the town, one thing after the other.
 * ProcessTownComplete is the main thread of it: promotions, the question about a room, the
 * level-up and new-content windows, then music, tutorial and the day's events with input blocked.
 * Windows report back through callbacks, and the coroutine waits frame by frame for a local flag.
 * The attendance popups run apart in SetLoginFlow, started by the server's answer, and IsGreeting
 * tells others how long they last.
 */
using System.Collections;
using DesignConfig;
using Qel.Flags.Events;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using QelNotify.Battle;

namespace Qel.View.Action;

// What the player is shown one after the other when he has come to the town.
public partial class Town
{
    private static readonly string[] placements = ["EnterLobby1", "EnterLobby2", "EnterLobby3"];

    private IEnumerator ProcessTownComplete()
    {
        // The last player may have left in the midst of it.
        IsGreeting = false;
        if (Account.instance.IsGuest) Promotion.PlacementShow("GuestEnterLobby");
        foreach (string placement in placements) Promotion.PlacementShow(placement);

        yield return RoomReturn.Ask();
        // A return to the room ends the greeting here, before any window opens and before input is
        // blocked.
        if (RoomReturn.IsUnderWay) yield break;

        bool done = false;
        // The callback may run at once, inside the call; then the loop below doesn't wait at all.
        // It has to come on every path, or the town would wait forever.
        ShowLevelUpPopup(() => done = true);
        while (!done) yield return null;
        // Without this reset the next wait would end before its window was closed.
        done = false;
        ShowOpenContentsPopup(() => done = true);
        while (!done) yield return null;

        // Released in the finally, so an exception in the steps between doesn't leave the block
        // on.
        UIBlocking.On(false);
        try
        {
            BGMClipPlayer.Play(AudioConfig.Config.Lobby_BGM_.soundName_);
            BGM_Play.Play();
            bool playing = true;
            // False means there is nothing to wait for; otherwise the tutorial's callback ends the
            // loop.
            playing &= Tutorial.instance.CheckTutorial(() => playing = false);
            while (playing) yield return null;

            done = false;
            // A forced tutorial still asks for attendance, but without a callback, so no popups
            // follow and nothing is waited for.
            if (Tutorial.instance.IsForceTutorial) CheckConnectionCoroutine.Start(ProtocolLobby.AttendanceReq, (System.Action?)null);
            else
            {
                CoroutineSystem.Play(UpdateLobbyEventUIs(() =>
                {
                    ShowToday();
                    done = true;
                }));
                while (!done) yield return null;
            }
        }
        finally { UIBlocking.Off(); }
    }

    /// <summary>More windows of the day's first visit are still to come.</summary>
    public static bool IsGreeting { get; private set; }

    private static void ShowLevelUpPopup(System.Action callback)
    {
        var levelUp = Flags.Events.UserLevelUp.Instance;
        if (!levelUp.IsOn())
        {
            callback();
            return;
        }
        UIManager.OpenUI<uUserLevelUpEvent>(eUIType.common_UserLevelUpEvent, window =>
        {
            int level = levelUp.currentLevel;
            Promotion.PlacementShow("Levelup_" + level);
            PlayLog.SetUserLevel(level);
            if (window != null) window.Init(level, callback);
            else callback();
        });
    }

    private static void ShowOpenContentsPopup(System.Action callback)
    {
        var opened = OpenTownContent.Instance;
        if (!opened.IsOn() || TownContentsTable.table_.FindData(opened.tableIndex) is not { } row)
        {
            callback();
            return;
        }
        // The popup gets the callback through its info and calls it itself; the one below only
        // steps in when no window came.
        var info = new ContentsOpenInfo();
        info.SetInfo(row, callback);
        UIManager.OpenUI(eUIType.common_ContentsOpenPopup, info, window =>
        {
            if (window == null) callback();
        });
    }

    private static IEnumerator UpdateLobbyEventUIs(System.Action callback)
    {
        if (Flag.IsOn(eFlag.attendance_flag))
        {
            // Not waited for: after one frame the flow goes on, whether or not the server has
            // answered.
            CoroutineSystem.Play(ProcessEventUI(ShowAttendance));
            yield return null;
            Flag.Off(eFlag.attendance_flag);
        }
        CoroutineSystem.Play(ProcessEventUI(ShowAlram));
        yield return null;
        callback();
    }

    private static IEnumerator ProcessEventUI(System.Action show)
    {
        // Has to be on before show(), because ShowAlram turns it off within that call; the other
        // way round the loop would never end. ShowAttendance doesn't turn it off itself, so its
        // loop ends when ShowAlram runs a frame later.
        Flag.On(eFlag.lobby_scene_event_ui);
        show();
        while (Flag.IsOn(eFlag.lobby_scene_event_ui)) yield return null;
    }

    private static void ShowAttendance() =>
        CheckConnectionCoroutine.Start(ProtocolLobby.AttendanceReq, (System.Action?)(static () => CoroutineSystem.Play(SetLoginFlow())));

    private static void ShowAlram()
    {
        AlramReward.TempInstance.BroadCast();
        Flag.Off(eFlag.lobby_scene_event_ui);
    }

    private static void ShowToday()
    {
        // The flag lets the community page open once for as long as it stays on.
        if (Flag.IsOn(eFlag.set_pim_today)) return;
        Flag.On(eFlag.set_pim_today);
        Community.instance.OnCommunityLobby();
        QelDebug.Log("[ flag ] set_pim_today flag on!");
    }

    /// <summary>The popups of a log-in, each after the one before was closed. One that isn't there yet is left out; nobody has asked for
    /// it.</summary>
    private static IEnumerator SetLoginFlow()
    {
        IsGreeting = true;
        bool closed = true;
        void Closed() => closed = true;

        if (uEventPopup_AttendanceSpecial.IsDue)
        {
            // Set before opening, so that a popup which reports back at once isn't overwritten and
            // waited for in vain. The other two do the same with the shared variable.
            closed = false;
            ContentHelper.OnAttendanceSpecial(Closed);
            while (!closed) yield return null;
        }
        if (uEventPopup_AttendanceWeekly.IsDue)
        {
            closed = false;
            ContentHelper.OnAttendance7(Closed);
            while (!closed) yield return null;
        }
        if (uEventPopup_AttendanceMonthly.IsDue)
        {
            closed = false;
            ContentHelper.OnAttendance28(Closed);
            while (!closed) yield return null;
        }
        RefreshTownMenuButton.TempInstance.BroadCast();
        // This last popup isn't waited for; IsGreeting stays true until it calls back.
        ContentHelper.OnEventPopup(static () => IsGreeting = false);
    }
}
