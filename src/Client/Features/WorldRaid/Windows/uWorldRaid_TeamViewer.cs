/*
 * Shows a player's decks in a popup, under a head with a scene, a name and a damage figure.
 * Callers use Open, whose callback gets the opened window and is the place to run one of the two
 * Init overloads, for a ranking entry or for a logged battle. Both set the head through ShowHead,
 * then pass the decks and their heroes to groupPartyInfo_.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The three decks of a player in the ranking, or of a past battle.</summary>
[Template("uis/kor/lobby/popup_boss_team_view"), Window(eUIType.lobby_WorldRaid_TeamViewer)]
public partial class uWorldRaid_TeamViewer : UIBase, ILook
{
    private const float HeadHeight = 130, PlateWidth = 580;

    /// <summary>
    /// The local boss in Init(WorldRaidGameLog) hides this field and is the raid's boss, not this
    /// scene.
    /// </summary>
    private static readonly string boss = PopupScene.AtEnds("hall_silence", "m_boss_hush_dark_2106");

    [Ui] private uGroupPartyInfo groupPartyInfo_;
    [Ui] private QelText title_, name_, damage_;

    public uWorldRaid_TeamViewer() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose,
        InScene(boss, HeadHeight,
            Row(
                    Column(Note(out title_), Heading(out name_).Tint(Color.White)).Flush().Left().Grow(),
                    Column(Note("uWorldRaidRecordListSlot.score").Right(), Title(out damage_).Tint(Theme.Gold).Right())
                        .Flush()
                        .Right()
                        .Width(220))
                .On("glass")
                .Pad(20, 8)
                .At(Alignment.MiddleRight, -22, 0, PlateWidth, HeadHeight - 46)),
        Widget(out groupPartyInfo_)).Width(900);

    public static void Open(Action<uWorldRaid_TeamViewer> fill) =>
        UIManager.OpenUI<uWorldRaid_TeamViewer>(
            eUIType.lobby_WorldRaid_TeamViewer,
            viewer =>
            {
                // The window may come as null; fill is then skipped and the caller hears nothing
                // of it.
                if (viewer != null)
                    fill(viewer);
            }
        );

    public void Init(GrandArenaRankingInfo rankingInfo)
    {
        // With no dungeon open the place is null, and the head is still shown.
        string? place = Qel.Logics.WorldRaid.instance.OpenDungeon?.DungeonResources;
        string? who = PopupScene.Of(DuelCards.SkinOfLeader(rankingInfo.Image).Index, "glad");
        ShowHead(place, who, DuelTexts.Level(rankingInfo.Level), rankingInfo.NickName.AsPlain(), rankingInfo.SeasonScore);
        groupPartyInfo_.Init(rankingInfo);
        // A null deck stays in the sequence as null, so the decks behind it keep their places: of
        // A, null and C, C is still third. A missing list counts as no decks.
        groupPartyInfo_.ShowLeaders((rankingInfo.PartyList ?? []).Select(static deck =>
            (IEnumerable<HeroBrief?>?)(deck is null ? null : [deck.Hero1, deck.Hero2, deck.Hero3, deck.Hero4, deck.Hero5])));
    }

    public void Init(WorldRaidGameLog log)
    {
        // The boss of that day, who may be another by now.
        var boss = RaidBoss.Of(log.DunegonId);
        ShowHead(boss.Dungeon.DungeonResources, boss.Skin.Model, boss.Title, boss.Name, log.MyScore);
        // These are the colours of the battle's own boss, while OnShowUI takes those of the
        // dungeon open now.
        groupPartyInfo_.DyeSheet(BossColours.Of(boss.Dungeon));
        groupPartyInfo_.Init(log);
        groupPartyInfo_.ShowLeaders((log.DeckInfoList ?? []).Select(static deck => (IEnumerable<HeroBrief?>?)deck?.PartyList));
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (Qel.Logics.WorldRaid.instance.OpenDungeon is { } dungeon) groupPartyInfo_.DyeSheet(BossColours.Of(dungeon));
    }

    /// <summary>
    /// For a ranking entry, title and name are the player's level and nickname; for a battle, those
    /// of the boss.
    /// </summary>
    private void ShowHead(string? place, string? who, string title, string name, long damage)
    {
        PopupScene.Show(this, place, who, null);
        (title_.text, name_.text, damage_.text) = (title, name, Utill.GetNumericString(damage));
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}
