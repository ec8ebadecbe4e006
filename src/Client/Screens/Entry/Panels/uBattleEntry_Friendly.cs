using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>A friendly match in the entry window: the other's party, and a start that costs nothing.</summary>
[Template("uis/kor/lobby/battle_entry_friendlymatch")]
[EntryPanel(DungeonType.Friendly)]
public partial class uBattleEntry_Friendly : QelUIScenelet, IEntryPanel, ILook
{
    [Ui] private QelText userName_;
    [Ui] private PowerCheck power_;

    Box ILook.Look() => EntryPanels.Sheet(
        Column(Note("opponent").Center(), Title(out userName_)).Flush().Height(60),
        Widget(out power_),
        Paragraph("rules").Tint(Theme.Muted).Center(),
        Button(OnGameStart, Texts.Start).Main().Height(EntryPanels.ButtonHeight));

    public void Init(DungeonType dungeonType, int dungeonIndex)
    {
        var (stage, opponent) = (DungeonTable.GetData(dungeonIndex), OccupyPvP.instance.GetSelectedPlayer());
        userName_.text = opponent is null ? "" : $"{DuelTexts.Level(opponent.Level)} {opponent.NickName.AsPlain()}";
        power_.Show(dungeonType, opponent?.BattlePower ?? 0, "opponent");
        BattleOutlook.Show(stage, Foe.Of(opponent?.Heroes ?? []));
    }

    public void OnGameStart()
    {
        if (Party.instance.GetParty(DungeonType.Friendly) is not { IsEmpty: false }) Dialog.Note(Texts.EmptyParty);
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
