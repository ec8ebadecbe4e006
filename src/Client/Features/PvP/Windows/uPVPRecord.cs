using Host;
using Qel.Shared;
using static Kit;

/// <summary>The player's last duels on one tab, and the ladder on the other.</summary>
[Template("uis/kor/lobby/pvp_rankrecord_info"), Window(eUIType.lobby_PVPRecord, UILoadInfo.ParamFlag.main)]
public partial class uPVPRecord : UIBase, ILook
{
    public enum Tab { Record, Ranking, End }

    private static readonly Dictionary<DungeonType, (int Title, int Help)> titles = new()
    {
        [DungeonType.Competition] = (5606, 4010),
        [DungeonType.PVP] = (5607, 4020),
        [DungeonType.DeathMatch] = (5605, 0),
        [DungeonType.GrandArena] = (LevelTexts.GrandArena, 4040),
    };

    [Ui] private List<Toggle> toggleList;
    [Ui] private uPVPRecordList listRecord;
    [Ui] private uPVPRankingList listRanking;
    [Ui] private RecordSide side;

    private int idxStringTitle = titles[DungeonType.PVP].Title;

    Box ILook.Look() =>
        PageAt(
            "meadow_hill",
            Row(
                    Widget(out side),
                    TabbedList(
                            Tabs(out toggleList, OnToggle, ["record", "ranking"]),
                            Layers(Widget(out listRecord), Widget(out listRanking))
                        )
                        .Grow()
                )
                .Gap(16)
                .WithFigureBeside("meadow_hill", "m_lancer_light_206")
        );

    public static void Open(Tab tab) => UIManager.OpenUI<uPVPRecord>(eUIType.lobby_PVPRecord, window =>
    {
        if (window != null) window.Init(tab);
    });

    public override void OnShowUI()
    {
        base.OnShowUI();
        listRecord.Counted = side.Count;
        side.Show(
            uPVPRecordList.Place,
            Qel.Logics.User.instance.Profile.Nickname,
            ResultTexts.Rank(Qel.Helpers.ContentHelper.GetUsersRank(PrizeLooks.CurrentMode))
        );
    }

    public void Init(Tab tab)
    {
        if (tab is < 0 or >= Tab.End) return;
        if (toggleList[(int)tab].IsOn) OnToggle((int)tab);
        else toggleList[(int)tab].IsOn = true;
    }

    public void OnToggle(int tab)
    {
        listRecord.SceneObject.SetActive(tab == (int)Tab.Record);
        listRanking.SceneObject.SetActive(tab == (int)Tab.Ranking);
        if (tab == (int)Tab.Record) listRecord.Init();
        else listRanking.Init();
    }

    public override void SetBaseUI()
    {
        (idxStringTitle, int help) = titles.GetValueOrDefault(Qel.Logics.Dungeon.instance.BattleDungeonType, (idxStringTitle, 0));
        uContentTopFrame.SetContent(idxStringTitle, SortingOrder, OnClose, help);
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose() => UIManager.CloseUI(this);
}
