using Host;
using Qel.Shared;
using static Kit;

/// <summary>The three decks of a player in the ranking, or of a past battle.</summary>
[Template("uis/kor/lobby/popup_boss_team_view")]
public partial class uWorldRaid_TeamViewer : UIBase, ILook
{
    private const float HeadHeight = 96;

    [Ui] private uGroupPartyInfo groupPartyInfo_;
    [Ui] private LineFigure about_;
    [Ui] private QelText title_, name_, damage_;

    public uWorldRaid_TeamViewer() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose,
        SlipLooks.Slip(
                Column(Note(out title_), Heading(out name_).Tint(Theme.Cream)).Flush().Left().Grow(),
                Column(Note("uWorldRaidRecordListSlot.score").Right(), Title(out damage_).Tint(SlipLooks.Golden).Right())
                    .Flush()
                    .Right()
                    .Width(240))
            .WithFigure(out about_, HeadHeight)
            .WithOwnLight(out _),
        Widget(out groupPartyInfo_)).Width(900);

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
        ShowHead(rankingInfo.Image, DuelTexts.Level(rankingInfo.Level), rankingInfo.NickName.AsPlain(), rankingInfo.SeasonScore);
        groupPartyInfo_.Init(rankingInfo);
        groupPartyInfo_.ShowLeaders((rankingInfo.PartyList ?? []).Select(static deck =>
            (IEnumerable<HeroBrief?>?)(deck is null ? null : [deck.Hero1, deck.Hero2, deck.Hero3, deck.Hero4, deck.Hero5])));
    }

    public void Init(WorldRaidGameLog log)
    {
        // The boss of that day, who may be another by now.
        var boss = RaidBoss.Of(log.DunegonId);
        ShowHead(boss.Unit.Skin, boss.Title, boss.Name, log.MyScore);
        groupPartyInfo_.DyeSheet(BossColours.Of(boss.Dungeon));
        groupPartyInfo_.Init(log);
        groupPartyInfo_.ShowLeaders((log.DeckInfoList ?? []).Select(static deck => (IEnumerable<HeroBrief?>?)deck?.PartyList));
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (Qel.Logics.WorldRaid.instance.OpenDungeon is { } dungeon) groupPartyInfo_.DyeSheet(BossColours.Of(dungeon));
    }

    private void ShowHead(int skin, string title, string name, long damage)
    {
        about_.Show(skin);
        (title_.text, name_.text, damage_.text) = (title, name, Utill.GetNumericString(damage));
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}
