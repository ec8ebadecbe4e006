using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>A friendly match in the entry window: the other's party, and a start that costs nothing.</summary>
[Template("uis/kor/lobby/battle_entry_friendlymatch")]
[EntryPanel(DungeonType.Friendly)]
public class uBattleEntry_Friendly : QelUIScenelet, IEntryPanel, ILook, ISample
{
    private const int StartText = 1351, EmptyPartyText = 3171;

    [Ui] private Image dungeonImage_;
    [Ui] private QelText userName_, battlePower_;
    [Ui] private PartyLine heroSlots_;

    Box ILook.Look() => Panel(
        Row(Picture(out dungeonImage_, "sword", 96), Column(Note("opponent"), Heading(out userName_)).Tight().Left()).Loose().On("card").Padded(),
        Fact("power", out battlePower_),
        Row(PartyLine.Look(out heroSlots_, 80)).Center(),
        Divider(),
        Paragraph("rules").Tint(Theme.Muted),
        Space(),
        Button(OnGameStart, StartText).Main().Height(62)).Width(EntryPanels.Width).Height(EntryPanels.Height);

    void ISample.Fill()
    {
        SampleDuels.Enter();
        Init(DungeonType.Friendly, GlobalVariable.FriendlyDungeonIndex_);
    }

    public void Init(DungeonType dungeonType, int dungeonIndex)
    {
        var (stage, opponent) = (DungeonTable.GetData(dungeonIndex), OccupyPvP.instance.GetSelectedPlayer());
        QelIcon?.At(stage.IconFolder).Get(stage.Icon, "101", dungeonImage_);
        userName_.text = opponent is null ? "" : $"{DuelTexts.Level(opponent.Level)} {opponent.NickName.AsPlain()}";
        battlePower_.text = opponent is null ? "" : Utill.GetNumericString(opponent.BattlePower);
        heroSlots_.Show(opponent?.Heroes ?? []);
    }

    public void OnGameStart()
    {
        if (Party.instance.GetParty(DungeonType.Friendly) is not { IsEmpty: false }) uPopupSimple.ShowSimplePopup(EmptyPartyText);
        else Party.instance.CheckPartyHeroIsDevStep(static () => ProtocolLobby.RequestFriendlyPvPStart(static () =>
        {
            // A rematch may be fought with another party.
            Battle.instance.ClearPlayerData();
            Friendly.instance.AddFriendlyBattlePlayer();
            Battle.instance.AddMyInfo();
            ProtocolLobby.EnterBattle(eMainViewType.BattlePvPView, false);
        }));
    }
}
