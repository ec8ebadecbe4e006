using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The player's parties without a battle before them.</summary>
[Template("uis/kor/lobby/battle_knightage")]
public class uBattleEntry_Knightage : UIBase, ILook
{
    internal const int TitleText = 40028;
    private const int HelpPage = 2020;
    private const float SheetWidth = 1150;

    [Ui] private uBattleEntry_Heroes heroes_;
    [Ui] private PartyOverview party_;

    Box ILook.Look() => OpenPage(
        Space(),
        Row(
            Space(),
            Column(Widget(out heroes_), Widget(out party_)).Loose().On("window").Pad(26).Width(SheetWidth),
            Space()
        ),
        Space()
    );

    public override void OnShowUI()
    {
        base.OnShowUI();
        heroes_.Init(Dungeon.instance.BattleDungeonType);
        party_.Init(Dungeon.instance.BattleDungeonType);
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText, SortingOrder, true, OnBack, HelpPage);

    public void OnBack()
    {
        if (Dungeon.instance.BattleDungeonType is DungeonType.GuildWar or DungeonType.GrandArena or DungeonType.WorldRaid)
            Dungeon.instance.InitDungeonType();
        else
            party_.KeepPreset();
        Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.TownView);
    }
}
