using Host;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using static Kit;

/// <summary>The left side of the grand arena's entry: the decks, their order and who is hidden.</summary>
[Template("uis/kor/lobby/battle_entry_arenapartyinfo")]
[EntryPanel(DungeonType.GrandArena, ShowsParties = true)]
public partial class uBattleEntry_ArenaPartyInfo : uFrameBase, IEntryPanel, ILook
{
    [Ui] private uArenaTeamAdmin arenaTeamAdmin_;
    [Ui] private ToggleBG toggleBG_;
    [Ui] private Toggle changeMode_;

    private static Arena Arena => Arena.instance;
    private static bool IsOpen => Arena.CheckContentEnable(true, true, true);

    Box ILook.Look() => EntryPanels.PartySheet(Widget(out arenaTeamAdmin_), Row(
        Tick(out changeMode_, "order").OnChange(OnPartyChangeMode),
        Either(out toggleBG_,
            Row(Button(OnPartyChange1to2), Button(OnPartyChange2to3), Button(OnPartyChange1to3)).Right(),
            Row(
                    Button(OnHiddenHeroSetting).WithIcon("mask").Neutral(),
                    Button(arenaTeamAdmin_.OnPartyFormation, "uArenaTeamAdmin.OnPartyFormation").WithIcon("helmet")
                )
                .Right())
            .Grow()).Height(54)).InLightTheme();

    void IEntryPanel.Init(DungeonType dungeonType, int dungeonIndex) => Init();

    public void Init()
    {
        arenaTeamAdmin_.Init(Arena.MyArenaTeam);
        // The foremost of each team.
        var teams = Enumerable.Range(0, GroupParty.DeckCount).Select(static deck => Arena.MyArenaTeam.GetParty((byte)deck));
        BattleOutlook.ShowTeam(DungeonTable.GetData(ArenaRules.Stage), teams.Select(static team => team?.HeroesInOrder().FirstOrDefault()));
    }

    public void OnPartyChangeMode(bool isOn)
    {
        if (!IsOpen)
        {
            changeMode_.SetSilently(!isOn);
            return;
        }
        toggleBG_.OnToggle(isOn);
        Arena.CurrentMode = isOn ? Arena.Mode.ChangePartyIndexMode : Arena.Mode.Normal;
        if (!isOn) Dialog.Note(Texts.OrderSet);
    }

    public void OnPartyChange1to2() => Swap(0, 1);
    public void OnPartyChange2to3() => Swap(1, 2);
    public void OnPartyChange1to3() => Swap(0, 2);

    public void OnHiddenHeroSetting()
    {
        if (IsOpen)
            UIManager.OpenUI(eUIType.lobby_ArenaHideHeroPopup, new uArena_SetHiddenHero_Popup.Param(Arena.UsedItem, Arena.HiddenExpired));
    }

    private void Swap(byte from, byte to)
    {
        if (!IsOpen) return;
        Arena.MyArenaTeam.SetChangeParty(from, to);
        Init();
    }
}
