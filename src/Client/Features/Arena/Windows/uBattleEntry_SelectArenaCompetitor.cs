using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>Three opponents. The player fights one at once, or first sets his decks against that one's.</summary>
[Template("uis/kor/lobby/lobby_selectarenacompetitor"), Window(eUIType.lobby_SelectArenaCompetitor)]
public partial class uBattleEntry_SelectArenaCompetitor : OpponentsWindow, ILook
{
    private const int MaxPlayerCount = ArenaRules.Opponents;

    [Ui] private List<uBattleEntry_ArenaCompetitorSlot> competitorList_;
    [Ui] private SceneObject emptyObj_;
    [Ui] private Button detailActionBtn_, quickBattleBtn_;

    private static Arena Arena => Arena.instance;

    Box ILook.Look() => Popup(PopupSize.Full, Title("uBattleEntry_SelectOccupyCompetitor.title"), OnClose,
        Row(Several(out competitorList_, MaxPlayerCount)).Center().Gap(14).Height(346).OrEmpty(out emptyObj_, "empty", "cup"),
        Buttons([
            .. RenewalButtons(),
            Button(OnDetailSetting).As(out detailActionBtn_),
            Button(OnGameStart, StartText).Main().As(out quickBattleBtn_),
        ]));

    public void Init(Action? callback)
    {
        callback_ = callback;
        OnRenewalButtonUpdate();
        if (Arena.MatchingList is null || !PvP.IsResetRenewal)
        {
            Arena.ClearMatchingInfo();
            OnRenewal();
        }
        Fill();
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<ArenaEvent>(OnArenaEvent);
    }

    public override void OnRenewal() => Arena.RequestGrandArenaMatch(_ =>
    {
        if (this != null) StartRenewalWait();
        ArenaEvent.Refresh();
    });

    public void OnGameStart()
    {
        if (Arena.SelectedEnemyPlayerId == 0)
        {
            QelDebug.LogError("There is not exist selected matching player.");
            return;
        }
        callback_?.Invoke();
        OnClose();
    }

    public void OnDetailSetting()
    {
        Arena.CurrentMode = Arena.Mode.Ready;
        OnClose();
        Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.FormationView);
    }

    private void OnArenaEvent(ArenaEvent message)
    {
        if (message.eventType == ArenaEvent.EventType.Refresh) Fill();
        else if (message.eventType == ArenaEvent.EventType.SelectIndex) competitorList_.ForEach(static row => row.ShowSelection());
    }

    private void Fill()
    {
        Arena.SetSelectMatchIndex(0);
        emptyObj_.SetActive(Arena.MatchingList is []);
        detailActionBtn_.Interactable = quickBattleBtn_.Interactable = Arena.CurrentMatchingInfo is not null;
        foreach (var (i, row) in competitorList_.Index()) row.Init(i);
    }
}

[Template("uis/kor/lobby/arena_competitorslot")]
public class uBattleEntry_ArenaCompetitorSlot : QelUIScenelet, ILook
{
    private const string Stage = "meadow_stage";

    [Ui] private QelText level_, name_, score_;
    [Ui] private List<QelText> battlepowers_;
    [Ui] private SceneObject selected_;
    [Ui] private Transform iconTrans_;
    [Ui] private Image scene_, imgRank_, toggle_;

    private byte index_;

    private GrandArenaRankingInfo? Opponent => Arena.instance.MatchingList?.ElementAtOrDefault(index_);

    Box ILook.Look() => Plate(
            DuelCards
                .Opponent(out scene_, out toggle_, out iconTrans_, Row(Picture(out imgRank_, "cup", 44), Heading(out score_)).Tight())
                .Over(IconButton("search", OnDetail), Alignment.UpperRight, inset: 10),
            Row(Heading(out name_), Label(out level_)).Center(),
            Row(
                    Several(
                        out battlepowers_,
                        ArenaRules.Rounds,
                        (out power, deck) =>
                            Column(Label(uBattleEntry_PartySelectorSlot.FirstDeckText + deck), Value(out power))
                                .Flush()
                                .Center()
                                .On("inset")
                                .Pad(4, 6)
                                .Grow()
                    )
                )
                .Gap(6)
        )
        .OnClick(OnToggle)
        .Framed(out selected_)
        .Width(DuelCards.OpponentWidth + 20);

    public void Init(int index)
    {
        index_ = (byte)index;
        if (!this.ShowIf(Opponent is not null) || Opponent is not { } opponent) return;
        score_.text = Utill.GetNumericString(opponent.SeasonScore);
        name_.text = opponent.NickName.AsPlain();
        level_.text = DuelTexts.Level(opponent.Level);
        imgRank_.ShowEmblem(QelIcon, ContentHelper.GetPVPPrizeTable(PvPContentsType.GrandArena, opponent.SeasonScore, opponent.Ranking));
        DuelCards.ShowLeaderImage(iconTrans_, opponent.Image);
        scene_.Sprite = PictureKinds.Scene.At(Stage, DuelCards.SkinOfLeader(opponent.Image).Index);
        foreach (var (deck, power) in battlepowers_.Index())
            power.text = Utill.GetNumericString(opponent.PartyList?.ElementAtOrDefault(deck)?.BattlePower ?? 0);
        ShowSelection();
    }

    public void ShowSelection() => selected_.SetActive(toggle_.Enabled = Arena.instance.SelectMatchIndex == index_);

    public void OnToggle()
    {
        Arena.instance.SetSelectMatchIndex(index_);
        ArenaEvent.SelectIndex(index_);
    }

    public void OnDetail() => UIManager.OpenUI(eUIType.lobby_Grandarena_UserInfo, Opponent);
}
