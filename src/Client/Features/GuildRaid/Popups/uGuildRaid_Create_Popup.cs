/*
 * Asks the player to confirm opening a raid, with difficulty, boss and cost read from
 * GuildRaid.instance. Besides the close button, two things close the window: the answer to its own
 * request, and an event saying that a raid has become active or started. Either may come first, so
 * the answer has to cope with a window that is already closed.
 */
using Host;
using Qel.Logics;
using QelNotify;
using static Kit;

/// <summary>Asks before a raid is opened at the guild's cost.</summary>
[Template("uis/kor/lobby/guild_raid_create_popup"), Window(eUIType.lobby_GuildRaidCreatePopup)]
public partial class uGuildRaid_Create_Popup : GuildPopup, ILook
{
    private const float BossWidth = 216, PictureHeight = 230;

    [Ui] private QelText difficulty_, bossTitle_, bossName_;
    [Ui] private BossFigure boss_;
    [Ui] private Image place_;
    [Ui] private GuildRaidCost cost_;

    Box ILook.Look() => Popup(PopupSize.Narrow, Title("uRaid_GuildRaid_Inactive.OnCreateRaid"), OnClose,
        Row(
                Column(
                        Row(Tag(Label(out difficulty_)), Space()),
                        Space(),
                        Column(Note(out bossTitle_), Heading(out bossName_)).Flush().Left().On("glass").Pad(14, 8)
                    )
                    .Grow(),
                Widget(out boss_).Width(BossWidth)
            )
            .Pad(14)
            .Height(PictureHeight)
            .Before(out place_),
        Widget(out cost_), Buttons(Button(OnConfirm, "Kit.Confirm").Main()));

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Paired with ListenNoMore in OnHideUI, so that a hidden window does not react to raid
        // events.
        Listen<GuildRaidEvent>(OnGuildRaidEvent);
        Init();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public void Init()
    {
        var boss = GuildRaid.instance.Boss;
        difficulty_.text = RaidBoss.DifficultyName((int)GuildRaid.instance.SelectedDifficulty);
        bossTitle_.text = boss.Title;
        bossName_.text = boss.Name;
        // The figure needs the table row for its image; without a row the texts, place and cost
        // are still filled in.
        if (GuildRaid.instance.SelectedTable is { } row) boss_.Show(boss, row.RaidImage);
        BossColours.Show(place_, boss.Dungeon, middle: 0.7f);
        cost_.SetActiveCost(boss.Dungeon);
    }

    public void OnConfirm() => GuildRaid.OnRequestActiveGuildRaid(() =>
    {
        // By the time of the answer the window may be destroyed or already closed by the event,
        // and OnClose must not run again.
        if (this != null && IsShow) OnClose();
    });

    private void OnGuildRaidEvent(GuildRaidEvent news)
    {
        if (news.eventType is GuildRaidEvent.EventType.GuildRaidActive or GuildRaidEvent.EventType.GuildRaidStart) OnClose();
    }
}
