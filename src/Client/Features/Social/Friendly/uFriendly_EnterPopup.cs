using Host;
using Qel.Logics;
using static Kit;

/// <summary>Shows whom the player is about to meet in a friendly match.</summary>
[Template("uis/kor/lobby/lobby_friendlyenterpopup")]
public partial class uFriendly_EnterPopup : ClosingWindow, ILook
{
    [Ui] private QelText userLevel_, userName_, battlePower_;
    [Ui] private Transform portrait_;
    [Ui] private PartyLine heroSlots_;

    public uFriendly_EnterPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Medium, Title("title"), OnClose,
        Strip(
            Card(out portrait_, 84),
            Column(Heading(out userName_), Note(out userLevel_)).Tight().Left().Grow(),
            Picture("sword", 28),
            Value(out battlePower_)
        ),
        Panel(Row(PartyLine.Look(out heroSlots_, 104)).Center()),
        Note("uBattleEntry_Friendly.rules").Center(),
        Buttons(Button(OnClick).Main()));

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (OccupyPvP.instance.GetSelectedPlayer() is not { } opponent) return;
        (userLevel_.text, userName_.text) = (DuelTexts.Level(opponent.Level), opponent.NickName.AsPlain());
        battlePower_.text = Utill.GetNumericString(opponent.BattlePower);
        DuelCards.ShowLeaderImage(portrait_, opponent.Image);
        heroSlots_.Show(opponent.Heroes);
    }

    public void OnClick()
    {
        var scenes = Qel.Scene.SceneManager.instance!;
        Dungeon.instance.SetDungeonReady(GlobalVariable.FriendlyDungeonIndex_, false);
        Friendly.instance.SetPrevViewType(scenes.currentScene!.currentView);
        Friendly.instance.RecoveryPartyPresetIndex(Qel.Shared.DungeonType.Friendly);
        Friendly.instance.SetPrevPartyPresetIndex();
        UIManager.CloseUI(this);
        scenes.ChangeView(eMainViewType.BattleEntryView);
    }

    public override void OnClose()
    {
        Battle.instance.ClearPlayerData();
        OccupyPvP.instance.ClearPVPPlayers();
        base.OnClose();
    }
}
