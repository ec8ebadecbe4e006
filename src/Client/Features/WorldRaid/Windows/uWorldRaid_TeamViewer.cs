using Host;
using Qel.Shared;
using static Kit;

/// <summary>The three decks of a player in the ranking, or of a past battle.</summary>
[Template("uis/kor/lobby/popup_boss_team_view")]
public partial class uWorldRaid_TeamViewer : UIBase, ILook
{
    [Ui] private uGroupPartyInfo groupPartyInfo_;

    public uWorldRaid_TeamViewer() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose, Widget(out groupPartyInfo_)).Width(900);

    public static void Open(Action<uWorldRaid_TeamViewer> fill) =>
        UIManager.OpenUI<uWorldRaid_TeamViewer>(
            eUIType.lobby_WorldRaid_TeamViewer,
            viewer =>
            {
                if (viewer != null)
                    fill(viewer);
            }
        );

    public void Init(GrandArenaRankingInfo rankingInfo)
    {
        groupPartyInfo_.Init(rankingInfo);
        groupPartyInfo_.ShowLeaders((rankingInfo.PartyList ?? []).Select(static deck =>
            (IEnumerable<HeroBrief?>?)(deck is null ? null : [deck.Hero1, deck.Hero2, deck.Hero3, deck.Hero4, deck.Hero5])));
    }

    public void Init(WorldRaidGameLog log)
    {
        groupPartyInfo_.Init(log);
        groupPartyInfo_.ShowLeaders((log.DeckInfoList ?? []).Select(static deck => (IEnumerable<HeroBrief?>?)deck?.PartyList));
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (Qel.Logics.WorldRaid.instance.OpenDungeon is { } dungeon) groupPartyInfo_.DyeSheet(BossColours.Of(dungeon));
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}
