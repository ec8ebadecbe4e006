using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The player's parties without a battle before them.</summary>
[Template("uis/kor/lobby/battle_knightage")]
[Window(eUIType.lobby_BattleEntry_Knightage, UILoadInfo.ParamFlag.main | UILoadInfo.ParamFlag.hideNotUnload)]
public class uBattleEntry_Knightage : UIBase, ILook
{
    internal const int TitleText = 40028;
    private const int HelpPage = 2020;
    private const float SheetWidth = 1236, Light = 1.45f;
    private const string Ground = "meadow_hill";

    [Ui] private uBattleEntry_Heroes heroes_;
    [Ui] private PartyChoice party_;

    /// <summary>The heroes stand before the order's camp, above the sheet with their presets.</summary>
    Box ILook.Look()
    {
        var sheet = Column(Widget(out party_)).On("window").Pad(20, 14).Width(SheetWidth);
        return OpenPage(Widget(out heroes_).Grow(), Row(Space(), sheet, Space()).Flush())
            .Gap(6)
            .OnStage(Ground, PictureKinds.PartyGround, Light);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        heroes_.Fill = party_.OnPartyFormation;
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
