using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>Looks for a party from the moment it is shown, and leads to the entry view with it.</summary>
public abstract partial class RaidMatchingWindow : UIBase
{
    private const int StopQuestion = 1090005;
    private const float BossSize = 210, PlaceSize = 88;

    [Ui] private SceneObject cancelBtn_;
    [Ui] private QelText time_, about_;
    [Ui] private Image boss_, place_;
    [Ui] private PlayerFace me_;

    private bool sendExit, asksServer;

    protected RaidMatchingWindow() => layer_ = eUILayer.layer_popup;

    protected abstract IRaidLogic Logic { get; }

    /// <param name="param">False only shows the window.</param>
    public override IEnumerator OnOpenUI(object? param)
    {
        asksServer = param is not false;
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        RoomCreation.End();
        if (Multiplay.NewNetworkServer)
        {
            Listen<MultiplayMatchingDone>(OnRaidMatchingDone);
            Listen<MultiplayChangeRoomState>(OnMultiplayChangeRoomState);
            Listen<ServerReconnected>(OnServerReconnected);
        }
        else
        {
            Listen<RaidUserPartyMatchResult>(OnPartyMatchResult);
        }
        (sendExit, time_.Enabled) = (false, false);
        cancelBtn_.SetActive(true);
        ShowBoss();
        me_.Show(Qel.Logics.User.instance.Profile.Image);
        if (asksServer) Logic.OnRequestMatchParty(PartyMatchingType.AutoMatch, OnRegistered);
    }

    public override void OnHideUI()
    {
        StopAllTasks();
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        if (cancelBtn_.ActiveSelf) uPopupCommon.OpenUI(PopupType.Confirm, StopQuestion, confirmed =>
        {
            if (confirmed && this != null && IsShow) OnCancel();
        });
        return eUIBackProcess.done;
    }

    public void OnCancel()
    {
        if (cancelBtn_.ActiveSelf) StopMatching();
    }

    protected Box Frame() => Popup(PopupSize.Narrow, Title("RaidMatching.title"), null,
        Column(Picture(out boss_, "monster", BossSize)).Aligned(Alignment.LowerCenter).Pad(0, 6).Before(out place_).Height(BossSize + 24),
        Title(out about_),
        Row([
                Column(Widget(out me_)).Center().On("well").Pad(10).Size(PlaceSize),
                .. Enumerable.Range(1, Raid.MaxRaidPartyMember - 1).Select(FreePlace),
            ])
            .Loose()
            .Center(),
        Title(out time_),
        Buttons(Button(OnCancel, Texts.Cancel).Neutral().As(out cancelBtn_)).Height(56));

    private static Box FreePlace(int number)
    {
        var light = new Box("light").On("selected").Size(PlaceSize + 8).As(out SearchLight search);
        search.place = number;
        return Layers(Row(Picture("question", 46)).Center()).On("well").Size(PlaceSize).Over(light);
    }

    protected virtual void StopMatching()
    {
        sendExit = true;
        Logic.OnRequestStopMatchParty(code =>
        {
            if (code is ResultCode.AlreadyMultiPlayMatched or ResultCode.AlreadyMultiPlayInvite or ResultCode.MultiPlayNotMatching)
                LeaveAndClose();
            else
                Close();
        });
    }

    /// <summary>The room is in a state in which nobody can join it.</summary>
    protected virtual void OnRoomMissed()
    {
        Multiplay.CloseRoomLink();
        Logic.ForgetParty();
        Dialog.Note(Texts.PartyGone);
    }

    private void ShowBoss()
    {
        if (Logic.SelectedTable is not { } row) return;
        var boss = RaidBoss.Of(row, (int)Logic.RaidDifficulty);
        Icon?.GetIcon(boss.Dungeon.IconFolder, row.RaidImage, boss_);
        BossColours.Show(place_, boss.Dungeon, PictureKinds.LandmarkAtRight);
        about_.text = $"[{RaidBoss.DifficultyName((int)Logic.RaidDifficulty)}] {boss.Name}";
    }

    private void OnRegistered(bool isRegistered)
    {
        if (this == null || !IsShow) return;
        if (isRegistered)
        {
            StartTask(CoWait());
            return;
        }
        // The request has said why.
        Close();
    }

    /// <summary>The server forgets who was cut off.</summary>
    private void OnServerReconnected(ServerReconnected news)
    {
        bool isSearching = asksServer && cancelBtn_.ActiveSelf && !sendExit;
        if (isSearching && news is { result: true, redirectType: eRedirect.authNetwork })
            Logic.OnRequestMatchParty(PartyMatchingType.AutoMatch, registered =>
            {
                if (!registered) Close();
            });
    }

    private IEnumerator CoWait()
    {
        time_.Enabled = true;
        for (var elapsed = TimeSpan.Zero; ; elapsed += TimeSpan.FromSeconds(Clock.Delta))
        {
            time_.text = TimeHelper.GetClockText(elapsed);
            yield return null;
        }
    }

    private void LeaveAndClose() => Logic.OnRequestLeaveParty(_ => Close());

    private void Close()
    {
        sendExit = false;
        if (this != null) UIManager.CloseUI(this);
    }

    private void OnPartyMatchResult(RaidUserPartyMatchResult _)
    {
        if (Qel.Logics.Battle.instance.PartyID < 1) return;
        if (sendExit) LeaveAndClose();
        else RoomCreation.ChangeBattleEntryView();
    }

    private void OnRaidMatchingDone(MultiplayMatchingDone found)
    {
        // The player would be in the room only after this window has gone.
        if (sendExit || found.matchingData is not { } room) return;
        cancelBtn_.SetActive(false);
        Logic.RequestLoginRoom(room, entered =>
        {
            if (!entered) Close();
        });
    }

    private void OnMultiplayChangeRoomState(MultiplayChangeRoomState news)
    {
        byte state = news.roomState;
        Close();
        if (state != MultiplayRoomStateType.WaitReady)
        {
            QelDebug.Log($"[[{GetType().Name}]] Recv another room state at matching time {state}");
            OnRoomMissed();
            return;
        }
        QelDebug.Log($"[[{GetType().Name}]] Multiplay Login Success in Raid Contents");
        Logic.StartAutoReady(IRaidLogic.AutoReadyTime);
        Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);
    }
}

/// <summary>Runs from free place to free place while somebody is looked for.</summary>
public class SearchLight : Component
{
    private const float RoundTime = 1.6f, Dark = 0.15f;

    [Set] public int place;

    protected override void OnEnabled() => StartTask(Shine());

    private IEnumerator Shine()
    {
        var light = SceneObject.GetComponent<Image>()!;
        for (float passed = 0; ; passed += Clock.UnscaledDelta)
        {
            float wave = 0.5f + 0.5f * MathF.Sin((passed / RoundTime - place / (float)Raid.MaxRaidPartyMember) * MathF.Tau);
            light.Color = light.Color with { A = float.Lerp(Dark, 1, wave) };
            yield return null;
        }
    }
}

[Template("uis/kor/lobby/lobby_raidmatching"), Window(eUIType.lobby_RaidMatching)]
public class uRaidMatching : RaidMatchingWindow, ILook
{
    protected override IRaidLogic Logic => Raid.instance;

    Box ILook.Look() => Frame();

    public static void CheckAndOpen()
    {
        if (Raid.instance.CheckValidMatching(false, true, true)) Open(Raid.MaxRaidPartyMember);
    }

    public static void Open(int members)
    {
        Raid.instance.TestRaidPartyMember = members;
        Raid.instance.WithoutParty(static () => UIManager.OpenUI(eUIType.lobby_RaidMatching));
    }
}
