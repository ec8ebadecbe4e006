/*
 * Lets the player choose an opponent for occupation, have new ones drawn, and start. Init stores
 * the callback and fills the slots from OccupyPvP by index. A click on a slot goes out through
 * Selection, and the window, which listens for it, answers with Select; this writes the choice to
 * OccupyPvP and marks the slot. OnGameStart reads the choice back from there, so the slots hold no
 * state of the duel but their index.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using OccupyPvP = Qel.Logics.OccupyPvP;
using Selection = QelNotify.Lobby.OccupyPvP;

/// <summary>Three opponents, of whom the player picks one.</summary>
[Template("uis/kor/lobby/lobby_selectoccupycompetitor"), Window(eUIType.lobby_SelectOccupyCompetitor)]
public partial class uBattleEntry_SelectOccupyCompetitor : OpponentsWindow, ILook
{
    private const int ChooseText = 1090001;

    [Ui] private List<uBattleEntry_OccupyCompetitorSlot> competitorList_;

    Box ILook.Look() =>
        Popup(
            PopupSize.Full,
            Title("title"),
            OnClose,
            Row(Several(out competitorList_, DuelRules.Opponents)).Center().Gap(14),
            Buttons([.. RenewalButtons(), Button(OnGameStart, StartText).Main()])
        );

    public void Init(Action? callback)
    {
        callback_ = callback;
        // A wait begun earlier may still be running, so the buttons are set before anything is
        // clicked.
        OnRenewalButtonUpdate();
        Fill();
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<Selection>(chosen => Select(chosen.PlayerSlot));
        Listen<OccupyPvPRenewalMatching>(_ => Fill());
        Listen<CheatPvpInfoUpdate>(cheat =>
        {
            if (cheat.type_ == TownContents.Occupy) OnClose();
        });
    }

    /// <summary>
    /// The checks go from the general to the particular: the season, then whether somebody is
    /// chosen, then whether he is blocked. The first that fails shows its message and leaves the
    /// window open; the callback runs before the window closes.
    /// </summary>
    public void OnGameStart()
    {
        if (!PvP.IsPossiblePlay()) OccupyPvP.PopupInformSeasonTime();
        else if (PvP.GetSelectedPlayer() is not { } opponent) Dialog.Note(ChooseText);
        else if (opponent.BlockType != 0) Dialog.Note(OccupyPvP.BlockedText);
        else
        {
            callback_?.Invoke();
            OnClose();
        }
    }

    /// <summary>
    /// A missing or failed answer closes the window and shows the exit popup. Otherwise the wait
    /// starts, and the broadcast reaches this window's own listener, which fills the slots; that is
    /// why Fill isn't called here.
    /// </summary>
    public override void OnRenewal() => OccupyPvP.RequestPVPMatching(answer =>
    {
        if (answer is not { Result: true })
        {
            OnClose();
            OccupyPvP.ShowExitPopup();
            return;
        }
        StartRenewalWait();
        OccupyPvPRenewalMatching.TempInstance.BroadCast();
    });

    private void Fill()
    {
        foreach (var (i, row) in competitorList_.Index()) row.Init(i);
        // New opponents make the old choice meaningless, so the first slot is chosen again.
        Select(0);
    }

    private void Select(int slot)
    {
        PvP.SelectPVPPlayer(slot);
        foreach (var (i, row) in competitorList_.Index()) row.SetSelected(i == slot);
    }
}

public class uBattleEntry_OccupyCompetitorSlot : Component, ILook
{
    private const int BelowText = 1090011, AboveText = 1090012, FarAboveText = 1090013, FarFromKey = 2120;
    private const string Hill = "meadow_hill";

    [Ui] private Transform icon_;
    [Ui] private QelText difficultText_, level_, nickname_, ranking_, battlePower_;
    [Ui] private PartyLine heroes_;
    [Ui] private Image scene_, tick_;
    [Ui] private SceneObject selected_;

    /// <summary>
    /// Stays -1 until Init has given the slot its index.
    /// </summary>
    private int slotIndex_ = -1;

    Box ILook.Look() => Plate(
            DuelCards.Opponent(
                out scene_,
                out tick_,
                out icon_,
                Column(Heading(out ranking_), Label(out difficultText_)).Flush().Left()
            ),
            Row(Heading(out nickname_), Label(out level_)).Center(),
            Row(Picture("sword", 26), Value(out battlePower_)).Tight().Center(),
            PartyLine.Look(out heroes_, 64)
        )
        .OnClick(OnClick)
        .Framed(out selected_)
        .Width(DuelCards.OpponentWidth + 20);

    public void Init(int slotIndex)
    {
        var opponent = OccupyPvP.instance.GetPVPPlayer(slotIndex_ = slotIndex);
        // With fewer opponents than slots, the spare ones are hidden; a later Init with an
        // opponent shows them again.
        SceneObject.SetActive(opponent is not null);
        if (opponent is null) return;
        DuelCards.ShowLeaderImage(icon_, opponent.Image);
        scene_.Sprite = PictureKinds.Scene.At(Hill, DuelCards.SkinOfLeader(opponent.Image).Index);
        (level_.text, nickname_.text) = (DuelTexts.Level(opponent.Level), opponent.NickName.AsPlain());
        (ranking_.text, battlePower_.text) = (DuelTexts.Ordinal(opponent.Ranking), Utill.GetNumericString(opponent.BattlePower));
        battlePower_.Color = PowerCheck.ColorOf(DungeonType.Occupy, opponent.BattlePower);
        heroes_.Show(opponent.Heroes);
        // A smaller rank is better, so a positive number means that the opponent stands higher.
        // For a player at 42, rank 44 gives -2 and the text for below; rank 31 gives 11, and the
        // limit from Global decides between above and far above.
        int ahead = OccupyPvP.instance.PvPRank - opponent.Ranking;
        difficultText_.SetSystemString(ahead <= 0 ? BelowText : ahead < Global.Int(FarFromKey) ? AboveText : FarAboveText);
    }

    public void SetSelected(bool selected)
    {
        tick_.Enabled = selected;
        selected_.SetActive(selected);
    }

    public void OnClick() => Selection.OnSelectPlayer(slotIndex_);
}
