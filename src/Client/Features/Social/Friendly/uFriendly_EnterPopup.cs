using Host;
using Qel.Logics;
using static Kit;

/// <summary>Shows whom the player is about to meet in a friendly match.</summary>
[Template("uis/kor/lobby/lobby_friendlyenterpopup")]
public partial class uFriendly_EnterPopup : ClosingWindow, ILook
{
    [Ui] private QelText userLevel_, userName_, battlePower_;
    [Ui] private Image portrait_, home_;
    [Ui] private PartyLine heroSlots_;

    public uFriendly_EnterPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Medium, Title("title"), OnClose,
        Row(
                AtHome.Look(out portrait_, out home_, 210, 222),
                Column(
                        Row(
                            Column(Heading(out userName_).Sized(Letters.Title), Label(out userLevel_)).Flush().Left().Grow(),
                            Row(Picture("sword", 32), Heading(out battlePower_)).On("pill").Pad(16, 6).Hug()
                        ),
                        Panel(Row(PartyLine.Look(out heroSlots_, 76)).Center())
                    )
                    .Gap(16)
                    .Grow()
            )
            .Gap(18)
            .Center(),
        Label("uBattleEntry_Friendly.rules").Tint(Theme.Muted).Center(),
        Buttons(Button(OnClick).Main()));

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (OccupyPvP.instance.GetSelectedPlayer() is not { } opponent) return;
        (userLevel_.text, userName_.text) = (DuelTexts.Level(opponent.Level), opponent.NickName.AsPlain());
        battlePower_.text = Utill.GetNumericString(opponent.BattlePower);
        AtHome.Show(opponent.Image, portrait_, home_, Looks.TallView);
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
